/** The collection of monster cards. */
const soulCapture = (privilege: string) =>
  [
    '1.摄取生命低于<color=#00FF00>20%</color>且不超过<color=#00FF00>2000万</color>的首领魂魄，并将其击败',
    '2.仅对<color=#00FF00>稀有首领</color>和<color=#00FF00>275级以上</color>的普通首领有效',
    `3.激活<color=#00FF00>${privilege}</color>后可自动摄魂`,
  ].join('<br/>');

/**
 * Both `tujianshehun_desc` texts come from `soulCapture` and differ only in the privilege named in
 * their third line, so an edit there changes both. They break lines with `<br/>`, while the lists
 * below are joined with a newline. The three `tujiansuit` entries merely colour the text that is
 * filled in.
 */
export const cards = {
  tujiansuit1: '<color=#FFFF00>%s</color>',
  tujiansuit2: '<color=#00ff00>%s</color>',
  tujiansuit3: '<color=#ff0000>%s</color>',
  tujian_lianhua_desc1: '<color=#FFFFFF>是否花费<color=#00FF00>%s钻石</color>，快速炼化!</color>',
  tujianshehun_desc: soulCapture('王者特权'),
  tujianshehun_desc_sy: soulCapture('战帝特权'),
  tjlianhua_title_2: [
    '1.图鉴摄魂得到的魂魄，炼化后可随机获得图鉴或其他道具',
    '2.只有稀有首领和275级以上的首领可以摄魂',
    '3.首领等级越高，获得高品图鉴的几率越大',
    '4.炼化完成后需提取才会进入背包，每日可免费提取<color=#00FF00>10</color>次，零点恢复',
  ].join('\n'),
  tjzhuanhua_desc: [
    '1.图鉴只能转化为同品的其他图鉴',
    '2.部分图鉴无法转化',
    '3.随机转化时，从同品可转化的图鉴中随机获得一种',
  ].join('\n'),
  tjfenjie_desc: [
    '1.分解图鉴可获得图鉴精华',
    '2.建议优先升级图鉴，再分解多余的图鉴',
    '3.图鉴精华可强化所有已激活的图鉴',
  ].join('\n'),
};
