/*
 * Adapts the common view of boss maps to one kind of boss, mainly by deciding what stands beside
 * the chosen map. One map, the mountain, shows a price in tokens; the others show a tip instead.
 * The price read in `onMap` is kept in `#need`, which the purchase window later takes as its
 * count, so `onMap` has to run before that count means anything.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { DialogName } from '../../data/DialogName';
import { Label, Node } from '../../engine';
import { MsgId } from '../../net/proto/MsgId';
import { MapManager } from '../../play/MapManager';
import { ItemConsume } from '../../ui/ItemConsume';
import { LayerManager } from '../../ui/LayerManager';
import { MsgManager } from '../../ui/messages/MsgManager';
import { BossMapsView } from './BossMapsView';
import { type Entry, lairsOf } from './lairs';

/** The mountain that takes a token from whoever enters, and where such tokens are sold. */
const MOUNTAIN = '6221';
const SHOP_ROW = 'S2_225003';

/** The maps of the holy beasts. */
export class ShengShouBossView extends BossMapsView {
  protected override readonly type = 6;
  protected override readonly request = MsgId.C2S_2501;
  protected override readonly isShowcase = true;
  readonly #ui = this.refs({
    banner: Node,
    txtBanner: Label,
    txtTip: Label,
    boxCost: Node,
    cost: ItemConsume,
  });
  /**
   * Tokens for one entry; stays at 1 until the mountain has been shown with a price.
   */
  #need = 1;

  override onLoad(): void {
    const { banner, txtTip, boxCost } = this.#ui;
    // Which of these belong on screen depends on the map, so they stay hidden until `onMap`
    // decides.
    for (const node of [banner, txtTip.node, boxCost]) node.active = false;
    super.onLoad();
  }

  /**
   * Orders by the level in the spawn's own row instead of the monster's; a spawn without one
   * counts as 0 and comes first.
   */
  protected override lairsOf(list: readonly Entry[]) {
    return lairsOf(list, ({ lv }) => lv ?? 0);
  }

  protected override onMap({ mapId, headText, headText1 }: RowOf<'BossgroupData'>): void {
    const { banner, txtBanner, txtTip, boxCost, cost } = this.#ui;
    const isMountain = mapId === MOUNTAIN;
    banner.active = !!headText;
    txtBanner.string = headText;
    txtTip.node.active = !isMountain;
    txtTip.string = headText1;
    boxCost.active = isMountain;
    // Only the first price counts, written as item and amount: 'x,3' gives item 'x' and a need of
    // 3. A missing row or list leaves both undefined.
    const [price] = ConfigManager.getData(DataFileName.MapPublicData, MOUNTAIN)?.intoCostMagicAttrPars ?? [];
    const [item, need] = price?.split(',') ?? [];
    // On other maps `#need` and the cost display keep their last values, which does no harm to the
    // display since its box is hidden there.
    if (!isMountain || !item) return;
    this.#need = Number(need);
    cost.init(item, this.#need, { showAdd: true });
  }

  /** The token is for the mountain alone. */
  onChallenge(): void {
    // With no map chosen yet the press goes to the mountain as well; on any other map it only
    // shows that map's tip as an error.
    if (!this.map || this.map.mapId === MOUNTAIN) MapManager.getInstance().enterMap(MOUNTAIN);
    else MsgManager.showErrorText(this.map.headText1);
  }
  onBuy(): void {
    LayerManager.instance.showDlg(DialogName.ShopBuyDlg, { shopId: SHOP_ROW, count: this.#need });
  }
}
