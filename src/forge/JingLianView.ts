/*
 * Adds to the craft page the tiers of a bonus that depends on the levels of all places together.
 * Each time the chosen place is drawn, the levels are gathered anew, the tier rows are put in
 * order, and the texts for the tier reached and the one after it are written. Nothing is kept
 * between two draws.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { greenIf } from '../data/const/colours';
import { Node, RichText } from '../engine';
import { paint } from '../ui/markup/HtmlUtils';
import type { Level } from './Craft';
import { CraftView } from './CraftView';

type Tier = RowOf<'LunHuiJingLianSuitData'>;

/** The equipment of the underworld gives something more when all its places have reached a level. */
export class JingLianView extends CraftView {
  readonly #ui = this.refs({ tier: RichText, nextTier: RichText, noTier: Node, lastTier: Node });

  protected override drawChosen(now: Level | null, next: Level | null): void {
    super.drawChosen(now, next);
    const { tools } = this;
    const levels = tools.places.map((place) => tools.levelOf(place));
    // Copied first, because sort works in place and would otherwise reorder the array that
    // getAllData returned.
    const tiers = [...(ConfigManager.getAllData(DataFileName.LunHuiJingLianSuitData) ?? [])];
    tiers.sort((a, b) => a.lv - b.lv);
    const reached = tiers.filter(({ lv }) => lv <= Math.min(...levels));
    // The rows reached are the front of the sorted list, so their number is the index of the first
    // one not reached. With tiers at 3, 6 and 9 and the weakest place at 7, two are reached: 6 is
    // active and 9 is coming.
    const [active, coming] = [reached.at(-1), tiers[reached.length]];
    const { tier, nextTier, noTier, lastTier } = this.#ui;
    noTier.active = !active;
    lastTier.active = !coming;
    tier.string = tierText(active, levels);
    nextTier.string = tierText(coming, levels);
  }
}

function tierText(row: Tier | undefined, levels: readonly number[]): string {
  if (!row) return '';
  const count = levels.filter((level) => level >= row.lv).length;
  const color = greenIf(count === levels.length);
  const lines = (row.magic ?? []).map((key, i) => MagicManager.getMagicAttrTxt(key, row.magicPars![i]!));
  return [row.tips + paint(color, `(${count}/${levels.length})`), ...lines].filter(Boolean).join('<br/>');
}
