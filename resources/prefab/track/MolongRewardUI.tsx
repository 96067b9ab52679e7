/*
 * Shows dropped items in the grid of a popup, with one Item given as its cell.
 */
import { MolongRewardDlg } from '#src/bosses/trackers/MolongRewardDlg';
import { Item, ItemGrid, Popup } from '#theme';

export default () => (
  <Popup title="掉落奖励" width={400} height={330} fits>
    <MolongRewardDlg />
    <ItemGrid name="list" left={20} right={20} top={66} bottom={20}>
      <Item />
    </ItemGrid>
  </Popup>
);
