/** Cultivation: bosses leave spirit, which fills the orbs of a stage; a breakthrough costs pills. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { witness } from '../world/deeds';
import { strengthenBy } from '../world/strength';
import { needSystem } from './systems';
import { climb } from './worth';

/** Rows of `ErrorData`. */
const [FAILED, NO_SPIRIT] = [1, 1611];
/** What a boss leaves, by its quality. */
const SPIRIT = 100;

const levelOf = (role: Role) => Math.max(1, role.get(NET_ATT.attr_xiulian_lv));
const stepOf = (role: Role) => row('XiulianData', String(levelOf(role)))!;

strengthenBy((role) => [[stepOf(role).magicAttr, stepOf(role).magicAttrPars]]);

climb(
  rows('XiulianData')
    .slice(0, -1)
    .map(({ needItem }) => needItem),
  (role) => levelOf(role) - 1,
);

/** Only whoever has been reborn feels it, and what is there for the next orb has to go into it first. */
witness((role, deed, id) => {
  const monster = deed === 'kill' && row('MonsterData', id);
  if (!monster || monster.mainType === 1 || !role.main.zslv) return;
  const spirit = role.get(NET_ATT.attr_ling_count);
  if (spirit >= (stepOf(role).needLq ?? 0)) return;
  role.set(NET_ATT.attr_ling_count, spirit + SPIRIT * monster.quality);
});

export default {
  2161: (_, { role }) => {
    needSystem(role, 'so_xiulian');
    const level = levelOf(role);
    const { needLq, needItem } = stepOf(role);
    if (!row('XiulianData', String(level + 1))) throw new Refusal(FAILED);
    const left = role.get(NET_ATT.attr_ling_count) - (needLq ?? 0);
    if (left < 0) throw new Refusal(NO_SPIRIT);
    if (needItem) role.pay(needItem);
    role.setAll([
      [NET_ATT.attr_ling_count, left],
      [NET_ATT.attr_xiulian_lv, level + 1],
    ]);
    role.strengthen();
    return null;
  },
} satisfies Replies;

export function prepare(role: Role, level: number): void {
  if (level < 80) return;
  role.set(NET_ATT.attr_xiulian_lv, level < 100 ? 9 : 39);
  role.set(NET_ATT.attr_ling_count, level < 100 ? 1300 : 4200);
  role.strengthen();
  role.give('251611', 60);
  role.give('251612', 6);
}
