/*
 * Shows the personal service window: a painted background with a column for a picture, a text and
 * a button that calls SuperVipDlg.onBtnBuy. Picture, text and button label have no content here.
 */
import { on } from '#engine';
import { SuperVipDlg } from '#src/commerce/SuperVipDlg';
import { MainButton, Painting, Pic, Rich, VBox, Window } from '#theme';

export default () => (
  <Window title="专属客服" width={720} height={480}>
    <SuperVipDlg />
    <Painting name="bg" left={24} right={24} top={76} bottom={24}>
      <VBox right={34} gap={18} width={260} across="center">
        <Pic name="imgqcode" size={170} />
        <Rich name="txt" width={180} align="center" as="strong" size={20} />
        <MainButton name="btnget" caption="btnTxt" width={180} click={on(SuperVipDlg, 'onBtnBuy')} />
      </VBox>
    </Painting>
  </Window>
);
