/*
 * Declares a hub of four pages and adds a banner with two effects at the lower left, outside the
 * list of pages.
 */
import { on } from '#engine';
import { ZhuanShengDlg } from '#src/growth/body/ZhuanShengDlg';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { Box, Hub, PicButton, size } from '#theme';
import { UIEffectComp } from '#ui';

/**
 * The banner's click names `ZhuanShengDlg`, the same class that the hub gets as `dialog`. The
 * banner starts inactive and has to be switched on. The first page has no `system` key, and the
 * last has a key but no red dots, so do not count on either being there.
 */
export default () => (
  <Hub
    {...size.growth}
    dialog={ZhuanShengDlg}
    pages={[
      { view: 'ZhuanShengView', title: '转 生', icon: 'menu-rebirth', dots: [RedPointId.zhuansheng] },
      {
        view: 'NeiGongView',
        title: '内 功',
        icon: 'menu-treasure',
        system: 'so_neigong',
        dots: [RedPointId.neigong],
      },
      {
        view: 'XiuLianView',
        title: '修 炼',
        icon: 'menu-meditation',
        system: 'so_xiulian',
        dots: [RedPointId.xiulian],
      },
      { view: 'ShengShouView', title: '圣 兽', icon: 'menu-beast', system: 'so_shengshou' },
    ]}
  >
    <PicButton
      name="banner"
      active={false}
      left={22}
      bottom={24}
      width={160}
      height={240}
      click={on(ZhuanShengDlg, 'onBanner')}
    >
      <Box name="effect" y={-92}>
        <UIEffectComp effectId={500330} />
      </Box>
      <Box name="effectTitle" y={36}>
        <UIEffectComp effectId={500334} />
      </Box>
    </PicButton>
  </Hub>
);
