/*
 * Lists the player's mails and shows the chosen one with its text, money and items. Selecting a
 * row leads to `#read`, which fetches the letter, marks the mail as read and passes it to `#show`.
 * `updateView` runs after each change of the mails and keeps a row selected while there are any.
 * Titles and texts may be keys of templates, which `mailText` and `titleOf` resolve before they
 * are displayed.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ShortcutBtnType } from '../data/const/messages';
import { COST_MONEY_TYPE } from '../data/const/money';
import { GameUtils } from '../data/GameUtils';
import { isEquipment } from '../data/itemRows';
import { Button, isValid, Label, Node } from '../engine';
import { DateDisplay } from '../kit/DateDisplay';
import { DateUtils } from '../kit/DateUtils';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { MyUtils } from '../kit/MyUtils';
import { formatNum } from '../kit/numbers';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg, YJInfo, YJInfo2 } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MyRichText } from '../ui/MyRichText';
import { MsgManager } from '../ui/messages/MsgManager';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { SocialManager } from './SocialManager';

const templateOf = (key: string) =>
  ConfigManager.getData(DataFileName.MailTitleAndBody, key)?.['content'] as string | undefined;
/**
 * A title that is no key of a template is shown as it is.
 */
const titleOf = (title: string) => templateOf(title) ?? title;

/** "key,1#value,2#value": a template and what fills its places. */
export function mailText(msg: string): string {
  // From "k,1#5,2#7" come the key "k" and the values '5' at place 1 and '7' at place 2; place 0
  // stays a hole. A value cannot contain a comma or a #, since both split the text.
  const [key = '', ...fields] = msg.split(',');
  const values: string[] = [];
  for (const field of fields) {
    const [index, value] = field.split('#');
    // The first field without a # ends the reading, and later fields are dropped.
    if (value === undefined) break;
    // Nothing has so many places; a larger number would make a list without end.
    if (/^\s*\d{1,3}\s*$/.test(index!)) values[Number(index)] = value;
  }
  const template = templateOf(key);
  // A text without a template is returned whole. "Hello, friend" has a comma but no values, so it
  // counts as ordinary text and is not logged.
  if (template === undefined) {
    if (values.length) MyLog.error('no text for the mail', key);
    return msg;
  }
  return values.length ? GameUtils.parseText(template, values) : template;
}

export class MailRow extends ListItem<YJInfo> {
  readonly #ui = this.refs({ title: Label, status: Label, statusUnread: Node, statusRead: Node });

  override updateByDataSource(): void {
    const { title, status, isHaveAttach } = this.dataSource!;
    const ui = this.#ui;
    ui.title.string = titleOf(title);
    // Despite their names, these two marks tell whether an attachment waits. Whether the mail was
    // read appears in the status text below.
    ui.statusUnread.active = isHaveAttach === 1;
    ui.statusRead.active = isHaveAttach !== 1;
    ui.status.string = status === 1 ? '已读' : '未读';
    ui.status.color = status === 1 ? '#ff0000' : '#ffffff';
  }
}

export class MailItem extends ListItem<ItemMsg> {
  readonly #ui = this.refs({ cell: ItemCell });

  override updateByDataSource(): void {
    const { id, count, isBinded } = this.dataSource!;
    // The binding is passed on for equipment only.
    this.#ui.cell.init(isEquipment(id) ? { id, count, isBinded } : { id, count });
  }
}

const { MONEY_ALL, MONEY, GOLD_ALL, GOLD } = COST_MONEY_TYPE;
/**
 * Adds up the amounts (`intValue2`) of the entries whose kind (`intValue`) is asked for. Entries
 * of 5 and 3 in two wanted kinds give 8; no match gives 0.
 */
const sumOf = ({ resList }: YJInfo2, ...kinds: number[]) =>
  resList.reduce((sum, { intValue, intValue2 }) => sum + (kinds.includes(intValue) ? intValue2 : 0), 0);

