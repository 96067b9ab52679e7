/*
 * Lays out the soul-forging window: side tabs on the left and a single forge page on the right.
 * The page is shared, since no tab has one of its own.
 */
import { LianHunDlg, SoulView } from '#src/forge/LianHunDlg';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { Box, SideTabs, Stars, size, Window } from '#theme';
import { UIEffectComp } from '#ui';
import { ForgePage } from '../../pieces/forge';

/**
 * The order here is the order on screen, and each entry brings its own red dot.
 */
const tabs = [
  { text: '装备', icon: 'menu-gear', dots: [RedPointId.lianhun_rh] },
  { text: '星座', icon: 'menu-constellation', dots: [RedPointId.lianhun_xz] },
  { text: '幽冥', icon: 'menu-underworld', dots: [RedPointId.lianhun_ym] },
  { text: '驯龙', icon: 'menu-pet', dots: [RedPointId.lianhun_xl] },
];

/**
 * The tabs end at 22 + 184 = 206, so the page at 218 keeps a gap of 12.
 */
export default () => (
  <Window {...size.hub} height={640} title="炼 魂">
    <LianHunDlg />
    <SideTabs name="tabs" left={22} top={80} tabWidth={184} tabHeight={54} tabs={tabs} />
    <Box left={218} right={24} top={80} bottom={24}>
      <ForgePage
        name="page"
        view={<SoulView craft="soul" rules="lianhun" />}
        title="炼魂属性"
        action="炼魂"
        places={12}
        empty="当前无可炼魂的装备"
      >
        <Stars name="stars" count={10} size={24} bottom={12} />
        <Box name="spark">
          <UIEffectComp />
        </Box>
      </ForgePage>
    </Box>
  </Window>
);
