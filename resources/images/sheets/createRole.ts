/** The creation of a role: the characters by job and sex (0 is the woman), and what the jobs are like. */
import { HERO_HEIGHT, HERO_WIDTH, heroes, jobCard } from '../heroes';
import type { PictureRow, SheetSource } from '../svg';
import { copies } from './icons';

const figures = heroes.flatMap((pair, job) =>
  pair.map((figure, sex): [string, PictureRow] => [
    `createRole_role${job}_${sex}`,
    [HERO_WIDTH, HERO_HEIGHT, null, figure],
  ]),
);

const warrior = { attack: 4, defence: 5, range: 1, ease: 5 };
const mage = { attack: 5, defence: 2, range: 5, ease: 3 };

export default {
  step: 4,
  pictures: {
    ...copies('activity-arena skill-meteor menu-refresh'),
    ...Object.fromEntries(figures),
    createRole_desc0: [
      270,
      400,
      null,
      jobCard('战士', ['披坚执锐，一往无前', '近身搏杀，守护同伴'], warrior),
    ],
    createRole_desc1: [270, 400, null, jobCard('法师', ['通晓五行，呼风唤雷', '远处施法，群敌尽灭'], mage)],
    createRole_tenvar_desc0: [
      270,
      400,
      null,
      jobCard('勇士', ['孤身仗剑，遍走九州', '攻守兼备，所向披靡'], warrior),
    ],
  },
} satisfies SheetSource;
