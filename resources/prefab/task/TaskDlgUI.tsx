import { on } from '#engine';
import { TaskDlg } from '#src/tasks/TaskDlg';
import { Box, color, HBox, Item, MainButton, Panel, Popup, Rich, Scroll, Section, Txt } from '#theme';
import { List, TimerComp } from '#ui';

export default () => (
  <Popup title="完成任务" width={560} height={366}>
    <TaskDlg />
    <Txt name="txtNpc" as="headline" left={30} top={66} />
    <Panel name="target" left={24} right={24} top={104} height={74}>
      <Rich name="txtTarget" width={480} align="left" left={16} />
    </Panel>
    <Box name="reward" left={24} right={24} top={188} height={96}>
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
