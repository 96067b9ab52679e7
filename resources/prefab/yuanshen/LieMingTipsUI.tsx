/*
 * Lays out the tip of a fate: its cell with the level in the corner, name, attributes and
 * experience, and a column of buttons beside the panel.
 */
import { LieMingTips } from '#src/fates/LieMingTips';
import { color, HBox, SecondButton, Txt, VBox } from '#theme';
import { FateCell } from '../../pieces/fates';
import { TipName, TipPanel, TipText } from '../../pieces/tips';

/**
 * `btnNode` starts inactive, so the tip opens without buttons until it is switched on.
 */
export default () => (
  <HBox gap={8} across="start">
    <LieMingTips />
    <TipPanel>
      <HBox gap={12} width={316}>
        <FateCell name="cell">
          <Txt name="txtLv" as="count" color={color.notice} left={4} top={2} />
        </FateCell>
        <TipName />
      </HBox>
      <TipText name="txtAttributes" />
      <TipText name="txtExp" />
    </TipPanel>
    <VBox name="btnNode" gap={8} active={false}>
      <SecondButton width={116} />
    </VBox>
  </HBox>
);
