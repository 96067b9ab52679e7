/** Blows against monsters: they lose life, turn on whoever struck them, and when they die they leave something. */
import type { Plain } from '#src/net/message';
import type { Actor } from '#src/net/proto/messages';
import type { Replies } from '../game';
import { row as rowOf } from '../tables';
import type { Role } from '../world';
import { Drop } from '../world/Drop';
import { distance } from '../world/Ground';
import { Monster } from '../world/Monster';
import { reply } from './codec';

/** Cells over which a blow reaches, whatever the skill. */
const REACH = 10;
/** Milliseconds until a dead monster is taken away. */
const CORPSE = 3000;
const HIT = 1;
/** `mainType` of `MonsterData`. */
const BOSS = 2;

export default {
  371: ({ skillId, dir, targetX, targetY, targetId, targetList }, { role }) => {
    const { map, main } = role;
    if (role.isDead || !main.skills.some(({ id }) => id === skillId)) return;
    const struck = [...new Set([targetId, ...targetList])]
      .map((id) => map.actors.get(id))
      .filter((actor) => actor instanceof Monster && actor.hp > 0 && distance(role, actor) <= REACH);
    const actors = struck.map((monster) => strike(role, monster as Monster));
    const news = reply(371, { id: role.id, skillId, dir, targetX, targetY, actors });
    role.session?.send(news);
    role.tell(news);
  },
} satisfies Replies;

function strike(role: Role, monster: Monster): Plain<Actor> {
  const { minAttack, maxAttack } = role.main.playerAttribute!;
  const damage = minAttack + role.map.world.random(maxAttack - minAttack + 1);
  monster.hp = Math.max(0, monster.hp - damage);
  monster.prey = role;
  if (monster.hp === 0) die(monster, role);
  const death = monster.hp === 0 ? 1 : 0;
  return { id: monster.id, status: 1, attackResult: HIT, curHp: monster.hp, neili: -1, death };
}

function die(monster: Monster, killer: Role): void {
  const { map, row } = monster;
  map.after(CORPSE, () => map.remove(monster));
  killer.earn({ exp: row.lv * (row.mainType === BOSS ? 500 : 20) });
  for (const [itemId, count] of row.rewards ?? []) {
    // Common monsters seldom wear something.
    const odds = row.mainType !== BOSS && rowOf('EquipsData', itemId!) ? 8 : 2;
    if (map.world.random(odds) === 1) new Drop(map, monster, itemId!, Number(count), killer.id);
  }
}
