/*
 * Turns key presses into commands, and toggles automatic fighting by key or button. onLoad builds
 * one map from key code to command, first from the system table and then from the fixed keys, and
 * #pressed looks up each press in it.
 */
import { DialogName } from '../data/DialogName';
import { KeyCode } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import type { SystemRow } from '../ui/opening/rules';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { toggleAutoFight } from './AutoBox';

/**
 * The empty sysId lets #pressed skip the check whether a system is open.
 */
const show = (window: DialogName) => ({ cmd: ['show', window], sysId: '' });
/** These keys belong to their windows, whatever the table says. */
const fixedKeys = {
  F: show(DialogName.FriendDlg),
  O: show(DialogName.TeamDlg),
  N: show(DialogName.MailDlg),
};

/** The lower edge of the screen, for players with keys and a mouse. */
export class MainBottomCenter extends BaseView {
  /** What a letter opens. */
  readonly shortKeyCmd = new Map<number, { readonly cmd: SystemRow['cmd']; readonly sysId: string }>();

  override onLoad(): void {
    super.onLoad();
    for (const { key, cmd, id } of SysOpenManager.instance.getAllData()) {
      // Only the first character counts: 'F' is stored as 70. If two rows share a key, the later
      // one wins.
      if (key) this.shortKeyCmd.set(key.charCodeAt(0), { cmd, sysId: id });
    }
    // Set after the table's rows, so that these replace any entry with the same letter.
    for (const [key, entry] of Object.entries(fixedKeys)) this.shortKeyCmd.set(key.charCodeAt(0), entry);
    this.hear(EventType.KEY_DOWN, this.#pressed);
  }

  #pressed(code: number): void {
    if (code === KeyCode.Z) toggleAutoFight();
    const entry = this.shortKeyCmd.get(code);
    if (entry && (!entry.sysId || SysOpenManager.instance.isOpenById(entry.sysId))) CmdUtils.doCmd(entry.cmd);
  }

  onAuto(): void {
    toggleAutoFight();
  }
}