/** What the system has sent: rewards, refunds and news. */
export class MailDlg extends BaseDialog {
  readonly #ui = this.refs({
    list: List,
    mailTitle: Label,
    sendTime: Label,
    mailContent: MyRichText,
    attachList: List,
    extractBtn: Button,
    getAllBtn: Button,
    deleteReadBtn: Button,
    attachments: Node,
    money1: Label,
    money2: Label,
    tips: Label,
    rightNode: Node,
  });
  /** The letter that is shown. */
  #id = '';

  override onLoad(): void {
    super.onLoad();
    const { list, mailContent, rightNode } = this.#ui;
    // The right side stays hidden until the first letter has arrived.
    rightNode.active = false;
    mailContent.setClickCb(this, ['_onRichClick']);
    list.keyOf = ({ id }: YJInfo) => id;
    list.selectedCallBack = (_node, _i, _before, mail: YJInfo) => this.#read(mail);
    LayerManager.instance.removeTipsShortcutBtn(ShortcutBtnType.Mail);
    this.hear(EventType.MAIL_UPDATEVIEW, this.updateView);
    this.updateView();
  }

  override renew(): void {
    SocialManager.reqAllMail();
  }

  updateView(): void {
    const { list, tips, rightNode } = this.#ui;
    const mails = SocialManager.mailDataArr;
    tips.string = `邮件数量：${SocialManager.mailCount}/100（超过100封会被清理）`;
    // The place is remembered before the new data goes in, because the selection may be lost with
    // it. If the last of five mails (index 4) was deleted, min(4, 3) selects index 3; with nothing
    // selected, -1 becomes 0.
    const place = Math.max(list.selectedId, 0);
    list.setData(mails);
    // Selecting the same mail again fetches its letter anew, so its attachments are shown in their
    // present state.
    if (list.selectedData) list.notifySingleSelect();
    else if (mails.length) list.selectedId = Math.min(place, mails.length - 1);
    else rightNode.active = false;
  }

  #read(mail: YJInfo): void {
    NetClient.ask(MsgId.C2S_405, { strValue: mail.id }, (letter) => {
      // Must be read before the status is overwritten in the next line, as both the red dot and
      // the redrawing depend on it.
      const isNews = mail.status !== 1;
      mail.status = 1;
      // The red dot lies outside this window, so it is checked even if the window was closed while
      // waiting. Everything after the next line touches the window.
      if (isNews) RedPointManager.getInstance().checkRedPointById(RedPointId.mail);
      if (!isValid(this)) return;
      if (isNews) this.#ui.list.redraw(mail);
      // The player may have gone on to another one.
      if (this.#ui.list.selectedData?.id === mail.id) this.#show(mail, letter);
    });
  }

  #show({ id, time }: YJInfo, letter: YJInfo2): void {
    const ui = this.#ui;
    this.#id = id;
    ui.rightNode.active = true;
    ui.sendTime.string = DateUtils.formatTime2Date(time, DateDisplay.DISPLAY_10);
    ui.mailTitle.string = titleOf(letter.title);
    ui.mailContent.setText(mailText(letter.msg));
    // Each of the two labels sums up two kinds of currency.
    const [money, gold] = [sumOf(letter, MONEY_ALL, MONEY), sumOf(letter, GOLD_ALL, GOLD)];
    for (const [label, sum] of [
      [ui.money1, money],
      [ui.money2, gold],
    ] as const) {
      label.string = formatNum(sum);
      // The parent goes with the label, so a sum of 0 leaves no empty line.
      label.node.parent!.active = sum > 0;
    }
    ui.attachList.setData(letter.itemList);
    const waits = letter.isHaveAttach === 1;
    // The box also stays for a letter whose attachments were taken, as long as it lists something;
    // the items are then grey and the button is gone.
    ui.attachments.active = waits || money + gold > 0 || letter.itemList.length > 0;
    MyUtils.setAllGray(ui.attachList.node, letter.isHaveAttach === 0);
    ui.extractBtn.node.active = waits;
  }

  /** A link of a template opens a window. */
  _onRichClick(_event: unknown, param: string): void {
    try {
      // The parameter is JSON such as {"type":"openView","data":["SomeDlg",1]}: first the window,
      // then what it gets. Other types are ignored, and an error thrown anywhere in this block
      // ends in the log.
      const { type, data } = JSON.parse(param) as { type?: string; data?: [string, unknown] };
      if (type === 'openView' && Array.isArray(data)) LayerManager.instance.showDlg(data[0], data[1]);
    } catch {
      MyLog.log('a link with a broken parameter:', param);
    }
  }

  onGetAll(): void {
    if (this.#hasLetters()) SocialManager.reqGetAllAttach(this.#ui.getAllBtn);
  }
  onDelete(): void {
    if (this.#hasLetters()) SocialManager.reqDeleteMail(this.#ui.deleteReadBtn);
  }
  /**
   * Besides answering, it tells the player when there is nothing, so callers simply stop.
   */
  #hasLetters(): boolean {
    const hasSome = SocialManager.mailDataArr.length > 0;
    if (!hasSome) MsgManager.showErrorText('没有邮件');
    return hasSome;
  }
  onExtract(): void {
    // Takes from the letter on display, which may differ from the selected row while another
    // letter is still on its way.
    SocialManager.reqGetAttach(this.#id, this.#ui.extractBtn);
  }
}
