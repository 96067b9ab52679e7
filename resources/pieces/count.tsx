import { on } from '#engine';
import { CountDlg } from '#src/items/CountDlg';
import { HBox, MainButton, Popup, Rich, SecondButton, Stepper } from '#theme';
import { DialogLayer, NumberStepper } from '#ui';

/** Asks how many of something. */
export const Count = ({ title }: { title: string }) => (
  <Popup title={title} grows padding={[22, 30]} gap={20}>
    <CountDlg level={DialogLayer.PopDlg} />
    <Rich name="txtDesc" size={18} width={420} align="center" />
    <Stepper name="NumberStepper" max>
      <NumberStepper showMax={1} />
    </Stepper>
    <HBox gap={28}>
      <SecondButton name="btnCancel" text="取消" width={150} click={on(CountDlg, 'onClickCloseBtn')} />
      <MainButton name="btnOk" text="确定" width={150} click={on(CountDlg, 'onOk')} />
    </HBox>
  </Popup>
);
