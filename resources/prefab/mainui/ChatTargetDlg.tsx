/*
 * Lays out the popup for choosing whom to whisper to, from a list of names or by typing one. Enter
 * and the button both call onAck, so the two ways cannot drift apart.
 */
import { on } from '#engine';
import { ChatTargetDlg } from '#src/chat/ChatTargetDlg';
import { HBox, Input, MainButton, Popup, Row, Scroll, Txt } from '#theme';
import { List } from '#ui';
import { besideChat } from '../../pieces/chat';

/**
 * The place beside the chat is spread last, so whatever it returns wins over the size given before
 * it.
 */
export default () => (
  <Popup title="私聊对象" width={340} height={420} {...besideChat()}>
    <ChatTargetDlg />
    <Scroll name="list" left={18} right={28} top={64} bottom={76} columns={1} gap={5} empty="还没有联系过谁">
      <List />
      <Row height={44}>
        <Txt name="name" as="strong" left={16} />
      </Row>
    </Scroll>
    <HBox bottom={20} gap={8}>
      <Input
        name="editbox"
        width={190}
        placeholder="输入玩家名字"
        maxLength={12}
        enter={on(ChatTargetDlg, 'onAck')}
      />
      <MainButton name="ackBtn" text="确定" small click={on(ChatTargetDlg, 'onAck')} />
    </HBox>
  </Popup>
);
