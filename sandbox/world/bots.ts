/** Players who are always there, so that nobody walks alone. */
import type { Plan } from './Bot';

// biome-ignore format: who, what they wear, where they walk
export const BOTS: readonly Plan[] = [
  {
    mapId: '1001', name: '听雨', job: 0, sex: 1, lv: 72, guild: '凌霄阁',
    weapon: 'E4001', clothes: 'E4011', titles: ['1003', '1002'], looks: { zuoQiHuanHuaLv: 8 }, rank: 7,
    stops: [[50, 46], [58, 50], [47, 55], [53, 42], [66, 50]],
  },
  {
    mapId: '1001', name: '苏小蛮', job: 1, sex: 0, lv: 65, guild: '凌霄阁',
    weapon: 'E3002', clothes: 'E3011', titles: ['1001'], looks: { chibangHuanHuaLevel: 7, zujiHuanHuaLevel: 3 },
    stops: [[46, 49], [54, 52], [40, 50], [51, 57]],
  },
  {
    mapId: '1001', name: '霍无双', job: 0, sex: 1, lv: 76, guild: '血煞盟', enemies: '沧浪门',
    weapon: 'E4001', clothes: 'E3011', titles: ['1001'], pkValue: 40, looks: { zuoQiHuanHuaLv: 4, faBaoHuanHuaLevel: 9 },
    stops: [[78, 50], [72, 54], [82, 46]],
  },
  {
    mapId: '1001', name: '叶青萝', job: 1, sex: 0, lv: 76, guild: '沧浪门', enemies: '血煞盟',
    weapon: 'E3002', clothes: 'E4011', titles: ['1002'],
    stops: [[74, 58], [80, 52], [70, 50]],
  },
  {
    mapId: '1002', name: '独孤客', job: 2, sex: 1, lv: 80, guild: '', pkValue: 120,
    weapon: 'E2003', clothes: 'E2011', titles: [], looks: { zuoQiHuanHuaLv: 12, chibangHuanHuaLevel: 14 }, rank: 10,
    stops: [[44, 44], [38, 42], [62, 41], [44, 54]],
  },
];
