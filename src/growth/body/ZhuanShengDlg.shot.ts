import { GlobalData } from '../../data/player/GlobalData';
import type { Act } from '../../tools/shots';

export default null;
export const power = 1;
export const cultivation = 2;
export const beasts = 3;
/** Who has not been reborn yet is led to what helps him. */
export const banner: Act = ({ open }) => {
  GlobalData.playerData.titleList.delete('zhuanshengch');
  return open('ZhuanShengDlg');
};
