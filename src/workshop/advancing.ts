/** Equipment that becomes the same piece of a better kind, if it succeeds. */
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { ITEM_ID } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';

export type Advancement = RowOf<'EquipJinJieData'>;

/** Each container in which it is worn counts once, each piece in the bag. */
export function getEquipCount({ needEquips, weidu }: Advancement): number {
  const id = needEquips![0]!;
  const worn = (weidu ?? []).filter((container) => ItemManager.getItemInfoById(id, container));
  return worn.length + ItemManager.getAllItemCountById(id);
}

function canAdvance(row: Advancement): boolean {
  const { needEquips, needItems, money, consumeItem, type } = row;
  const isPaid = money
    ? GlobalData.playerData.allMoney >= money
    : !!consumeItem && ItemManager.checkItemEnough(ITEM_ID.HDSS_ID, consumeItem);
  return (
    isPaid &&
    getEquipCount(row) >= Number(needEquips![1]) &&
    (!needItems || ItemManager.checkItemEnough(needItems[0]!, Number(needItems[1]))) &&
    ConfigManager.getJinJieTypeIsOpen(type)
  );
}

/** Where red dots stand: kinds, places of a kind, and products. */
export const markOfType = (type: number) => `type${type}`;
export const markOfPlace = ({ type, place }: Advancement) => `typeSub${type}${place}`;

export function checkJinJieRed(): ReadonlySet<string> {
  if (!SysOpenManager.instance.isOpenById('so_zbjinjie')) return new Set();
  const rows = ConfigManager.getJinJieCfg().filter(canAdvance);
  return new Set(rows.flatMap((row) => [markOfType(row.type), markOfPlace(row), row.taregtEquip]));
}

export const advanceItems = (): string[] => [
  ITEM_ID.HDSS_ID,
  ...ConfigManager.getJinJieCfg().flatMap(({ needEquips, needItems }) => [
    needEquips![0]!,
    ...(needItems?.slice(0, 1) ?? []),
  ]),
];
