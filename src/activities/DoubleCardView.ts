/*
 * Sells cards that last for some days and lets their owner claim from them, with one tab for each
 * kind. The view keeps the last list of card states from the server and pairs it with the config
 * rows; `TermCard` draws one such pair and sends the purchase or claim. No answer is handled where
 * the request is made: the messages heard in `onLoad` replace the list, pick a tab and draw. After
 * a claim the card simply asks for the list again.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { SERVER_DOWN_TYPE } from '../data/const/scenes';
import { ACTIVE_STATUS } from '../data/const/systems';
import { getDownSeverImgUrl } from '../data/GameUtils.names';
import { RichText, Sprite } from '../engine';
import { rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import type { Reply } from '../net/MessageProto';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { Claim } from '../ui/Claim';
import { ListItem } from '../ui/ListItem';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { Tab } from '../ui/Tab';
import { TimerComp } from '../ui/TimerComp';
import { ActivityView } from './ActivityView';

type CardRow = RowOf<'DoubleCardData'>;
type CardState = Reply<1120>['list'][number];

/**
 * Stands in `strValue` where a bought card has its end time.
 */
const NOT_BOUGHT = '-1';
/** The days of a card that never ends. */
const LIFE = 99_999;
/**
 * Types count from 1 and tabs from 0, hence the `type - 1` and `selectIndex + 1` below.
 */
const TABS = [1, 2, 3];

interface Card {
  readonly row: CardRow;
  /** Missing until the server has told it. */
  readonly state: CardState | undefined;
}

/** Cards that bring something every day: a short and a long one of each kind. */
export class DoubleCardView extends ActivityView {
  protected override picture = `bg/huodong_czsk${PlatformManager.isKavoRenGame() ? 'new' : ''}.jpg`;
  readonly #ui = this.refs({ btnbox: Tab, card: [TermCard] });
  #states: readonly CardState[] = [];
  /** Nobody has seen yet what can be claimed. */
  #isFresh = true;

  override onLoad(): void {
    super.onLoad();
    for (const id of [MsgId.C2S_1120, MsgId.S2C_1122] as const)
      this.hearReply(id, ({ list }) => {
        // Either message replaces the whole list. The tab is chosen before the draw, because
        // `draw` shows the cards of the selected tab.
        this.#states = list;
        this.#turnToClaim();
        this.draw();
      });
    const { btnbox } = this.#ui;
    // The card with the lowest id gives a tab its name and its opening day. A type without cards
    // is hidden.
    const open = TABS.filter((type) => {
      const [first] = cardsOf(type);
      btnbox.setTabBtnLabel(type - 1, first?.name ?? '');
      const isOpen = !!first && SvrTimeUtils.getOpenServerDay() >= first.openDay;
      btnbox.setTabShowOrHide(type - 1, isOpen);
      return isOpen;
    });
    // One alone needs no tab.
    btnbox.node.active = open.length > 1;
    // Starts at the last open kind: with types 1 and 2 open that is index 1. With none open it
    // falls back to index 0.
    btnbox.selectIndex = (open.at(-1) ?? 1) - 1;
    btnbox.bindSelectHandler(() => this.draw());
  }

  onEnable(): void {
    this.#isFresh = true;
  }

  protected override requestRes(): void {
    NetClient.sendMsg(MsgId.C2S_1120);
  }

  #canClaim(type: number): boolean {
    const ids = cardsOf(type).map(({ id }) => id);
    return this.#states.some(({ intValue: id, intValue2: isDue }) => isDue === 1 && ids.includes(id));
  }

  /** Once at each showing. */
  #turnToClaim(): void {
    const { btnbox } = this.#ui;
    const type = TABS.find((one) => this.#canClaim(one));
    // Stays where it is if the open tab has something to claim. With types 2 and 3 due, tab 3 is
    // kept, but from tab 1 it goes to type 2.
    if (this.#isFresh && type && !this.#canClaim(btnbox.selectIndex + 1)) btnbox.selectIndex = type - 1;
    // Cleared even if nothing was due, so that a later answer does not pull the player away from a
    // tab he has chosen.
    this.#isFresh = false;
  }

  protected override draw(): void {
    const { btnbox, card } = this.#ui;
    const stateOf = ({ id }: CardRow) => this.#states.find(({ intValue }) => intValue === id);
    for (const type of TABS)
      RedPointManager.showOrHideRed(btnbox.getBtnNode(type - 1)!, this.#canClaim(type));
    // `cardsOf` returns a new array at each call, so sorting it in place does not disturb the
    // config.
    const rows = cardsOf(btnbox.selectIndex + 1).sort((a, b) => a.day - b.day);
    card.forEach((one, i) => {
      const row = rows[i];
      one.node.active = !!row;
      if (row) one.dataSource = { row, state: stateOf(row) } satisfies Card;
    });
  }
}

const cardsOf = (type: number): CardRow[] =>
  (ConfigManager.getAllData(DataFileName.DoubleCardData) ?? [])
    .filter((row) => row.type === type)
    .sort((a, b) => a.id - b.id);

/**
 * 7 days give the week picture, 30 the month one and 99999 the one for life.
 */
const pictureOf = (day: number) => `card_${day >= LIFE ? 'life' : day > 7 ? 'month' : 'week'}`;

export class TermCard extends ListItem<Card> {
  readonly #ui = this.refs({ picture: Sprite, desc: RichText, claim: Claim, txtTime: TimerComp });

  override updateByDataSource(): void {
    const { row, state } = this.dataSource!;
    const { picture, desc, claim, txtTime } = this.#ui;
    this.loadRemoteImg(getDownSeverImgUrl(SERVER_DOWN_TYPE.KFHUIMG_NAME, pictureOf(row.day)), picture);
    desc.string = row.desc;
    claim.node.active = state !== undefined;
    // A slot is used again for another card when the tab changes, so the old countdown has to go
    // before the early returns below.
    txtTime.clear();
    if (!state) return;
    if (state.strValue === NOT_BOUGHT) {
      const price = rooms.recharge.getPrice(String(row.giftId));
      claim.offer(price === null ? '' : `${price}元激活`, price !== null);
      return;
    }
    const { Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
    // A bought card from which nothing is due now is shown as already taken.
    claim.show(state.intValue2 === 1 ? Active_CanGet : Active_HasGet);
    // `strValue` is the end on the server's clock: an end of 5000 at a time of 4400 leaves 600. A
    // card for life shows a fixed text and starts no countdown.
    const left = Number(state.strValue) - SvrTimeUtils.getSvrTime();
    if (row.day >= LIFE) txtTime.lbTime!.string = '已购买终身';
    else if (left > 0) {
      txtTime.init('', '已结束', TimeDisplay.DISPLAY_11, null, () => NetClient.sendMsg(MsgId.C2S_1120));
      txtTime.startTimer(left);
    }
  }

  /**
   * An unbought card goes to the recharge. Otherwise it claims, and `look` is passed for both
   * callbacks, so the list is fetched anew either way.
   */
  onPress(): void {
    const { row, state } = this.dataSource!;
    const look = () => NetClient.sendMsg(MsgId.C2S_1120);
    if (state?.strValue === NOT_BOUGHT) rooms.recharge.sendRechargeById(String(row.giftId));
    else NetClient.ask(MsgId.C2S_1121, { intValue: row.id }, look, look, this.#ui.claim.button);
  }
}
