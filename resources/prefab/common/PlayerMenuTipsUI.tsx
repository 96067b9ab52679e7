/*
 * A small player menu: a name above a column of buttons.
 */
import { PlayerMenuTips } from '#src/social/PlayerMenuTips';
import { SecondButton, TipFrame, Txt, VBox } from '#theme';
import { TouchSize } from '#ui';

/**
 * The width of 168 less 14 of padding on both sides gives the 140 of the contents.
 */
export default () => (
  <TipFrame flow="column" width={168} gap={8} padding={[12, 14]} across="center" blockInput={true}>
    <PlayerMenuTips />
    <TouchSize by={1.25} />
    <Txt name="txtName" as="section" width={140} align="center" />
    <VBox name="entries" gap={5}>
      <SecondButton small width={140} caption="Label" />
    </VBox>
  </TipFrame>
);
