/** The ways in which what is worn grows. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { Pairs } from '../data/config/rows/cells';
import { ItemIndex } from '../data/const/items';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { Craft, type CraftRules, type Grown, type Level } from './Craft';

/**
 * One container serves several crafts: renhun is strengthened, awakened and refined in soul. Only
 * container and list together tell the levels of one craft from those of another.
 */
const {
  renhun,
  peishiEquip,
  lunhuiEquipIndex: rebirth,
  lunhuiPeiShiEquipIndex: rebirthAccessories,
  xingzuoEquip,
  xunlongEquipIndex,
} = ItemIndex;

/**
 * upTo(3) is [0, 1, 2].
 */
const upTo = (count: number) => Array.from({ length: count }, (_, place) => place);
const WORN = upTo(10);
/** Weapon and clothes cost more than all others. */
const isMain = (place: number) => place < 2;
/**
 * A row without a list costs no things.
 */
const pairs = (list: Pairs): Level['items'] => (list ?? []).map(([id, count]) => [id!, Number(count)]);
/**
 * Joins two parallel columns: ids [a, b] with counts [3, 5] become [a, 3] and [b, 5]. Without ids
 * there is nothing to pay.
 */
const zip = (ids: readonly string[] | null, counts: readonly number[] | null): Level['items'] =>
  (ids ?? []).map((id, i) => [id, Number(counts?.[i])]);

// ---- strengthening: the player chooses how many stones he spends ----

const strengthRow = (level: number) => ConfigManager.getData(DataFileName.StrenLvData, String(level));

/** What a try takes, and by how much each stone raises its chance, in hundredths. */
export function stonesFor(place: number, level: number): { readonly id: string; readonly rate: number } {
  const row = strengthRow(level);
  // A missing or zero rate counts as 100, which keeps surely from dividing by zero and makes one
  // stone enough.
  return { id: row?.itemId1 ?? '', rate: Number((isMain(place) ? row?.rate1 : row?.rate2) || 100) };
}
/** So many stones cannot fail. */
export const surely = (rate: number): number => Math.ceil(100 / rate);

// ---- levels by container, place and level, paid in things ----

function awakening(container: number): CraftRules {
  return {
    container,
    list: 'juexingList',
    places: WORN,
    // Null means that the table has no row for this place and level.
    level: (place, level) => {
      const row = ConfigManager.getData(DataFileName.ShenzhuangData, `${container}_${place}_${level}`);
      if (!row) return null;
      return { gives: [row.magicIds, row.magicPars1], items: zip(row.cumId, row.cumCount), rare: row.desc };
    },
    ask: (place, grown, refused) =>
      NetClient.ask(
        MsgId.C2S_691,
        { intValue: container, intValue2: place, intValue3: 0 },
        (reply) => grown(reply.intValue2, reply.intValue3),
        refused,
      ),
  };
}

/**
 * Serves peishiEquip at places 1 to 4 and the rebirth accessories at 0 to 5, from one table whose
 * keys begin with the container.
 */
function tempering(container: number, places: readonly number[]): CraftRules {
  return {
    container,
    list: 'cuilianList',
    places,
    isOfWorn: true,
    level: (place, level) => {
      const row = ConfigManager.getData(DataFileName.EquipCuiLianData, `${container}_${place}_${level}`);
      if (!row) return null;
      // Enchanting takes no money, whatever its rows say.
      const money = container === peishiEquip ? (row.needMoney ?? 0) : 0;
      const items = zip(row.cumd, row.cumCount);
      return { gives: [row.magic, row.magicPars], items, money, needLevel: row.needLevel ?? 0 };
    },
    ask: (place, grown, refused) => askTwo(MsgId.C2S_696, container, place, grown, refused),
  };
}

function soulRefining(container: number, places: readonly number[]): CraftRules {
  return {
    container,
    list: 'jinglianList',
    places,
    isOfWorn: true,
    level: (place, level) => {
      // A single kind of thing pays for it, so the one pair is built here; a missing row is passed
      // on as it is.
      const row = ConfigManager.getLianHunCfg(container, place, level);
      return row && { gives: [row.magic, row.magicPars], items: [[row.cumd, Number(row.cumCount)]] };
    },
    ask: (place, grown, refused) => askTwo(MsgId.C2S_684, container, place, grown, refused),
  };
}

/**
 * Both requests have the same fields and are answered in the same two, so the id is all that
 * differs.
 */
const askTwo = (id: 684 | 696, intValue: number, intValue2: number, grown: Grown, refused: () => void) =>
  NetClient.ask(id, { intValue, intValue2 }, (reply) => grown(reply.intValue2, reply.intValue3), refused);

export const crafts = {
  strengthening: new Craft({
    container: renhun,
    list: 'strenList',
    places: WORN,
    level: (place, level) => {
      const row = strengthRow(level);
      if (!row) return null;
      // The price listed is the number of stones that cannot fail: at a rate of 30 that is 4, as
      // 100 / 30 is rounded up.
      const { id, rate } = stonesFor(place, level);
      // Which attributes grow depends on the place, by how much on the level: place 3 takes the
      // ids from its own row and the amounts from part3 of the level's row.
      const attributes = ConfigManager.getData(DataFileName.StrenPlaceData, String(place))?.attributeId;
      return {
        gives: [attributes, row[`part${place}`]],
        items: [[id, surely(rate)]],
        money: Number(isMain(place) ? row.money1 : row.money2),
      };
    },
    // The count is sent here alone; the other crafts do not take it.
    ask: (buwei, grown, refused, count) =>
      NetClient.ask(
        MsgId.C2S_682,
        { weidu: renhun, buwei, count },
        (reply) => grown(reply.intValue2, reply.intValue3),
        refused,
      ),
  }),

  refining: new Craft({
    container: rebirth,
    list: 'strenList',
    places: WORN,
    level: (place, level) => {
      const row = ConfigManager.getData(DataFileName.LunHuiJingLianLvData, String(level));
      if (!row) return null;
      const key = String(place);
      const attributes = ConfigManager.getData(DataFileName.LunHuiJingLianPlaceData, key)?.attributeId;
      // Places 0 and 1 pay with the first list, the others with the second.
      const items = pairs(isMain(place) ? row.itemId1 : row.itemId2);
      return { gives: [attributes, row[`part${place}`]], items };
    },
    // This answer carries its numbers in intValue and intValue2, one field earlier than those of
    // the other crafts.
    ask: (intValue, grown, refused) =>
      NetClient.ask(MsgId.C2S_2293, { intValue }, (reply) => grown(reply.intValue, reply.intValue2), refused),
  }),

  awakening: new Craft(awakening(renhun)),
  ascension: new Craft(awakening(rebirth)),

  tempering: new Craft(tempering(peishiEquip, [1, 2, 3, 4])),
  enchanting: new Craft(tempering(rebirthAccessories, upTo(6))),

  soul: new Craft(soulRefining(renhun, WORN)),
  soulOfSigns: new Craft(soulRefining(xingzuoEquip, upTo(12))),
  soulOfRebirth: new Craft(soulRefining(rebirth, WORN)),
  soulOfDragons: new Craft(soulRefining(xunlongEquipIndex, WORN)),
};
/**
 * Follows the keys above, so a new craft is known to it at once.
 */
export type CraftName = keyof typeof crafts;
