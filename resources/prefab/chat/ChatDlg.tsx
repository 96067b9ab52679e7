/*
 * Lays out the chat window: channel tabs, the message log and a line for writing with its own
 * channel choice. Covers for a missing team or guild lie over the log and start hidden.
 */
import { type Handler, on } from '#engine';
import { ChatDlg } from '#src/chat/ChatDlg';
import { Body, Empty, MainButton, Panel, Select, TopTabs, VBox, Window } from '#theme';
import { Lines, Log } from '../../pieces/chat';

/** Over the lines of a channel to which the player does not belong. */
const Cover = ({
  name,
  text,
  button,
  click,
}: Record<'name' | 'text' | 'button', string> & { click: Handler }) => (
  <VBox name={name} gap={18} across="center" active={false}>
    <Empty text={text} />
    <MainButton text={button} click={click} />
  </VBox>
);

/**
 * The select lacks the first tab, so its indexes run one behind: 世界 is 1 among the tabs but 0
 * here. The undefined top clears the body's own value, so that bottom and height alone place the
 * input area.
 */
export default () => (
  <Window title="聊天" left={14}>
    <ChatDlg />
    <TopTabs
      name="menus"
      left={24}
      top={72}
      gap={3}
      tabWidth={89}
      tabHeight={48}
      tabs={['综合', '世界', '附近', '帮会', '队伍', '私聊']}
    />
    <Panel left={24} right={24} top={120} bottom={138}>
      <Log width={512} size={17} left={12} top={10} bottom={10} />
      <Cover name="noTeam" text="您还没有队伍" button="创建队伍" click={on(ChatDlg, 'onCreateTeam')} />
      <Cover name="noGuild" text="您还没有帮会" button="加入帮会" click={on(ChatDlg, 'onJoinGuild')} />
    </Panel>
    <Body top={undefined} bottom={24} height={104}>
      <Lines left={0} right={0} bottom={0} />
      <Select
        name="selectMenus"
        left={0}
        top={4}
        width={120}
        height={44}
        options={['世界', '附近', '帮会', '队伍', '私聊']}
      />
    </Body>
  </Window>
);
