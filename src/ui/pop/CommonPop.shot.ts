/*
 * Two sample questions for `CommonPop`: one with a second text, a ticked box and a close button,
 * the other long, with its own title and OK alone.
 */
import type { PopRequest } from './PopManager';

export default {
  msg: '使用 <color=#018dfc>[镇塔令]</color> ×1 重置今日次数？',
  params: { desc2: '已领取的层数奖励不会重复发放', check: 1, showClose: true },
} satisfies PopRequest;

export const oneButton = {
  msg: '恭喜您通过了<color=#00ff00>九重塔</color>的全部考验！\n奖励已放入背包，请注意查收；背包已满时，奖励会通过邮件发送。\n每周一零点，九重塔重新开启，届时所有层数、首通奖励与排行榜一并重置，敬请期待。',
  params: { title: '恭喜', okStr: '知道了', btnNum: 1 },
} satisfies PopRequest;
