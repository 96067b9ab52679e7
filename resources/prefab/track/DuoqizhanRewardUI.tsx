/*
 * Builds a reward window with two tabs, one for a guild ranking table with the own guild's rank
 * and score below it, the other for a list of personal rewards.
 */
import { DuoqizhanRewardDlg, RankedGuildRow } from '#src/sieges/DuoqizhanRewardDlg';
import { Box, Field, HBox, Item, Rank, Table, TopTabs, Window } from '#theme';
import { RewardList } from '../../pieces/rewards';

/**
 * The ranking and targets boxes cover almost the same area and neither starts inactive, so code
 * has to pick the one to show. txtScore names both a table column and a field below, so a lookup
 * by name must start from the right parent.
 */
export default () => (
  <Window title="夺旗奖励" width={700} height={600}>
    <DuoqizhanRewardDlg />
    <TopTabs name="tabs" left={24} top={76} tabWidth={132} tabs={['帮会排名', '个人达标']} />
    <Box name="ranking" left={24} right={24} top={124} bottom={24}>
      <Table
        name="guilds"
        left={0}
        top={0}
        bottom={46}
        rowHeight={72}
        empty="暂无排名"
        columns={[
          { title: '排名', width: 100, cell: <Rank name="rank" /> },
          { title: '帮会', width: 240, name: 'txtName' },
          { title: '积分', width: 140, name: 'txtScore' },
          { title: '奖励', width: 120, cell: <Item name="cell" size={56} /> },
        ]}
      >
        <RankedGuildRow />
      </Table>
      <HBox left={4} bottom={0} height={36} gap={36}>
        <Field label="本帮排名" value="txtRank" />
        <Field label="本帮积分" value="txtScore" />
      </HBox>
    </Box>
    <Box name="targets" left={24} right={24} top={130} bottom={24}>
      <RewardList name="rewards" left={0} right={0} top={0} bottom={0} />
    </Box>
  </Window>
);
