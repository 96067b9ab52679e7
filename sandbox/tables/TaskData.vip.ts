/*
 * Builds two tasks for each of 15 VIP levels, one for reaching a role level and one for killing a
 * number of monsters. Both demands grow evenly with the level, and the ids are the ones `VipData`
 * lists in `taskIds`.
 */
import type { TableProgram } from '../tables';

/** Monsters, the easiest first. */
const FOES = [
  ['2001', '灯笼小妖'],
  ['2002', '赤焰妖狐'],
  ['2003', '竹影精'],
  ['2004', '谷中狼妖'],
  ['2005', '断魂鬼卒'],
] as const;

/** What leads to each VIP level: to be strong, and to have proved it. */
const rows = Array.from({ length: 15 }, (_, i) => {
  const lv = i + 1;
  // From the fifth level on the last foe stays, so VIP15 asks for 75 of '2005'.
  const [foe, name] = FOES[Math.min(i, FOES.length - 1)]!;
  const [strength, kills] = [10 + 6 * lv, 5 * lv];
  return [
    {
      id: `VIP${lv}_1`,
      desc: '提升等级<color=#ff0000> %d/%d</color>',
      completeDesc: `已达到${strength}级`,
      finishCondition: 'f_RoleLv',
      finishConditionPars: [strength],
      docmd: ['open', 'MijiDlg', '0'],
    },
    {
      id: `VIP${lv}_2`,
      desc: '击败%s<color=#ff0000> %d/%d</color>',
      completeDesc: `已击败${name}${kills}只`,
      finishCondition: 'killMons',
      finishConditionPars: [foe, kills],
    },
  ].map((row) => ({ ...row, name: `VIP${lv}任务` }));
}).flat();

export default {
  rows: rows.map((row) => ({ ...row, type: 36 })),
} satisfies TableProgram;
