/*
 * Puts WorldBossRewardDlg into the shared frame for rank rewards.
 */
import { WorldBossRewardDlg } from '#src/bosses/trackers/WorldBossRewardDlg';
import { RankRewards } from '../../pieces/trackerPanel';

export default () => (
  <RankRewards title="排名奖励">
    <WorldBossRewardDlg />
  </RankRewards>
);
