import { on } from '#engine';
import { XunShouZhuPop } from '#src/growth/body/XunShouZhuPop';
import { Field, HBox, Item, MainButton, Popup, SecondButton, Stepper, Txt, VBox } from '#theme';
import { NumberStepper, SHOWMAX } from '#ui';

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
    <Txt name="txtPrice" as="strong" />
    <HBox gap={20}>
      <SecondButton name="btnFree" text="免费领取" click={on(XunShouZhuPop, 'onFree')} />
      <MainButton name="btnMultiplied" text="2倍领取" click={on(XunShouZhuPop, 'onMultiplied')} />
    </HBox>
  </Popup>
);
