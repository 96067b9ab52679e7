/*
 * Lays out the popup for exchanging cultivation: the item with the owned amount and the tries left
 * today, a number stepper, then a free and a triple exchange. Only the triple one has a price text
 * above it.
 */
import { on } from '#engine';
import { MingJieXiuWeiPop } from '#src/forge/MingJieXiuWeiPop';
import { Field, HBox, Item, MainButton, Popup, SecondButton, Stepper, Txt, VBox } from '#theme';
import { DialogLayer, NumberStepper } from '#ui';

/**
 * Both exchange buttons stand below the one stepper, so a single chosen number is on show for
 * either of them.
 */
export default () => (
  <Popup title="冥界修为" width={480} grows gap={16}>
    <MingJieXiuWeiPop level={DialogLayer.PopDlg} />
    <HBox gap={20}>
      <Item name="cell" size={72} />
      <VBox gap={6}>
        <Field label="当前修为" value="txtOwned" />
        <Field label="今日剩余次数" value="txtLeft" />
      </VBox>
    </HBox>
    <Stepper name="stepper" max>
      <NumberStepper showMax={1} />
    </Stepper>
    <HBox gap={16} across="end">
      <SecondButton name="btnPlain" text="免费兑换" click={on(MingJieXiuWeiPop, 'onPlain')} />
      <VBox gap={6} across="center">
        <Txt name="txtPrice" as="strong" />
        <MainButton name="btnTriple" text="三倍兑换" click={on(MingJieXiuWeiPop, 'onTriple')} />
      </VBox>
    </HBox>
  </Popup>
);
