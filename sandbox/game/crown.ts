/** The dragon's crown, which grows with the wardrobe. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { strengthenBy } from '../world/strength';
import { climb } from './worth';

/** A row of `ErrorData`. */
const FAILED = 1;

const levelOf = (role: Role) => role.get(NET_ATT.longmian_lv);
const stepOf = (role: Role) => row('LongMianData', String(levelOf(role)))!;

strengthenBy((role) => [[stepOf(role).magicAttr, stepOf(role).magicAttrPars]]);

climb(
  rows('LongMianData').map(({ needItem }) => needItem),
  levelOf,
);

export default {
  675: (_, { role }) => {
    const { needItem } = stepOf(role);
    // A step without a price ends the climb: it is refused before anything is paid, so the level
    // cannot move on from there.
    if (!needItem) throw new Refusal(FAILED);
    role.pay(needItem);
    role.set(NET_ATT.longmian_lv, levelOf(role) + 1);
    role.strengthen();
    return null;
  },
} satisfies Replies;

/**
 * Below 80 nothing changes. From 80 to 99 the crown starts at 0, from 100 on at 4, so a role of
 * level 90 gets 0. The strength is worked out again only after the new level is set.
 */
export function prepare(role: Role, level: number): void {
  if (level < 80) return;
  role.set(NET_ATT.longmian_lv, level < 100 ? 0 : 4);
  role.give('330101', 12);
  role.strengthen();
}
