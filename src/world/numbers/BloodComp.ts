/** Numbers that fly away from whoever is hit or healed, and rise over the interface. */

import { DIR } from '../../data/const/ThingConst';
import { LoaderManager } from '../../data/files/LoaderManager';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { assets, Label, type Node, type Point, type Tween, tween } from '../../engine';
import { randomNum } from '../../kit/numbers';
import { LayerManager } from '../../ui/LayerManager';
import { MyComponent } from '../../ui/MyComponent';
import { PoolManager, PoolType } from '../../ui/PoolManager';
import { MainScene } from '../MainScene';

/** Signs of these fonts may be letters that draw a word: "b-120" is a critical hit. */
export const Blood_Font = {
  None: '',
  /** Damage that the player takes. */
  diaoxue: 'bmfont/diaoxue',
  /** Damage of the player's summon, and lucky hits. */
  zhanshen: 'bmfont/zhanshen',
  /** Extra parts of the damage. */
  qiege: 'bmfont/qiege',
  /** Ordinary damage that the player deals. */
  gongji: 'bmfont/gongji',
  xixue: 'bmfont/xixue',
  baoji: 'bmfont/baoji',
  /** Excellent and special strikes. */
  zhiming: 'bmfont/zhiming',
  /** Misses and immunity. */
  attackword: 'bmfont/attackword',
  neigong: 'bmfont/neilifont',
} as const;
export type Blood_Font = (typeof Blood_Font)[keyof typeof Blood_Font];

interface Fighter {
  readonly node: Node;
  readonly dir: DIR;
  getModelHeight(): number;
}

/** A node, or a point of the interface with what the number's way and time differ in. */
type TextPlace =
  | { readonly node: Node }
  | {
      readonly x: number;
      readonly y: number;
      readonly moveX?: number;
      readonly moveY?: number;
      readonly time?: number;
    };

/** Points beside the middle of whoever is hit. */
const BESIDE = 50;
/** What a number takes, in points, and how often a better place is looked for. */
const [WIDTH, HEIGHT] = [110, 34];
const TRIES = 6;

export class BloodComp extends MyComponent {
  static override type = 'BloodComp';
  #motion: Tween | null = null;

  /** Beside an actor, away from the attacker; the delay in milliseconds. */
  static playBlood(
    target: Fighter,
    font: Blood_Font,
    text: string,
    delay = 0,
    attacker: Fighter | null = null,
  ): void {
    const layer = MainScene.instance?.topNode;
    if (!layer || GlobalConfig.isInBackground) return;
    const number = take(layer, font, text);
    if (number) number.#play(number.#flyAway(tween(number.node).delay(delay / 1000), target, attacker));
  }

  /** Rises over the interface, also while the game is in the background. */
  static playText(place: TextPlace, font: Blood_Font, text: string, delay = 0): void {
    const number = take(LayerManager.instance.BottomLayer, font, text);
    if (number) number.#play(number.#rise(tween(number.node).delay(delay / 1000), place));
  }

  #flyAway(motion: Tween, target: Fighter, attacker: Fighter | null): Tween {
    const facesRight = (attacker ?? target).dir <= DIR.DIR_DOWN;
    const side = facesRight === Boolean(attacker) ? 1 : -1;
    const x = target.node.x + side * BESIDE;
    const middle = target.node.y + target.getModelHeight() / 2;
    const y = this.#roomAt(x, middle);
    this.node.setPosition(x, y);
    this.node.scale = 1.5;
    this.node.anchorX = side > 0 ? 0 : 1;
    return motion
      .show()
      .to(0.1, { scale: 1 }, 'sineIn')
      .delay(0.15)
      .to(0.3, { x: x + side * randomNum(50, 99), y: y + randomNum(50, 99) })
      .to(0.2, { opacity: 50 });
  }

  /** Of some heights the one at which it can be read best: blows come in flocks. */
  #roomAt(x: number, middle: number): number {
    const near = this.node.parent!.children.filter(
      (other) => other !== this.node && Math.abs(other.x - x) < WIDTH,
    );
    let [best, most] = [0, -1];
    for (let i = 0; i < TRIES && most < HEIGHT; i++) {
      const y = middle + randomNum(-80, 79);
      const room = near.reduce((least, other) => Math.min(least, Math.abs(other.y - y)), HEIGHT);
      if (room > most) [best, most] = [y, room];
    }
    return best;
  }

  #rise(motion: Tween, place: TextPlace): Tween {
    const { x, y } = 'node' in place ? this.node.parent!.toLocal(place.node.toWorld(ORIGIN)) : pointOf(place);
    const { moveX = 0, moveY = 0, time = 0 } = 'node' in place ? {} : place;
    this.node.setPosition(x, y);
    return motion.show().to(time || 0.7, { x: x + moveX, y: y + (moveY || 50) });
  }

  #play(motion: Tween): void {
    this.#motion = motion.call(() => PoolManager.recycle(this.node, PoolType.Blood)).start();
  }

  unuse(): void {
    this.#motion?.stop();
    this.#motion = null;
    this.getComponent(Label)!.string = '';
  }
}

/** The sheet with the letters of all numbers is large, so nobody waits for it at the start. Tells whether it is there. */
export function fetchNumbers(): boolean {
  if (!assets.sheets.has('bmfont') || assets.sheet('bmfont')) return true;
  LoaderManager.loadBitmapFont(Blood_Font.gongji, () => {});
  return false;
}

/** A hidden number from the pool. */
function take(layer: Node, font: Blood_Font, text: string): BloodComp | null {
  const node = font && fetchNumbers() && PoolManager.create(PoolType.Blood);
  if (!node) return null;
  const label = node.getComponent(Label)!;
  const size = assets.font(font)?.data.size ?? 30;
  label.font = font;
  label.fontSize = size;
  label.lineHeight = size;
  label.string = text;
  node.active = false;
  node.opacity = 255;
  node.scale = 1;
  node.anchorX = 0.5;
  node.parent = layer;
  return node.getComponent(BloodComp);
}

const ORIGIN: Point = { x: 0, y: 0 };

/** A point with a zero in it counts as none. */
const pointOf = ({ x, y }: Point): Point => (x && y ? { x, y } : ORIGIN);
