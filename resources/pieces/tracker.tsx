/** Tasks, team and events of the map, beside the world. */
import { Button, type Handler, on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { MainTaskItem } from '#src/hud/tracker/MainTaskItem';
import { MainTaskItem_M } from '#src/hud/tracker/MainTaskItem_M';
import { MainTaskTeam } from '#src/hud/tracker/MainTaskTeam';
import { MainTaskTrack, QuickLinks } from '#src/hud/tracker/MainTaskTrack';
import { TaskTracker } from '#src/hud/tracker/TaskTracker';
import { VipRewardRow, VipTaskRow, VipTasks } from '#src/hud/tracker/VipTasks';
import {
  Box,
  color,
  Divider,
  HBox,
  HudPlate,
  Item,
  Pic,
  PicButton,
  type Place,
  Rich,
  Scroll,
  SecondButton,
  sort,
  TopTabs,
  Txt,
  VBox,
} from '#theme';
import { List, TimerComp, UIEffectComp } from '#ui';

/** A task: its name, and below that what is to be done, in as many lines as it takes. The whole of it can be pressed. */
const TaskLine = ({
  width,
  size,
  click,
  children,
}: {
  /**
   * The line's width in points, from which the parts inside are derived. The glow is centred at
   * half of it and stretched by width / 172, so a line of 282 scales it by about 1.64 and one of
   * 244 by about 1.42. The text gets width - 44, which is 238 and 200.
   */
  width: number;
  /** Of the letters. */
  size: number;
  /**
   * Goes to the button that lies in the line's own box. A handler made with `on` looks for its
   * component at or above the button, so the class named here has to be the one handed in among
   * the children.
   */
  click: Handler;
  /**
   * The row's component, and with it whatever should follow the text. The line for fingers adds
   * its "subTaskNode" this way, which then stands between "txtContent" and the divider.
   */
  children: Child;
}) => {
  // The components have to sit on the box itself, where the button's handler and the list find
  // them; the other children wait until after the text.
  const [components, more] = sort(children);
  // Name and icon are placed by left and top and take no room in the column. The empty node of 25
  // points keeps that room for them, and without it "txtContent" would begin beneath the name.
  return (
    <Box flow="column" width={width} padding={[6, 38]} gap={0}>
      {components}
      <Button click={click} />
      <Box name="effect" active={false} left={width / 2} scaleX={width / 172}>
        <UIEffectComp effectId={500345} />
      </Box>
      <Pic name="icon" size={26} left={6} top={6} />
      <Txt name="txtName" as="strong" size={size + 1} color={color.section} left={38} top={5} />
      <node height={25} />
      <Rich name="txtContent" as="note" size={size} color={color.main} width={width - 44} align="left" />
      {more}
      <Divider left={8} right={8} bottom={0} />
    </Box>
  );
};

/** The time left on the map, with the way out of it; and the one that boss maps have. */
const Exits = () => (
  <>
    <HBox name="box_mapdjs" top={0} left={8} height={40} gap={8}>
      <Txt name="timerComp" as="strong" color={color.notice} width={84}>
        <TimerComp />
      </Txt>
      <SecondButton name="btn_doubleexit" small text="离开" click={on(TaskTracker, 'onLeave')} />
    </HBox>
    <SecondButton
      name="btnBaoShiExit"
      small
      text="离开地图"
      active={false}
      right={8}
      top={2}
      click={on(TaskTracker, 'onLeaveBoss')}
    />
  </>
);

/**
 * Of the 300 points of height the tabs take the first 36, the plate reaches from 35 to 261, and
 * the exits fill the last 36. "boxTrack" covers the same rectangle as "boxTask", and the two fold
 * buttons share one spot, so showing one of a pair means hiding the other. In the plate the tasks
 * keep 34 points free at the bottom, enough for the links, which need 26 and stand 5 above the
 * edge. Rows are 282 wide: 290 less 4 at each side.
 */
export const TaskTrack = (place: Place) => (
  <Box name="MainTaskTrack" width={290} height={300} {...place}>
    <MainTaskTrack />
    <TopTabs name="tab" left={8} top={0} tabWidth={96} tabHeight={36} tabs={['任务', '追踪']} />
    <PicButton
      name="btnRight"
      frame="tasks/mainui_m_pic17"
      right={6}
      top={4}
      click={on(MainTaskTrack, 'onFold')}
    />
    <PicButton
      name="btnLeft"
      frame="tasks/mainui_m_pic16"
      right={6}
      top={4}
      click={on(MainTaskTrack, 'onOpen')}
    />
    <HudPlate name="boxTask" left={0} right={0} top={35} height={226}>
      <Scroll name="listTask" left={4} right={4} top={6} bottom={34} bar={null}>
        <List />
        <TaskLine width={282} size={15} click={on(MainTaskItem, 'onPress')}>
          <MainTaskItem />
        </TaskLine>
      </Scroll>
      <Scroll name="listLink" left={12} right={8} bottom={5} height={26} bar={null}>
        <List />
        <Box width={266} height={26}>
          <QuickLinks />
          <Rich name="links" as="note" left={0} />
        </Box>
      </Scroll>
    </HudPlate>
    <Box name="boxTrack" left={0} right={0} top={35} height={226} />
    <Box left={0} right={0} bottom={0} height={36}>
      <Exits />
    </Box>
  </Box>
);

/** Points that a finger needs, and where the panels below begin. */
const TAB = 56;
/**
 * 54, so the panels tuck two points under the tabs. Tasks, events and team all begin here with a
 * height of 200, which makes the whole 254 high. The exits hang below that, from 258 to 294, and
 * whatever is placed under this panel has to leave them room.
 */
const BELOW = TAB - 2;

/** Its children are the team's panel. */
export const TaskTeam = ({ children, ...place }: Place) => (
  <Box name="MainTaskTeam" width={252} height={BELOW + 200} {...place}>
    <MainTaskTeam />
    <TopTabs name="tab" left={6} top={0} tabWidth={88} tabHeight={TAB} tabs={['任务', '队伍']} />
    <Box width={60} height={TAB} right={0} top={0}>
      <Button click={on(MainTaskTeam, 'onFold')} />
      <Pic name="switchBtn" frame="tasks/mainui_m_pic16" />
    </Box>
    <HudPlate name="taskNode" left={0} right={0} top={BELOW} height={200}>
      <Scroll name="listTask" left={4} right={4} top={4} bottom={4} bar={null}>
        <List />
        <TaskLine width={244} size={19} click={on(MainTaskItem_M, 'onPress')}>
          <MainTaskItem_M />
          <VBox name="subTaskNode" active={false}>
            <Rich as="note" />
          </VBox>
        </TaskLine>
      </Scroll>
    </HudPlate>
    <Box left={0} right={0} bottom={-40} height={36}>
      <Exits />
    </Box>
    <Box name="activityNode" left={0} right={0} top={BELOW} height={200} />
    <Box name="teamNode" left={0} right={0} top={BELOW} height={200}>
      {children}
    </Box>
  </Box>
);

/** The way to the next VIP level, below a line that puts it away. `others`: of the screen's height, above and below its column. */
export const VipPanel = ({ others = 0, ...place }: Place & { others?: number }) => (
  <Box name="vipTaskNode" flow="column" gap={2} {...place}>
    <VipTasks others={others} />
    <HudPlate name="btnvipbtn" width={252} height={36}>
      <Button click={on(VipTasks, 'onSwitch')} />
      <Txt name="txtTitle" as="strong" color={color.section} left={12} />
      <Pic name="arrow" frame="common/chevron" angle={-90} right={12} />
    </HudPlate>
    <HudPlate name="viptask_box" width={252} height={136}>
      <Scroll name="taskList" left={12} right={8} top={6} height={78} bar={null}>
        <List />
        <Box width={232} height={26}>
          <VipTaskRow />
          <Button click={on(VipTaskRow, 'onPress')} />
          <Rich name="item" as="note" left={0} />
        </Box>
      </Scroll>
      <Scroll name="rewardList" sideways left={12} right={8} bottom={6} height={42} gap={6}>
        <List />
        <Box width={42} height={42}>
          <VipRewardRow />
          <Item name="cell" size={42} />
        </Box>
      </Scroll>
    </HudPlate>
  </Box>
);
