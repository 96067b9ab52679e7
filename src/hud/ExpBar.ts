import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { GetPreciseDecimal } from '../kit/numbers';
import { MyComponent } from '../ui/MyComponent';
import { TipsManager } from '../ui/tips/TipsManager';
import { gather } from './flights';

/** So many sparks fly for a gain from this amount on. */
const sparks = [
  [40_000_000, 12],
  [10_000_000, 8],
  [2_000_000, 5],
  [0, 3],
] as const;
const sparksFor = (gain: number): number => sparks.find(([from]) => gain >= from)?.[1] ?? 3;

/** How far the player is on the way to the next level. */
export class ExpBar extends MyComponent {
  /** Of the percentage, which is cut and not rounded. */
  decimals = 0;
  readonly #ui = this.refs({ imgExp: Sprite, expPct: Label, expCircle: Sprite });

  override onLoad(): void {
    super.onLoad();
    this.#ui.expCircle.node.active = false;
    TipsManager.registerTips(this.node, { content: 'exp' });
    this.watch([NET_ATT.attr_exp, NET_ATT.net_level], this.#draw);
    this.hear(EventType.PLAY_EXP_ANIMATION, this.#gain);
    this.#draw();
  }

  #draw(): void {
    const { level } = GlobalData.playerData;
    const need = ConfigManager.getData(DataFileName.PlayerLvData, String(level))?.exp;
    const part = need ? GlobalData.playerData.getNetNumber(NET_ATT.attr_exp) / need : 1;
    this.#ui.imgExp.fillRange = Math.min(part, 1);
    this.#ui.expPct.string = `${GetPreciseDecimal(part * 100, this.decimals)}%`;
  }

  /** To the end of what is filled. */
  #gain(gain: number): void {
    const { imgExp, expCircle } = this.#ui;
    const { node } = imgExp;
    const goal = node.toWorld({ x: node.width * (imgExp.fillRange - node.anchorX), y: 0 });
    gather(expCircle, sparksFor(gain), goal);
  }
}
