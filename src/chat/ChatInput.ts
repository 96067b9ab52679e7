import { NET_ATT } from '../data/attr/NetAtt';
import { CHANNEL_TAG, CHAT_CONST } from '../data/const/chat';
import { ITEM_ID } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { itemRow } from '../data/itemRows';
import { mapRow } from '../data/mapRow';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { EditBox, host, isValid, Label, Node } from '../engine';
import { type ChatTarget, EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { TimeDisplay } from '../kit/TimeDisplay';
import type { RequestValues } from '../net/MessageProto';
import { edition } from '../platform/edition';
import { PlatformManager } from '../platform/PlatformManager';
import { page } from '../platform/page';
import { FrameStats } from '../ui/FrameStats';
import { LayerManager } from '../ui/LayerManager';
import { MyComponent } from '../ui/MyComponent';
import { MsgManager } from '../ui/messages/MsgManager';
import { TimerComp } from '../ui/TimerComp';
import { ChatManager } from './ChatManager';
import { type ChatPlace, itemTag, placeTag } from './markup';

const { WORLD, GROUP, GUILD, PRIVATE, ALL } = CHANNEL_TAG;
/** By the channel's number. */
const names = ['附近', '世界', '队伍', '帮会', '私聊', '世界', '市场'];
const { CHAT_MAX_LEN, EMOJI_ONE_MAX } = CHAT_CONST;
/** How an emoticon is written. */
const EMOJI = /\/\d\d/g;
const say = (text: string) => MsgManager.showErrorText(text);

/** Between two messages, in milliseconds: the world hears less of everybody. */
const restOf = (channel: number) => (channel === WORLD ? 5000 : 3000);

/** Words of those who measure the game. */
function flipped(text: string): boolean {
  const word = text.toLowerCase();
  const { frames, log, items, attributes } = edition.debugWords;
  if (!word) return false;
  if (word === frames) FrameStats.toggle();
  else if (word === log) GlobalConfig.debugStopLog = !GlobalConfig.debugStopLog;
  else if (word === items)
    GlobalConfig.debugStopDispatchItemChange = !GlobalConfig.debugStopDispatchItemChange;
  else if (word === attributes)
    GlobalConfig.debugStopDispatchAttChange = !GlobalConfig.debugStopDispatchAttChange;
  else return false;
  return true;
}

interface Draft {
  readonly channel: number;
  readonly target: ChatTarget | null;
  readonly text: string;
}

/** What the player writes, shows and to whom. */
export class ChatInput extends MyComponent {
  readonly #ui = this.refs({
    inputMsg: EditBox,
    privateTarget: Node,
    targetName: Label,
    btnSend: TimerComp,
  });
  /** Where a message also needs its receiver, the field makes room for him. */
  narrows = false;
  #channel: number = ALL;
  #target: ChatTarget | null = null;
  /** Goes out in place of its own text. */
  #place: { readonly text: string; readonly place: ChatPlace } | null = null;
  #isChecking = false;
  /** Has come back when the player had gone on to another channel or receiver: it waits where it was meant for. */
  #draft: Draft | null = null;
  /** What nobody has answered yet: a lost line may have swallowed it. */
  #sent: Draft | null = null;

  /** Where it goes; what is written to all goes to the world. */
  get channel(): number {
    return this.#channel;
  }
  set channel(channel: number) {
    this.#channel = channel;
    this.#ui.inputMsg.placeholder = `发送到：${names[channel]}`;
    this.#takeUp();
    this.#showTarget();
  }

  override onLoad(): void {
    this.#ui.btnSend.init('发 送({0})', '发 送', TimeDisplay.Display_9);
    this.hear(EventType.CHAT_SEND_MSG, ({ type, id, realId }) => {
      // The screen that is folded away is not meant.
      if (!this.node.activeInTree) return;
      if (type === 0) this.#addEmoji(Number(id));
      else this.#sendItem(String(id), realId ?? '');
    });
    this.hear(EventType.CAME_BACK, () => {
      if (this.#sent) this.#giveBack(this.#sent);
      this.#sent = null;
    });
    this.#showTarget();
  }

  /** Another channel: nothing that was written for the last one goes there. */
  clear(): void {
    this.#target = null;
    this.#ui.inputMsg.string = '';
    this.#showTarget();
  }

  /** Whom the player wants to speak to; he himself is nobody. */
  setTarget(player: ChatTarget): void {
    const isMe = player.id === GlobalData.selfId;
    if (isMe) say('不能给自己发送消息');
    this.#target = isMe ? null : player;
    this.#showTarget();
  }

  /** The draft of this channel, when nothing else has been begun. */
  #takeUp(): void {
    const { inputMsg } = this.#ui;
    if (this.#draft?.channel !== this.#channel || inputMsg.string) return;
    this.#target = this.#draft.target;
    inputMsg.string = this.#draft.text;
    this.#draft = null;
  }

  #giveBack(draft: Draft): void {
    this.#draft = draft;
    if (draft.target?.id === this.#target?.id) this.#takeUp();
  }

  focus(): void {
    this.#ui.inputMsg.focus();
  }

  #showTarget(): void {
    const { privateTarget, targetName, inputMsg } = this.#ui;
    const isPrivate = this.#channel === PRIVATE;
    const room = privateTarget.width + 8;
    const { node } = inputMsg;
    if (this.narrows && isPrivate !== privateTarget.active) node.width += isPrivate ? -room : room;
    privateTarget.active = isPrivate;
    targetName.string = this.#target ? `@${GameUtils.getRealName(this.#target.name)}` : '点击添加私聊目标';
    targetName.color = this.#target ? '#FEFF9B' : '#BF822A';
  }

  // ---- what can be put in ----

  #addEmoji(number: number): void {
    const { inputMsg } = this.#ui;
    if ((inputMsg.string.match(EMOJI)?.length ?? 0) >= EMOJI_ONE_MAX) {
      say('超出表情最大个数');
      return;
    }
    inputMsg.string += `/${String(number).padStart(2, '0')}`;
  }

  onPlace(): void {
    const { curMapId: id, netData } = GlobalData.playerData;
    const name = mapRow(id)?.name ?? '';
    const pos = [netData.getString(NET_ATT.net_x), netData.getString(NET_ATT.net_y)] as const;
    const text = `我在${name}[${pos}]`;
    if (text.length > CHAT_MAX_LEN) {
      MyLog.log('超出字数上限');
      return;
    }
    this.#ui.inputMsg.string = text;
    this.#place = { text, place: { type: 'pos', pos, name, id, tag: 'luaclient' } };
  }

  onEmojis(): void {
    LayerManager.instance.showDlg(DialogName.ChatWupinDlg, 0);
  }
  onItems(): void {
    LayerManager.instance.showDlg(DialogName.ChatWupinDlg, 1);
  }
  onTarget(): void {
    LayerManager.instance.showOrHideDlg(DialogName.ChatTargetDlg, this.#target);
  }

  // ---- sending ----

  /** Null when it may go; a thing that is shown needs no text. */
  #problem(text: string, isItem = false): string | null {
    const { hasGuild, hasTeam } = GlobalData.playerData;
    if (this.#ui.btnSend.isTimering) return '发送消息过于频繁！';
    if (!text && !isItem) return '消息不能为空！';
    if (text.length > CHAT_MAX_LEN) return `消息内容超过了${CHAT_MAX_LEN}个字符`;
    if (this.#channel === GUILD && !hasGuild) return '您尚未加入帮会！';
    if (this.#channel === GROUP && !hasTeam) return '您尚未加入队伍！';
    return this.#channel === PRIVATE && !this.#target ? '您还没有选择私聊对象！' : null;
  }

  onSend(): void {
    if (flipped(this.#ui.inputMsg.string)) return;
    const text = this.#ui.inputMsg.string.trim();
    const problem = this.#problem(text);
    if (problem) {
      say(problem);
      return;
    }
    // Left to those who test the game.
    if (!PlatformManager.isMobileGame && GlobalData.playerData.gm > 0 && text.startsWith('gm')) return;
    const line = this.#lineOf(this.#place?.text === text ? placeTag(this.#place.place) : text);
    this.#check(text, () => {
      this.#send(line, text);
      // The player may have gone on writing while it was checked.
      if (this.#ui.inputMsg.string.trim() !== text) return;
      this.#place = null;
      this.#ui.inputMsg.string = '';
    });
  }

  /** The Enter key: it goes on typing, unless there is nothing to send. */
  onEnter(): void {
    if (!this.#ui.inputMsg.string.trim()) return;
    this.onSend();
    this.scheduleOnce(() => this.focus(), 0);
  }

  #sendItem(id: string, realId: string): void {
    const problem = this.#problem(this.#ui.inputMsg.string.trim(), true);
    if (problem) say(problem);
    else if (itemRow(id) && id !== ITEM_ID.RMB_ITEM_ID) {
      this.#send(this.#lineOf(itemTag(id, GlobalData.selfId, realId)));
    }
  }

  /** As things stand now: an answer may come when the player is elsewhere. */
  #lineOf(msg: string): RequestValues<101> {
    const type = this.#channel === ALL ? WORLD : this.#channel;
    if (type !== PRIVATE) return { type, msg };
    const { id: playerId, name, serverId: svrId } = this.#target!;
    return { type, msg, playerId, name, svrId };
  }

  /** The host of a mini game has its own idea of what may be said. */
  #check(content: string, send: () => void): void {
    const check = host.platform.miniGame === 'wechat' ? page.Jhweapp?.msgSecCheck : undefined;
    if (!check) {
      send();
      return;
    }
    if (this.#isChecking) return;
    this.#isChecking = true;
    check({ content, scene: 5 }, ({ code, message }) => {
      this.#isChecking = false;
      if (!isValid(this)) return;
      if (code === 1) send();
      else say(message);
    });
  }

  #send(line: RequestValues<101>, text = ''): void {
    const channel = this.#channel;
    const target = this.#target;
    const sent = text ? { channel, target, text } : null;
    if (sent) this.#sent = sent;
    ChatManager.sendChat(line, (code) => {
      if (!isValid(this)) return;
      if (this.#sent === sent) this.#sent = null;
      const { btnSend } = this.#ui;
      if (!btnSend.isTimering) btnSend.startTimer(restOf(channel));
      if (code === 0) return;
      MyLog.log('发送聊天 失败 msg:', code);
      if (sent) this.#giveBack(sent);
    });
  }
}
