import { ConfigManager } from '../data/config/ConfigManager';
import { ITEM_ID } from '../data/const/items';
import type { Button } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { Int2StrMsg, IntStrMsg } from '../net/proto/messages';
import { MsgManager } from '../ui/messages/MsgManager';
import { LieMingManager } from './LieMingManager';

export const TIERS = 5;
export const CELLS = 20;
/** Seconds from the last answer to the next pass. */
const PAUSE = 0.3;
const ignore = () => {};

interface Find {
  readonly id: string;
  readonly count: number;
}

/** A star that can be worn or devoured; hunters find other things, too. */
export const isStar = (id: string): boolean => LieMingManager.step(id, 1) !== null;

/** Hunting for fate stars on five tiers, as long as its window is open. What was found lies in twenty cells. */
export class Hunt {
  tiers: readonly { readonly isLit: boolean; readonly price: number }[] = [];
  count = 0;
  readonly finds = new Map<number, Find>();
  #timer = 0;
  #isEnded = false;
  /** Draws whose answers are on their way, by tier. */
  readonly #drawn = new Set<number>();
  #isAutomatic = false;

  /** `tell` comes after every change; `found` before it, with the tier and the cell of a new find. */
  constructor(
    readonly tell: () => void,
    readonly found: (tier: number, cell: number) => void = ignore,
  ) {}

  get isAutomatic(): boolean {
    return this.#isAutomatic;
  }
  get stones(): number {
    return ItemManager.getAllItemCountById(ITEM_ID.HDSS_ID);
  }
  /** What it costs to light the fourth tier. */
  get price(): number {
    return Number(ConfigManager.getGameLieMingConstByKey('fourCost'));
  }

  load(): void {
    this.#drawn.clear();
    this.#ask(MsgId.C2S_1825, null, ({ count, typeList, itemList }) => {
      this.count = count;
      this.#takeTiers(typeList);
      this.#takeFinds(itemList);
      // The answer for which the next pass waited may have been lost with the line.
      if (this.#isAutomatic) this.#pause();
    });
  }

  /** Counted from 0. */
  try2SendChouJiang(tier: number): void {
    const { isLit, price } = this.tiers[tier] ?? {};
    if (price === undefined || this.#drawn.has(tier)) return;
    if (!isLit) MsgManager.showErrorText('此档位未激活');
    else if (this.stones < price) this.#refuse('混沌神石不足');
    else if (this.finds.size >= CELLS) this.#refuse('格子已满，请先拾取或吞噬');
    else this.#draw(tier);
  }

  #draw(tier: number): void {
    this.#drawn.add(tier);
    const answered = () => {
      this.#drawn.delete(tier);
    };
    this.#ask(
      MsgId.C2S_1826,
      { intValue: tier + 1 },
      ({ equipId, index, typeList }) => {
        answered();
        if (equipId) {
          this.finds.set(index, { id: equipId, count: 1 });
          this.found(tier, index);
        }
        this.#takeTiers(typeList);
        this.count++;
        if (this.#isAutomatic) this.#pause();
      },
      () => {
        answered();
        this.stop();
      },
    );
  }

  /** Once on every tier that is lit, again and again. */
  startAutoLH(): void {
    const lit = this.tiers.flatMap(({ isLit }, tier) => (isLit ? tier : []));
    this.#isAutomatic = lit.length > 0;
    for (const tier of lit) if (this.#isAutomatic) this.try2SendChouJiang(tier);
    this.tell();
  }
  stop(): void {
    TimeManager.clearTimer(this.#timer);
    this.#isAutomatic = false;
    this.tell();
  }
  end(): void {
    this.#isEnded = true;
    this.stop();
  }

  #pause(): void {
    TimeManager.clearTimer(this.#timer);
    this.#timer = TimeManager.doOnce(() => this.startAutoLH(), PAUSE);
  }
  #refuse(text: string): void {
    MsgManager.showErrorText(text);
    this.stop();
  }

  /** Nothing is paid when a draw has lit it meanwhile. */
  light(button: Button): void {
    if (this.tiers[3]?.isLit) return;
    this.#ask(MsgId.C2S_1829, null, ({ typeList }) => this.#takeTiers(typeList), button);
  }

  /** Stars up to that quality, and those that nobody can wear; never one that is better than the worn one. */
  sendAllTunShi(quality: number, button: Button): void {
    const eaten = [...this.finds].flatMap(([slot, { id }]) => {
      const row = ItemManager.isEquipment(id) ? ItemManager.getEquipConfigById(id) : null;
      if (!row || (row.quality > quality && row.putSpace !== -1)) return [];
      return LieMingManager.isBatterLieMingWear(id) ? [] : slot;
    });
    eaten.sort((a, b) => a - b);
    if (eaten.length) this.#devour(eaten, `,${eaten.join(',')}`, button);
    else MsgManager.showErrorText('当前没有可吞噬的神魂');
  }
  /** Only the star that the player means: another may lie there by now. */
  devour(slot: number, id: string): void {
    if (this.finds.get(slot)?.id === id) this.#devour([slot], String(slot));
  }
  #devour(slots: readonly number[], text: string, button?: Button): void {
    const eaten = ({ strValue }: { strValue: string }) => {
      // Also when the window has been closed meanwhile.
      LieMingManager.setLieMingExp(Number(strValue));
      EventCenter.instance.emit(EventType.LIEMING_EQUIP_CHANGED);
      for (const slot of slots) this.finds.delete(slot);
      if (!this.#isEnded) this.tell();
    };
    NetClient.ask(MsgId.C2S_1827, { intValue: 1, strValue: text }, eaten, button);
  }

  /** Into the fate bag; without a slot everything, as far as there is room. */
  sendAllGet(slot = -1, button?: Button): void {
    if (LieMingManager.refusesStars()) return;
    const values = { intValue: Math.max(slot, -1) };
    this.#ask(MsgId.C2S_1828, values, ({ itemList }) => this.#takeFinds(itemList), button);
  }

  #takeTiers(list: readonly IntStrMsg[]): void {
    this.tiers = list.map(({ intValue, strValue }) => ({ isLit: intValue === 1, price: Number(strValue) }));
  }
  /** All that lies there. */
  #takeFinds(list: readonly Int2StrMsg[]): void {
    this.finds.clear();
    for (const { intValue: slot, intValue2: count, strValue: id } of list)
      if (id) this.finds.set(slot, { id, count });
  }

  #ask: typeof NetClient.ask = (id, values, then, ...others) =>
    NetClient.ask(
      id,
      values,
      (reply) => {
        if (this.#isEnded) return;
        then(reply);
        this.tell();
      },
      ...others,
    );
}
