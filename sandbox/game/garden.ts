/** The peach garden: chests, leaders and overlords, so many of each a day. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { rows } from '../tables';
import { perDay, type Role } from '../world';
import { whenFallen } from '../world/Boss';
import { yields } from './gathering';
import { send } from './mail';

/** A row of `ErrorData`. */
const NO_TRIES = 1302;
/**
 * By the position of the row in `HaidaoData`: ten times a day for row 0, five for row 1, two for
 * row 2.
 */
const DAILY = [10, 5, 2];
const TRACKER = 'HaidaoTrack';

/**
 * Each player gets a copy, since `take` counts it down in place; with the shared array one player
 * would use up the tries of all.
 */
const leftOf = perDay(() => [...DAILY]);

/**
 * Gives -1 for a monster that stands in no row; `leftOf(owner)[-1]` is then undefined, so its fall
 * brings nothing.
 */
const kindOf = (id: string) => rows('HaidaoData').findIndex(({ monsterIds }) => monsterIds?.includes(id));
const lootOf = (kind: number) =>
  (rows('HaidaoData')[kind]?.loot ?? []).map(([id, n]) => [id!, Number(n)] as const);

function take(role: Role, kind: number): void {
  leftOf(role)[kind]!--;
  role.session?.push(MsgId.S2C_2151, { list: leftOf(role) });
}

for (const id of rows('HaidaoData')[0]?.monsterIds ?? []) {
  yields.set(id, (role) => {
    // Refusals come before `take`, and gathering removes the plant only after this call: whoever
    // is refused here loses no try, and the plant stays.
    if (leftOf(role)[0]! <= 0) throw new Refusal(NO_TRIES);
    role.needRoom(lootOf(0), 1);
    role.earn([role.map.world.pick(lootOf(0))]);
    take(role, 0);
  });
}
whenFallen(({ map, row, owner }) => {
  const kind = kindOf(row.id);
  if (map.row.trackId !== TRACKER || !owner?.isPlayed || !(leftOf(owner)[kind]! > 0)) return;
  send(owner, 'garden', [row.name], { items: [map.world.pick(lootOf(kind))] });
  take(owner, kind);
});

export default {
  2150: (_request, { role }) => {
    const [intValue, intValue2, intValue3] = leftOf(role);
    return { intValue, intValue2, intValue3 };
  },
  2151: (_request, { role }) => ({ list: leftOf(role) }),
} satisfies Replies;
