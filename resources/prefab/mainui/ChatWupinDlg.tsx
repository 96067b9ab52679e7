/*
 * Lays out the picker for emoticons and items beside the chat. Both tabs share one list, so its
 * single cell pattern holds a picture as well as an item cell, stacked in the same 56 by 56
 * square.
 */
import { ChatPick, ChatWupinDlg } from '#src/chat/ChatWupinDlg';
import { Box, Item, Pic, Popup, Scroll, TopTabs } from '#theme';
import { List } from '#ui';
import { besideChat } from '../../pieces/chat';

export default () => (
  <Popup title="表情与物品" width={470} height={380} {...besideChat()}>
    <ChatWupinDlg />
    <TopTabs name="tabs" left={20} top={64} tabs={['表情', '物品']} />
    <Scroll name="list" left={18} right={28} top={112} bottom={18} flow="grid" gap={4} padding={[4, 4]}>
      <List />
      <Box width={56} height={56}>
        <ChatPick />
        <Pic name="img" frame="chat/img_biaoqing01" size={44} />
        <Box name="cell" width={56} height={56}>
          <Item name="ItemCell" size={54} />
        </Box>
      </Box>
    </Scroll>
  </Popup>
);
