/*
 * Runs one throw of the die from the press to the climb. onThrow and #choose work out the price,
 * ask the player where needed, and meet in #throw, which sends the request through Climb. The
 * reply goes to #roll, which plays the effect, shows the point and closes the window, and preClose
 * then asks for the new floor. #isThrown bars a second throw, while #hasLanded records that a
 * result has come and decides what a reconnect or a closing does.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { POP_CHECK_CONST } from '../../data/const/messages';
import { DialogName } from '../../data/DialogName';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Button, isValid, Label, Node, RichText, Sprite } from '../../engine';
import { EventType } from '../../kit/EventType';
import { format } from '../../kit/format';
import type { Int2IdMsg } from '../../net/proto/messages';
import { BaseDialog } from '../../ui/BaseDialog';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { MsgManager } from '../../ui/messages/MsgManager';
import { PopManager, type PopOptions } from '../../ui/pop/PopManager';
import { UIEffectComp } from '../../ui/UIEffectComp';
import { Climb, freeThrows, TOP, throwsToday } from './climb';

const { BAOSHI_SHAIZI_BUY } = POP_CHECK_CONST;
const FACES = 6;
const ROLL = 500097;
/** Seconds for the result to be read. */
const READING = 1;
/**
 * Rows and result share these frames, so a point must lie between 1 and FACES.
 */
const faceOf = (point: number) => `dice/die-${point}`;

export class PointRow extends ListItem<number> {
  readonly #ui = this.refs({ face: Sprite });

  override updateByDataSource(): void {
    this.#ui.face.frame = faceOf(this.dataSource!);
  }
}

