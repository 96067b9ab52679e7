/** Pages that tell where bosses are: what there is at the left, the chosen one in the middle, more about it at the right. */
import { Button, type Handler, on, Toggle } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { BossGroupRow, BossGroupsView, GroupMapRow } from '#src/bosses/lists/BossGroupsView';
import { LairMapRow, LevelLairRow } from '#src/bosses/lists/BossMapsView';
import type { LISTS } from '#src/bosses/lists/groups';
import { PlatformManager } from '#src/platform/PlatformManager';
import { UIDressComp } from '#src/world/dress/UIDressComp';
import {
  Box,
  color,
  Grid,
  HBox,
  Item,
  MainButton,
  Pic,
  type Place,
  Row,
  Scroll,
  Section,
  Stage,
  sort,
  Txt,
  VBox,
  whole,
} from '#theme';
import { List, TimerComp } from '#ui';
import { ListTabs } from './workshop';

const LEFT = 236;
const RIGHT = 274;
/** On a high stage the name stands nearer to whom it names. */
const LOWER = 34;

/** The chosen boss. Components among the children belong to its figure. */
export function BossStage({ top = 0, children }: { top?: number; children?: Child }) {
  const [figure, others] = sort(children);
  return (
    <Stage
      left={LEFT + 12}
      right={RIGHT + 12}
      top={top}
      bottom={0}
      width={undefined}
      height={undefined}
      figures={
        <Box name="model" bottom={78} scaleX={0.88} scaleY={0.88}>
          {figure.length ? figure : <UIDressComp />}
        </Box>
      }
    >
      <Box {...whole} top={PlatformManager.isMobileGame ? 0 : LOWER}>
        <Txt name="txtName" as="headline" top={14} />
        {others}
      </Box>
    </Stage>
  );
}

/** Rows at the left; the list is "list", unless another name is given. */
export const BossList = ({ name = 'list', top = 0, children }: Place) => (
  <Scroll name={name} left={0} width={LEFT} top={top} bottom={0} columns={1} gap={6} bar={null}>
    <List />
    {children}
  </Scroll>
);

/** What stands at the right, one below the other. */
export const BossSide = ({ top = 0, children }: Place) => (
  <Box right={0} width={RIGHT} top={top} bottom={0}>
    {children}
  </Box>
);

/** What a boss leaves: "cell0" and as many more as it needs. */
export const Loot = (place: Place) => (
  <Box width={RIGHT} height={166} {...place}>
    <Section text="掉落奖励" width={RIGHT} top={0} />
    <Scroll left={0} right={0} top={32} bottom={0} bar={null}>
      <Grid width={RIGHT}>
        <Item name="cell0" size={62} />
      </Grid>
    </Scroll>
  </Box>
);

/** A map and what it asks for; its own component stands inside. */
export const MapLine = ({ click, children }: { click: Handler; children: Child }) => (
  <Row height={62}>
    <Button click={click} />
    {children}
    <Txt name="txtMap" as="strong" left={14} top={9} />
    <Txt name="txtEntry" as="note" left={14} bottom={7} />
    <Pic frame="common/chevron" color={color.gilt} right={12} />
  </Row>
);

/** At the right: the maps on which a boss lives, each a `MapLine` of "listMap", and what it leaves. */
export const Haunts = ({ top, children }: Place) => (
  <BossSide top={top}>
    <Section text="出没地图" width={RIGHT} top={0} />
    <Scroll
      name="listMap"
      left={0}
      right={0}
      top={32}
      bottom={176}
      columns={1}
      gap={6}
      bar={null}
      empty="暂无可前往的地图"
    >
      <List />
      {children}
    </Scroll>
    <Loot bottom={0} />
  </BossSide>
);

/** Keeps the chosen one at the top of the list. */
export const PinToggle = ({ click }: { click: Handler }) => (
  <Box name="btnPin" width={104} height={46} right={8} bottom={10}>
    <Toggle click={click} />
    <Pic frame="common/check" left={4} />
    <Pic name="Checkmark" frame="common/check-on" left={4} />
    <Txt text="置顶" color={color.second} left={42} />
  </Box>
);
export const Pin = (place: Place) => (
  <Pic name="pin" frame="icons/menu-lock" size={20} right={10} top={9} active={false} {...place} />
);

export const Banner = () => (
  <Box name="banner" active={false} left={10} right={10} top={52} height={34}>
    <Pic frame="fades/ends" color={color.ink} opacity={150} {...whole} />
    <Txt name="txtBanner" as="note" color={color.notice} />
  </Box>
);

/** Bosses by their name, for the pages of `BossGroupsView`. */
export const BossGroups = ({ kind }: { kind: keyof typeof LISTS }) => (
  <Box {...whole}>
    <BossGroupsView kind={kind} />
    <ListTabs name="tabs" left={0} right={0} top={0} active={kind !== 'secret'} />
    <BossList top={kind === 'secret' ? 0 : 54}>
      <Row height={66} selectable>
        <BossGroupRow />
        <HBox left={14} top={9} gap={6}>
          <Txt name="txtName" as="strong" />
          <Txt name="txtLv" as="note" color={color.second} />
        </HBox>
        <Txt name="txtLeft" as="note" left={14} bottom={8} />
        <Pin />
      </Row>
    </BossList>
    <BossStage top={kind === 'secret' ? 0 : 54}>
      <Banner />
      <Txt name="txtTime" color={color.second} left={14} bottom={20} />
      <PinToggle click={on(BossGroupsView, 'onPin')} />
    </BossStage>
    <Haunts top={kind === 'secret' ? 0 : 54}>
      <MapLine click={on(GroupMapRow, 'onGo')}>
        <GroupMapRow />
      </MapLine>
    </Haunts>
  </Box>
);

/** Maps with those who live there, for the pages of a `BossMapsView`: its component and whatever else it shows. */
export function BossMaps({ go, more, children }: { go: Handler; more?: Child; children: Child }) {
  return (
    <Box {...whole}>
      {children}
      <BossList name="listMap">
        <Row height={66} selectable>
          <LairMapRow />
          <Txt name="txtName" as="strong" left={14} top={10} />
          <Txt name="txtEntry" as="note" left={14} bottom={8} />
        </Row>
      </BossList>
      <BossStage>{more}</BossStage>
      <BossSide>
        <Section text="首领" width={RIGHT} top={0} />
        <Scroll name="list" left={0} right={0} top={32} bottom={234} columns={1} gap={5} bar={null}>
          <List />
          <Row height={48} selectable>
            <LevelLairRow />
            <HBox left={12} gap={6}>
              <Txt name="txtName" as="strong" size={16} />
              <Txt name="txtLv" as="note" color={color.second} />
            </HBox>
            <Txt name="txtState" as="strong" size={15} right={10}>
              <TimerComp />
            </Txt>
          </Row>
        </Scroll>
        <Loot bottom={60} />
        <MainButton name="btnGo" text="挑战" right={0} bottom={0} click={go} />
      </BossSide>
    </Box>
  );
}

/** A word and what the server says of the boss. */
export const Fact = ({ label, name, children }: { label: string; name: string; children?: Child }) => (
  <HBox gap={10}>
    <Txt text={label} color={color.second} />
    <Txt name={name} as="strong">
      {children}
    </Txt>
  </HBox>
);
export const Facts = ({ children, ...place }: Place) => (
  <VBox gap={8} {...place}>
    {children}
  </VBox>
);
