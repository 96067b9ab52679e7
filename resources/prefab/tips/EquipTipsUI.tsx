/*
 * Builds the equipment tip with two panels side by side and one column of buttons. Each panel has
 * its own EquipTipsBody, while EquipTips sits on the root and takes the clicks.
 */
import { on } from '#engine';
import { EquipTips } from '#src/items/tips/EquipTips';
import { EquipTipsBody } from '#src/items/tips/EquipTipsBody';
import { Badge, color, HBox, Txt, VBox } from '#theme';
import { Sections, TipButtons, TipHead, TipName, TipPanel, TipText } from '../../pieces/tips';

/**
 * Both panels come from here, so their children have equal names and must be looked up inside
 * "tips1" or "tips2". Suits stand in a column of their own, 232 wide, and don't lengthen the main
 * text.
 */
const Body = ({ name }: { name: string }) => (
  <TipPanel name={name}>
    <EquipTipsBody />
    <HBox gap={14} across="start">
      <VBox gap={10}>
        <TipHead>
          <TipName />
          <HBox gap={8}>
            <Txt name="txtType" as="note" color={color.second} />
            <Txt name="txtJob" as="note" color={color.second} />
          </HBox>
          <HBox gap={0}>
            <Txt name="lbLv" as="note" color={color.second} />
            <Txt name="txtLv" as="note" />
          </HBox>
        </TipHead>
        <Sections name="sections" />
        <TipText name="txtStatus" />
        <Sections name="source" />
      </VBox>
      <Sections name="suits" width={232} />
    </HBox>
    <Badge name="imgStatus" text="已装备" tone="jade" right={14} top={14} />
  </TipPanel>
);

/**
 * Six buttons share one onClick, so the handler has to tell them apart.
 */
export default () => (
  <HBox gap={0}>
    <EquipTips />
    <HBox name="boxContent" gap={8} across="start">
      <Body name="tips1" />
      <Body name="tips2" />
      <TipButtons
        names={['btnWear', 'btnIdentify', 'btnDecompose', 'btnDrop', 'btnTakeOff', 'btnTakeOut']}
        click={on(EquipTips, 'onClick')}
      />
    </HBox>
  </HBox>
);
