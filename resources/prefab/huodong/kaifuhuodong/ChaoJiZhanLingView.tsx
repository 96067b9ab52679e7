/*
 * Builds a page of day rewards in two tiers. A row carries DayRewards, which receives the common
 * claim through onCommon and the high one through onHigh, while the purchase button in the actions
 * slot calls onBuy on ChaoJiZhanLingView.
 */
import { on } from '#engine';
import { ChaoJiZhanLingView, DayRewards } from '#src/activities/ChaoJiZhanLingView';
import { ClaimButton, color, HBox, Item, Rich, Row, Txt, VBox, whole } from '#theme';
import { ActivityPage } from '../../../pieces/activities';
import { RewardList } from '../../../pieces/rewards';

/**
 * The row's blocks have fixed places: text runs from 18 to 348, the common reward starts at 372
 * and the high one at 612. Text wider than 354 would run into the first item.
 */
export default () => (
  <ActivityPage
    view={<ChaoJiZhanLingView />}
    actions={
      <HBox name="purchase" gap={12}>
        <Txt as="note" text="高级战令" color={color.second} />
        <ClaimButton name="btn_buy" click={on(ChaoJiZhanLingView, 'onBuy')} />
      </HBox>
    }
  >
    <RewardList name="getGiftList" {...whole}>
      <Row height={92}>
        <DayRewards />
        <VBox left={18} gap={2} width={330}>
          <HBox gap={10}>
            <Txt name="txt_title" as="section" />
            <Txt name="later" as="note" text="当日开始计数" color={color.muted} />
          </HBox>
          <Rich name="txt_condtion" width={330} />
        </VBox>
        <HBox left={372} gap={10}>
          <Item name="reward1" size={60} />
          <ClaimButton name="btn_get" small click={on(DayRewards, 'onCommon')} />
        </HBox>
        <HBox left={612} gap={10}>
          <Item name="reward2" size={60} />
          <ClaimButton name="btn_getup" small click={on(DayRewards, 'onHigh')} />
          <Txt name="txt_wjh1" as="note" color={color.muted} text="高级战令专享" />
        </HBox>
      </Row>
    </RewardList>
  </ActivityPage>
);
