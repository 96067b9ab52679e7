/** Soul rings, as the character window and their own page show them. They are worn and lie in no bag. */
import type { TableProgram } from '../tables';
import { RINGS, ringOf } from './VipData';

export default {
  rows: [...RINGS].map((sign, i) => ({
    itemId: ringOf(i + 1),
    name: `${sign}阶魂环`,
    quality: Math.min(i + 1, 8),
    iconId: `ring-${i + 1}`,
    type_str: '魂环',
    typeMain: 34,
    typeTwo: 3401,
    itemLv: i + 1,
    canUse: 0,
    desc: '绕身而生的光环，越高阶越是夺目',
    desc2: '所带权益见“特权”中的魂环',
  })),
} satisfies TableProgram;
