/** Whom a player wants to attack. Each map allows some of the modes. */
import { relationOf } from '#src/data/attackModes';
import { ATTACK_MODE, PK_RELATION } from '#src/data/const/combat';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { perRole, type Role } from '../world';

/** Rows of `ErrorData`. */
const NO_GUILD = 202;
const NOT_ALLOWED = 204;
const TOO_YOUNG = 203;

/** What he has chosen where peace is possible. Battlefields have modes of their own, which end with the way out. */
const chosen = perRole(({ main }) => ({ mode: main.pkMode }));

const protectedLevel = () => Number(row('GlobalParsData', 'pkLv')?.value);

const isGrown = ({ main }: Role): boolean => main.lv > protectedLevel();

/** Players grow up in peace, and nobody is struck in a safe area. */
export function mayStrike(role: Role, other: Role): boolean {
  const areGrown = isGrown(role) && isGrown(other);
  const isArena = [role, other].every((player) => player.map.ground.isArena(player));
  const areFoes = relationOf(role.main.pkMode, role.text, other.text) === PK_RELATION.ENEMY;
  return role !== other && areGrown && isArena && areFoes;
}

/** On a new map the player may need another mode; where his own is possible, he has it again. */
export function adaptAttackMode(role: Role): void {
  const { pkmodes } = role.map.row;
  const { main } = role;
  const { mode } = chosen(role);
  const fitting = !pkmodes?.length || pkmodes.includes(mode) ? mode : pkmodes[0]!;
  if (main.pkMode === fitting) return;
  main.pkMode = fitting;
  role.session?.push(MsgId.S2C_386, { intValue: fitting });
}

export default {
  385: ({ intValue: mode }, { role }) => {
    if (role.main.lv <= protectedLevel()) throw new Refusal(TOO_YOUNG);
    const { pkmodes } = role.map.row;
    if (!pkmodes?.includes(mode)) throw new Refusal(NOT_ALLOWED);
    if (mode === ATTACK_MODE.FAMLIY && !role.main.bpId) throw new Refusal(NO_GUILD);
    role.main.pkMode = mode;
    if (pkmodes.includes(ATTACK_MODE.PEACE)) chosen(role).mode = mode;
    return { intValue: mode };
  },
} satisfies Replies;
