import { SixEquipDlg } from '#src/character/SixEquipDlg';
import { Popup } from '#theme';
import { SixCells } from '../../pieces/character';

export default () => (
  <Popup title="特戒" width={330} grows padding={[26, 30]} gap={20}>
    <SixEquipDlg />
    <SixCells />
  </Popup>
);
