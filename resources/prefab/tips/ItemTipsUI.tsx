/*
 * Builds the item tip: name, timer and description in a panel, with the action buttons beside it.
 * ItemTips sits on the root, outside "node", and takes the clicks of all three buttons through one
 * onClick.
 */
import { on } from '#engine';
import { ItemTips } from '#src/items/tips/ItemTips';
import { color, HBox, Txt } from '#theme';
import { TimerComp } from '#ui';
import { TipButtons, TipHead, TipName, TipPanel, TipText } from '../../pieces/tips';

export default () => (
  <HBox gap={0}>
    <ItemTips />
    <HBox name="node" gap={8} across="start">
      <TipPanel>
        <TipHead>
          <TipName />
          <Txt name="timer" as="note" color={color.notice}>
            <TimerComp />
          </Txt>
        </TipHead>
        <TipText name="txtDesc" />
      </TipPanel>
      <TipButtons names={['btnUse', 'btnDrop', 'btnTakeOut']} click={on(ItemTips, 'onClick')} />
    </HBox>
  </HBox>
);
