import { PlatformManager } from '../platform/PlatformManager';
import type { Act } from '../tools/shots';
import { SysOpenManager } from '../ui/opening/SysOpenManager';

/** As a good customer of that portal sees it. */
const customer: Act = async (stage) => {
  const row = SysOpenManager.getSystemById('so_swkefu');
  if (row) row.isOpen = true;
  PlatformManager.shunwangVipLv = 4;
  await stage.open('SwjoyKeFuDlg');
};
export default customer;
