/*
 * Lists the players who ask to join, sends the verdicts on them, and edits the guild's two joining
 * rules. Opening it or hearing of a new application asks for the list, and the reply fills #datas
 * and the rows. A row passes its button press up to the dialog, which sends it and drops the
 * applicant once the server has agreed. Changes to the rules are merged in #rules, sent together,
 * and shown again from the guild info when the answer comes.
 */
import { VOCATION_STR } from '../data/const/jobs';
import { ShortcutBtnType } from '../data/const/messages';
import { GameUtils } from '../data/GameUtils';
import { Button, isValid, Label, Sprite, Toggle } from '../engine';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { BangPaiApplyList } from '../net/proto/messages';
import { showFace } from '../social/faces';
import { BaseDialog } from '../ui/BaseDialog';
import { DropDown } from '../ui/DropDown';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { joinLevels } from './GuildCreateDlg';
import { GuildManager, Post } from './GuildManager';

/**
 * Sent as the id of C2S_568, while the applicants' own ids travel in strs.
 */
const [AGREE, REFUSE] = [0, 1];

export class ApplicantRow extends ListItem<BangPaiApplyList> {
  readonly #ui = this.refs({
    face: Sprite,
    txtName: Label,
    txtLv: Label,
    txtJob: Label,
    btnAgree: Button,
    btnRefuse: Button,
  });

  override updateByDataSource(): void {
    const { name, lv, vocation } = this.dataSource!;
    showFace(this.#ui.face, this.dataSource!);
    this.#ui.txtName.string = GameUtils.getRealName(name);
    this.#ui.txtLv.string = lv;
    this.#ui.txtJob.string = VOCATION_STR[vocation] ?? '';
  }

  onAgree(): void {
    this.#answer(AGREE, this.#ui.btnAgree);
  }
  onRefuse(): void {
    this.#answer(REFUSE, this.#ui.btnRefuse);
  }
  /**
   * The row sends nothing itself, because the dialog holds the list that must shrink afterwards.
   * It has to sit below a GuildApplyListDlg, or findAbove has no dialog to give.
   */
  #answer(verdict: number, button: Button): void {
    this.node.findAbove(GuildApplyListDlg)!.answer(this.dataSource!, verdict, button);
  }
}

/** Who wants to join, and who may. */
export class GuildApplyListDlg extends BaseDialog {
  readonly #ui = this.refs({
    listApply: List,
    btnAgreeAll: Button,
    checkbox: Toggle,
    boxLv: DropDown,
    'boxLv/txt': Label,
  });
  /**
   * What closed() counts to decide on a reminder, so it has to be kept in step with the rows.
   */
  #datas: BangPaiApplyList[] = [];
  /** As the player wants them: the answer to his last change may be on its way. */
  #rules = { auto: 0, limitLv: 1 };
  /**
   * True from sending a change until #showRules runs. Meanwhile news of the guild must not put the
   * old values back under the player's hand.
   */
  #isAsking = false;

  override onLoad(): void {
    super.onLoad();
    LayerManager.instance.removeTipsShortcutBtn(ShortcutBtnType.Guild);
    this.#ui.boxLv.onSelect = (index) => this.#setRule({ limitLv: Number(joinLevels()[index]) });
    // Lower numbers are higher posts, so everyone up to elder keeps the window. For others the
    // list is emptied before closing, since closed() would otherwise leave a reminder.
    this.hear(EventType.FAMILY_JOB_CHANGE, () => {
      if (GuildManager.rank <= Post.elder) return;
      // Others answer them now.
      this.#datas = [];
      this.onClickCloseBtn();
    });
    // Another officer may have changed them: the next press here would take that back.
    this.hear(EventType.FAMILY_INFO, () => {
      const { auto = 0, limitLv = 1 } = GuildManager.getGuildInfo();
      const isNew = auto !== this.#rules.auto || limitLv !== this.#rules.limitLv;
      if (isNew && !this.#isAsking) this.#showRules();
    });
    // The event carries no applicant to add here; the whole list is fetched again and S2C_567
    // below fills it.
    this.hear(EventType.FAMILY_APPLY, () => NetClient.sendMsg(MsgId.C2S_567));
    this.hear(MsgId.S2C_567, (_code, reply) => {
      if (!reply) return;
      this.#datas = reply.list;
      this.#ui.listApply.setData(this.#datas);
    });
  }

  /** Whoever still waits for an answer is not forgotten. */
  override closed(): void {
    super.closed();
    if (this.#datas.length) LayerManager.instance.remindOf(this.dlgName, ShortcutBtnType.Guild);
  }

  override refresh(): void {
    this.#showRules();
    NetClient.sendMsg(MsgId.C2S_567);
  }

  #showRules(): void {
    const { boxLv, 'boxLv/txt': txtLevel, checkbox } = this.#ui;
    const { auto = 0, limitLv = 1 } = GuildManager.getGuildInfo();
    this.#rules = { auto, limitLv };
    this.#isAsking = false;
    const levels = joinLevels();
    boxLv.options = levels;
    // A limit that is not among the levels gives -1. The label is written from limitLv itself, so
    // it shows the number all the same.
    boxLv.selected = levels.indexOf(String(limitLv));
    txtLevel.string = limitLv;
    // The coding is reversed: auto 0 is a ticked box and 1 an empty one, as in onCheck.
    checkbox.setChecked(auto === 0, false);
  }

  /** What the server refuses stays as it was. */
  #setRule(news: { readonly auto?: number; readonly limitLv?: number }): void {
    // The message carries both rules, so a change is laid over the last wish rather than over the
    // guild info. From auto 0 and limitLv 1, choosing 50 and then clearing the box sends 1 and 50,
    // even if the first answer is still due.
    const rules = { ...this.#rules, ...news };
    this.#rules = rules;
    this.#isAsking = true;
    // Each change makes a new object, so comparing by identity lets only the answer to the latest
    // one redraw. An earlier answer would otherwise undo a choice still under way.
    const show = () => {
      if (isValid(this) && this.#rules === rules) this.#showRules();
    };
    // The guild info must take the rules first, because #showRules reads them from there.
    const accepted = () => {
      GuildManager.getInstance().setGuildInfo(rules);
      show();
    };
    NetClient.ask(MsgId.C2S_566, { intValue: rules.auto, intValue2: rules.limitLv }, accepted, show);
  }

  onCheck(): void {
    this.#setRule({ auto: this.#ui.checkbox.isChecked ? 0 : 1 });
  }

  /**
   * Filters the list as it stands when the answer comes, not when the button was pressed, so
   * applicants who arrived in between are kept.
   */
  answer(applicant: BangPaiApplyList, verdict: number, button: Button): void {
    const answered = () => {
      this.#datas = this.#datas.filter(({ id }) => id !== applicant.id);
      this.#ui.listApply.setData(this.#datas);
    };
    this.ask(MsgId.C2S_568, { id: verdict, strs: [applicant.id] }, answered, button);
  }

  /**
   * Only those listed at the moment of pressing are agreed to. The list is then fetched again, so
   * later applicants show up instead of being cleared away.
   */
  onAgreeAll(): void {
    const strs = this.#datas.map(({ id }) => id);
    this.ask(
      MsgId.C2S_568,
      { id: AGREE, strs },
      () => NetClient.sendMsg(MsgId.C2S_567),
      this.#ui.btnAgreeAll,
    );
  }
}
