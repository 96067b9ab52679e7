import { SwjoyKeFuDlg } from '#src/commerce/SwjoyKeFuDlg';
import { Panel, Pic, Rich, Window } from '#theme';

export default () => (
  <Window title="专属客服" width={720} height={440}>
    <SwjoyKeFuDlg />
    <Panel left={24} right={24} top={76} bottom={24}>
      <Pic name="img_head" left={24} bottom={0} width={220} height={290} />
      <Pic name="img_title" left={270} top={24} width={380} height={70} />
      <Rich name="txtDesc" as="strong" size={20} left={290} bottom={110} width={180} />
      <Pic name="img_qrcode" size={170} right={28} bottom={28} />
    </Panel>
  </Window>
);
