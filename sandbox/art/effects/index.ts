/** Frame effects on transparent canvases. */
import { group } from '../../../resources/images/gilt';
import { rolling } from '../../../resources/images/sheets/dice';
import { type Point, svg } from '../pen';
import * as auras from './auras';
import { greatSuccess } from './deeds/phoenix';
import { gemSet, rowLit, setReached, starLit, unlock } from './deeds/steps';
import { attempt, failure, success } from './deeds/tries';
import { GROUND, MIDDLE } from './light';
import * as magic from './magic';
import { cellGlow, circle, lanternGlow, ready, stun, target, threat } from './marks';
import * as moments from './moments';
import { glints, petals } from './nature';
import { fire, heal, hit, ice, lightning, slash } from './spells';

export interface Effect {
  /** `t` runs from 0 to 1. */
  readonly paint: (t: number, frame: number) => string;
  readonly frames: number;
  readonly width: number;
  readonly height: number;
  /** The point of the canvas that is laid on the target. */
  readonly anchor: Point;
  readonly loop: boolean;
  /** Milliseconds of one frame. */
  readonly tick: number;
  /** Larger than it is drawn. */
  readonly size?: number;
  /** Pixels for a point. Lights have no edges that could look blurred. */
  readonly sharpness: number;
}
type Paint = Effect['paint'];

const once = (paint: Paint, frames: number, anchor: Point): Effect => ({
  paint,
  frames,
  anchor,
  width: 240,
  height: 240,
  loop: false,
  tick: 70,
  sharpness: 1.5,
});
const loop = (paint: Paint, frames: number, anchor: Point): Effect => ({
  ...once(paint, frames, anchor),
  loop: true,
  tick: 100,
});
const small = (paint: Paint, frames: number, width: number, height: number, loop: boolean): Effect => ({
  paint,
  frames,
  width,
  height,
  anchor: [width / 2, height / 2],
  loop,
  tick: loop ? 100 : 70,
  sharpness: 1.5,
});
/** The ground around a flag, three cells to each side. */
const flagged = (paint: Paint): Effect => ({ ...small(paint, 12, 300, 210, true), size: 1.75, sharpness: 1 });
/** The cells around whoever threatens them, so many to each side: each is 70 points wide and 48 high. */
const threatened = (cells: number): Effect => ({
  ...small(threat, 15, 140, 96, false),
  tick: 100,
  size: cells + 0.5,
  sharpness: 1,
});
/** What happens in a window, quickly: nobody waits for it. */
const deed = (
  paint: Paint,
  frames: number,
  tick: number,
  [width, height]: Point,
  anchor: Point,
  size = 1,
  sharpness = 1,
): Effect => ({ paint, frames, tick, width, height, anchor, loop: false, size, sharpness });

/** A second and a half of a great moment: what lies behind the actor, or before it. */
const moment = (
  paint: typeof moments.levelUp,
  layer: 'behind' | 'front',
  size = 4 / 3,
  sharpness = 0.8,
): Effect => ({
  paint: (t) => `<g transform="translate(30 90)">${paint(t * 1500)[layer]}</g>`,
  frames: 12,
  tick: 125,
  width: 300,
  height: 330,
  anchor: [150, 280],
  loop: false,
  size,
  sharpness,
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
  whirl: loop(auras.whirl, 6, GROUND),
  fury: loop(auras.fury, 8, GROUND),
  soulRing: loop(auras.soulRing, 12, GROUND),
  ward: loop(magic.ward, 10, GROUND),
  venom: loop(magic.venom, 10, GROUND),
  recovery: loop(magic.recovery, 10, GROUND),
  threat1: threatened(1),
  threat2: threatened(2),
  threat3: threatened(3),
  // Above the head of whoever stands on the ground.
  stun: { ...small(stun, 8, 96, 64, true), anchor: [48, 148], size: 4 / 3, sharpness: 1 },
  friend: small(target('#3FE07A', '#D8FFE4'), 8, 160, 72, true),
  enemy: small(target('#FF4B2E', '#FFD9C2'), 8, 160, 72, true),
  ownFlag: flagged(circle('#3FA8FF', '#E0F4FF')),
  freeFlag: flagged(circle('#FFF0C0', '#FFFFFF')),
  enemyFlag: flagged(circle('#FF4B2E', '#FFD9C2')),
  cellGlow: small(cellGlow, 12, 96, 96, true),
  lanternGlow: small(lanternGlow, 14, 120, 140, true),
  ready: small(ready, 8, 96, 96, false),
  buttonGlow: small(auras.buttonGlow, 12, 200, 80, true),
  levelUp: moment(moments.levelUp, 'front'),
  levelUpBehind: moment(moments.levelUp, 'behind'),
  newSkill: moment(moments.newSkill, 'front'),
  newSkillBehind: moment(moments.newSkill, 'behind'),
  rareFind: moment(moments.rareFind, 'front'),
  rareFindBehind: moment(moments.rareFind, 'behind'),
  bossDeath: moment(moments.bossDeath, 'front', 1.9, 0.5),
  bossDeathBehind: moment(moments.bossDeath, 'behind', 1.9, 0.5),
  attempt: deed(attempt, 6, 50, [200, 200], [100, 100]),
  success: deed(success, 11, 45, [240, 240], [120, 140]),
  failure: deed(failure, 11, 45, [240, 240], [120, 100]),
  greatSuccess: deed(greatSuccess, 9, 75, [480, 310], [240, 150], 2, 0.5),
  starLit: deed(starLit, 8, 45, [150, 150], [75, 75]),
  gemSet: deed(gemSet, 9, 45, [130, 130], [65, 65]),
  setReached: deed(setReached, 12, 50, [240, 240], [120, 190], 2, 0.6),
  unlock: deed(unlock, 10, 45, [160, 160], [80, 84]),
  rowLit: deed(rowLit, 8, 45, [440, 60], [220, 30], 2, 0.5),
  dieRoll: small((_t, frame) => group(rolling(frame), 88, 110), 4, 176, 220, false),
  petals: small(petals, 30, 220, 170, true),
  glints: small(glints, 18, 180, 80, true),
} satisfies Record<string, Effect>;
export type EffectName = keyof typeof EFFECTS;

/** One frame; a loop joins its last frame to its first, any other effect ends almost faded. */
export function effect(name: EffectName, frame: number): string {
  const { paint, frames, width, height, loop } = EFFECTS[name];
  return svg(paint((frame + (loop ? 0 : 0.5)) / frames, frame), width, height);
}
