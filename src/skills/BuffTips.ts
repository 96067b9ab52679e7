/*
 * Shows one buff's name, layers and description, with a countdown of what is left. The words are
 * looked up by the id of the buff's model, and stay empty if there is no row for it.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { COLOR_CONST } from '../data/const/colours';
import { RichText } from '../engine';
import { TimeDisplay } from '../kit/TimeDisplay';
import { BaseView } from '../ui/BaseView';
import { HtmlUtils } from '../ui/markup/HtmlUtils';
import { TimerComp } from '../ui/TimerComp';
import type { Buff } from '../world/things/Buff';
import { showTime } from './buffTime';

/** What a buff does, and how long it lasts. */
export class BuffTips extends BaseView<Buff> {
  readonly #ui = this.refs({ txtRich: RichText, txtTime: TimerComp });

  override updateByDataSource(): void {
    const buff = this.dataSource!;
    const { txtRich, txtTime } = this.#ui;
    const words = ConfigManager.getData(DataFileName.BuffWordsData, buff.model?.id ?? '');
    // One layer goes without a number; three are shown as a red *3.
    const count = buff.count > 1 ? HtmlUtils.setContentAndColor(`*${buff.count}`, COLOR_CONST.RED) : '';
    const name = HtmlUtils.setContentAndColor(words?.name ?? '', COLOR_CONST.BTN);
    txtRich.string = `${name}${count}<br/>${words?.desc2 ?? ''}`;
    // What showTime returns decides whether the countdown is visible at all.
    txtTime.node.active = showTime(txtTime, buff, '剩余时间：{0}', TimeDisplay.DISPLAY_D_OR_H);
    txtTime.endCallBack = () => {
      txtTime.node.active = false;
    };
  }
}
