/*
 * Shows a thank-you popup with a single item cell, cell0, over a shine.
 */
import { BossHelpRewardDlg } from '#src/bosses/assists/BossHelpRewardDlg';
import { Box, HBox, Item, Popup, Shine, Txt } from '#theme';

/**
 * The shine of 190 is larger than its box height of 150 and reaches past it.
 */
export default () => (
  <Popup title="协助奖励" width={360} grows>
    <BossHelpRewardDlg />
    <Txt text="感谢援手，这是你应得的奖励" />
    <Box width={300} height={150}>
      <Shine size={190} />
      <HBox gap={10}>
        <Item name="cell0" size={84} />
      </HBox>
    </Box>
  </Popup>
);
