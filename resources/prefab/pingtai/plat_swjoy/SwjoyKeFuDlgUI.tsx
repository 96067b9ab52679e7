/*
 * Lays out a customer-service window with a portrait on the left and a title, text and QR code on
 * the right. The portrait ends at 24 + 220 = 244, 12 before the right column.
 */
import { SwjoyKeFuDlg } from '#src/commerce/SwjoyKeFuDlg';
import { HBox, Panel, Pic, Rich, VBox, Window } from '#theme';

export default () => (
  <Window title="专属客服" width={720} height={440}>
    <SwjoyKeFuDlg />
    <Panel left={24} right={24} top={76} bottom={24}>
      <Pic name="img_head" left={24} y={-8} width={220} height={290} />
      <VBox left={256} width={390} gap={20} across="center">
        <Pic name="img_title" width={380} height={70} />
        <HBox gap={24}>
          <Rich name="txtDesc" as="strong" size={20} width={146} />
          <Pic name="img_qrcode" size={170} />
        </HBox>
      </VBox>
    </Panel>
  </Window>
);
