/** Herbs, flowers and ore: a player who stands beside one takes his time to gather it, and then it is gone. */
import { MsgId } from '#src/net/proto/MsgId';
import { reply } from '../codec';
import type { Replies } from '../game';
import { Refusal, SILENT } from '../Refusal';
import { perRole, type Role } from '../world';
import { Collectable } from '../world/Collectable';
import { did } from '../world/deeds';
import { distance } from '../world/Ground';

/** Milliseconds by which a client may be done early: our answer took its time to reach it. */
const EARLY = 500;
/** Cells from which it can be reached: herbs from beside them; whoever takes fruit in passing has begun his next steps. */
const REACH = 1;
const PASSING = 4;
/** What is said when it does not work, a row of `ErrorData`. */
const FAILED = 1;

/** What it yields, by its row. */
const harvest: Readonly<Record<string, string>> = {
  4001: '251404',
  4002: '243006',
  4003: '243001',
  4004: '210001',
};

/** What a feature gives for its own things, by their row; it may refuse. */
export const yields = new Map<string, (role: Role) => void>();

interface Work {
  readonly plant: Collectable;
  readonly end: number;
}
const job = perRole(() => ({ work: null as Work | null }));

/** The plant of that id, if the player can reach it. */
function reach(role: Role, id: string): Collectable {
  const plant = role.map.actors.get(id);
  // Somebody else was faster, as he sees.
  if (!(plant instanceof Collectable)) throw new Refusal(SILENT);
  if (role.isDead || distance(role, plant) > (plant.time ? REACH : PASSING)) throw new Refusal(FAILED);
  return plant;
}

export default {
  /** Begins. The answer says how long it will take. */
  751: ({ strValue: id }, { role }) => {
    const plant = reach(role, id);
    const { time, x, y } = plant;
    job(role).work = { plant, end: role.map.world.now + time };
    if (time) role.tell(reply(MsgId.S2C_754, { playerId: role.id, time, x, y }));
    return { intValue: time };
  },

  /** Is done. */
  752: ({ strValue: id }, { role }) => {
    const { work } = job(role);
    job(role).work = null;
    const plant = reach(role, id);
    if (work?.plant !== plant || role.map.world.now < work.end - EARLY) throw new Refusal(FAILED);
    const item = harvest[plant.row.id];
    if (item) role.give(item);
    yields.get(plant.row.id)?.(role);
    plant.map.remove(plant);
    did(role, 'gather', plant.row.id);
    return { strValue: id };
  },

  /** Breaks off. */
  753: (_request, { role }) => {
    if (job(role).work) role.tell(reply(MsgId.S2C_753, { strValue: role.id }));
    job(role).work = null;
    return { strValue: role.id };
  },
} satisfies Replies;
