/*
 * Shows a popup for typing a gift code of up to 40 characters; the input's enter event and the
 * button both lead to the same onClick.
 */
import { on } from '#engine';
import { GiftCodeExchangeDlg } from '#src/settings/GiftCodeExchangeDlg';
import { Input, MainButton, Popup } from '#theme';

export default () => (
  <Popup title="礼包码">
    <GiftCodeExchangeDlg />
    <Input
      name="edit"
      placeholder="请输入礼包码"
      maxLength={40}
      width={360}
      top={92}
      enter={on(GiftCodeExchangeDlg, 'onClick')}
    />
    <MainButton name="btnOk" text="兑换" bottom={26} click={on(GiftCodeExchangeDlg, 'onClick')} />
  </Popup>
);
