/*
 * Lists the buffs of one actor with icon, words and time left. `refresh` picks the actor, and
 * `#draw` fetches its buffs from `BuffManager` and hands them to the list, whose rows fill
 * themselves from their `dataSource`. While the window is open, each `UPDATE_BUFF` for that actor
 * draws it again.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { GlobalData } from '../data/player/GlobalData';
import { Label, RichText, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { TimeDisplay } from '../kit/TimeDisplay';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { TimerComp } from '../ui/TimerComp';
import type { Buff } from '../world/things/Buff';
import { ThingManager } from '../world/things/ThingManager';
import { BuffManager } from './BuffManager';
import { showTime } from './buffTime';
import { SkillManager } from './SkillManager';

export class BuffRow extends ListItem<Buff> {
  readonly #ui = this.refs({
    'iconBg/icon': Sprite,
    txt_name: Label,
    txt_desc: RichText,
    txt_time: TimerComp,
  });

  override updateByDataSource(): void {
    const buff = this.dataSource!;
    // A buff without a model or without words still gets a row, with empty texts.
    const words = ConfigManager.getData(DataFileName.BuffWordsData, buff.model?.id ?? '');
    const { txt_name, txt_desc, txt_time } = this.#ui;
    this.loadRemoteImg(SkillManager.getSkillIcon(buff.model?.icon ?? ''), this.#ui['iconBg/icon']);
    // The count appears only from two on: three make `name*3`, one just the name.
    txt_name.string = `${words?.name ?? ''}${buff.count > 1 ? `*${buff.count}` : ''}`;
    txt_desc.string = words?.desc2 ?? '';
    showTime(txt_time, buff, '{0}', TimeDisplay.Display_1);
  }
}

/** All that lasts on an actor, by default on the player. */
export class BuffDlg extends BaseDialog<string> {
  #id = '';
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.UPDATE_BUFF, (id) => {
      // Changes on other actors are ignored.
      if (id === this.#id) this.#draw();
    });
  }

  override refresh(id: string | null): void {
    // An empty id falls back to the player just as `null` does.
    this.#id = id || GlobalData.selfId;
    this.#draw();
  }

  #draw(): void {
    const buffs = BuffManager.getShownBuffs(this.#id);
    this.#ui.list.setData(buffs);
    // Also reached when the last buff ends while the window is open, which then closes by itself.
    if (buffs.length) return;
    const isThere = ThingManager.instance.getThing(this.#id) !== null;
    MsgManager.showErrorText(isThere ? '状态列表为空' : '该生物不存在');
    this.onClickCloseBtn();
  }
}
