import { COLOR_CONST } from '../data/const/colours';
import { Button, isValid, Label, Node, RichText, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import {
  askGifts,
  canPay,
  firstOpen,
  GiftState,
  giftStates,
  hasBefore,
  Ladder,
  levelOf,
  levelsOf,
  type RightLine,
  takeGift,
  type VipRow,
} from './levelGifts';

const { open, claimed, bought } = GiftState;
/** Over what was claimed, by the state of the gift. */
const WORDS: readonly (string | undefined)[] = [undefined, '领取礼包'];

/** So many levels have a picture of their own. */
const DRAWN = { [Ladder.vip]: 15, [Ladder.ring]: 10 } as const;
const pictureOf = ({ type, lv }: VipRow): string =>
  `vip/${type === Ladder.vip ? 'level' : 'ring'}-${Math.min(lv, DRAWN[type as Ladder])}`;

/** What the level before has not is marked. */
export const lineOf = ({ text, isNew }: RightLine): string =>
  isNew ? `${text}  <img src='vip/new' align=center/>` : text;

/** A page of levels: what the chosen one brings, and its gift. Laid out by `LevelsPage`. */
export abstract class LevelsView extends BaseView<number> {
  protected abstract readonly ladder: Ladder;
  /** On the button of a gift that is not reached. */
  protected abstract readonly away: string;
  protected readonly page = this.refs({
    leftList: List,
    emblem: Sprite,
    txtLevel: Label,
    descList: List,
    giftLayout: Node,
    'giftLayout/cell': [ItemCell],
    getPrizesBtn: Button,
    'getPrizesBtn/txt': Label,
    'getPrizesBtn/redpoint': Node,
  });
  /** False until the server has told what was claimed: a claim more would buy something. */
  #isKnown = false;

  /** The rest of the page. */
  protected abstract drawLevel(row: VipRow, state: number): void;

  override onLoad(): void {
    super.onLoad();
    this.page.leftList.selectedCallBack = () => this.draw();
    this.hear(EventType.SOCKET_CONNECT, () => {
      this.#isKnown = false;
      this.draw();
    });
  }

  override refresh(place: number | null): void {
    this.#show(place || null);
    this.askStates(place || null);
  }

  override renew(): void {
    this.askStates(this.page.leftList.selectedId);
  }

  #show(place: number | null): void {
    this.page.leftList.setData(levelsOf(this.ladder));
    this.choose(place ?? firstOpen(this.ladder));
  }

  /** Then shows the level at that place, or the first whose gift waits. */
  protected askStates(place: number | null = null): void {
    const { leftList } = this.page;
    const before = leftList.selectedId;
    askGifts(this.ladder, () => {
      if (!isValid(this)) return;
      this.#isKnown = true;
      // The player may have looked at another one meanwhile.
      this.#show(leftList.selectedId === before ? place : leftList.selectedId);
    });
  }

  protected choose(place: number): void {
    const { leftList } = this.page;
    const index = Math.min(Math.max(place, 0), leftList.numItems - 1);
    leftList.updateAll();
    if (index === leftList.selectedId) this.draw();
    else {
      leftList.scrollTo(index - 3);
      leftList.selectedId = index;
    }
  }

  protected get chosen(): VipRow | null {
    return this.page.leftList.selectedData;
  }

  protected draw(): void {
    const row = this.chosen;
    if (!row) return;
    const { emblem, txtLevel, giftLayout, getPrizesBtn } = this.page;
    const state = giftStates(this.ladder)[row.lv - 1] ?? GiftState.away;
    emblem.frame = pictureOf(row);
    txtLevel.string = row.name;
    giftLayout.active = !!row.showitems;
    fillCells(this.page['giftLayout/cell'], itemsOf(row.showitems));
    getPrizesBtn.node.active = state >= open || row.lv <= levelOf(this.ladder) + 1;
    getPrizesBtn.interactable = state === open && this.#isKnown;
    this.page['getPrizesBtn/txt'].string = state < open ? this.away : (WORDS[state] ?? '已领取');
    this.page['getPrizesBtn/redpoint'].active = getPrizesBtn.interactable;
    this.drawLevel(row, state);
  }

  onClaim(): void {
    this.take(this.page.getPrizesBtn);
  }

  protected take(button: Button, chosen = this.chosen): void {
    if (!chosen || !this.#isKnown) return;
    takeGift(this.ladder, chosen.lv, button, (state) => {
      if (!isValid(this)) return;
      // The player may look at another one by now.
      if (this.chosen !== chosen) this.choose(this.page.leftList.selectedId);
      else this.choose(state === bought ? chosen.lv : firstOpen(this.ladder));
    });
  }
}

export class RightRow extends ListItem<string> {
  readonly #ui = this.refs({ rich: RichText });

  override updateByDataSource(): void {
    this.#ui.rich.string = this.dataSource!;
  }
}

export class LevelRow extends ListItem<VipRow> {
  readonly #ui = this.refs({ icon: Sprite, txt: Label, redpoint: Node });

  override updateByDataSource(): void {
    const row = this.dataSource!;
    const { icon, txt, redpoint } = this.#ui;
    const ladder = row.type as Ladder;
    const isNear = row.lv <= levelOf(ladder) + 1;
    const state = giftStates(ladder)[row.lv - 1];
    icon.node.active = row.lv <= DRAWN[ladder];
    if (icon.node.active) icon.frame = pictureOf(row);
    icon.grey = !isNear;
    txt.string = row.name;
    txt.color = isNear ? COLOR_CONST.BTN : COLOR_CONST.GRAY;
    const sells = ladder === Ladder.vip && state === claimed && !!row.buyItems;
    redpoint.active = state === open || (sells && canPay(row) && hasBefore(row));
  }
}
