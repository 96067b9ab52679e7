import { NormalTips } from '#src/ui/tips/NormalTips';
import { Box, Rich, TipFrame } from '#theme';

export default () => (
  <Box width={100} height={44}>
    <NormalTips />
    <TipFrame left={-6} right={-6} top={-2} bottom={-2} />
    <Rich name="txtRich" align="left" anchorX={0.5} />
  </Box>
);
