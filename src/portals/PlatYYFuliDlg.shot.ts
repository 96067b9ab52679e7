/*
 * Adds the so_yyfuli icon to the running game, then visits the menu it opens.
 */
import { MainRightActiveIcon } from '../hud/MainRightActiveIcon';
import { PlatformManager } from '../platform/PlatformManager';
import type { Act } from '../tools/shots';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { visit } from './visit';

/** Below its icon, with all that the portal can grant. */
const menu: Act = async (stage) => {
  // Comes before the visit, because the dialog reads these words once, in onLoad, to choose its
  // icons.
  PlatformManager.extra2 = 'dttq,ygwx';
  MainRightActiveIcon.instance?.addBtn(SysOpenManager.getSystemById('so_yyfuli')!);
  await visit('yy', 'PlatYYFuliDlg')(stage);
};
export default menu;
