/** Whom a player wants to attack. Each map allows some of the modes. */
import { ATTACK_MODE } from '#src/data/const/combat';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import type { Role } from '../world';

/** Rows of `ErrorData`. */
const NO_GUILD = 202;
const NOT_ALLOWED = 204;
const TOO_YOUNG = 203;

const differ = (a: string, b: string) => a === '' || a !== b;

/** Those whom a player may strike in each mode; nobody in all others. */
const rules: Readonly<Partial<Record<number, (own: Role['main'], other: Role['main']) => boolean>>> = {
  [ATTACK_MODE.GOODBAD]: (_own, other) => other.playerAttribute!.pkValue > 0,
  [ATTACK_MODE.FAMLIY]: (own, other) => differ(own.bpId, other.bpId),
  [ATTACK_MODE.TEAM]: (own, other) => differ(own.teamId, other.teamId),
  [ATTACK_MODE.SERVER]: (own, other) => own.serverId !== other.serverId,
  [ATTACK_MODE.ALL]: () => true,
};

const protectedLevel = () => Number(row('GlobalParsData', 'pkLv')?.value);

export const isGrown = ({ main }: Role): boolean => main.lv > protectedLevel();

/** Players grow up in peace, and nobody is struck in a safe area. */
export function mayStrike(role: Role, other: Role): boolean {
  const areGrown = isGrown(role) && isGrown(other);
  const isArena = [role, other].every((player) => player.map.ground.isArena(player));
  // Sides count before the player's own choice.
  const { group, pkMode } = role.main;
  const isFoe = group ? group !== other.main.group : rules[pkMode]?.(role.main, other.main);
  return role !== other && areGrown && isArena && isFoe === true;
}

/** On a new map the player may need another mode. */
export function adaptAttackMode(role: Role): void {
  const { pkmodes } = role.map.row;
  const { main } = role;
  if (!pkmodes?.length || pkmodes.includes(main.pkMode)) return;
  main.pkMode = pkmodes[0]!;
  role.session?.push(386, { intValue: main.pkMode });
}

export default {
  385: ({ intValue: mode }, { role }) => {
    if (role.main.lv <= protectedLevel()) throw new Refusal(TOO_YOUNG);
    if (!role.map.row.pkmodes?.includes(mode)) throw new Refusal(NOT_ALLOWED);
    if (mode === ATTACK_MODE.FAMLIY && !role.main.bpId) throw new Refusal(NO_GUILD);
    role.main.pkMode = mode;
    return { intValue: mode };
  },
} satisfies Replies;
