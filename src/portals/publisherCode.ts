/** The publisher's account has one code for each player: whoever has redeemed it is done with its icon. */
import { SYSOPEN_CONST } from '../data/const/systems';
import { SetManager } from '../settings/SetManager';
import { conditions } from '../ui/opening/rules';
import { SysOpenManager } from '../ui/opening/SysOpenManager';

const { XUEMAOWEIXIN: ICON } = SYSOPEN_CONST;
/** A setting, which the server keeps and tells when it likes. */
const REDEEMED = 'xmh5wx';

conditions[ICON] = { test: () => !SetManager.isOn(REDEEMED) };

export function redeem(): void {
  SetManager.setConfig(REDEEMED, 1);
  SetManager.saveServerBykeyValue(REDEEMED, 1);
}

export function settingChanged(key: string): void {
  if (key === REDEEMED && SetManager.isOn(key)) SysOpenManager.instance.sysClose(ICON);
}
