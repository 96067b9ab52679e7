/** Characters fight on while their players are away: with the privilege, with time claimed for it, on a chosen map. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemConst, ItemIndex } from '#src/data/const/items';
import { isGrownFor, suitsJob } from '#src/data/needs';
import { UserConfigConst as keys, startSettings } from '#src/settings/UserConfigConst';
import type { Prepare, Presence, Replies } from '../game';
import { Refusal, succeeds } from '../Refusal';
import { row, rows } from '../tables';
import { perDay, perRole, priceOf, type Role } from '../world';
import { did } from '../world/deeds';
import { containerOf, type Stacks } from '../world/Items';
import { candidate } from '../world/needs';
import { rightOf } from '../world/rights';
import { everyMorning } from './events';
import { onPaid } from './recharge';
import { settingsOf } from './settings';
import { partsOf, sellBack } from './workshop';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** It begins so long after the player has left. */
const PAUSE = 10 * MINUTE;
const MOST = 24 * HOUR;
const KILLS_A_MINUTE = 6;
/** So many kills bring a stone, and so many a piece of equipment. */
const [STONE, PIECE] = [20, 60];
const STRENGTH = '243001';
/** Minutes after which he needs a potion, and until he is back when he has none. */
const [DRINK, RETURN] = [10, 5];
/** The row of `RechargeData` that sells the privilege, and for how many days. */
const [PRIVILEGE, DAYS] = [2214, 30];
/** Rows of `ErrorData`. */
const [FAILED, FULL] = [1, 146];

const leftAt = perRole(() => ({ time: 0 }));

export const presence: Presence = (role, isHere) => {
  if (!isHere) leftAt(role).time = Date.now();
};

/** Time for the next hours, as long as the privilege lasts. */
everyMorning((role) => {
  const days = role.get(NET_ATT.guijiday);
  if (days > 0) {
    role.setAll([
      [NET_ATT.guijiday, days - 1],
      [NET_ATT.guajiTimeLingQu, Number(days > 1)],
    ]);
  }
});

onPaid(({ role, product }) => {
  if (product.id !== PRIVILEGE) return;
  const days = fromCard(role).is ? 0 : role.get(NET_ATT.guijiday);
  fromCard(role).is = false;
  role.set(NET_ATT.guijiday, days + DAYS);
  // Whoever has had today's time already waits for tomorrow's.
  if (!days) role.set(NET_ATT.guajiTimeLingQu, 1);
});

/** Whether the day that is shown is not one of the privilege. */
const fromCard = perDay(() => ({ is: false }));
/** Time without the privilege, which is shown for a day. */
export function addHours(role: Role, hours: number): void {
  const time = role.get(NET_ATT.guajiTime) + hours * HOUR;
  if (time > MOST) throw new Refusal(FULL);
  fromCard(role).is ||= !role.get(NET_ATT.guijiday);
  role.setAll([
    [NET_ATT.guajiTime, time],
    [NET_ATT.guijiday, Math.max(role.get(NET_ATT.guijiday), 1)],
  ]);
}

export const prepare: Prepare = (role, level) => {
  if (level < 70) return;
  role.setAll([
    [NET_ATT.guajiTime, 2 * HOUR],
    [NET_ATT.guijiday, 12],
    [NET_ATT.guajiTimeLingQu, 1],
  ]);
};

// ---- what he does there: as he would with his player, by the settings of automatic play ----

const usual = startSettings();

/** A switch that the client has sent, or else as it begins. */
function isOn(role: Role, key: string, otherwise = usual.get(key) ?? 1): boolean {
  const { other, huishous } = settingsOf(role).autoPlay;
  const sent = [...other, ...huishous].find(({ strValue }) => strValue === key);
  return Number(sent?.intValue ?? otherwise) === 1;
}

/** One of these, out of the bag or, when he may buy, out of the shop. */
function useUp(role: Role, ids: readonly string[], buys: boolean): boolean {
  const held = ids.find((id) => role.items.count(id) > 0);
  const offer = !held && buys && rows('ShopData').find(({ itemId }) => ids.includes(itemId));
  if (held) {
    role.take(held);
    did(role, 'use', held);
    return true;
  }
  return !!offer && succeeds(() => role.pay(priceOf(offer.moneyType, offer.currPrice)));
}

/** He has something to drink; the cheapest comes first. */
function isHealed(role: Role): boolean {
  const potions = row('GlobalParsData', 'hpItem0')!.value.split(';');
  const suitable = potions.filter(
    (id) => isOn(role, `AutoDrug${id}`) && isGrownFor(row('ItemData', id)!, candidate(role)),
  );
  return isOn(role, keys.autoUseHpDrug) && useUp(role, suitable, isOn(role, keys.autoBuyDrug));
}

