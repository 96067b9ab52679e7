/*
 * Lays out recycling: a list of categories, a panel with the entries of one category, the expected
 * rewards and the options. A row's checkbox reports to the component of that row, while opening a
 * category, going back and recycling report to RecyleDlg. The rewards stand outside the lists, so
 * they stay in view while the panel of entries covers the categories.
 */
import { Button, on } from '#engine';
import { Greeting } from '#src/ui/Greeting';
import { CategoryRow, EntryRow, RecyleDlg } from '#src/workshop/RecyleDlg';
import {
  Box,
  CheckBox,
  color,
  HBox,
  Item,
  MainButton,
  Panel,
  Pic,
  Rich,
  Row,
  Scroll,
  SecondButton,
  Section,
  TopTabs,
  Txt,
  Window,
  whole,
} from '#theme';
import { List } from '#ui';

/**
 * In a category row the checkbox and the button that opens the category lie apart, the button's
 * box starting at 46, so that ticking doesn't also open it. The subNode panel comes after the list
 * and fills the same area; its blockInput keeps presses from reaching the categories beneath. Both
 * lists use the name Toggle within their rows, but bind it to different row classes, CategoryRow
 * and EntryRow.
 */
export default () => (
  <Window title="回收" pair>
    <RecyleDlg />
    <TopTabs name="tab" left={36} top={76} tabs={['装备', '道具']} />
    <Panel left={24} right={24} top={115} bottom={258}>
      <Scroll name="list" left={12} right={22} top={12} bottom={12} gap={6} columns={2}>
        <List />
        <Row height={50}>
          <CategoryRow />
          <CheckBox name="Toggle" left={2} click={on(CategoryRow, 'onToggle')} />
          <Box left={46} right={0} top={0} bottom={0}>
            <Button click={on(RecyleDlg, 'onCategory')} />
            <Rich name="txt" as="strong" size={18} left={0} />
            <Pic frame="common/chevron" color={color.gilt} right={12} />
          </Box>
        </Row>
      </Scroll>
      <Box name="subNode" {...whole} blockInput>
        <Pic frame="common/tip" {...whole} />
        <Txt name="txtSub" as="section" left={18} top={16} />
        <SecondButton
          name="btnSub"
          text="返回"
          small
          right={14}
          top={9}
          click={on(RecyleDlg, 'onHideSubPanel')}
        />
        <Scroll name="subList" left={12} right={22} top={56} bottom={12} gap={5} columns={1}>
          <List />
          <Row height={48}>
            <EntryRow />
            <CheckBox name="Toggle" left={2} click={on(EntryRow, 'onToggle')} />
            <Txt name="txt" size={18} left={46} />
            <Txt name="txt_money" right={16} />
          </Row>
        </Scroll>
      </Box>
    </Panel>
    <Section text="回收可获得" left={28} bottom={222} width={540} />
    <Scroll
      name="rewardBox"
      sideways
      left={28}
      right={28}
      bottom={146}
      height={72}
      gap={8}
      bar={null}
      empty="未选中任何物品"
    >
      <List />
      <Item size={60} />
    </Scroll>
    <HBox left={24} bottom={98} gap={4}>
      <CheckBox name="checkbox_auto" text="背包将满时自动回收" check={on(RecyleDlg, 'onAutomatic')} />
      <Rich name="buyRight" as="note">
        <Button click={on(RecyleDlg, 'onPrivilege')} />
      </Rich>
    </HBox>
    <CheckBox
      name="checkbox_redpack"
      text="保留可领红包的装备"
      left={24}
      bottom={54}
      check={on(RecyleDlg, 'onSparePackets')}
    />
    <Txt as="note" color={color.muted} left={28} bottom={26}>
      <Greeting npc="1001003" />
    </Txt>
    <MainButton name="btnRecyle" text="回收" right={28} bottom={26} click={on(RecyleDlg, 'onRecyle')} />
  </Window>
);
