import { SixEquipDlg } from '#src/character/SixEquipDlg';
import { Popup } from '#theme';
import { SixCells } from '../../pieces/character';

/** Above the buttons that open it. */
export default () => (
  <Popup title="圣器" width={330} y={70} grows padding={[26, 30]} gap={20}>
    <SixEquipDlg />
    <SixCells hints="神钟 宝鼎 瑶琴 灵镜 天印 宝塔" />
  </Popup>
);
