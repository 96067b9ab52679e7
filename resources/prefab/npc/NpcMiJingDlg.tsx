import { on } from '#engine';
import { NpcMiJingDlg } from '#src/sieges/NpcMiJingDlg';
import { HBox, MainButton, Popup, Rich } from '#theme';

export default () => (
  <Popup title="" width={560} grows>
    <NpcMiJingDlg />
    <Rich name="txtDesc" width={500} align="left" />
    <Rich name="txtScore" width={500} />
    <HBox height={50} width={500} along="end">
      <MainButton name="btnExchange" text="兑换荣誉" click={on(NpcMiJingDlg, 'onExchange')} />
    </HBox>
  </Popup>
);
