import { LieMingTips } from '#src/fates/LieMingTips';
import { color, HBox, SecondButton, Txt, VBox } from '#theme';
import { FateCell } from '../../pieces/fates';
import { TipName, TipPanel, TipText } from '../../pieces/tips';

export default () => (
  <HBox gap={8} across="start">
    <LieMingTips />
    <TipPanel>
      <HBox gap={12} width={316}>
        <FateCell name="cell" />
        <VBox gap={2}>
          <TipName />
          <Txt name="txtLv" as="note" color={color.notice} />
        </VBox>
      </HBox>
      <TipText name="txtAttributes" />
      <TipText name="txtExp" />
    </TipPanel>
    <VBox name="btnNode" gap={8} active={false}>
      <SecondButton width={116} />
    </VBox>
  </HBox>
);
