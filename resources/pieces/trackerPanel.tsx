/** The panels that follow the event of a map. */
import { Button, type Handler, on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { LairGuide } from '#src/bosses/lists/LairRow';
import { FighterRow } from '#src/bosses/trackers/FighterRow';
import { RankRewardRow } from '#src/bosses/trackers/RankRewardRow';
import { Tracker } from '#src/bosses/trackers/Tracker';
import { PlatformManager } from '#src/platform/PlatformManager';
import {
  Box,
  Caption,
  color,
  type Enamel,
  HBox,
  HudPlate,
  Item,
  legibleOnHud,
  Medal,
  type Place,
  Popup,
  Rank,
  Row,
  Scroll,
  sort,
  Txt,
  VBox,
  whole,
} from '#theme';
import { List, TimerComp } from '#ui';

/** Beside the panel, where there is room: at its left for players with a mouse, at its right for fingers. */
const beside = () => (PlatformManager.isMobileGame ? { left: 260 } : { right: 298 });

/** Of running text in a tracker. */
export const trackerText = () => legibleOnHud(15);
/** Of what matters less. */
export const trackerNote = () => legibleOnHud(14);

/**
 * The panel of a `Tracker`: its figures, and beside them the time that is left, the way out and what else can be done.
 * Those stay when the figures are put away. `actions` are `<TrackerButton>`s; `timeless` events end by themselves.
 */
export function TrackerPanel({
  actions,
  timeless = false,
  height,
  children,
}: {
  actions?: Child;
  timeless?: boolean;
  /** Of the figures, where they need more or less than there is. */
  height?: number | undefined;
  children: Child;
}) {
  const [components, figures] = sort(children);
  return (
    <Box {...whole}>
      {components}
      <HudPlate name="figures" {...whole} {...(height && { bottom: undefined, height })}>
        {figures}
      </HudPlate>
      <VBox top={0} gap={8} across="center" width={88} {...beside()}>
        <HudPlate width={88} height={32} active={!timeless}>
          <Txt name="timer" as="strong" size={17} color={color.notice}>
            <TimerComp />
          </Txt>
        </HudPlate>
        <TrackerButton
          name="btnExit"
          icon="icons/menu-exit"
          enamel="lacquer"
          text="离开"
          click={on(Tracker, 'onExit')}
        />
        {actions}
      </VBox>
    </Box>
  );
}

/** Something to press beside the figures. One that is not always there hides by the name of its `place`. */
export const TrackerButton = ({
  icon,
  text,
  enamel = 'indigo',
  click,
  place: name,
  children,
  ...place
}: Place & { icon: string; text: string; enamel?: Enamel; click: Handler; place?: string }) => (
  <Box name={name} width={70} height={78}>
    <Medal size={56} top={0} icon={icon} enamel={enamel} click={click} {...place}>
      {children}
      <Caption text={text} y={-40} grip />
    </Medal>
  </Box>
);

/** A word and a number that the server tells, or a time that a `<TimerComp />` inside counts. */
export const Count = ({
  label,
  name,
  text = '0',
  children,
  ...place
}: Place & { label: string; name: string; text?: string }) => (
  <HBox gap={6} {...place}>
    <Txt as="note" text={label} size={trackerText()} color={color.second} />
    <Txt name={name} as="strong" text={text} size={trackerText()}>
      {children}
    </Txt>
  </HBox>
);

/** Those who have done most, in the list "list": `list.setData(ranked(reply.list))`. */
export const Fighters = ({ children, ...place }: Place) => (
  <Scroll
    name="list"
    left={8}
    right={8}
    top={6}
    bottom={40}
    columns={1}
    bar={null}
    empty="还没有人上榜"
    {...place}
  >
    <List />
    <Box height={28}>
      <FighterRow />
      <Txt name="txtPlace" as="strong" size={trackerText()} color={color.notice} width={26} left={2} />
      <Txt name="txtName" as="note" size={trackerText()} color={color.main} left={30} />
      <Txt name="txtScore" as="strong" size={trackerText()} right={4} />
      {children}
    </Box>
  </Scroll>
);

/** Of a row that leads somewhere. */
export const trackerRow = () => (PlatformManager.isMobileGame ? 54 : 30);
/** Of a panel with four of them: for fingers they are higher than the tasks in whose place they stand. */
export const rowsHeight = () => (PlatformManager.isMobileGame ? 254 : undefined);

/** So many of these stand side by side: fingers need height, and find them all at once. */
const lairsInRow = () => (PlatformManager.isMobileGame ? 2 : 1);
/** Points that so many bosses take. */
export const lairsHeight = (count: number) => Math.ceil(count / lairsInRow()) * trackerRow();

/** Bosses of the map and when they are back, for a list of `lairsOf`. A press leads to them. */
export const Lairs = ({ name, ...place }: Place) => {
  const isPair = lairsInRow() === 2;
  return (
    <Scroll name={name} left={8} right={8} columns={lairsInRow()} gap={0} bar={null} {...place}>
      <List />
      <Box width={isPair ? 118 : undefined} height={trackerRow()}>
        <Button click={on(LairGuide, 'onSeek')} />
        <LairGuide />
        <Txt
          name="txtName"
          as="note"
          size={trackerText()}
          color={color.main}
          left={6}
          {...(isPair && { top: 2 })}
        />
        <Txt
          name="txtState"
          as="strong"
          size={trackerNote()}
          {...(isPair ? { left: 6, bottom: 2 } : { right: 6 })}
        >
          <TimerComp />
        </Txt>
      </Box>
    </Scroll>
  );
};

/** What each place in a ranking brings, in the list "list". Inside stands the window's own component. */
export const RankRewards = ({ title, children }: { title: string; children: Child }) => (
  <Popup title={title} width={500} height={480}>
    {children}
    <Scroll name="list" left={22} right={32} top={66} bottom={22} columns={1} gap={6} empty="暂无奖励">
      <List />
      <Row height={76}>
        <RankRewardRow />
        <Rank name="rank" left={10} />
        <Txt name="txtPlaces" as="strong" width={76} left={8} align="center" />
        <HBox left={92} gap={8}>
          <Item name="cell0" size={56} />
        </HBox>
      </Row>
    </Scroll>
  </Popup>
);
