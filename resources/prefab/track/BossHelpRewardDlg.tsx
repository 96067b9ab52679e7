import { BossHelpRewardDlg } from '#src/bosses/assists/BossHelpRewardDlg';
import { HBox, Item, Popup, Txt } from '#theme';

export default () => (
  <Popup title="协助奖励" width={360} grows>
    <BossHelpRewardDlg />
    <Txt text="感谢援手，这是你应得的奖励" />
    <HBox gap={10} height={70}>
      <Item name="cell0" />
    </HBox>
  </Popup>
);
