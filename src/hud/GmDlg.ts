/*
 * Lists the commands of the GameData table and carries out what is typed beside them. refresh
 * fills the list and starts a clock, which runs until the window is disabled. On use, a row stores
 * its text under its cmd and hands both to run, which decides between an action here and a message
 * to the server. The branches of run are tried in order and the first that fits wins, so moving
 * one changes what the others receive.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { DownLoadManager } from '../data/files/DownLoadManager';
import { LoaderManager } from '../data/files/LoaderManager';
import { EditBox, host, Label } from '../engine';
import { DateDisplay } from '../kit/DateDisplay';
import { DateUtils } from '../kit/DateUtils';
import { MyLog } from '../kit/MyLog';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { edition } from '../platform/edition';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';

const DATE = 'zqdate';
const BROADCAST = 'zqclienttv';

export class GmRow extends ListItem<RowOf<'GameData'>> {
  readonly #ui = this.refs({ txt_name: Label, txt_desc: Label, txtInput: EditBox });

  override updateByDataSource(): void {
    const { name, desc, cmd } = this.dataSource!;
    const { txt_name, txt_desc, txtInput } = this.#ui;
    txt_name.string = name;
    txt_desc.string = desc;
    // The date command starts from the present server time, any other from the text last used with
    // it, or empty if none is stored.
    txtInput.string =
      cmd === DATE
        ? DateUtils.formatTime2Date(SvrTimeUtils.svrCurTime, DateDisplay.DISPLAY_11)
        : (host.storage.get(cmd) ?? '');
  }

  onUse(): void {
    const { cmd } = this.dataSource!;
    const text = this.#ui.txtInput.string;
    host.storage.set(cmd, text);
    // Removed after being set, so that an older text under the same cmd is gone as well.
    if (text.startsWith('fun_')) host.storage.remove(cmd);
    run(cmd, text);
  }
}

/** What is typed goes to the server, or chooses one of these; it is never run as a program. */
function run(cmd: string, text: string): void {
  const small = text.toLowerCase();
  // Tried first and for every cmd. A text such as 'openall,1' ends here too: it neither opens
  // anything nor reaches the server.
  if (text.includes('openall')) {
    if (!text.includes(',')) SysOpenManager.getInstance().openAllSystem();
  } else if (small === 'fps' || text.startsWith('fun_')) {
    // Older commands, which do nothing any more.
  } else if (text === 'release') {
    // The match is exact, so 'Release' falls through to the branches below.
    DownLoadManager.getInstance().releaseUnUsed();
    LoaderManager.releaseUnusedAssets();
  } else if (cmd === edition.gmCommand) {
    // For this cmd the typed text is the whole command and is sent without a prefix.
    if (small === 'showlog') MyLog.FORCE_SHOW = true;
    else send(text);
  } else if (cmd === BROADCAST) {
    // '7;a,b' gives id 7 with the values a and b; '7' alone gives an empty list. Anything after a
    // second semicolon is dropped.
    const [id, values] = text.split(';');
    MsgManager.showTvMsg({ id: Number(id), strs: values?.split(',') ?? [] });
  } else send(text ? `${cmd};${text}` : cmd);
}

const send = (strValue: string) => NetClient.sendMsg(MsgId.C2S_12, { strValue });

/** Commands for game masters. */
export class GmDlg extends BaseDialog {
  readonly #ui = this.refs({ txt_time: Label, txt_open: Label, listGm: List });
  #clock = 0;

  override refresh(): void {
    const { txt_open, listGm } = this.#ui;
    // refresh may run again while the clock is going; without this the former loop would run on
    // with its handle lost.
    this.#stop();
    this.#clock = TimeManager.doLoop(this.#tick, 1);
    this.#tick();
    txt_open.string = `开服时间：${DateUtils.formatTime2Date(SvrTimeUtils.openServerTime)}`;
    listGm.setData(ConfigManager.getAllData(DataFileName.GameData) ?? []);
  }
  override onDisable(): void {
    this.#stop();
  }

  #stop(): void {
    TimeManager.clearTimer(this.#clock);
  }

  /**
   * An arrow function in a field, so that this still means the dialog when the timer calls it.
   */
  readonly #tick = (): void => {
    const day = SvrTimeUtils.getOpenServerDay();
    const time = SvrTimeUtils.svrCurTime;
    const date = DateUtils.formatTime2Date(time);
    this.#ui.txt_time.string = `${date} 开服第${day}天(周${DateUtils.getWeek(time)})`;
  };
}
