/** The settings that the server keeps, as they are sent. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { VipPermission } from '../data/const/vip';
import { rooms } from '../kit/rooms';
import { StringUtils } from '../kit/StringUtils';
import { type DropKind, itemsOfClass, pickRule } from './dropRules';
import { SetManager } from './SetManager';
import { UserConfigConst as keys } from './UserConfigConst';

const runtimeSwitch = (key: string, fallback: number) => ({
  strValue: key,
  intValue: SetManager.getRuntimeConfig(key, fallback),
});
const UNKNOWN = -1;
const stored = (key: string, fallback = 0) => ({
  strValue: key,
  intValue: SetManager.getConfigVal(key, fallback),
});

/** The switch of a potion, before its id: the server writes it otherwise. */
const potionKey = { server: 'AutoDrug', ours: 'autoDrug' };
export const keyFromServer = (key: string): string =>
  key.replace(new RegExp(`^${potionKey.server}(?=\\d)`), potionKey.ours);

/** For automatic play while the player is away. The maps are sent on their own. */
export function autoPlaySettings() {
  const mayDecompose = rooms.recharge.checkPermission(VipPermission.AutoDecompose);
  const potions = StringUtils.string2Arr(ConfigManager.getGlobalPars('hpItem0'), ';') ?? [];
  return {
    other: [
      stored(keys.autoUseBack),
      stored(keys.useBackVPT),
      stored(keys.autoOfflineBagFull, 1),
      stored(keys.autoRecycling),
      stored(keys.autoBuyDrug),
      stored(keys.autoUseHpDrug),
      stored(keys.autoUseMpDrug),
      stored(keys.useHpDrugVPT),
      stored(keys.useMpDrugVPT),
      stored(keys.autoUseRandomTeleport),
      stored(keys.useRandomVPT),
      stored(keys.autoSheHun),
      stored(keys.autoSheHunLv),
      { strValue: 'IsAutoFenJie', intValue: mayDecompose ? 1 : 0 },
      ...potions
        .slice(0, 4)
        .filter((id) => id)
        .map((id) => ({ ...stored(potionKey.ours + id, 1), strValue: potionKey.server + id })),
    ],
    huishous: recyclingRules(),
  };
}

/** Nothing until they are known: the server's rules then stand. */
function recyclingRules() {
  if (SetManager.getRuntimeConfig('recyle_1', UNKNOWN) === UNKNOWN) return [];
  const rows = ConfigManager.getAllData(DataFileName.RecycleData) ?? [];
  return (ConfigManager.getAllData(DataFileName.RecycleTypeData) ?? []).flatMap(({ recyleType }) => {
    const whole = runtimeSwitch(`recyle_${recyleType}`, 0);
    if (whole.intValue !== 1) return [whole];
    const single = rows.filter((row) => row.recyleType === recyleType);
    return [...single.map((row) => runtimeSwitch(`recyle_${row.id}`, 0)), whole];
  });
}

/** What shall be picked up: by class, and in the classes that are on by item. */
export function pickupSettings() {
  const isOn = (kind: DropKind) => (pickRule.isOn(kind) ? 1 : 0);
  return {
    itemList: (ConfigManager.getAllData(DataFileName.PickupData) ?? []).map((kind) => {
      const items = isOn(kind) ? itemsOfClass(kind.classify) : [];
      return {
        type: kind.classify,
        typevalue: isOn(kind),
        itemList: items.map((item) => ({ strValue2: item.itemId, intValue: isOn(item) })),
      };
    }),
  };
}
