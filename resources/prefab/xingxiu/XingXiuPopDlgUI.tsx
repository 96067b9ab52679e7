/*
 * Holds two small forms in one popup: exchanging star energy and identifying a piece. Each has its
 * own price and confirm button, but both cancel buttons call the same close handler of
 * XingXiuPopDlg.
 */
import { on } from '#engine';
import { XingXiuPopDlg } from '#src/forge/XingXiuPopDlg';
import { color, HBox, Item, ItemCost, MainButton, Popup, Rich, SecondButton, Txt, VBox } from '#theme';
import { DialogLayer } from '#ui';

/**
 * Both forms stand in the flow of a popup that grows with its content, so one of them has to be
 * hidden, or they appear below each other.
 */
export default () => (
  <Popup title="星能兑换" width={460} grows gap={14}>
    <XingXiuPopDlg level={DialogLayer.PopDlg} />
    <VBox name="exchange" gap={14} across="center">
      <Rich name="txtOffer" as="strong" size={18} />
      <Txt name="txtLeft" color={color.second} />
      <ItemCost name="price" />
      <HBox gap={16}>
        <SecondButton text="取消" click={on(XingXiuPopDlg, 'onClickCloseBtn')} />
        <MainButton name="btnExchange" text="兑换" click={on(XingXiuPopDlg, 'onExchange')} />
      </HBox>
    </VBox>
    <VBox name="identify" gap={14} across="center">
      <Item name="piece" size={72} />
      <Txt name="txtPiece" as="strong" />
      <ItemCost name="fee" />
      <HBox gap={16}>
        <SecondButton text="取消" click={on(XingXiuPopDlg, 'onClickCloseBtn')} />
        <MainButton name="btnIdentify" text="鉴定" click={on(XingXiuPopDlg, 'onIdentify')} />
      </HBox>
    </VBox>
  </Popup>
);
