import { NET_ATT } from '../../data/attr/NetAtt';
import type { DIR } from '../../data/const/ThingConst';
import { EffectComponent } from '../effects/EffectComponent';
import { MapBgLayer } from '../map/MapBgLayer';
import { ThingUtils } from '../map/ThingUtils';
import { ThingBase } from './ThingBase';
import { isInStrip } from './ThingManager';

/** Above and below everything that stands there. */
const TOP = 10_000;
const BOTTOM = -10_000;
const WITHOUT_END = 0;

/** What a skill has laid on the ground. The server ends it. */
export class ThingTrap extends ThingBase {
  /** Played one after the other while it is being laid. */
  #laying: number[] = [];
  #layingEffect: EffectComponent | null = null;
  /** What lies there afterwards; null until it begins. */
  #lasting: EffectComponent[] | null = null;
  #top = { id: 0, loop: 0 };
  #bottom = { id: 0, loop: 0 };
  /** Cells of a strip, or null for its own cell. */
  #strip: { readonly length: number; readonly width: number } | null = null;

  get #dir(): DIR {
    return this._netData.getNumber(NET_ATT.net_dir) as DIR;
  }

  /**
   * Ids of 0 are none. How often they are played: 1 means without end; 0 once at the top and without end at the
   * bottom.
   */
  initTrapEffects(
    addId: number,
    addAfterId: number,
    topId: number,
    bottomId: number,
    topLoop = 0,
    bottomLoop = 0,
  ) {
    // Who comes by later does not see it being laid.
    const isNew = this._netData.getNumber(NET_ATT.net_show_count) === 1;
    this.#laying = isNew ? [addId, addAfterId].filter((id) => id > 0) : [];
    this.#top = { id: topId, loop: topLoop === 1 ? WITHOUT_END : topLoop || 1 };
    this.#bottom = { id: bottomId, loop: bottomLoop === 1 ? WITHOUT_END : bottomLoop };
  }

  /** `kind` 0: its own cell; 1: a strip in its direction. */
  initTrapRange(kind: number, length: number, width: number): void {
    this.#strip = kind === 1 ? { length, width } : null;
  }

  override onFrame(): void {
    if (this.#isBeingLaid()) return;
    this.#lasting ??= this.#lay();
    this.#lasting = this.#lasting.filter((effect) => {
      if (effect.isEnd()) this.manager.removeEffect(effect);
      return !effect.isEnd();
    });
  }

  #isBeingLaid(): boolean {
    if (this.#layingEffect && !this.#layingEffect.isEnd()) return true;
    if (this.#layingEffect) this.manager.removeEffect(this.#layingEffect);
    const next = this.#laying.shift();
    const { x, y } = this.getLogicPos();
    this.#layingEffect = next ? this.#play(next, 1, x, y, Math.abs(ThingUtils.logicPos2PixesPosY(y))) : null;
    return this.#layingEffect !== null;
  }

  #lay(): EffectComponent[] {
    const effects: EffectComponent[] = [];
    for (const { x, y } of this.#cells()) {
      const inRow = Math.abs(ThingUtils.logicPos2PixesPosY(y)) + 10;
      if (this.#top.id > 0) {
        effects.push(this.#play(this.#top.id, this.#top.loop, x, y, this.#strip ? inRow : TOP));
      }
      if (this.#bottom.id > 0) effects.push(this.#play(this.#bottom.id, this.#bottom.loop, x, y, BOTTOM));
    }
    return effects;
  }

  #cells() {
    const here = this.getLogicPos();
    if (!this.#strip) return [here];
    const { length, width } = this.#strip;
    const cells = [];
    for (let dx = -length; dx <= length; dx++) {
      for (let dy = -length; dy <= length; dy++) {
        if (!isInStrip(dx, dy, length, width, this.#dir)) continue;
        const cell = { x: here.x + dx, y: here.y + dy };
        if (!MapBgLayer.instance?.getLogicBlock(cell.x, cell.y)) cells.push(cell);
      }
    }
    return cells;
  }

  #play(id: number, count: number, x: number, y: number, depth: number): EffectComponent {
    const effect = EffectComponent.create();
    effect.node.setPosition(ThingUtils.logicPos2PixesPosX(x), ThingUtils.logicPos2PixesPosY(y));
    effect.node.zIndex = depth;
    this.manager.addEffect(effect);
    effect.setOpacity(MapBgLayer.instance?.checkCellIsAlpha(x, y) ? 180 : 255);
    effect.play(id, 0, count, this.#dir);
    return effect;
  }

  override dispose(): void {
    for (const effect of this.#lasting ?? []) this.manager.removeEffect(effect);
    if (this.#layingEffect) this.manager.removeEffect(this.#layingEffect);
    super.dispose();
  }
}
