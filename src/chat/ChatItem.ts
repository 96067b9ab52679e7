/*
 * Draws one chat line in a list row: a channel label, coloured rich text and, where the message
 * shows an item, a cell for it. Each update reads the line anew, through readBody for the item and
 * through ChatManager.parseChatData for the markup. A press on a link comes back as the link's
 * JSON text and is routed by its type to travel, to the player menu or to the general link runner.
 */
import { CHANNEL_TAG } from '../data/const/chat';
import { itemRow } from '../data/itemRows';
import { mapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node } from '../engine';
import { MyLog } from '../kit/MyLog';
import { anybody } from '../social/PlayerMenu';
import { type PlayerInfo, PlayerMenuManager } from '../social/PlayerMenuManager';
import { CmdUtils } from '../ui/CmdUtils';
import { ItemCell } from '../ui/ItemCell';
import { ListItem } from '../ui/ListItem';
import { MyRichText } from '../ui/MyRichText';
import { runRichLink } from '../ui/markup/richLink';
import { PoolManager, PoolType } from '../ui/PoolManager';
import { type ChatLine, ChatManager } from './ChatManager';
import { type ChatPlace, readBody } from './markup';

const { CURRENT, WORLD, ALL, GROUP, GUILD, PRIVATE, MARKET } = CHANNEL_TAG;
const system = ['系统', '#fff100'] as const;
const looks: Readonly<Record<number, readonly [name: string, color: string]>> = {
  [CURRENT]: ['附近', '#dfcaa4'],
  [WORLD]: ['世界', '#ff9600'],
  // What is written to all goes to the world.
  [ALL]: ['世界', '#ff9600'],
  [GROUP]: ['队伍', '#00b0ff'],
  [GUILD]: ['帮会', '#64ea1a'],
  [PRIVATE]: ['私聊', '#f75e9a'],
  [MARKET]: ['市场', '#fbe047'],
};
const OWN = '#FFE7AE';
const WHISPERED = '#FFC4DC';

/** A line of the chat: its channel, who speaks, and what he says or shows. */
export class ChatItem extends ListItem<ChatLine> {
  readonly #ui = this.refs({ typeIcon: Label, content: MyRichText, item: Node, cell: Node });
  /** Of the text, before the first line is shown. */
  #width = 0;

  override updateByDataSource(): void {
    const line = this.dataSource!;
    const { typeIcon, content, item: frame, cell } = this.#ui;
    // A ready text skips the table, and a missing type becomes -1, which has no entry; both end
    // with the system look.
    const [name, color] = (line.text ? null : looks[line.type ?? -1]) ?? system;
    typeIcon.string = `[${name}]`;
    typeIcon.color = color;

    // Measured once, because a row that shows an item gets maxWidth 0 below, and measuring again
    // later would take that 0 for the width of text.
    this.#width ||= content.maxWidth;
    const { item } = readBody(line.text ? '' : (line.msg ?? ''));
    // An item whose id has no row in the table counts as none.
    const shows = !!item && !!itemRow(item.id);
    content.maxWidth = shows ? 0 : this.#width;
    content.color =
      line.type === PRIVATE ? WHISPERED : !line.text && ChatManager.isOwn(line) ? OWN : '#FFF5E4';
    content.string = ChatManager.parseChatData(line);
    content.setClickCb(this, ['_onRichClick']);
    frame.active = shows;
    // Few lines have one.
    PoolManager.createItemByCount(cell, shows ? 1 : 0, PoolType.ItemCell);
    const shown = cell.children[0]?.getComponent(ItemCell);
    shown?.init({ ...item!, count: 1 }, { showCount: false, showBinded: false });
  }

  _onRichClick(_event: unknown, param: string): void {
    MyLog.log('-----------_onRichClick = ', param);
    const link = JSON.parse(param) as { type?: string };
    if (link.type === 'pos') goThere(link as ChatPlace);
    else if (link.type === 'role') PlayerMenuManager.open(link as unknown as PlayerInfo, anybody);
    else runRichLink(param);
  }
}

/** To the NPC who leads to a map where one cannot simply walk. */
function goThere({ id, pos }: ChatPlace): void {
  const npc = mapRow(id)?.npcId;
  const isHere = id === GlobalData.playerData.curMapId;
  // Where the map has an NPC and the player is elsewhere, he is sent to the NPC; otherwise id
  // '1001' and pos ['12', '34'] give goto with ['1001', '12', '34'].
  CmdUtils.doCmd(npc && !isHere ? ['npc', npc] : ['goto', [id, ...pos]]);
}
