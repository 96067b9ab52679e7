/** What the people of the place do for players. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { create } from '#src/net/message';
import { SkillMsg } from '#src/net/proto/messages';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perDay, perRole, type Role } from '../world';
import { distance } from '../world/Ground';
import { traitsOf } from '../world/Items';
import { everyDay } from './events';

/** Rows of `ErrorData`. */
const [FAILED, COOLING_DOWN, TAKEN, INNOCENT] = [1, 165, 164, 166];
/** Cells from somebody who does something: his window closes a moment after the player has gone on. */
const NEAR = 8;
/** Milliseconds between two of a kind. */
const HEALING = 60_000;
const PARDON = 300_000;
const PRICE = { pardon: { gold: 100 }, job: { gold: 500 } } as const;
const DIAMONDS = 1;

const gifts = perDay(() => ({ isTaken: false }));
/** By the clock of the world. */
const ready = perRole(() => ({ healing: 0, pardon: 0 }));
const left = (role: Role, what: 'healing' | 'pardon') => Math.max(0, ready(role)[what] - role.map.world.now);

/** Somebody not far from the player does this for him, as his buttons say. */
export const isServed = (role: Role, ...deed: readonly string[]): boolean =>
  rows('NpcFunParData').some(({ npcid, funpar1, funpar2, funpar3 }) => {
    const npc = row('NpcData', npcid);
    const does = [funpar1, funpar2, funpar3].some((pars) => deed.every((part, i) => pars?.[i] === part));
    return does && npc?.mapId === role.map.id && distance(role, { x: npc.initX, y: npc.initY }) <= NEAR;
  });

/** Of the members' gift: it waits. */
everyDay((role) => role.set(NET_ATT.attr_daily_wage, 1));

export default {
  22: ({ strValue: id }) => ({
    id,
    list: rows('NpcFunData')
      .filter((deed) => deed.id.startsWith(`${id}-`))
      .map((deed) => ({ strValue: deed.id })),
  }),

  31: (_, { role }) => ({ strValue: String(left(role, 'healing')) }),
  30: (_, { role }) => {
    if (role.isDead || !isServed(role, 'zhiliao')) throw new Refusal(FAILED);
    if (left(role, 'healing')) throw new Refusal(COOLING_DOWN);
    ready(role).healing = role.map.world.now + HEALING;
    role.refill();
    return { strValue: '' };
  },

  1843: (_, { role }) => ({ strValue: String(left(role, 'pardon')) }),
  /** 1 pays to wait no longer, 0 is the pardon itself. */
  1842: ({ intValue: pays }, { role }) => {
    if (pays) {
      role.pay(PRICE.pardon);
      ready(role).pardon = 0;
      return { strValue: '' };
    }
    if (left(role, 'pardon')) throw new Refusal(COOLING_DOWN);
    if (!(role.get(NET_ATT.net_pkvalue) > 0)) throw new Refusal(INNOCENT);
    ready(role).pardon = role.map.world.now + PARDON;
    role.set(NET_ATT.net_pkvalue, 0);
    return { strValue: '' };
  },

  /** Once a day; the higher the VIP level, the more. */
  1841: (_, { role }) => {
    if (gifts(role).isTaken) throw new Refusal(TAKEN);
    gifts(role).isTaken = true;
    role.set(NET_ATT.attr_daily_wage, 0);
    const rank = 1 + role.get(NET_ATT.net_vip);
    role.earn({ bindMoney: 2000 * rank, bindGold: 20 * rank });
    return null;
  },

  1541: () => ({ intValue: DIAMONDS, intValue2: PRICE.job.gold }),
  1542: ({ intValue: job }, { role }) => {
    if ((job !== 0 && job !== 1) || job === role.main.vocation) throw new Refusal(FAILED);
    role.pay(PRICE.job);
    changeJob(role, job);
    return null;
  },
} satisfies Replies;

/** He can what he could, in the way of the other job, and holds its weapon. */
function changeJob(role: Role, job: number): void {
  const { main } = role;
  main.skills = main.skills.flatMap(({ id }) => {
    const old = row('SkillData', id);
    const same = rows('SkillData').find(
      ({ vocation, lv, proIndex }) =>
        vocation === job && lv === old?.lv && proIndex?.[1] === old?.proIndex?.[1],
    );
    return same ? [create(SkillMsg, { id: same.key })] : [];
  });
  const weapon = role.items.at(ItemIndex.renhun, 0);
  main.vocation = job;
  if (weapon) role.wear(weapon.id.replace(/\d$/, String(1 + job)), traitsOf(weapon));
  role.strengthen();
  role.refill();
}
