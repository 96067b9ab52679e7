/*
 * Lays out a gift window with side tabs, a banner and two alternative contents below it. One
 * content is a single pack with description, items and a buy button; the other is a list of
 * rewards. Both fill the same area, so the dialog has to keep one of them hidden.
 */
import { on } from '#engine';
import { BaFuJiHuaDlg } from '#src/commerce/BaFuJiHuaDlg';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import {
  Body,
  Box,
  Item,
  MainButton,
  Painting,
  Panel,
  Pic,
  Rich,
  Scroll,
  Section,
  SideTabs,
  size,
  Window,
  whole,
} from '#theme';
import { List, UIEffectComp } from '#ui';
import { RewardList } from '../../pieces/rewards';

/**
 * The order gives the tabs their indexes, 0 to 4; just the last one carries a red dot.
 */
const tabs = [
  { text: '赤霄礼包', icon: 'menu-sword' },
  { text: '玄龟礼包', icon: 'skill-shield' },
  { text: '凌云礼包', icon: 'attr-magic' },
  { text: '乾坤礼包', icon: 'skill-whirl' },
  { text: '超值豪礼', icon: 'activity-gift', dots: [RedPointId.bafujihua] },
];

/**
 * Both boxes start at 162, which is the banner's 150 plus a gap of 12. The item strip ends at 46 +
 * 86 = 132, just above the text at 136.
 */
export default () => (
  <Window title="霸服计划" {...size.growth} height={620}>
    <BaFuJiHuaDlg />
    <SideTabs name="tabs" left={22} top={80} tabs={tabs} />
    <Body left={194} footer={false}>
      <Painting name="att_img" frame="planAds/bafujihua_ad1" left={0} right={0} top={0} height={150}>
        <Box name="effect" x={209}>
          <UIEffectComp />
        </Box>
        <Pic name="thing" frame="planAds/bafujihua_thing1" x={209} />
      </Painting>
      <Box name="box_normal" {...whole} top={162}>
        <Panel {...whole} bottom={62}>
          <Section text="礼包内容" left={18} top={14} width={400} />
          <Scroll left={18} right={18} top={136} bottom={10} bar={null}>
            <Rich name="rich" width={680} />
          </Scroll>
          <Scroll name="listItem" left={18} right={18} top={46} height={86} flow="grid" gap={10} bar={null}>
            <List />
            <Item size={72} />
          </Scroll>
        </Panel>
        <MainButton
          name="btn_buy"
          caption="btn_buy_label"
          right={0}
          bottom={0}
          width={170}
          click={on(BaFuJiHuaDlg, 'onBuy')}
        />
      </Box>
      <Box name="box_jiezhi" {...whole} top={162}>
        <RewardList name="listRight" {...whole} />
      </Box>
    </Body>
  </Window>
);
