/*
 * Asks for a new name and passes the confirm click to ChangeNameDlg.onOk. The limit of 7 stands in
 * both maxLength and the placeholder, so change them together.
 */
import { on } from '#engine';
import { ChangeNameDlg } from '#src/character/ChangeNameDlg';
import { color, Input, MainButton, Popup, Txt } from '#theme';
import { DialogLayer } from '#ui';

export default () => (
  <Popup title="改名" grows padding={[24, 30]} gap={18}>
    <ChangeNameDlg level={DialogLayer.PopDlg} />
    <Txt name="txtDesc" color={color.second} />
    <Input name="input" width={260} align="center" placeholder="最多7个字" maxLength={7} />
    <MainButton name="btnOk" text="确定" width={150} click={on(ChangeNameDlg, 'onOk')} />
  </Popup>
);
