/** What texts and windows promise is kept. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { MagicManager } from '#src/data/attr/MagicManager';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { outfit } from '../outfit';
import '../server';
import { allTables, row, rows } from '../tables';
import { Role, World } from '../world';
import { Monster } from '../world/Monster';
import { type Gift, strengthenBy } from '../world/strength';
import { hurt, strike } from './blows';

const known = new Set(rows('ItemAttData').map(({ id }) => id));
/** Every attribute that some table gives, but for those that no player is shown. */
const promised = new Set(
  allTables()
    .filter(([name]) => name !== 'ItemAttData')
    .flatMap(([, text]) => text.match(/\b[a-zA-Z]+\b/g) ?? [])
    .filter((word) => known.has(word) && !MagicManager.noShowAttIds.includes(word)),
);

let hero: Role | null = null;
let gift: Gift = [[], []];
strengthenBy((role) => (role === hero ? [gift] : []));

/** What somebody of a job who has been given something deals, takes and learns. The world's dice fall alike each time. */
function fight(job: number, name?: string): unknown[] {
  const world = new World();
  const [one, other] = [job, 0].map((vocation, i) => {
    const role = new Role(`${i}`, vocation, 1);
    outfit(role, 100);
    world.enter(role, '1001', { x: 50 + i, y: 50 });
    return role;
  }) as [Role, Role];
  other.set(NET_ATT.youMingAttack, other.get(NET_ATT.youMingDefense) + 500);
  gift = name ? [[name], [name.endsWith('Rate') ? '.3' : '30000']] : [[], []];
  hero = one;
  one.strengthen();
  const wounds = [
    [one, other],
    [other, one],
  ].map(([by, target]) => {
    let sum = 0;
    for (let i = 0; i < 100; i++) {
      target!.refill();
      strike(by!, target!);
      sum += target!.maxHp - target!.hp;
    }
    return sum;
  });
  one.hp = one.power = 1;
  world.step(1000);
  one.endure();
  const prey = new Monster(row('MonsterData', '2001')!, one);
  one.map.add(prey, one);
  const before = one.main.currExp;
  hurt(prey, prey.hp, one);
  const { maxHp, power } = one;
  return [...wounds, maxHp, one.get(NET_ATT.net_maxmp), one.hp, power, one.main.currExp - before];
}
const plain = [0, 1, 2].map((job) => fight(job));

test.each([...promised])('%s makes a difference to somebody', (name) => {
  const changed = [0, 1, 2].filter((job) => `${fight(job, name)}` !== `${plain[job]}`);
  expect(changed).not.toEqual([]);
});

/** Client and sandbox, but for their tests and for the tables themselves. */
const code = ['src', 'sandbox']
  .flatMap((folder) => {
    const files = readdirSync(folder, { recursive: true }) as string[];
    return files.map((file) => join(folder, file));
  })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|config.rows|sandbox.tables/.test(file))
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n');

test('somebody reads every column that says something', () => {
  // Some are counted through: `part${place}`. What ends in "Pars" belongs to the column before it.
  const isRead = (column: string) => {
    const name = column.replace(/Pars$/, '').replace(/\d+/g, '($&|\\$\\{[^}]*\\})');
    return new RegExp(`\\b${name}`).test(code);
  };
  const idle = allTables().flatMap(([table, text]) => {
    const [names, , ...lines] = text.split('\r\n').map((line) => line.split('`'));
    const told = names!.filter((_, i) => lines.some((cells) => cells[i]));
    return told.filter((name) => !isRead(name)).map((name) => `${table}.${name}`);
  });
  expect(idle).toEqual([]);
});
