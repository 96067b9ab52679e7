/*
 * Lists the gifts of one entry of giftLists and lets the player claim them. show switches the
 * list, draws what is already known and asks the server; the answer is stored by list and drawn
 * only if that list is still chosen. A claim changes the stored states itself instead of asking
 * again. Rows, wording and messages all come from the chosen entry, so the view holds no rules for
 * a single portal.
 */
import { ACTIVE_STATUS } from '../data/const/systems';
import { type Button, isValid } from '../engine';
import { EventType } from '../kit/EventType';
import type { Reply } from '../net/MessageProto';
import { NetClient } from '../net/NetClient';
import { itemsOf } from '../ui/cells';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { claimableFirst } from '../ui/RewardsView';
import { claims, type GiftList, giftLists } from './giftLists';
import type { PictureReward } from './PictureRow';
import { PortalView } from './PortalView';
import { openPage, pageOf } from './pages';
import { setSlot } from './slots';

const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
type Gift = ReturnType<GiftList['rows']>[number];

/** Lists gifts of the player's portal. */
export class GiftsView extends PortalView {
  /** Set by the layout: what it lists, its name, and its picture where it has one of its own. */
  list: keyof typeof giftLists = 'login';
  title = '';
  picture = '';

  /** What the server has told of each list. */
  readonly #states = new Map<GiftList, number[]>();

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.RECHARGE_SUCCESS, () => this.running && this.#request());
  }

  override refresh(): void {
    this.open(this.title, this.picture);
    this.show(this.list);
  }

  /**
   * Also called from outside when a tab changes. States from an earlier answer are drawn at once,
   * and the new request then replaces them; the level is cleared to what the list says for null.
   */
  show(list: keyof typeof giftLists): void {
    this.list = list;
    this.page.txtInfo.string = this.#list.info ?? '每份礼包可领取一次';
    this.#showLevel(null);
    this.#draw();
    this.#request();
  }

  #showLevel(told: number | null): void {
    this.page.txtTotal.string = this.#list.level?.(told) ?? '';
  }

  get #list(): GiftList {
    return giftLists[this.list];
  }

  #request(): void {
    const list = this.#list;
    const { ask, kind } = list;
    const tell = (reply: Reply<typeof ask>) => {
      // Gifts for what was recharged today come without a level.
      const [states, level] =
        'item' in reply ? [reply.item.map(({ status }) => status), null] : [reply.lvs, reply.weidu];
      // Stored under the list that was asked, not the one now shown, so a late answer after a
      // change of tab lands in the right place.
      this.#states.set(list, states);
      // Must come before the level is shown: the YY lists write the number into the player's data
      // here, and their level text reads it from there.
      if (level !== null) list.keep?.(level);
      if (list !== this.#list) return;
      this.#showLevel(level);
      this.#draw();
    };
    // Compared with undefined because 0 is a real kind, the one of yyMember.
    this.ask(ask, kind === undefined ? null : { intValue: kind }, tell);
  }

  /**
   * The server's states are an array by position. The recharge list counts from 1, so its gift
   * with index 1 reads states[0]. Undefined means that no answer has come yet or that the answer
   * does not reach this gift.
   */
  #statusOf(row: Gift): number | undefined {
    const { key, first = 0 } = this.#list;
    return this.#states.get(this.#list)?.[row[key] - first];
  }

  #draw(): void {
    const { early, keeps, rows } = this.#list;
    // Lists without `early` stay empty until their first answer; the others show their rows at
    // once, with every status still unknown.
    const shown = early || this.#states.has(this.#list) ? rows() : [];
    const sorted = keeps ? shown : claimableFirst(shown, (row) => this.#statusOf(row) ?? Active_NotGet);
    this.node.findBelow(List)[0]!.setData(sorted.map((row) => this.#rewardOf(row)));
  }

  /**
   * Turns a table row into what the list's row displays. An unknown status counts as not reached
   * but gets the `unnamed` caption, which falls back to `short`. The two conditional spreads
   * exclude each other by status, so `price` is set once at most: to the buying word, or to the
   * caption.
   */
  #rewardOf(row: Gift): PictureReward {
    const { text, note, picture, sells, word = '领取奖励', short = '未达标', unnamed = short } = this.#list;
    const explain = this.#explain;
    const known = this.#statusOf(row);
    const status = known ?? Active_NotGet;
    const caption = known === undefined ? unnamed : short;
    return {
      text: text(row, status),
      note: note?.(row),
      picture: picture?.(row),
      items: itemsOf(row.item),
      status,
      word,
      ...(sells && status === Active_CanGet && { price: word }),
      ...(status === Active_NotGet && {
        price: typeof caption === 'string' ? caption : caption(row),
        isOffered: !!explain,
        isDull: !!explain,
      }),
      take: (button) => (status === Active_NotGet ? explain?.() : this.#claim(row, button)),
    };
  }

  /**
   * A list that joins leads to the membership page only where the portal has one. Otherwise its
   * own explain is used, and without that the button of an unreached gift does nothing.
   */
  get #explain(): (() => void) | undefined {
    const { explain, joins } = this.#list;
    return joins && pageOf('membership') ? () => openPage('membership') : explain;
  }

  #claim(row: Gift, button: Button): void {
    const list = this.#list;
    const { ask, kind, key, first = 0, slot, tells } = list;
    // The gift's number moves to the second value when there is a kind: index 4 of the daily packs
    // sends 1 and 4, while a list without a kind sends just 4.
    const values = kind === undefined ? { intValue: row[key] } : { intValue: kind, intValue2: row[key] };
    const taken = () => {
      const states = this.#states.get(list) ?? [];
      // Uses the same offset as #statusOf. The array is the stored one, so the change outlasts a
      // switch to another tab.
      states[row[key] - first] = Active_HasGet;
      if (tells) MsgManager.showSuccess('领取成功');
      // The slot learns whether anything else in this list can still be claimed, so this has to
      // follow the change of the state above.
      if (slot) setSlot(slot, states.includes(Active_CanGet));
      if (isValid(this) && list === this.#list) this.#draw();
    };
    NetClient.ask(claims[ask], values, taken, button);
  }
}
