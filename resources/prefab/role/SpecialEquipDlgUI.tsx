import { SixEquipDlg } from '#src/character/SixEquipDlg';
import { Popup } from '#theme';
import { SixCells } from '../../pieces/character';

/** Above the buttons that open it. */
export default () => (
  <Popup title="特戒" width={330} y={70} grows padding={[26, 30]} gap={20}>
    <SixEquipDlg />
    <SixCells hints="破军 护身 回春 疾风 镇魂 天雷" />
  </Popup>
);
