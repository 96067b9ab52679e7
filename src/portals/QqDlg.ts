/*
 * A menu of entries on the left and the chosen one on the right, for the hall or for Qzone as
 * `side` says. Opening draws the entries at once and then asks the server; the side's events draw
 * them again. Choosing an entry hands it to QqView and sets up to two buttons below the page.
 * Claims start in the entries, which receive a callback for it, and end by asking the server
 * again.
 */
import { Align, type Button, Label, Node, Sprite } from '../engine';
import { NetClient } from '../net/NetClient';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { RewardRow } from '../ui/RewardRow';
import { TabRow } from '../workshop/TabRow';
import { PortalView } from './PortalView';
import { type Action, type Claimed, type Entry, type Side, sides } from './qqGifts';

/** What its page leaves free below: for buttons, or without any. */
const [FOOT, EDGE] = [86, 24];

/** Shows an entry of the menu: one gift, or a list. */
export class QqView extends PortalView {
  readonly #ui = this.refs({ gift: RewardRow, rewards: Node });

  /**
   * Both parts are switched each time, since the same view serves every entry and would otherwise
   * keep the last one's gift or list on screen.
   */
  show({ title, picture, info, gift, rewards }: Entry): void {
    this.open(title, picture, info);
    this.#ui.gift.node.active = !!gift;
    this.#ui.rewards.active = !!rewards;
    if (gift) this.#ui.gift.dataSource = gift;
    if (rewards) this.showRewards(rewards);
  }
}

export class QqTab extends TabRow {
  readonly #sign = this.refs({ icon_left: Sprite });

  override updateByDataSource(): void {
    super.updateByDataSource();
    this.#sign.icon_left.frame = `icons/${(this.dataSource as Entry).icon}`;
  }
}

/** Gifts of the QQ game hall and of Qzone. */
export class QqDlg extends BaseDialog {
  /** Set by the layout. */
  side: keyof typeof sides = 'hall';
  /**
   * The buttons of the entry now shown; onButton looks its action up here by position.
   */
  #buttons: readonly Action[] = [];
  readonly #ui = this.refs({
    leftList: List,
    page: Node,
    btn0: Node,
    btn1: Node,
    'btn0/txt': Label,
    'btn1/txt': Label,
  });

  override onLoad(): void {
    super.onLoad();
    for (const event of this.#side.events) this.hear(event, this.#draw);
    const { leftList } = this.#ui;
    leftList.keyOf = ({ title }: Entry) => title;
    leftList.selectedCallBack = (_node, _index, _last, entry: Entry) => this.#show(entry);
  }

  get #side(): Side {
    return sides[this.side];
  }

  override refresh(): void {
    this.#draw();
    NetClient.sendMsg(this.#side.ask);
  }

  /**
   * The choice is read before the new data goes in and set again after it, so a redraw leaves the
   * player on the same position. A negative id becomes 0, the first entry.
   */
  #draw(): void {
    const { leftList } = this.#ui;
    const chosen = Math.max(leftList.selectedId, 0);
    leftList.setData(this.#side.entries((what, button) => this.#claim(what, button)));
    leftList.selectedId = chosen;
  }

  #show(entry: Entry): void {
    this.node.findBelow(QqView)[0]!.show(entry);
    this.#buttons = entry.buttons ?? [];
    const place = this.#ui.page.getComponent(Align)!;
    // With at least one button the page ends 86 above the bottom, without any 24.
    place.bottom = this.#buttons.length ? FOOT : EDGE;
    place.apply();
    for (const i of [0, 1] as const) {
      // Tests the position in the array: with a single button, 0 is in it and 1 is not, so only
      // btn0 shows.
      this.#ui[`btn${i}`].active = i in this.#buttons;
      this.#ui[`btn${i}/txt`].string = this.#buttons[i]?.text ?? '';
    }
  }

  onButton(_event: unknown, index: number): void {
    // The index may come as text, hence the conversion; one without a button does nothing.
    this.#buttons[Number(index)]?.press();
  }

  /**
   * A gift with an id is claimed by that text alone. Without one, two numbers are sent, and a
   * missing kind or level counts as 0: kind 2 alone gives 2 and 0.
   */
  #claim({ kind = 0, level = 0, id, tells }: Claimed, button: Button): void {
    const { claim, ask } = this.#side;
    const values = id === undefined ? { intValue: kind, intValue2: level } : { strValue: id };
    const taken = () => {
      if (tells) MsgManager.showSuccess('领取成功');
      // Nothing is marked as claimed here; the states are asked for anew.
      NetClient.sendMsg(ask);
    };
    NetClient.ask(claim, values, taken, button);
  }
}
