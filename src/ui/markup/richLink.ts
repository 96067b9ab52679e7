import { MyLog } from '../../kit/MyLog';
import { CmdUtils } from '../CmdUtils';
import { TipsManager } from '../tips/TipsManager';

/**
 * What a click on a link does wherever texts have links: runs its command, or shows its item. Windows with links of
 * further kinds read those themselves. Gives false for a link of another kind.
 */
export function runRichLink(param: string): boolean {
  let link: unknown;
  try {
    link = JSON.parse(param);
  } catch {
    MyLog.log('a link with a broken parameter:', param);
    return false;
  }
  if (Array.isArray(link)) {
    CmdUtils.doCmd(link);
    return true;
  }
  const { type, data } = (link ?? {}) as { type?: unknown; data?: unknown };
  if (type === 'tv') {
    const command = String(data).split(',');
    // A place of a map: its id, x and y.
    CmdUtils.doCmd(command[0] === 'maplink' ? ['goto', command.slice(1, 4)] : command);
  } else if (type === 'itemTips') TipsManager.showTipsDlg({ id: String(data) });
  else return false;
  return true;
}

/** The same for a `RichText` that has no window to answer for it. */
export const onRichLink = (_event: unknown, _method: string, param: string): void => void runRichLink(param);
