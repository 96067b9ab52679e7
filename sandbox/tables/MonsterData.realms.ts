/** The bosses of the expedition and of the secret realm, and the cart that guilds escort. */
import { type Boss, bossRow } from '../bosses';
import type { TableProgram } from '../tables';
import bosses from './MonsterData.bosses';

// biome-ignore format: a table
const BOSSES: readonly Boss[] = [
  { id: 'B621301', name: '裂风狼王', map: '6210', home: '28,30', kind: 'wolf', lv: 60 },
  { id: 'B621302', name: '镇岳石傀', map: '6210', home: '30,60', kind: 'golem', lv: 65 },
  { id: 'B621303', name: '焚天牛魔', map: '6210', home: '62,38', kind: 'ox', lv: 70 },
  { id: 'B621304', name: '血翼蝠王', map: '6210', home: '44,30', kind: 'bat', lv: 75 },
  { id: 'B621305', name: '九幽天狐', map: '6210', home: '45,19', kind: 'fox', lv: 80, fighters: 2 },
  { id: 'B621306', name: '远征霸主', map: '6210', home: '51,21', kind: 'general', lv: 90, fighters: 3 },

  { id: 'B630101', name: '穷奇', map: '6301', home: '15,14', kind: 'tiger', lv: 70, fighters: 1.5 },
  { id: 'B630102', name: '混沌', map: '6301', home: '34,28', kind: 'golem', lv: 70, fighters: 1.5 },
  { id: 'B630103', name: '梼杌', map: '6301', home: '47,13', kind: 'wolf', lv: 70, fighters: 1.5 },
  { id: 'B630104', name: '饕餮', map: '6301', home: '50,38', kind: 'ox', lv: 70, fighters: 1.5 },
  { id: 'B630105', name: '巽风守护', map: '6301', home: '15,14', kind: 'fox', lv: 80, fighters: 1.9 },
  { id: 'B630106', name: '坎水守护', map: '6301', home: '34,28', kind: 'tortoise', lv: 80, fighters: 1.9 },
  { id: 'B630107', name: '离火守护', map: '6301', home: '47,13', kind: 'lanterns', model: 2125, lv: 80, fighters: 1.9 },
  { id: 'B630108', name: '震雷守护', map: '6301', home: '50,38', kind: 'general', lv: 80, fighters: 1.9 },
  { id: 'B630109', name: '秘境之主', map: '6301', home: '34,28', kind: 'dragon', lv: 90, fighters: 8 },
];

/**
 * This is a finished row, which does not go through bossRow, so its keys must be column names:
 * mapId and resId, where the bosses above have map and model. Its maxHp is fixed at 100 and does
 * not follow from lv. Each reward is a pair of strings.
 */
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

/**
 * The columns are those of MonsterData.bosses, so one that is added or retyped there changes here
 * as well. Since bossRow is handed straight to map, it also receives the index as its second
 * argument. A home does not tell bosses apart: 穷奇 and 巽风守护 both have 15,14 on map 6301, so use the
 * id.
 */
export default {
  columns: bosses.columns,
  rows: [...BOSSES.map(bossRow), CART],
} satisfies TableProgram;
