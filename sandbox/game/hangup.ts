/** Characters fight on while their players are away: with the privilege, with time claimed for it, on a chosen map. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Prepare, Presence, Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { everyMorning } from './events';
import { onPaid } from './recharge';
import { settingsOf } from './settings';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** It begins so long after the player has left. */
const PAUSE = 10 * MINUTE;
const MOST = 24 * HOUR;
const KILLS_A_MINUTE = 6;
/** So many kills bring a stone, and so many a piece of equipment. */
const [STONE, PIECE] = [20, 60];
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
  const days = role.get(NET_ATT.guijiday);
  role.set(NET_ATT.guijiday, days + DAYS);
  // Whoever has had today's time already waits for tomorrow's.
  if (!days) role.set(NET_ATT.guajiTimeLingQu, 1);
});

/** Time without the privilege, which is shown for a day. */
export function addHours(role: Role, hours: number): void {
  const time = role.get(NET_ATT.guajiTime) + hours * HOUR;
  if (time > MOST) throw new Refusal(FULL);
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

/** What the monsters of his maps wear and he could wear, too. */
function wornThere(role: Role): string[] {
  const maps = settingsOf(role).autoPlay.map?.split(',') ?? [];
  const { vocation } = role.main;
  return rows('MonsterData').flatMap(({ mapId, mainType, rewards }) => {
    if (mainType !== 1 || !maps.includes(mapId)) return [];
    return (rewards ?? []).flatMap(([id]) => {
      const piece = row('EquipsData', id!);
      return piece && (piece.needJob ?? vocation) === vocation ? id! : [];
    });
  });
}

/** What so many kills bring, as far as the bag has room for it. */
function collect(role: Role, kills: number): Map<string, number> {
  const worn = wornThere(role);
  const pieces = worn.length ? Math.floor(kills / PIECE) : 0;
  const loot = new Map([['243001', Math.ceil(kills / STONE)]]);
  for (let i = 0; i < pieces; i++) {
    const id = role.map.world.pick(worn);
    loot.set(id, (loot.get(id) ?? 0) + 1);
  }
  for (const [id, count] of role.handOver(() => role.earn([...loot], {})))
    loot.set(id, loot.get(id)! - count);
  return loot;
}

/** What came of it since its player left; told once. */
function report(role: Role) {
  const { time } = leftAt(role);
  leftAt(role).time = 0;
  const left = role.get(NET_ATT.guajiTime);
  const fought = Math.min(time ? Date.now() - time - PAUSE : 0, left);
  if (fought < MINUTE || !settingsOf(role).autoPlay.map) return {};
  role.set(NET_ATT.guajiTime, left - fought);
  const killMonsterNum = Math.round((fought / MINUTE) * KILLS_A_MINUTE);
  const loot = collect(role, killMonsterNum);
  return {
    guajiTime: fought,
    killMonsterNum,
    shouyi: [...loot].flatMap(([strValue, intValue]) => (intValue ? [{ strValue, intValue }] : [])),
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