/** The way up in the tower of gems: a throw for luck, or a dearer one whose point the player chooses. */
export class BaoShiTaShaiZiDlg extends BaseDialog {
  readonly #ui = this.refs({
    txtFloor: Label,
    face: Sprite,
    roll: UIEffectComp,
    txtResult: Label,
    points: Node,
    list: List,
    btnThrow: Button,
    gem: Node,
    txtThrow: RichText,
    btnChoose: Button,
    txtChoose: Label,
  });
  /** From the press on; only a refusal or a new connection makes way for another throw. */
  #isThrown = false;
  /**
   * Set when the reply arrives, before the effect is played; from then on closing the window takes
   * the player up.
   */
  #hasLanded = false;

  override onLoad(): void {
    super.onLoad();
    UIEffectComp.prepare(this.node, ROLL);
    const { list } = this.#ui;
    list.selectedCallBack = (_node, _index, _last, point) => this.#choose(point);
    const { attr_gold, attr_bind_gold, gemTowerLevel } = NET_ATT;
    this.watch([attr_gold, attr_bind_gold, gemTowerLevel, ...throwsToday], this.#showPrices);
    this.hear(EventType.SOCKET_CONNECT, () => {
      // A throw without a reply is given up when the line comes back, so the player can try again.
      // One that has landed stays locked, because its result is already being shown.
      this.#isThrown = this.#hasLanded;
    });
  }

  /** Comes with every floor that the player reaches. */
  override refresh(): void {
    const floor = GlobalData.playerData.getNetNumber(NET_ATT.gemTowerLevel);
    const { txtFloor, list } = this.#ui;
    txtFloor.string = `当前第${floor}层`;
    // Nobody may choose a point beyond the top: on floor 97 the smaller of 6 and 100 - 97 is 3, so
    // the list offers 1 to 3. On the top floor it is 0 and the list is left as it was.
    const highest = Math.min(FACES, TOP - floor);
    if (highest > 0) list.setData(Array.from({ length: highest }, (_, i) => i + 1));
    list.selectedId = -1;
    this.#showPrices();
  }

  // ---- prices ----

  /** Of the next throw of a kind; null when there is none left today. */
  #price(kind: 'money1' | 'money2'): number | null {
    const counter = kind === 'money1' ? NET_ATT.gemTowerMoneyCount : NET_ATT.gemTowerGoldCount;
    // The counter holds the throws already made, and the table is keyed by the number of the
    // throw: after 2 throws the row "3" is read. A missing row gives null, while a row without
    // this price gives 0.
    const next = GlobalData.playerData.getNetNumber(counter) + 1;
    const row = ConfigManager.getData(DataFileName.BaoShiShiZiXiaoHaoData, String(next));
    return row && (row[kind] ?? 0);
  }
  #showPrices(): void {
    const { gem, txtThrow, btnThrow, txtChoose, btnChoose } = this.#ui;
    const free = freeThrows();
    const [price, dear] = [this.#price('money1'), this.#price('money2')];
    // Null and 0 differ here: null means used up and disables the button, 0 is still a throw. The
    // gem is shown only beside a price that has to be paid.
    gem.active = !free && price !== null;
    txtThrow.string = free ? format(LanguageConst.baoshita_shaizitxt1, free) : String(price ?? '今日已用完');
    btnThrow.interactable = price !== null;
    txtChoose.string = dear ?? '今日已用完';
    btnChoose.interactable = dear !== null;
  }
  /**
   * Tells the player himself when he has too few diamonds, so callers just stop on false.
   */
  #canPay(price: number): boolean {
    if (GlobalData.playerData.allGold >= price) return true;
    MsgManager.showErrorText('钻石不足');
    return false;
  }

  // ---- throwing ----

  /** Also while the player is asked whether he wants to pay. */
  get #isBusy(): boolean {
    return this.#isThrown || LayerManager.instance.isOpened(DialogName.CommonPop);
  }

  onThrow(): void {
    if (this.#isBusy) return;
    this.#hidePoints();
    // A free throw counts as price 0, which passes #canPay and skips the question. The question is
    // also skipped when the check type is set; otherwise #throw waits for a yes.
    const price = freeThrows() ? 0 : this.#price('money1');
    if (price === null || !this.#canPay(price)) return;
    if (!price || PopManager.hasCheckType(BAOSHI_SHAIZI_BUY)) this.#throw();
    else this.#ask(price, () => this.#throw());
  }

  onChoose(): void {
    const { points } = this.#ui;
    // With no dear throw left the price counts as 0 here, and #choose is the one that stops on
    // null.
    if (!this.#canPay(this.#price('money2') ?? 0)) return;
    // A second press folds the list up again. While a throw is under way it stays closed.
    if (points.active) this.#hidePoints();
    else points.active = !this.#isThrown;
  }
  #choose(point: number): void {
    // It can be pressed again, whatever becomes of the question.
    this.#ui.list.selectedId = -1;
    // Read afresh at the moment of choosing, since the counter may have moved while the list stood
    // open.
    const price = this.#price('money2');
    if (this.#isBusy || price === null) return;
    // The key sent with the question is the same one that onThrow looks up before it decides
    // whether to ask.
    this.#ask(price, () => this.#throw(point), { check: BAOSHI_SHAIZI_BUY, notSelected: true });
  }
  #hidePoints(): void {
    this.#ui.list.selectedId = -1;
    this.#ui.points.active = false;
  }

  #ask(price: number, ok: () => void, options: PopOptions = {}): void {
    const question = format(LanguageConst.baoshita_shaizitxt5, price);
    // The question can outlive this window, so both answers first test whether the window still
    // exists.
    const cancel = () => isValid(this) && this.#hidePoints();
    PopManager.showPop(question, () => isValid(this) && ok(), cancel, { btnNum: 2, ...options });
  }

  /** Whoever has closed the window meanwhile goes up at once. */
  #throw(point = 0): void {
    // Tested again although the callers have done so, because time may pass between the question
    // and its answer. The flag is set before the request leaves, so a second call finds it.
    if (this.#isThrown) return;
    this.#isThrown = true;
    const thrown = (reply: Int2IdMsg) => (isValid(this) ? this.#roll(reply) : Climb.goUp());
    // Point 0 stands for the usual throw and is sent as 0 and -1; a chosen 4 is sent as 1 and 4.
    // The last callback runs on refusal and frees the buttons.
    Climb.throwDie(point, thrown, () => {
      this.#isThrown = false;
    });
  }

  #roll({ intValue: point, intValue2: floor }: Int2IdMsg): void {
    // Must come before the effect: a player who closes the window halfway through it is then still
    // taken up by preClose.
    this.#hasLanded = true;
    this.#hidePoints();
    const { face, roll, txtResult } = this.#ui;
    // The old face is hidden while the effect plays and comes back with the new point once it has
    // ended.
    face.node.active = false;
    roll.play(ROLL, 0, 2, 0, () => {
      face.frame = faceOf(point);
      face.node.active = true;
      txtResult.string = `使用骰子掷出${point}点,进入${floor}层`;
      this.scheduleOnce(() => LayerManager.instance.closeDlg(this.dlgName), READING);
    });
  }

  /** The result counts, however the window is closed. */
  override preClose(): void {
    // Before the reply there is nothing to do here: the callback in #throw finds the window gone
    // and goes up itself.
    if (this.#hasLanded) Climb.goUp();
  }
}
