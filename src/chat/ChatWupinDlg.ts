/*
 * Offers emoticons and the player's things on two pages and sends each pick on as a CHAT_SEND_MSG
 * event. Both kinds share one list and one row class, which tells them apart by type alone: a
 * number is an emoticon, an object is a thing.
 */
import { CHAT_CONST } from '../data/const/chat';
import { ItemIndex } from '../data/const/items';
import { Node, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import type { ItemMsg } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { Tab } from '../ui/Tab';
import { emojiFrame } from './markup';

/**
 * Numbers start at 1, as in the "/07" codes that readBody turns into pictures.
 */
const emojis = Array.from({ length: CHAT_CONST.EMOJI_MAX }, (_, i) => i + 1);
const { shenzhuang, renhun, equip, packge } = ItemIndex;

export class ChatPick extends ListItem<number | ItemMsg> {
  readonly #ui = this.refs({ img: Sprite, ItemCell, cell: Node });

  override updateByDataSource(): void {
    const what = this.dataSource!;
    // Two similar refs: ItemCell is the component that draws the thing, cell the node that is
    // shown or hidden.
    const { img, ItemCell: cell, cell: holder } = this.#ui;
    img.node.active = typeof what === 'number';
    holder.active = typeof what !== 'number';
    if (typeof what === 'number') img.frame = emojiFrame(what);
    // A finger that sends it must not find its tooltip over the chat.
    else cell.init(what, { showCount: false, isAuto: !PlatformManager.isMobileGame });
  }
}

/** Emoticons and the player's things, for the chat. It stays open: one often wants several. */
export class ChatWupinDlg extends BaseDialog<number | null> {
  readonly #ui = this.refs({ list: List, tabs: Tab });

  override onLoad(): void {
    super.onLoad();
    const { list, tabs } = this.#ui;
    // Things are collected anew whenever their page is selected, so the page follows the bag.
    tabs.bindSelectHandler((index) => list.setData(index === 1 ? things() : emojis, -1, true));
    list.selectedCallBack = (_node, _i, _before, what: number | ItemMsg) => {
      // Nothing stays selected, so the same pick can be made again.
      list.selectedId = -1;
      const link =
        typeof what === 'number' ? { type: 0, id: what } : { type: 1, id: what.id, realId: what.realId };
      EventCenter.instance.emit(EventType.CHAT_SEND_MSG, link);
    };
  }

  override refresh(page: number | null): void {
    // Null, like any page but 1, opens the emoticons.
    this.#ui.tabs.selectIndex = page === 1 ? 1 : 0;
  }
}

/** What is worn, then the bag. */
const things = (): ItemMsg[] =>
  [shenzhuang, renhun, equip, packge].flatMap((container) => ItemManager.getRealItems(container));
