/*
 * Lists sets of equipment that the player hands in piece by piece before claiming their reward.
 * The view takes the rows of its type for the current server day, ranks them and fills the list;
 * each SetRow draws one set and sends the requests for handing in and claiming. Ranking and
 * buttons both rest on stateOf. Successful answers are passed to HBManager, and the view draws
 * again on REDDOT_HBR_CHANGE.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node } from '../engine';
import { HBManager, type HBRow } from '../items/HBManager';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { askBefore, celebrate, yuan } from './buyBack';

/** How far the player is with a set. */
function stateOf(row: HBRow) {
  // Of four pieces with three open and two of those owned, held has two, isBegun is true, and
  // isWhole and hasRest are false. With nothing open, hasRest is true as well, since 0 equals 0.
  const open = HBManager.openPieces(row);
  const held = open.filter((piece) => ItemManager.checkItemEnough(piece));
  return {
    held,
    isWhole: !open.length,
    isBegun: open.length < (row.equipId?.length ?? 0),
    ownLeft: row.selfcount - HBManager.ownClaims(row),
    serverLeft: row.count - HBManager.serverClaims(row),
    /** Nothing that is still open is missing. */
    hasRest: held.length === open.length,
  };
}

export class SetRow extends ListItem<HBRow> {
  readonly #ui = this.refs({
    name: Label,
    rmb: Label,
    piece: [ItemCell],
    submitBtn: Button,
    getAwardBtn: Button,
    received: Node,
  });

  override updateByDataSource(): void {
    const { name, rmb, piece: cells, submitBtn, getAwardBtn, received } = this.#ui;
    const row = this.dataSource!;
    const { held, isWhole, ownLeft, serverLeft } = stateOf(row);
    name.string = row.suitName;
    rmb.string = `=${yuan(row.gold)}`;
    received.active = ownLeft < 1;
    // The two buttons exclude each other: while a piece can be handed in there is no claiming, and
    // without one the claim button shows but reacts only once the set is whole.
    submitBtn.node.active = ownLeft > 0 && held.length > 0;
    getAwardBtn.node.active = ownLeft > 0 && !held.length;
    getAwardBtn.interactable = isWhole;
    const open = HBManager.openPieces(row);
    fillCells(cells, itemsOf(row.equipId), { showBinded: false, showCount: false });
    row.equipId?.forEach((id, i) => {
      const cell = cells[i]!;
      // After a claim of his own every piece counts as given, whatever is open.
      const isGiven = HBManager.ownClaims(row) > 0 || !open.includes(id);
      const isHeld = !isGiven && serverLeft > 0 && held.includes(id);
      cell.setSelected(isGiven);
      cell.setGrey(!isGiven && !isHeld);
      cell.showRedPoint(isHeld, true);
    });
  }

  onSubmit(): void {
    const row = this.dataSource!;
    const submit = () => {
      // Read anew, as the player may have taken his time over the question, and kept from before
      // the request, so that handedIn gets the pieces as they were when it was sent.
      const { held } = stateOf(row);
      NetClient.ask(
        MsgId.C2S_1524,
        { strValue: row.id },
        () => HBManager.handedIn(row, held),
        this.#ui.submitBtn,
      );
    };
    askBefore(stateOf(row).held, LanguageConst.hongbao_desc2, submit);
  }

  onClaim(): void {
    const row = this.dataSource!;
    const done = () => {
      if (row.gold > 0) celebrate(row);
      HBManager.claimed(row);
    };
    NetClient.ask(MsgId.C2S_1522, { strValue: row.id }, done, this.#ui.getAwardBtn);
  }
}

/** Whole sets, handed in piece by piece. */
export class TaozhuangView extends BaseView<number> {
  readonly #ui = this.refs({ list: List });
  #type = 1;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.REDDOT_HBR_CHANGE, this.#draw);
  }

  /** 1 sets, 2 constellations. */
  override refresh(type: number | null): void {
    this.#type = type || 1;
    this.#draw();
  }

  #draw(): void {
    const rows = ConfigManager.getHBRecycleByType(this.#type, SvrTimeUtils.getOpenServerDay());
    // Ranks are worked out once for each row, because stateOf looks through the player's items and
    // a sort compares rows repeatedly.
    const ranked = rows.filter(({ type1 }) => type1 === 1).map((row) => ({ row, rank: rankOf(row) }));
    ranked.sort((a, b) => a.rank - b.rank || a.row.index - b.row.index);
    this.#ui.list.setData(ranked.map(({ row }) => row));
  }
}

/** What can be completed comes first, then what is begun, and last what is over. */
function rankOf(row: HBRow): number {
  const { held, isBegun, ownLeft, serverLeft, hasRest } = stateOf(row);
  // Has to come first: a set that is over may have nothing open, and hasRest would then put it on
  // top.
  if (ownLeft < 1 || serverLeft < 1) return 6;
  if (hasRest) return 1;
  if (held.length) return isBegun ? 2 : 3;
  return isBegun ? 4 : 5;
}
