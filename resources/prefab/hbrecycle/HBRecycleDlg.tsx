/*
 * Declares the buy-back hub with five pages attached to HBRecycleDlg, and adds a note and a
 * countdown bubble as children of the hub itself, outside any page.
 */
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { HBRecycleDlg } from '#src/workshop/HBRecycleDlg';
import { Box, Hub, Pic, Txt, whole } from '#theme';
import { TimerComp } from '#ui';

/**
 * TaozhuangView is listed twice, for 套装回收 and 星座回收, with different titles, icons and red dots. The
 * view name therefore does not identify a page by itself; code that looks for one needs its
 * position or another mark.
 */
export default () => (
  <Hub
    dialog={HBRecycleDlg}
    pages={[
      {
        view: 'DanjianView',
        title: '单件回收',
        icon: 'activity-lucky-bag',
        dots: [RedPointId.HongbaoDanjian],
      },
      { view: 'TaozhuangView', title: '套装回收', icon: 'menu-fashion', dots: [RedPointId.HongbaoTaozhuang] },
      {
        view: 'TaozhuangView',
        title: '星座回收',
        icon: 'menu-constellation',
        dots: [RedPointId.HongbaoXingzuo],
      },
      { view: 'DoubleView', title: '双倍回收', icon: 'activity-coins' },
      { view: 'LingFuDuiHuanView', title: '钻石兑换', icon: 'activity-diamond' },
    ]}
  >
    <Txt name="titleEx" as="note" text="所得为游戏充值额度" outline left={46} bottom={100} />
    <Box name="bubble" left={30} bottom={30} width={168} height={60}>
      <Pic frame="common/tip" {...whole} />
      <Txt as="note" text="双倍仅剩" y={12} />
      <Txt name="txtTime" as="strong" y={-12}>
        <TimerComp />
      </Txt>
    </Box>
  </Hub>
);
