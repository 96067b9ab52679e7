/*
 * Tells the player who calls him and where to, and passes his answer on. Without flg the window
 * counts down from five and closes itself; with flg it waits for him. However it is closed,
 * closed() calls for the reminder of summonses.
 */
import { GameUtils } from '../data/GameUtils';
import { mapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import type { GuildSummon } from '../data/player/records';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, escapeRich, Label, RichText, Toggle } from '../engine';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { BaseDialog } from '../ui/BaseDialog';
import { richName } from '../ui/markup/richName';
import { answerSummons, remindOfSummonses, type SummonsParams } from './summons';

/** Seconds until the window puts itself away. */
const SHOWN = 5;

/** Somebody calls. */
export class GuildZhaoJiUI extends BaseDialog {
  readonly #ui = this.refs({ txtLevel: RichText, btn_text: Label, checkbox: Toggle, btnGo: Button });
  #msg: GuildSummon | null = null;
  #left = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.GUILD_UPDATE_INFO, this.refresh);
  }

  override refresh(params: SummonsParams | null): void {
    if (!params) {
      this.onClickCloseBtn();
      return;
    }
    const { msg, flg } = params;
    this.#msg = msg;
    const { txtLevel, checkbox } = this.#ui;
    // A map without a row is named by its id.
    const map = mapRow(msg.strValue2)?.name ?? msg.strValue2;
    const place = `${GameUtils.getMapNameNoPre(map)}(${msg.strValue3})`;
    // The text is rich, so the place is escaped before it goes in.
    txtLevel.string = format(LanguageConst.family_zhaojidesc, richName(msg.strValue), escapeRich(place));
    // The flag is the opposite of the tick: a ticked box stands for false.
    checkbox.setChecked(!GlobalData.playerData.family_zhaoji, false);
    // A countdown left by an earlier summons ends here, before a new one may start.
    this.#wait();
    if (flg) return;
    this.#left = SHOWN;
    this.#showLeft();
    // The label goes from 5 down to 1, and the fifth tick closes the window.
    this.schedule(this.#tick, 1);
  }

  override closed(): void {
    super.closed();
    remindOfSummonses();
  }

  /** For the player, as long as it takes. */
  #wait(): void {
    this.unschedule(this.#tick);
    this.#ui.btn_text.string = '收 回';
  }

  #showLeft(): void {
    this.#ui.btn_text.string = format(LanguageConst.family_zhaoji, this.#left);
  }

  /**
   * A field and not a method: schedule and unschedule must get the same function, and it has to
   * keep its this.
   */
  readonly #tick = (): void => {
    this.#left--;
    if (this.#left > 0) this.#showLeft();
    else this.onClickCloseBtn();
  };

  onBtnClickGo(): void {
    const { btnGo } = this.#ui;
    btnGo.interactable = false;
    // The button rests for a second. If the window is still open then, its countdown stops for
    // good.
    this.scheduleOnce(() => {
      btnGo.interactable = true;
      this.#wait();
    }, 1);
    answerSummons(this.#msg!);
  }

  /** The next ones only show their bubble. */
  onCheck(): void {
    GlobalData.playerData.family_zhaoji = !this.#ui.checkbox.isChecked;
  }
}
