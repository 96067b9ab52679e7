import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import type { Texts } from '../data/config/rows/cells';
import { GlobalData } from '../data/player/GlobalData';
import type { Button } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { MapManager } from '../play/MapManager';
import { MsgManager } from '../ui/messages/MsgManager';

type Title = RowOf<'TitleData'>;
/** Clothes, a weapon or a title that can be worn to be seen. */
export type Look = RowOf<'FashionData'> | Title;

/** Also the tabs of the wardrobe. */
export const LookKind = { Shizhuang: 0, Huanwu: 1, Chenghao: 2 } as const;
export type LookKind = (typeof LookKind)[keyof typeof LookKind];

const SHOWN_TITLES = [1, 5];
const me = () => GlobalData.playerData;
const order = (a: Look, b: Look) => Number(a.sortIndex) - Number(b.sortIndex);

export const isTitle = (look: Look): look is Title => 'titleType' in look;
const fashionWorn = (kind: number) =>
  me().getNetString(kind === LookKind.Shizhuang ? NET_ATT.net_fashion_cloth : NET_ATT.net_fashion_weapon);

/** What a character may wear to be seen. The record of the player says what he owns. */
export const Wardrobe = {
  /** What he wears and owns comes first; some of the rest shows only once it is his. */
  looksOf(kind: LookKind): Look[] {
    if (kind !== LookKind.Chenghao) {
      const all = (ConfigManager.getAllData(DataFileName.FashionData) ?? []).filter(
        (look) => look.type === kind,
      );
      const missing = all.filter((look) => !Wardrobe.recordOf(look) && look.show !== 1);
      return [...all.filter(Wardrobe.recordOf).sort(order).reverse(), ...missing.sort(order)];
    }
    const all = (ConfigManager.getAllData(DataFileName.TitleData) ?? []).filter(({ titleType }) =>
      SHOWN_TITLES.includes(titleType),
    );
    const owned = all.filter((look) => Wardrobe.recordOf(look) && !Wardrobe.isWorn(look));
    const missing = all.filter((look) => !Wardrobe.recordOf(look) && look.statusShow !== 1);
    return [...all.filter(Wardrobe.isWorn).reverse(), ...owned.sort(order).reverse(), ...missing.sort(order)];
  },

  /** Everything that is his: clothes and weapons, then titles. */
  owned(): Look[] {
    const { fashionMap, titleList } = me();
    const rows = [
      ...[...fashionMap.keys()].map((id) => ConfigManager.getData(DataFileName.FashionData, id)),
      ...[...titleList.keys()].map((id) => ConfigManager.getData(DataFileName.TitleData, id)),
    ];
    return rows.filter((row) => row !== null);
  },

  nameOf: (look: Look): string => (isTitle(look) ? look.name : look.showName),

  /** With its end, in milliseconds of the server; null for what he does not own. */
  recordOf: (look: Look): { readonly invaildTime: number } | null =>
    isTitle(look) ? me().getTitle(look.id) : me().getFashion(look.id),

  isWorn: (look: Look): boolean =>
    isTitle(look) ? me().getTitle(look.id)?.status === 1 : fashionWorn(look.type) === look.id,

  /** The worn title of a slot. */
  titleIn: (slot: number): string | null =>
    [...me().titleList.values()].find(({ status, index }) => status === 1 && index === slot)?.id ?? null,

  // ---- strengthening ----

  levelOf: (id: string): number => me().yichuStrength.get(id)?.intValue ?? 0,

  stepOf: (id: string, level: number = Wardrobe.levelOf(id)): RowOf<'FashionQiangHuaData'> | null =>
    level > 0 ? ConfigManager.getFashionQiangHua(id, level) : null,

  /** Attributes and their values; those that a title hides are left out. */
  gives(look: Look): readonly [keys: string[], values: string[]] {
    const step = Wardrobe.stepOf(look.id);
    const [keys, values]: readonly [Texts, Texts] = step
      ? [step.magicAttr, step.magicAttrPar]
      : isTitle(look)
        ? [look.magic, look.magicPars]
        : [look.magicAttr, look.magicAttrPars];
    const hidden = isTitle(look) ? (look.titlehideatt ?? []) : [];
    const pairs = (keys ?? []).flatMap((key, i) =>
      hidden.includes(key) ? [] : [[key, values?.[i] ?? '0'] as const],
    );
    return [pairs.map(([key]) => key), pairs.map(([, value]) => value)];
  },

  canRise(id: string): boolean {
    const [item, count] = Wardrobe.stepOf(id)?.needItems ?? [];
    const hasNext = Wardrobe.stepOf(id, Wardrobe.levelOf(id) + 1) !== null;
    return hasNext && !!item && ItemManager.checkItemEnough(item, Number(count));
  },
  canRiseAny: (kind: LookKind): boolean =>
    [...me().yichuStrength.keys()].some((id) => Wardrobe.stepOf(id)?.type === kind && Wardrobe.canRise(id)),
  /** Whatever a step may cost. */
  materials: (): string[] =>
    (ConfigManager.getAllData(DataFileName.FashionQiangHuaData) ?? []).flatMap(
      ({ needItems }) => needItems?.slice(0, 1) ?? [],
    ),

  // ---- wearing ----

  /** Puts a fashion on, or takes it off. A request names what is worn of both kinds. */
  wearFashion({ id, type }: RowOf<'FashionData'>, button: Button): void {
    const worn = [LookKind.Shizhuang, LookKind.Huanwu].map(fashionWorn);
    const isOff = worn[type] === id;
    worn[type] = isOff ? '' : id;
    const [usedShiZhuangId = '', usedHuanWuId = ''] = worn;
    NetClient.ask(
      MsgId.C2S_861,
      { usedShiZhuangId, usedHuanWuId },
      (reply) => {
        MsgManager.showSuccess(isOff ? '成功卸下' : '成功穿戴');
        GlobalData.setPlayerValue(NET_ATT.net_fashion_cloth, reply.usedShiZhuangId);
        GlobalData.setPlayerValue(NET_ATT.net_fashion_weapon, usedHuanWuId);
        MapManager.getInstance().updateThingModel(me().netData);
        EventCenter.instance.emit(EventType.FASHION_CHANGE);
      },
      button,
    );
  },

  /** Wears a title in a slot; a worn one is taken off. */
  wearTitle(look: Title, slot: number, button: Button): void {
    const [intValue, intValue2] = Wardrobe.isWorn(look) ? [2, -1] : [1, slot];
    NetClient.ask(MsgId.C2S_672, { strValue: look.id, intValue, intValue2 }, () => {}, button);
  },
};
