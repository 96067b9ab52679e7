/** The bosses of the expedition and of the secret realm, and the cart that guilds escort. */
import { bossRow } from '../bosses';
import type { TableProgram } from '../tables';
import bosses from './MonsterData.bosses';

// biome-ignore format: a table
const HOMES = [
  ['28,30', { id: 'B621301', name: '裂风狼王', map: '6210', look: 'wolf', lv: 60 }],
  ['30,60', { id: 'B621302', name: '镇岳石傀', map: '6210', look: 'golem', lv: 65 }],
  ['62,38', { id: 'B621303', name: '焚天牛魔', map: '6210', look: 'ox', lv: 70 }],
  ['44,30', { id: 'B621304', name: '血翼蝠王', map: '6210', look: 'bat', lv: 75 }],
  ['45,19', { id: 'B621305', name: '九幽天狐', map: '6210', look: 'fox', lv: 80, fighters: 2 }],
  ['51,21', { id: 'B621306', name: '远征霸主', map: '6210', look: 'general', lv: 90, fighters: 3 }],

  ['15,14', { id: 'B630101', name: '穷奇', map: '6301', look: 'tiger', lv: 70, fighters: 1.5 }],
  ['34,28', { id: 'B630102', name: '混沌', map: '6301', look: 'golem', lv: 70, fighters: 1.5 }],
  ['47,13', { id: 'B630103', name: '梼杌', map: '6301', look: 'wolf', lv: 70, fighters: 1.5 }],
  ['50,38', { id: 'B630104', name: '饕餮', map: '6301', look: 'ox', lv: 70, fighters: 1.5 }],
  ['15,14', { id: 'B630105', name: '巽风守护', map: '6301', look: 'fox', lv: 80, fighters: 1.9 }],
  ['34,28', { id: 'B630106', name: '坎水守护', map: '6301', look: 'tortoise', lv: 80, fighters: 1.9 }],
  ['47,13', { id: 'B630107', name: '离火守护', map: '6301', look: 'lanterns', figure: 'phoenix', lv: 80, fighters: 1.9 }],
  ['50,38', { id: 'B630108', name: '震雷守护', map: '6301', look: 'general', lv: 80, fighters: 1.9 }],
  ['34,28', { id: 'B630109', name: '秘境之主', map: '6301', look: 'dragon', lv: 90, fighters: 8 }],
] as const;

const CART = {
  id: 'B621310', name: '镖车', nameColor: '#ffe7ae', mapId: '6210', lv: 60, resId: 2124,
  maxHp: 100, quality: 0, mainType: 1, subType: 1040, dropRule: 2,
  rewards: [
    ['280101', '5'],
    ['280601', '50'],
    ['243004', '2'],
    ['251402', '2'],
  ],
};

export default {
  columns: bosses.columns,
  rows: [...HOMES.map(([home, boss]) => bossRow(boss, home)), CART],
} satisfies TableProgram;
