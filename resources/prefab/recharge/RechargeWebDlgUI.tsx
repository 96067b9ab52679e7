import { WebView } from '#engine';
import { RechargeWebDlg } from '#src/commerce/RechargeWebDlg';
import { Box, Pic, Popup } from '#theme';

/** The page stands in the middle of what is below the title; how large both are, the portal says. */
export default () => (
  <Popup title="充值" width={752} height={586} bare>
    <RechargeWebDlg />
    <Pic frame="common/white" left={26} right={26} top={65} bottom={21} />
    <Box name="web" width={700} height={500} y={-22}>
      <WebView scales />
    </Box>
  </Popup>
);
