/** The loop of demon hunts. */
export const tasks = {
  taskloop_btn1: '领取',
  taskloop_btn2: '额外双倍',
  taskloop_btn3: '已领取',
  taskloop_1: '(未达成)',
  taskloop_2: '(已达成)',
};
