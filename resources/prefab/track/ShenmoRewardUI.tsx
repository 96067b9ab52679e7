/*
 * Puts ShenmoRewardDlg into the shared frame for rank rewards.
 */
import { ShenmoRewardDlg } from '#src/bosses/trackers/ShenmoRewardDlg';
import { RankRewards } from '../../pieces/trackerPanel';

export default () => (
  <RankRewards title="排名奖励">
    <ShenmoRewardDlg />
  </RankRewards>
);
