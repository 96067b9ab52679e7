/*
 * Shows a plain rich text in a small frame, without a timer or buttons.
 */
import { NormalTips } from '#src/ui/tips/NormalTips';
import { Rich, TipFrame, VBox } from '#theme';

export default () => (
  <VBox padding={10}>
    <NormalTips />
    <TipFrame left={-6} right={-6} top={-2} bottom={-2} />
    <Rich name="txtRich" align="left" />
  </VBox>
);
