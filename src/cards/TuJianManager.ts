import { MagicManager } from '../data/attr/MagicManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { SKILL_TUJIANSHEHUN } from '../data/const/skills';
import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { numAddFns } from '../kit/numbers';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { IntStrMsg, TuJianlianhuaResp, TujianInfo } from '../net/proto/messages';
import { SkillManager } from '../skills/SkillManager';
import type { Gives } from '../ui/AttributeStep';

export type Card = RowOf<'GameTuJianData'>;
export type CardStep = RowOf<'GameTuJianUpLvData'>;

/** What of a card grows: its level for cards of its own, its strength for the essence of others. */
const ladders = {
  lv: {
    row: ConfigManager.getTuJianUpLvById,
    top: ConfigManager.getTuJianUpMaxLvById,
    changed: EventType.TU_JIAN_LV_CHANGE,
  },
  slv: {
    row: ConfigManager.getTuJianQiangHuaById,
    top: ConfigManager.getTuJianQiangHuaMaxLvById,
    changed: EventType.TU_JIAN_QIANGHUA_CHANGE,
  },
} as const;
export type Ladder = keyof typeof ladders;

/** How the attributes of a rank are listed; all others behind these. */
const ORDER = ['hpValue', 'publicAttackValue', 'pDefenseValue', 'mDefenseValue', 'baoJiShangHaiValue'];
const placeOf = (key: string) => (ORDER.indexOf(key) + 1 || 100) - 1;

let timer = 0;
const me = () => GlobalData.playerData;
const keyOf = (id: string, level: number) => id + String(level).padStart(2, '0');
const step = (ladder: Ladder, id: string, level: number): CardStep | null =>
  ladders[ladder].row(keyOf(id, level));

export const isCard = (itemId: string): boolean =>
  ItemManager.getItemConfigById(itemId)?.typeMain === CARD_ITEM;
const CARD_ITEM = 35;
/** What strengthens them; the last digits tell its kind. */
const ESSENCE = 2651;
export const isCardStuff = (itemId: string): boolean =>
  isCard(itemId) || ItemManager.getItemConfigById(itemId)?.typeTwo === ESSENCE;

/** The collection of monsters: whose souls the player has, and how far their cards have grown. */
export const TuJianManager = {
  /** Without it there is no collection. */
  get isOpen(): boolean {
    return SkillManager.getSkill(SKILL_TUJIANSHEHUN) !== null;
  },
  /** Level 0: not activated. */
  record: (id: string): Pick<TujianInfo, 'id' | 'lv' | 'slv'> =>
    me().tuJianData.get(id) ?? { id, lv: 0, slv: 0 },
  /** Those that the player may see, by rank. */
  ranks: (): readonly (readonly Card[])[] => ConfigManager.getAllTuJianData(SvrTimeUtils.getOpenServerDay()),
  constant: (key: string): string =>
    ConfigManager.getData(DataFileName.GameTuJianConstData, key)?.value ?? '',

  changed: (ladder: Ladder) => ladders[ladder].changed,
  now: (card: Card, ladder: Ladder): CardStep | null =>
    step(ladder, card.id, TuJianManager.record(card.id)[ladder]),
  /** Null at the top. */
  next: (card: Card, ladder: Ladder): CardStep | null =>
    step(ladder, card.id, TuJianManager.record(card.id)[ladder] + 1),
  gives: (row: CardStep | null): Gives => [row?.magics, row?.magicsPars],

  /** What the next step costs is there. A card that is not activated cannot be strengthened. */
  canRise(card: Card, ladder: Ladder): boolean {
    if (ladder === 'slv' && !TuJianManager.record(card.id).lv) return false;
    const { needItemId, needItemCount } = TuJianManager.now(card, ladder) ?? {};
    if (!needItemId || !TuJianManager.next(card, ladder)) return false;
    return ItemManager.checkItemEnough(needItemId, Number(needItemCount));
  },
  hasReady: (ladder: Ladder): boolean =>
    TuJianManager.isOpen &&
    TuJianManager.ranks().some((rank) => rank.some((card) => TuJianManager.canRise(card, ladder))),
  /** A soul is refined, and may be taken out today. */
  hasResult(): boolean {
    const { count = 0, list = [] } = me().tuJianZhuanHua ?? {};
    return TuJianManager.isOpen && count > 0 && list.some(({ strValue2 }) => Number(strValue2) <= 0);
  },

  /** What all these cards give together. */
  sum(cards: readonly Card[], ladder: Ladder): Gives {
    const sums = new Map<string, readonly number[]>();
    for (const card of cards) {
      const { magics, magicsPars } = (me().tuJianData.has(card.id) && TuJianManager.now(card, ladder)) || {};
      for (const [i, key] of (magics ?? []).entries()) {
        if (!MagicManager.isShowMagicId(key)) continue;
        const value = [MagicManager.parseAttValue(magicsPars?.[i] ?? 0, me().job)].flat();
        const before = sums.get(key);
        const count = Math.max(value.length, before?.length ?? 0);
        // One number counts for both ends of a range.
        const at = (bounds: readonly number[], k: number) => bounds[k] ?? bounds[0] ?? 0;
        sums.set(
          key,
          Array.from({ length: count }, (_, k) => numAddFns(at(before ?? [], k), at(value, k))),
        );
      }
    }
    const keys = [...sums.keys()].sort((a, b) => placeOf(a) - placeOf(b));
    return [keys, keys.map((key) => sums.get(key)!.join())];
  },

  takeLevel(ladder: Ladder, reply: IntStrMsg): void {
    const { strValue: id, intValue } = reply;
    const card = me().tuJianData.get(id);
    if (card) card[ladder] = intValue;
    else me().tuJianData.set(id, { id, lv: 0, slv: 0, [ladder]: intValue });
    EventCenter.instance.emit(ladders[ladder].changed, reply);
  },
  takeRefining(reply: TuJianlianhuaResp): void {
    me().tuJianZhuanHua = reply;
    // The next soul that is done tells nobody.
    TimeManager.clearTimer(timer);
    const left = reply.list.map(({ strValue2 }) => Number(strValue2)).filter((ms) => ms > 0);
    const ask = () => NetClient.sendMsg(MsgId.C2S_2206);
    if (left.length) timer = TimeManager.doOnce(ask, Math.max(Math.min(...left) / 1000, 1));
    EventCenter.instance.emit(EventType.TU_LIAN_HUA_INFO, reply);
  },
};
