/*
 * Lets the player pick one reward card and a quantity, then confirm through ChooseItemDlg.onOk.
 * ChoiceRow sits on the card, whose selectedFlag starts inactive.
 */
import { on } from '#engine';
import { ChoiceRow, ChooseItemDlg } from '#src/items/ChooseItemDlg';
import { Box, HBox, Item, MainButton, Pic, Popup, Scroll, Stepper, Txt } from '#theme';
import { DialogLayer, List, NumberStepper } from '#ui';

/**
 * Four cards take 4 × 100 + 3 × 6 = 418 of the 512 width; a fifth makes 524, so the list scrolls
 * sideways from there.
 */
export default () => (
  <Popup title="自选奖励" width={560} height={330}>
    <ChooseItemDlg level={DialogLayer.PopDlg} />
    <Scroll name="list" sideways width={512} top={70} height={140} gap={6} bar={null}>
      <List />
      <Box width={100} height={130}>
        <ChoiceRow />
        <Pic name="selectedFlag" frame="common/row-on" width={100} height={126} active={false} />
        <Item name="cell" y={18} />
        <Txt name="txtName" as="note" size={15} width={96} align="center" y={-38} />
      </Box>
    </Scroll>
    <Txt as="note" text="任选一样，想好再拿" bottom={88} />
    <HBox bottom={24} gap={24}>
      <Stepper name="NumberStepper" max>
        <NumberStepper showMax={1} />
      </Stepper>
      <MainButton name="btnOk" text="领取" click={on(ChooseItemDlg, 'onOk')} />
    </HBox>
  </Popup>
);
