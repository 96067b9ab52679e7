/*
 * Shows the eight worn pieces and describes the suit level reached and the one after it. Each draw
 * fills the cells, lets suitLevels work out both levels from the worn pieces, and passes each
 * level's row to describe. The player given to refresh is kept, so that a later change of items
 * redraws the same one.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { greenIf } from '../data/const/colours';
import { ItemIndex } from '../data/const/items';
import { equipRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node, RichText } from '../engine';
import { fillWorn, type WornPlaces, wornIn } from '../items/wornCells';
import { EventType } from '../kit/EventType';
import type { ViewPlayer } from '../net/proto/messages';
import { BaseView } from '../ui/BaseView';
import { paint } from '../ui/markup/HtmlUtils';
import { type SuitLevel, suitLevels } from './suitLevels';

const FULL = 8;
const HALF = 4;
/**
 * Cell and place in the container have the same number, 0 to 7.
 */
const places: WornPlaces = {
  container: ItemIndex.baguaEquip,
  cells: Object.fromEntries(Array.from({ length: FULL }, (_, i) => [i, i])),
};
const [GREEN, WHITE] = ['#00ff00', '#ffffff'];

/** The eight trigrams around their centre, and what four or eight of them give. */
export class BaGuaView extends BaseView {
  readonly #ui = this.refs({
    equipBox: Node,
    wjh_img: Node,
    txtNow: RichText,
    txtNext: RichText,
    txtNextTitle: Label,
  });
  #player: ViewPlayer | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.#show);
  }
  override refresh(player: ViewPlayer | null): void {
    this.#player = player;
    this.#show();
  }

  #show(): void {
    // Item changes are heard while the page is hidden too; then there is nothing to draw.
    if (!this.node.activeInTree) return;
    const { equipBox, wjh_img, txtNow, txtNext, txtNextTitle } = this.#ui;
    fillWorn(this.node, equipBox, places, this.#player);
    const rows = ConfigManager.getGameBaguaEquipSuit();
    const worn = wornIn(ItemIndex.baguaEquip, this.#player);
    // A level counts only if it has a row in the table, so next is missing at the top.
    const { now, next } = suitLevels(worn, FULL, (level) => !!rows[level], HALF);
    wjh_img.active = now.level === 0;
    txtNow.string = describe(rows[now.level], now, worn);
    txtNextTitle.string = next ? '下一级' : '已满级';
    // At the top the second text repeats the first instead of staying empty.
    txtNext.string = next ? describe(rows[next.level], next, worn) : txtNow.string;
  }
}

type Row = Readonly<Record<string, any>> | undefined;

/**
 * Writes the names of the pieces, then the tiers of four and eight. The count belongs to the level
 * described, so the same worn pieces can give different tallies for now and next.
 */
function describe(suit: Row, { count }: SuitLevel, pieces: ReturnType<typeof wornIn>): string {
  if (!suit) return '';
  const names = ((suit.equips ?? []) as string[]).map((id, i) => {
    const row = equipRow(id);
    const worn = pieces[Number(row?.putSpace)];
    // A better piece also counts: where level 3 is wanted, a worn 5 is green and a worn 2 white.
    // With a row missing the comparison is with NaN, which is false, so the name stays white.
    const isThere = !!worn && Number(equipRow(worn.id)?.itemLv) >= Number(row?.itemLv);
    // Four names to a line: the break follows the names at 3 and 7.
    return paint(isThere ? GREEN : WHITE, row?.name ?? id) + (i % 4 === 3 ? '<br/>' : '     ');
  });
  const tier = (size: number, need: number, keys: string[], values: any, desc: string) => {
    const isFull = count >= need;
    // The tally stops at the tier's size: 6 pieces read 4/4 for the half and 6/8 for the whole.
    // Whether the tier is full depends on the row's own need.
    const tally = paint(greenIf(isFull), `(${Math.min(count, size)}/${size})`);
    const [shown, pars] = MagicManager.getNewMagicsAndPars(keys, values);
    // Hidden attributes are dropped inside the loop, not before it, so that i still points to the
    // value belonging to the key.
    const lines = shown.flatMap((key, i) =>
      suit.tipshideatt?.includes(key)
        ? []
        : [MagicManager.getMagicAttrTxt(key, pars[i]!, GlobalData.playerData.job, true)],
    );
    const color = isFull ? GREEN : WHITE;
    // Without the filter an empty description would leave a blank line.
    const text = [...lines, desc].filter(Boolean).join('<br/>');
    return `${paint(color, `八卦${size}件套装`)}${tally}<br/>${paint(color, text)}`;
  };
  return (
    names.join('') +
    [
      tier(HALF, suit.suitcount1, suit.magic, suit.magicPars, suit.desc1),
      tier(FULL, suit.suitcount2, suit.eightMagic, suit.eightMagicPars, suit.desc2),
    ].join('<br/>')
  );
}
