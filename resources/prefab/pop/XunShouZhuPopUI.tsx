/*
 * Shows the item, the amount held and the gain, with a stepper for the quantity and two ways to
 * claim, free or doubled at a price. Both go to XunShouZhuPop.
 */
import { on } from '#engine';
import { XunShouZhuPop } from '#src/growth/body/XunShouZhuPop';
import { Field, HBox, Item, MainButton, Popup, SecondButton, Stepper, Txt, VBox } from '#theme';
import { NumberStepper, SHOWMAX } from '#ui';

/**
 * Aligning the last row to its end keeps both buttons level although a price stands above one.
 */
export default () => (
  <Popup title="驯兽珠" width={460} grows>
    <XunShouZhuPop />
    <HBox gap={20}>
      <Item name="cell" />
      <VBox gap={4}>
        <Field label="拥有" value="txtHeld" room={90} />
        <Field label="获得驯兽值" value="txtGain" room={90} />
      </VBox>
    </HBox>
    <Stepper name="NumberStepper">
      <NumberStepper showMax={SHOWMAX.SHOW} />
    </Stepper>
    <HBox gap={20} across="end">
      <SecondButton name="btnFree" text="免费领取" click={on(XunShouZhuPop, 'onFree')} />
      <VBox gap={6} across="center">
        <Txt name="txtPrice" as="strong" />
        <MainButton name="btnMultiplied" text="2倍领取" click={on(XunShouZhuPop, 'onMultiplied')} />
      </VBox>
    </HBox>
  </Popup>
);
