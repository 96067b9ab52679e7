import { host } from '../engine';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { HttpUtils } from '../net/HttpUtils';
import { wayCommands } from './commands/ways';
import {
  openDlg,
  openRecharge,
  openRecycleDlg,
  showOrHideDlg,
  showRecharge,
  windowCommands,
} from './commands/windows';

/** Gets what follows its name: texts, or what a table or another piece of code put there. */
type Command = (...params: any[]) => void;

/**
 * What links can do, by name. A feature adds its own from its `register.ts`: `commands.set('pet', (id) => …)`.
 * A map, since names also come from texts that players can change.
 */
export const commands = new Map<string, Command>(
  Object.entries({
    ...windowCommands,
    ...wayCommands,
    task: (...command: unknown[]) => CmdUtils.doCmd(command),
    taskid: (taskId: string) => rooms.tasks.doTaskById(taskId),
    url: openUrl,
  }),
);

function openUrl(address?: string): void {
  if (address === 'kefu' && host.platform.miniGame === 'bytedance') {
    host.call('openCustomerServiceConversation', 1, (error: string | null) =>
      MyLog.log('kefu', error ?? 'ok'),
    );
  } else if (address) HttpUtils.openWebUrl(address);
}

/**
 * Runs link commands: what tables, links in texts and walks with a purpose want done. A command is a list, its name
 * first: ["open", "RoleDlg", "2"], or "open,RoleDlg,2" as a text. Unknown ones do nothing.
 */
export class CmdUtils {
  static readonly openDlg = openDlg;
  static readonly showOrHideDlg = showOrHideDlg;
  static readonly openRecharge = openRecharge;
  static readonly showRecharge = showRecharge;
  static readonly openRecycleDlg = openRecycleDlg;

  static clickText(text: string | null | undefined, separator = ','): void {
    if (text) CmdUtils.doCmd(text.split(separator));
  }

  /** Runs what was to be done on arrival. */
  static doCmdOption(option: any): void {
    if (option?.cmd) {
      CmdUtils.doCmd([option.cmd, option.pars, option.parsEx]);
      return;
    }
    MyLog.error('cmd option is null:', option);
    CmdUtils.doCmd(option);
  }

  static doCmd(command: readonly unknown[] | null | undefined): void {
    if (!Array.isArray(command)) return;
    const [name, ...params] = command;
    commands.get(name)?.(...params);
  }
}
