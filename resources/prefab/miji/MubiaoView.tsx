/*
 * Shows today's activity in a top panel, with the goals table below on the left and the reward
 * tiers on the right. MubiaoView sits on the root, while GoalRow and GoalBoxRow sit on the row
 * layouts and receive the clicks made inside them. The name txt_hyd occurs in the panel, in a
 * table column and in a tier row, so a lookup has to start from the right parent.
 */
import { Button, on } from '#engine';
import { GoalBoxRow, GoalRow, MubiaoView } from '#src/guide/MubiaoView';
import {
  Bar,
  Box,
  color,
  Figure,
  HBox,
  Item,
  MainButton,
  Panel,
  Row,
  Scroll,
  Table,
  Txt,
  times,
  whole,
} from '#theme';
import { List } from '#ui';

/**
 * The finished label and the link share one cell, so a row should show one of them; the unnamed
 * button makes the link clickable and calls GoalRow.onLink.
 */
const Way = () => (
  <Box width={104} height={47}>
    <Txt name="txt_finished" text="已完成" color={color.off} />
    <Box name="txt_link" {...whole}>
      <Button click={on(GoalRow, 'onLink')} />
      <Txt as="strong" text="前往" color={color.good} />
    </Box>
  </Box>
);

/**
 * Columns add up to 182 + 60 + 92 + 104 = 438, which keeps the table left of list2 at 492.
 */
export default () => (
  <Box {...whole}>
    <MubiaoView />
    <Panel left={0} right={0} top={0} height={104}>
      <Txt as="section" text="今日活跃" left={24} top={18} />
      <Figure name="txt_hyd" size={32} left={24} bottom={14} />
      <Txt name="txt_jindu" as="note" left={106} top={22} />
      <Bar name="proBar" tone="gold" width={539} left={106} bottom={24} />
      <HBox name="img1" right={16} height={64} gap={8}>
        <Txt as="note" text="还差" />
        <Txt name="txt_cha" as="strong" color={color.notice} />
        <Item name="itemCell" size={52} />
      </HBox>
    </Panel>
    <Table
      name="list"
      left={0}
      top={116}
      bottom={0}
      empty="今天没有目标"
      columns={[
        { title: '目标', width: 182, name: 'txt_name' },
        { title: '活跃', width: 60, name: 'txt_hyd' },
        { title: '进度', width: 92, name: 'txt_pro' },
        { title: '', width: 104, cell: <Way /> },
      ]}
    >
      <GoalRow />
    </Table>
    <Scroll name="list2" left={492} right={14} top={120} bottom={0} columns={1} gap={7}>
      <List />
      <Row height={88}>
        <GoalBoxRow />
        <Txt name="txt_hyd" as="headline" size={22} left={18} top={18} />
        <Txt as="note" text="活跃" left={18} bottom={16} />
        <HBox left={76} height={60} gap={6}>
          {times(3, (i) => (
            <Item name={`cell${i}`} size={56} />
          ))}
        </HBox>
        <MainButton name="btnGet" small height={46} text="领取" right={10} click={on(GoalBoxRow, 'onGet')} />
        <Txt name="txt_status" as="note" text="未达成" right={26} color={color.muted} />
        <Txt name="txt_finish" as="note" text="已领取" right={26} color={color.done} />
      </Row>
    </Scroll>
  </Box>
);
