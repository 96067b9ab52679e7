/** Links that open windows. */
import { NET_ATT } from '../../data/attr/NetAtt';
import { VipPermission } from '../../data/const/vip';
import { DialogName } from '../../data/DialogName';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { format } from '../../kit/format';
import { MyLog } from '../../kit/MyLog';
import { rooms } from '../../kit/rooms';
import { LayerManager } from '../LayerManager';
import { SysOpenManager } from '../opening/SysOpenManager';
import { PopManager } from '../pop/PopManager';

/** "a=1&b=2" becomes a record. */
function readParam(param: unknown): unknown {
  // A string without "&" or "=" is passed on unchanged, as is whatever is not a string: the
  // activity id "hd_kfshachengbm" and the tab number 3 reach their windows as they are.
  if (typeof param !== 'string' || !/[&=]/.test(param)) return param;
  // Only the first "=" of a pair divides it: "a=b=c" splits into "a", "b=c" and an empty rest that
  // fromEntries ignores. Values stay strings, and a key without "=" gets undefined.
  const pairs = param.split('&').map((pair) => pair.split(/=(.*)/s));
  return Object.fromEntries(pairs);
}

export function openDlg(windowName: string, param: unknown = null): void {
  LayerManager.instance.showDlg(windowName, readParam(param));
}

export function showOrHideDlg(windowName: string, param: unknown = null): void {
  LayerManager.instance.showOrHideDlg(windowName, readParam(param));
}

/**
 * Without a parameter, params[0] is undefined, so the default null of the show function applies.
 * With two or more nothing opens; the call is only logged.
 */
const withOneParam =
  (show: typeof openDlg) =>
  (windowName: string, ...params: unknown[]) => {
    if (params.length > 1) MyLog.log('窗口打开 ，二个参数以上了', windowName, ...params);
    else show(windowName, params[0]);
  };

export const windowCommands = {
  open: withOneParam(openDlg),
  show: withOneParam(showOrHideDlg),
  huodong(activityId: string) {
    // The leaders sign their guild up.
    const leads = [1, 2].includes(GlobalData.playerData.getNetNumber(NET_ATT.net_guild_title));
    // Guild titles 1 and 2 may open any id; other players are held back from this one alone.
    if (activityId !== 'hd_kfshachengbm' || leads) openDlg(DialogName.ActivityPop, activityId);
  },
};

/** Opens the shop at its recharge tab, or closes it. */
export function openRecharge(): void {
  if (SysOpenManager.isOpenRecharge()) showOrHideDlg(DialogName.ShopDlg, 3);
}

/** For buttons that lead there: it stays open. */
export function showRecharge(): void {
  if (SysOpenManager.isOpenRecharge()) openDlg(DialogName.ShopDlg, 3);
}

const RECYCLING_NPC = '1001003';

/** Recycling without the walk to its NPC; whoever may not do that is offered both ways to it. */
export function openRecycleDlg(): void {
  const { recharge, world } = rooms;
  // Either is enough: a recharge amount above 0 or the permission opens the window directly, and
  // the choice below is offered only when both fail.
  if (GlobalData.playerData.rechargeRmb > 0 || recharge.checkPermission(VipPermission.Recycle)) {
    openDlg(DialogName.RecyleDlg);
    return;
  }
  const { open_recycle, open_recycle1 } = LanguageConst;
  const text = SysOpenManager.isOpenRecharge() ? open_recycle : open_recycle1;
  PopManager.showPop(
    format(text, recharge.getPermissionWithMinLv(VipPermission.Recycle)),
    () => openDlg(DialogName.VipDlg, 0),
    () => world.fly2Npc(RECYCLING_NPC),
    { okStr: '成为会员', cancelStr: '传送', showClose: true },
  );
}
