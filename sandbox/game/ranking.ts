/** Who is best, by the type of the ranking. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { now } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { perRole, type Role } from '../world';
import { witness } from '../world/deeds';
import { everybody } from './people';
import { badgeOf } from './portals';

const SHOWN = 50;
/** A row of `ErrorData`. */
const FAILED = 1;

/**
 * Only the second entry of the attack array counts; the first plays no part in any ranking.
 */
const strength = ({ attack }: Role) => attack[1];
/**
 * Other vocations get 0, and the filter on measures above 0 then keeps them off the list, so
 * rankings by job need no path of their own.
 */
const ofJob = (job: number) => (role: Role) => (role.main.vocation === job ? strength(role) : 0);
/** Whoever has 0 is left out. */
const measures = new Map<string, (role: Role) => number>([
  ['11', ({ main }) => main.lv],
  ['12', strength],
  ['13', ofJob(1)],
  ['14', ofJob(2)],
  ['15', (role) => role.get(NET_ATT.net_yuanshen_lv)],
]);

/** When somebody has come to his level: of equals the first one stands in front. */
const arrival = perRole(() => ({ time: 0 }));
// A role that has not risen since keeps time 0 and so stands in front of equals who have.
witness((role, deed) => {
  if (deed === 'rise') arrival(role).time = now();
});

export default {
  771: ({ strValue: type }, session) => {
    const measure = measures.get(type);
    if (!measure) throw new Refusal(FAILED);
    const best = everybody(session)
      .filter((role) => measure(role) > 0)
      .sort((a, b) => measure(b) - measure(a) || b.main.lv - a.main.lv || arrival(a).time - arrival(b).time);
    // Places are numbered before the cut to `SHOWN`: whoever is 73rd still finds index 73 in
    // `myData`, though the list ends at 50. Whoever has a measure of 0 gets null there.
    const entries = best.map((role, i) => {
      const { id, serverId, name, lv, vocation, bpName: bangPaiName } = role.main;
      const yuanshenLv = role.get(NET_ATT.net_yuanshen_lv);
      return { index: i + 1, id, serverId, name, lv, vocation, bangPaiName, yuanshenLv, ...badgeOf(role) };
    });
    return {
      type,
      list: entries.slice(0, SHOWN),
      myData: entries.find(({ id }) => id === session.role.id) ?? null,
    };
  },
} satisfies Replies;
