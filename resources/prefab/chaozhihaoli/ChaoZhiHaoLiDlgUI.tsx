/*
 * Shows a banner with a reward list below it, using the same list piece as the tabbed gift window.
 */
import { ChaoZhiHaoLiDlg } from '#src/commerce/ChaoZhiHaoLiDlg';
import { Body, Painting, size, Window } from '#theme';
import { RewardList } from '../../pieces/rewards';

export default () => (
  <Window title="超值豪礼" {...size.rewards}>
    <ChaoZhiHaoLiDlg />
    <Body footer={false}>
      <Painting frame="planAds/bafujihua_ad5" left={0} right={0} top={0} height={150} />
      <RewardList name="listRight" left={0} right={0} top={162} bottom={0} />
    </Body>
  </Window>
);
