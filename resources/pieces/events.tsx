/** Pages that tell of an event: where it is, who holds what, its rules, what it brings and the way there. */
import { Button, Mask, on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { PlatformManager } from '#src/platform/PlatformManager';
import { EventView } from '#src/sieges/EventView';
import type { GreatEvent } from '#src/sieges/greatEvents';
import {
  Box,
  color,
  HBox,
  HudPlate,
  Item,
  MainButton,
  Panel,
  Pic,
  type Place,
  Rich,
  Scroll,
  SecondButton,
  Section,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';
import { TimerComp } from '#ui';

/** Of the page in its window. */
const WIDTH = 788;
const FOOT = 164;
const CELL = 60;
/** The picture is half as high on phones. */
const dim = (height: number) => (PlatformManager.isMobileGame ? height / 2 : height);

interface Rewards {
  readonly title: string;
  /** How their cells are called. */
  readonly cell: string;
  readonly count: number;
}
const GAP = 28;
const widthOf = (count: number) => count * (CELL + 8);
/** What they leave to the line of the event's own row. */
const restBeside = (rewards: readonly Rewards[]) =>
  rewards.reduce((rest, { count }) => rest - widthOf(count) - GAP, WIDTH);

interface EventPageProps {
  /** The page's `EventView`. */
  view: Child;
  rewards?: readonly Rewards[];
  /** What stands over the picture of the place. */
  children?: Child;
}

export const EventPage = ({
  view,
  rewards = [{ title: '活动奖励', cell: 'reward', count: 5 }],
  children,
}: EventPageProps) => (
  <Box {...whole}>
    {view}
    <Panel left={0} right={0} top={0} bottom={FOOT}>
      <Box left={3} right={3} top={3} bottom={3}>
        <Mask />
        <Pic name="place" />
        <Pic frame="fades/down" color={color.ink} left={0} right={0} top={0} height={dim(130)} />
        <Pic frame="fades/down" color={color.ink} left={0} right={0} bottom={0} height={170} scaleY={-1} />
      </Box>
      <Box name="facts" {...whole}>
        {children}
      </Box>
      <Panel name="rules" active={false} blockInput={true} left={10} right={10} top={60} bottom={10}>
        <Scroll left={24} right={30} top={14} bottom={14}>
          <Rich name="txtRules" width={790} align="left" />
        </Scroll>
      </Panel>
      <SecondButton text="活动规则" small right={12} top={12} click={on(EventView, 'onRules')} />
    </Panel>
    <HBox left={0} bottom={58} gap={GAP} across="end">
      {rewards.map(({ title, cell, count }) => (
        <Box width={widthOf(count)} height={CELL + 32}>
          <Section text={title} left={0} top={0} width={widthOf(count) - 8} />
          <HBox left={0} bottom={0} height={CELL}>
            {times(count, (i) => (
              <Item name={`${cell}${i}`} size={CELL} />
            ))}
          </HBox>
        </Box>
      ))}
    </HBox>
    <Rich name="txtDesc" as="note" align="left" right={0} bottom={58} width={restBeside(rewards)} />
    <HBox left={0} bottom={-2} height={48}>
      <Button click={on(EventView, 'onLevels')} />
      <Txt text="服务器等级" color={color.second} />
      <Txt name="txtLevel" as="strong" size={18} />
      <Txt as="note" text="查看说明" color={color.link} />
    </HBox>
    <HBox name="nodeTime" right={0} bottom={0} height={44}>
      <Txt text="开启时间" color={color.second} />
      <Txt name="txtTime" as="strong" color={color.notice}>
        <TimerComp />
      </Txt>
    </HBox>
    <MainButton name="btnGo" text="前往战场" right={0} bottom={0} click={on(EventView, 'onGo')} />
  </Box>
);

/** The same for an event of which there is nothing more to tell than who takes part, and when. */
export const PlainEvent = ({ event }: { event: GreatEvent }) => (
  <EventPage view={<EventView event={event} />}>
    <VBox left={14} bottom={14} padding={[10, 16]}>
      <HudPlate {...whole} />
      <Rich text={event.rules[0]?.trim()} width={430} align="left" />
    </VBox>
  </EventPage>
);

/** A word and what it names, over the picture of a place. */
export const Holder = ({ label, name, ...place }: Place & { label?: string; name: string }) => (
  <Box width={250} height={34} {...place}>
    <Pic frame="common/hud" {...whole} />
    {label && <Txt text={label} color={color.second} left={12} />}
    <Txt name={name} as="strong" right={label ? 12 : undefined} />
  </Box>
);
