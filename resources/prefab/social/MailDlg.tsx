/*
 * Builds the mailbox: a selectable list of mails on the left, and on the right the chosen letter
 * with its attachments. MailRow serves each mail and MailItem each attachment, while MailDlg takes
 * the buttons for one mail, for all mails and for deleting those already read. The letter and its
 * attachments scroll separately, so a long text leaves the extract button in reach.
 */
import { on } from '#engine';
import { MailDlg, MailItem, MailRow } from '#src/social/MailDlg';
import {
  Box,
  Currency,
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
  size,
  Txt,
  Window,
  whole,
} from '#theme';
import { List, MyRichText } from '#ui';

/**
 * The offsets depend on each other. The left panel ends at 24 + 350 = 374, 12 before the right
 * one. The letter stops 172 above the bottom, which is the 160 of the attachments plus 12. The
 * attachment list leaves 150 at its right for the extract button. The two status icons differ in
 * size but share a center: 12 + 38 / 2 and 14 + 34 / 2 are both 31, so the icon doesn't jump when
 * one replaces the other.
 */
export default () => (
  <Window title="邮件" {...size.growth}>
    <MailDlg />
    <Panel left={24} width={350} top={80} bottom={86}>
      <Scroll name="list" left={8} right={18} top={8} bottom={8} columns={1} gap={6} empty="还没有邮件">
        <List />
        <Row height={66} selectable>
          <MailRow />
          <Pic name="statusUnread" frame="windows/chest" size={38} left={12} />
          <Pic name="statusRead" frame="icons/menu-mail" size={34} left={14} opacity={170} />
          <Txt name="title" as="strong" align="left" left={62} right={62} top={9} />
          <Txt name="tag" as="note" text="系统" color={color.muted} left={62} bottom={7} />
          <Box width={50} height={28} right={10}>
            <Pic frame="common/edit" {...whole} />
            <Txt name="status" as="count" size={15} />
          </Box>
        </Row>
      </Scroll>
    </Panel>
    <Panel left={386} right={24} top={80} bottom={86}>
      <Box name="rightNode" left={20} right={20} top={14} bottom={14}>
        <Txt name="mailTitle" as="headline" left={0} top={0} />
        <Txt name="sendTime" as="note" left={0} top={38} color={color.muted} />
        <Pic frame="common/section-rule" left={0} right={0} top={66} height={1} />
        <Scroll name="letter" left={0} right={8} top={78} bottom={172} columns={1}>
          <Rich name="mailContent" kind={MyRichText} width={490} anchorX={0} align="left" />
        </Scroll>
        <Box name="attachments" left={0} right={0} bottom={0} height={160}>
          <HBox left={0} top={0} gap={12}>
            <Txt as="section" text="附件" />
            <Currency kind="yuanbao" value="money1" />
            <Currency kind="zuanshi" value="money2" />
          </HBox>
          <Scroll name="attachList" sideways left={0} right={150} top={46} height={76} gap={8} bar={null}>
            <List />
            <Box width={66} height={72}>
              <MailItem />
              <Item name="cell" size={64} />
            </Box>
          </Scroll>
          <MainButton name="extractBtn" text="提取" right={0} bottom={42} click={on(MailDlg, 'onExtract')} />
        </Box>
      </Box>
    </Panel>
    <Txt name="tips" as="note" left={28} bottom={38} />
    <HBox right={24} bottom={26} gap={12}>
      <SecondButton name="deleteReadBtn" text="删除已读" click={on(MailDlg, 'onDelete')} />
      <MainButton name="getAllBtn" text="全部提取" click={on(MailDlg, 'onGetAll')} />
    </HBox>
  </Window>
);
