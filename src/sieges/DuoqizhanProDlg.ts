import { GameUtils } from '../data/GameUtils';
import { LanguageConst } from '../data/text/LanguageConst';
import { escapeRich, ProgressBar, RichText } from '../engine';
import { format } from '../kit/format';
import type { Int3StrMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';

/** Seconds in which a flag is taken. */
const CAPTURE = 15;
/** How dim its bar is while others are in the circle. */
const DISPUTED = 110;

/** How far a flag is taken. Its seconds pass by themselves as long as nobody disputes it. */
export class DuoqizhanProDlg extends BaseDialog {
  readonly #ui = this.refs({ txtGuild: RichText, progress: ProgressBar });
  #seconds = 0;

  override refresh({ strValue: guild, intValue: seconds, intValue2: isRunning }: Int3StrMsg): void {
    this.#ui.txtGuild.string = format(LanguageConst.dqz_bangpai_info, escapeRich(GameUtils.clipName(guild)));
    this.#seconds = seconds;
    this.#draw();
    this.#ui.progress.node.opacity = isRunning === 1 ? 255 : DISPUTED;
    if (isRunning === 1) this.schedule(this.#pass, 1);
    else this.unschedule(this.#pass);
  }

  readonly #pass = (): void => {
    if (++this.#seconds >= CAPTURE) this.unschedule(this.#pass);
    this.#draw();
  };
  #draw(): void {
    this.#ui.progress.progress = Math.min(this.#seconds / CAPTURE, 1);
  }
}
