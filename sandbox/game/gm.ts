/** What game masters type: the rows of `GameData`. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { skipToTomorrow } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { monsterOf } from '../world/Boss';
import { endOrBegin, merge } from './activities';
import { conclude, hold } from './battles';
import { lookAtTheClock } from './events';
import { travel } from './maps';
import { turnTo } from './tasks';

/** A row of `ErrorData`. */
const FAILED = 1;

const commands: Readonly<Record<string, (role: Role, value: string, ...more: string[]) => void>> = {
  level(role, value) {
    const lv = Number(value);
    if (!row('PlayerLvData', value)) throw new Refusal(FAILED);
    role.set(NET_ATT.net_level, lv);
    role.strengthen();
    role.refill();
  },
  item(role, id, count = '1') {
    if (!row('EquipsData', id) && !row('ItemData', id)) throw new Refusal(FAILED);
    role.give(id, Math.max(1, Math.floor(Number(count)) || 1));
  },
  monster(role, id) {
    const kind = row('MonsterData', id);
    if (!kind) throw new Refusal(FAILED);
    const place = role.map.near(role, 2);
    role.map.add(monsterOf(kind, place), place);
  },
  map(role, id, ...cell) {
    const [x = -1, y = -1] = cell.map(Number);
    travel(role, id, x >= 0 && y >= 0 ? { x, y } : undefined);
  },
  /** For so many seconds; what is fought out on a map begins anew. With 0 it ends. */
  event({ map: { world } }, id, seconds = '480') {
    if (seconds === '0') conclude(world, id);
    else hold(world, id, 1000 * Math.max(10, Number(seconds) || 0));
  },
  /** All that it has, until its strength changes. */
  life(role, value) {
    const life = Math.max(1, Math.floor(Number(value)) || 1);
    role.setAll([
      [NET_ATT.net_maxhp, life],
      [NET_ATT.net_hp, life],
    ]);
  },
  activity(_role, id) {
    if (!endOrBegin(id)) throw new Refusal(FAILED);
    lookAtTheClock();
  },
  /** It is midnight. */
  day() {
    skipToTomorrow();
    lookAtTheClock();
  },
  /** The server has just been merged; clients learn it at their next login. */
  merge,
  task: turnTo,
  gold: (role, count) => role.earn({ gold: Math.max(0, Number(count) || 0) }),
};

export default {
  /** "level;80", "item;210001,5"; what needs nothing comes alone. */
  12: ({ strValue }, { role }) => {
    const [name, values = ''] = strValue.split(';');
    const run = role.main.gm > 0 && Object.hasOwn(commands, name!) && commands[name!];
    if (!run || !rows('GameData').some(({ cmd }) => cmd === name)) throw new Refusal(FAILED);
    const [value = '', ...more] = values.split(',');
    run(role, value, ...more);
    return null;
  },
} satisfies Replies;
