/*
 * Builds a page with a progress bar and a sideways list of day rewards in the top panel, and a
 * second reward list below. Pressing a day box calls onTake on its DaysRewardItem. The name
 * leiChongNum occurs both in the panel and in the day box, so a lookup by name has to start from
 * the right node.
 */
import { Button, on } from '#engine';
import { DaysRewardItem, MeiRiZanZhuView } from '#src/activities/MeiRiZanZhuView';
import { Badge, Bar, Box, Item, Panel, Pic, Scroll, SecondButton, Txt, whole } from '#theme';
import { List } from '#ui';
import { ActivityPage } from '../../../pieces/activities';
import { More, RewardList } from '../../../pieces/rewards';

/**
 * The lower list starts at 150, 8 below the 142-high panel. The bar is held by its left and right,
 * with no width given.
 */
export default () => (
  <ActivityPage
    view={<MeiRiZanZhuView />}
    actions={<SecondButton name="btn_wen" small text="规则" click={on(MeiRiZanZhuView, 'onHelp')} />}
  >
    <Box {...whole}>
      <Panel left={0} right={0} top={0} height={142}>
        <Txt name="leiChongNum" as="strong" left={18} top={10} />
        <Bar name="probar" left={150} right={18} width={undefined} height={16} top={14}>
          <Pic name="marker" frame="common/slider-knob" size={24} />
        </Bar>
        <Scroll name="leiTianlist" sideways left={14} right={14} top={42} bottom={6} gap={10} bar={null}>
          <List />
          <Box width={97} height={94}>
            <Button click={on(DaysRewardItem, 'onTake')} />
            <DaysRewardItem />
            <Item name="cell" size={62} top={4} />
            <Txt name="leiChongNum" as="note" size={14} bottom={2} />
            <Badge name="kf_received" text="可领" top={0} right={2} />
          </Box>
        </Scroll>
      </Panel>
      <RewardList name="leiChongList" left={0} right={0} top={150} bottom={0} />
      <More name="btn_zhixiang1" />
    </Box>
  </ActivityPage>
);
