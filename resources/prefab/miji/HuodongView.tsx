/*
 * Lays out the page of events: a selectable table on the left, and on the right a panel with the
 * details, rewards and a button to go there. The names txt_cdt, txt_time and txt_desc are plain
 * strings, and the first two occur in both the table and the panel.
 */
import { on } from '#engine';
import { EventRow, HuodongView } from '#src/guide/HuodongView';
import { Box, color, HBox, Item, MainButton, Panel, Rich, Section, Table, Txt, times, whole } from '#theme';

/**
 * The panel is 24 wider than this, and its texts are 20 narrower because they start at 20.
 */
const WIDTH = 312;

/**
 * Returns a fragment, so label and value are placed directly in the panel and both need the same
 * top.
 */
const Fact = ({ name, label, top }: { name: string; label: string; top: number }) => (
  <>
    <Txt text={label} color={color.muted} left={20} top={top} />
    <Txt name={name} left={104} top={top} />
  </>
);

export default () => (
  <Box {...whole}>
    <HuodongView />
    <Table
      name="list"
      left={0}
      top={0}
      bottom={0}
      selectable
      empty="今天没有活动"
      columns={[
        { title: '活动', width: 136, name: 'txt_name' },
        { title: '条件', width: 84, name: 'txt_cdt' },
        { title: '状态', width: 70, name: 'txt_status' },
        { title: '时间', width: 204, name: 'txt_time' },
      ]}
    >
      <EventRow />
    </Table>
    <Panel width={WIDTH + 24} right={0} top={0} bottom={0}>
      <Fact name="txt_npc" label="活动NPC" top={20} />
      <Fact name="txt_cdt" label="参与条件" top={50} />
      <Fact name="txt_time" label="活动时间" top={80} />
      <Section text="活动介绍" left={20} top={122} width={WIDTH - 20} />
      <Rich name="txt_desc" align="left" left={20} top={156} width={WIDTH - 20} />
      <Section text="活动奖励" left={20} bottom={166} width={WIDTH - 20} />
      <HBox left={20} bottom={94} height={60} gap={8}>
        {times(4, (i) => (
          <Item name={`cell${i}`} size={60} />
        ))}
      </HBox>
      <MainButton name="btnGo" text="前往" bottom={22} click={on(HuodongView, 'onGo')} />
    </Panel>
  </Box>
);
