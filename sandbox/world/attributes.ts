/** Where the login records keep a character's attributes, by `NET_ATT` id. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import * as login from '#src/data/player/loginAttributes';
import { GemTower, PlatformInfo } from '#src/net/proto/messages';
import type { Role } from './Role';

type Records = Pick<Role, 'main' | 'appearance' | 'tasks'>;
interface Place {
  readonly record: (role: Records) => object;
  readonly field: string;
}
const places = new Map<number, Place>();

function learn(record: Place['record'], fields: Readonly<Record<string, number>>): void {
  for (const field in fields) places.set(fields[field]!, { record, field });
}
learn(({ main }) => main, {
  ...login.ownRecord,
  ...login.ownAmounts,
  name: NET_ATT.net_name,
  death: NET_ATT.net_dead,
  xiuLianLv: NET_ATT.attr_xiulian_lv,
  chengHaoWei: NET_ATT.attr_title_slot,
});
learn(({ main }) => main.playerAttribute!, { ...login.ownCombat, moveSpeed: NET_ATT.net_speed });
learn(({ main }) => (main.gemTower ??= new GemTower()), login.ownGemTower);
learn(({ main }) => (main.pfInfo ??= new PlatformInfo()), login.ownPortal);
learn(({ appearance }) => appearance, { mingJieExp: NET_ATT.mingjie_num });
learn(({ tasks }) => tasks, login.ownInnerPower);

/** Those that other players are told of. */
export const seenByOthers: ReadonlySet<number> = new Set([
  ...Object.values(login.seenPlayer),
  NET_ATT.net_name,
  NET_ATT.net_speed,
  NET_ATT.net_dead,
]);

/** Undefined for an attribute that no login record has. */
export function read(role: Records, id: number): string | number | undefined {
  const place = places.get(id);
  return place && (place.record(role) as any)[place.field];
}

/** False when no login record has it. */
export function write(role: Records, id: number, value: string | number): boolean {
  const place = places.get(id);
  if (!place) return false;
  const record = place.record(role) as any;
  record[place.field] = typeof record[place.field] === 'number' ? Number(value) : String(value);
  return true;
}
