/*
 * Shows a buff's description in a small tip, with its timer on the line below.
 */
import { BuffTips } from '#src/skills/BuffTips';
import { color, Rich, TipFrame, Txt, VBox } from '#theme';
import { TimerComp } from '#ui';

/**
 * The frame reaches past the box, so the text keeps 10 + 6 = 16 from its sides.
 */
export default () => (
  <VBox padding={10} gap={4}>
    <BuffTips />
    <TipFrame left={-6} right={-6} top={-2} bottom={-2} />
    <Rich name="txtRich" align="left" />
    <Txt name="txtTime" as="note" align="left" color={color.notice}>
      <TimerComp />
    </Txt>
  </VBox>
);
