/** Frame effects on transparent canvases. */
import { type Point, svg } from '../pen';
import * as auras from './auras';
import { failure, success } from './forge';
import { GROUND, MIDDLE } from './light';
import * as magic from './magic';
import { cellGlow, circle, lanternGlow, ready, stun, target } from './marks';
import { glints, petals } from './nature';
import { fire, heal, hit, ice, levelUp, lightning, slash } from './spells';

export interface Effect {
  /** `t` runs from 0 to 1. */
  readonly paint: (t: number, frame: number) => string;
  readonly frames: number;
  readonly width: number;
  readonly height: number;
  /** The point of the canvas that is laid on the target. */
  readonly anchor: Point;
  readonly loop: boolean;
}
type Paint = Effect['paint'];

const once = (paint: Paint, frames: number, anchor: Point): Effect => ({
  paint,
  frames,
  anchor,
  width: 240,
  height: 240,
  loop: false,
});
const loop = (paint: Paint, frames: number, anchor: Point): Effect => ({
  ...once(paint, frames, anchor),
  loop: true,
});
const small = (paint: Paint, frames: number, width: number, height: number, loop: boolean): Effect => ({
  paint,
  frames,
  width,
  height,
  anchor: [width / 2, height / 2],
  loop,
});

export const EFFECTS = {
  slash: once(slash, 8, MIDDLE),
  hit: once(hit, 8, MIDDLE),
  fire: once(fire, 10, GROUND),
  ice: once(ice, 10, GROUND),
  lightning: once(lightning, 8, GROUND),
  heal: once(heal, 12, GROUND),
  talisman: once(auras.talisman, 10, GROUND),
  meteors: once(magic.meteors, 12, GROUND),
  quake: once(magic.quake, 10, GROUND),
  calling: once(magic.calling, 12, GROUND),
  levelUp: once(levelUp, 12, GROUND),
  success: once(success, 12, MIDDLE),
  failure: once(failure, 12, MIDDLE),
  whirl: loop(auras.whirl, 6, GROUND),
  fury: loop(auras.fury, 8, GROUND),
  soulRing: loop(auras.soulRing, 12, GROUND),
  ward: loop(magic.ward, 10, GROUND),
  venom: loop(magic.venom, 10, GROUND),
  recovery: loop(magic.recovery, 10, GROUND),
  // Above the head of whoever stands on the ground.
  stun: { ...small(stun, 8, 96, 64, true), anchor: [48, 116] },
  friend: small(target('#3FE07A', '#D8FFE4'), 8, 160, 72, true),
  enemy: small(target('#FF4B2E', '#FFD9C2'), 8, 160, 72, true),
  ownFlag: small(circle('#3FA8FF', '#E0F4FF'), 12, 300, 210, true),
  freeFlag: small(circle('#FFF0C0', '#FFFFFF'), 12, 300, 210, true),
  enemyFlag: small(circle('#FF4B2E', '#FFD9C2'), 12, 300, 210, true),
  cellGlow: small(cellGlow, 12, 96, 96, true),
  lanternGlow: small(lanternGlow, 14, 120, 140, true),
  ready: small(ready, 8, 96, 96, false),
  buttonGlow: small(auras.buttonGlow, 12, 200, 80, true),
  petals: small(petals, 30, 220, 170, true),
  glints: small(glints, 18, 180, 80, true),
} satisfies Record<string, Effect>;
export type EffectName = keyof typeof EFFECTS;

/** One frame; a loop joins its last frame to its first, any other effect ends almost faded. */
export function effect(name: EffectName, frame: number): string {
  const { paint, frames, width, height, loop } = EFFECTS[name];
  return svg(paint((frame + (loop ? 0 : 0.5)) / frames, frame), width, height);
}