/** What the monsters of his maps wear and he could wear, too, but for what he does not pick up. */
function wornThere(role: Role): string[] {
  const maps = settingsOf(role).autoPlay.map?.split(',') ?? [];
  return rows('MonsterData').flatMap(({ mapId, mainType, rewards }) => {
    if (mainType !== 1 || !maps.includes(mapId)) return [];
    return (rewards ?? []).flatMap(([id]) => {
      const piece = row('EquipsData', id!);
      return piece && suitsJob(piece, candidate(role)) && isPicked(role, id!) ? id! : [];
    });
  });
}

function isPicked(role: Role, id: string): boolean {
  const { classify } = row('EquipsData', id) ?? row('ItemData', id)!;
  const kind = settingsOf(role).pickUp.itemList.find(({ type }) => type === Number(classify));
  const single = kind?.itemList.find(({ strValue2 }) => strValue2 === id);
  return kind?.typevalue !== 0 && single?.intValue !== 0;
}

/** He wears nothing better, or will grow into it. */
function isOfUse(role: Role, id: string): boolean {
  const piece = row('EquipsData', id);
  if (!piece || !suitsJob(piece, candidate(role))) return false;
  const worn = role.items.at(containerOf(piece), piece.putSpace ?? -1);
  const wornLv = worn ? row('EquipsData', worn.id)!.itemLv : 0;
  return !isGrownFor(piece, candidate(role)) || Number(piece.itemLv) > Number(wornLv);
}

/** What he has marked, but for what is worth a red packet. */
function sellUseless(role: Role): Stacks {
  const things = role.items.in(ItemIndex.packge).filter(({ id }) => {
    const offer = row('RecycleData', id);
    const isMarked = offer && isOn(role, `recyle_${offer.recyleType}`, 0) && isOn(role, `recyle_${id}`, 0);
    return (
      isMarked && !isOfUse(role, id) && !rows('HBRecycleData').some(({ equipId }) => equipId?.includes(id))
    );
  });
  if (!isOn(role, keys.autoRecycling) || !rightOf(role, 'autoRecyle') || !things.length) return [];
  const gone = things.map(({ id, count }) => [id, -count] as const);
  return [...gone, ...sellBack(role, things)];
}

/** As far as his time, his potions and his bag reach. */
function fight(role: Role, minutes: number) {
  const gains = new Map<string, number>();
  const note = (goods: Stacks) => {
    // He may also sell what he had before.
    for (const [id, count] of goods) gains.set(id, Math.max(0, (gains.get(id) ?? 0) + count));
  };
  /** False when there is no room. */
  const take = (id: string): boolean => {
    const parts = isOfUse(role, id) ? null : partsOf(role, id);
    const goods = parts ?? [[id, 1] as const];
    if (!succeeds(() => role.earn(goods, {}))) return false;
    note(goods);
    return true;
  };
  const worn = wornThere(role);
  let [kills, deaths, minute] = [0, 0, 0];
  while (minute < minutes) {
    minute++;
    if (minute % DRINK === 0 && !isHealed(role)) {
      // Home and back, or struck down: for a while nothing falls.
      const flees = isOn(role, keys.autoUseBack) && useUp(role, [ItemConst.GoHomeItemId], true);
      if (!flees) deaths++;
      minute += RETURN;
      continue;
    }
    const before = kills;
    kills += KILLS_A_MINUTE;
    const falls = (each: number) => Math.floor(kills / each) > Math.floor(before / each);
    const loot = [
      ...(falls(STONE) && isPicked(role, STRENGTH) ? [STRENGTH] : []),
      ...(falls(PIECE) && worn.length ? [role.map.world.pick(worn)] : []),
    ];
    const fits = (id: string) => {
      if (take(id)) return true;
      note(sellUseless(role));
      return take(id);
    };
    if (!loot.every(fits) && isOn(role, keys.autoOfflineBagFull)) break;
  }
  return { kills, deaths, minutes: Math.min(minute, minutes), gains };
}

/** What came of it since its player left; told once. */
function report(role: Role) {
  const { time } = leftAt(role);
  leftAt(role).time = 0;
  const left = role.get(NET_ATT.guajiTime);
  const most = Math.min(time ? Date.now() - time - PAUSE : 0, left);
  if (most < MINUTE || !settingsOf(role).autoPlay.map) return {};
  const { kills, deaths, minutes, gains } = fight(role, Math.floor(most / MINUTE));
  role.set(NET_ATT.guajiTime, left - minutes * MINUTE);
  return {
    guajiTime: minutes * MINUTE,
    killMonsterNum: kills,
    deathNum: deaths,
    shouyi: [...gains].flatMap(([strValue, intValue]) => (intValue > 0 ? [{ strValue, intValue }] : [])),
  };
}

export default {
  295: (_request, { role }) => report(role),
  296: (_request, { role }) => {
    if (role.get(NET_ATT.guajiTimeLingQu) !== 1) throw new Refusal(FAILED);
    role.set(NET_ATT.guajiTime, Math.min(role.get(NET_ATT.guajiTime) + 8 * HOUR, MOST));
    role.set(NET_ATT.guajiTimeLingQu, 0);
    return {};
  },
} satisfies Replies;
