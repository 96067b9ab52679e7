/*
 * Pairs free with paid reward rows that ask for the same points and shows each pair as a step with
 * its part of a progress bar. The view's `draw` sorts the rows by `index` and `showArea`, builds
 * the steps from the current state and hands them to two lists. A `StepRow` draws one step and
 * passes a claim back through the step's `take`. Steps are snapshots: a changed status shows once
 * `draw` has built them anew.
 */
import { ACTIVE_STATUS } from '../data/const/systems';
import { Label, Node } from '../engine';
import { Claim } from '../ui/Claim';
import { itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import type { RewardRow } from './ActiveConfigManager';
import type { ActivityPars } from './ActivityDlg';
import { ActivityView } from './ActivityView';
import { buy, Currency, type Price, priceLabel } from './price';

const { Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
/** `index` of rewards that were paid for lies above it. */
const PAID = 100;
/** From this step on the list begins at what can be claimed. */
const FAR = 4;

interface Side {
  readonly row: RewardRow;
  readonly status: number;
}
interface Step {
  readonly points: number;
  /** What the player has. */
  readonly total: number;
  readonly isFirst: boolean;
  readonly isBought: boolean;
  readonly free: Side;
  readonly paid: Side;
  readonly take: (row: RewardRow) => void;
}

/**
 * The text before the first comma. Partners are matched on this text, so '50' and '50.0' would not
 * pair.
 */
const pointsOf = ({ hfzlzy }: RewardRow) => hfzlzy.split(',')[0]!;

/** A free and a paid reward for each step of the points that the player has made. */
export class ZhanLingTeHuiView extends ActivityView {
  protected override picture = 'bg/hefu_zhanling.jpg';
  readonly #ui = this.refs({
    huoyuedu: Label,
    getGiftList: List,
    getGiftRewardList: List,
    gaojiBtn: Claim,
  });
  /** At every showing, once the server has told what there is. */
  #isScrollDue = false;

  override refresh(params: ActivityPars): void {
    super.refresh(params);
    this.#isScrollDue = true;
  }

  protected override draw(): void {
    const { state, rows } = this;
    const { huoyuedu, getGiftList, getGiftRewardList, gaojiBtn } = this.#ui;
    huoyuedu.string = state ? String(state.total) : '';
    // The row without an `index` is the purchase itself; `onBuy` must pick the same one, or the
    // price shown and the pack bought would differ.
    const purchase = rows.findLast(({ index }) => !index);
    const price = priceOf(purchase);
    gaojiBtn.node.active = state !== null && purchase !== undefined;
    if (this.#isBought) gaojiBtn.offer('已解锁', false);
    else gaojiBtn.offer(priceLabel(price), priceLabel(price) !== '');

    // In the side list `showArea` 1 holds the free rows and 2 their paid partners.
    const inArea = (area: number) => rows.filter(({ index, showArea }) => index && showArea === area);
    const main = rows.filter(({ index, showArea }) => index && !showArea);
    const steps = this.#steps(
      main.filter(({ index }) => index! < PAID),
      main.filter(({ index }) => index! > PAID),
    );
    getGiftList.setData(steps);
    getGiftRewardList.setData(this.#steps(inArea(1), inArea(2)));
    // After `setData`, since the position counts in the list's new items.
    this.#scroll(steps);
  }

  get #isBought(): boolean {
    return this.state?.time === 1;
  }

  /** A free reward without a partner makes no step. */
  #steps(free: readonly RewardRow[], paid: readonly RewardRow[]): Step[] {
    if (!this.state) return [];
    const { total } = this.state;
    const side = (row: RewardRow): Side => ({ row, status: this.statusOf(row) });
    // The steps keep the order of the free rows, and a free row with two partners would give two
    // steps.
    return free
      .flatMap((row) =>
        paid
          .filter((partner) => pointsOf(partner) === pointsOf(row))
          .map((partner) => ({ free: side(row), paid: side(partner) })),
      )
      .map((pair, i) => ({
        ...pair,
        total,
        points: Number(pointsOf(pair.free.row)),
        isFirst: i === 0,
        isBought: this.#isBought,
        take: (row) => this.take(row),
      }));
  }

  /** To the first step with something to claim. */
  #scroll(steps: readonly Step[]): void {
    // The mark stays until a draw has steps, as the first may come before the state. Later draws,
    // such as those after a claim, then leave the list where the player has it.
    if (!this.#isScrollDue || !steps.length) return;
    this.#isScrollDue = false;
    // A paid reward counts once the pass is bought. With nothing to claim the result is -1, which
    // is below `FAR` too.
    const at = steps.findIndex(
      ({ free, paid, isBought }) =>
        free.status === Active_CanGet || (isBought && paid.status === Active_CanGet),
    );
    if (at >= FAR) this.#ui.getGiftList.scrollTo(at);
  }

  onBuy(): void {
    const purchase = this.rows.findLast(({ index }) => !index);
    if (purchase && !this.#isBought)
      buy(priceOf(purchase), { id: this.data.id, subid: purchase.id }, () => {});
  }
}

/**
 * Without a row or a price the amount is empty; `draw` offers the button only if the label made
 * from it is not.
 */
const priceOf = (row?: RewardRow): Price => [Currency.rmb, row?.conditionMagicPars?.[0]?.[1] ?? ''];

export class StepRow extends ListItem<Step> {
  readonly #ui = this.refs({
    lbl: Label,
    hf_jindu: Node,
    free: ItemCell,
    paid: ItemCell,
    claimFree: Claim,
    claimPaid: Claim,
  });

  override updateByDataSource(): void {
    const { points, total, isFirst, isBought, free, paid } = this.dataSource!;
    const { lbl, hf_jindu, claimFree, claimPaid } = this.#ui;
    lbl.string = points;
    const width = progressOf(total, points, isFirst);
    hf_jindu.active = width > 0;
    hf_jindu.width = width;
    for (const [cell, { row }] of [
      [this.#ui.free, free],
      [this.#ui.paid, paid],
    ] as const) {
      const [item] = itemsOf(row.awardMagicPars);
      if (item) cell.init(item);
    }
    claimFree.show(free.status);
    // A paid reward that was already claimed shows so, whatever `isBought` says.
    if (isBought || paid.status === Active_HasGet) claimPaid.show(paid.status);
    else claimPaid.offer('未解锁', false);
  }

  onFree(): void {
    this.#take(this.dataSource!.free);
  }
  onPaid(): void {
    this.#take(this.dataSource!.paid);
  }
  #take({ row, status }: Side): void {
    if (status === Active_CanGet) this.dataSource!.take(row);
  }
}

const SEGMENT = 130;
const STEP = 25;

/** How much of a step's part of the bar is filled: half of it lies before the step. */
export function progressOf(total: number, points: number, isFirst: boolean): number {
  // The first step has no neighbour before it, so its filling begins 50 points ahead instead of
  // 25.
  const length = isFirst ? 2 * STEP : STEP;
  if (total <= points - length) return 0;
  if (total > points + STEP) return SEGMENT;
  if (total === points) return SEGMENT / 2;
  // The remainder measures the way from the last step only if steps lie on multiples of `length`.
  // For 62 points at step 75 it is 12 of 25, so 20 wide; for 90 it is 15 of 25, so 65 + 26 = 91. A
  // part stays below 44, and the bar reaches its middle, 65, on the step itself.
  const part = Math.floor(((total % length) / length) * (SEGMENT / 3));
  return total < points ? part : SEGMENT / 2 + part;
}
