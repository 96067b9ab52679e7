/*
 * Builds the popup for finishing a task: the speaker and the target's text on top, the goods
 * below, and a timed button that calls TaskDlg.onGet. The text's width comes from TaskDlg as
 * WORDS, so the layout and the dialog's code use the same number.
 */
import { on } from '#engine';
import { TaskDlg, WORDS } from '#src/tasks/TaskDlg';
import { Box, color, HBox, Item, MainButton, Panel, Popup, Rich, Scroll, Section, Txt } from '#theme';
import { List, TimerComp } from '#ui';
import { Seat, Speaker } from '../../pieces/speaker';

/**
 * The target panel ends at 188, the reward box spans 198 to 294, and the foot starts at 376 - 22 -
 * 48 = 306. The timer sits on the text it belongs to.
 */
export default () => (
  <Popup title="完成任务" width={560} height={376}>
    <TaskDlg />
    <HBox left={30} top={64} height={32} gap={0}>
      <Seat number={0} />
      <Txt name="txtNpc" as="headline" />
    </HBox>
    <Panel
      name="target"
      left={24}
      right={24}
      top={104}
      height={84}
      flow="row"
      along="start"
      padding={[0, 16]}
    >
      <Seat number={1} />
      <Rich name="txtTarget" width={WORDS} align="left" />
    </Panel>
    <Speaker left={26} top={27} />
    <Box name="reward" left={24} right={24} top={198} height={96}>
      <Section text="任务奖励" left={6} top={0} width={500} />
      <Scroll name="goods" sideways left={6} right={6} top={30} height={66} gap={8} bar={null}>
        <List />
        <Item name="ItemCell" />
      </Scroll>
    </Box>
    <HBox name="foot" right={24} bottom={22} height={48} gap={14}>
      <Txt name="time" as="note" color={color.muted}>
        <TimerComp />
      </Txt>
      <MainButton name="getReward" text="领取奖励" click={on(TaskDlg, 'onGet')} />
    </HBox>
  </Popup>
);
