/** Effects: lights, spells and what the interface plays. */
import { EFFECTS, type Effect, type EffectName, effect } from '../effects';
import { emblem, FRAMES, SIGNS, SIZE } from '../effects/emblems';
import { ORB_FRAMES, ORB_SIZE, ORBS, orb } from '../effects/orbs';
import { boss } from '../figures/bosses';
import { MONSTER_ACTIONS } from '../figures/monsters/common';
import { drop, portal } from '../figures/things';
import { type ModelSource, still } from './source';

/**
 * The recipes are handed over bare, so they get both frame and facing; still() gives them a single
 * facing and the usual foot. Eight frames of 110 ms take 880 ms.
 */
const places: readonly ModelSource[] = [
  { kind: 'effect', ids: [409001], height: 0, sheets: still({ frames: 8, tick: 110, draw: portal }) },
  { kind: 'effect', ids: [600001], height: 0, sheets: still({ frames: 8, tick: 110, draw: drop }) },
];

/** Ids that the game knows by itself come first; 6001xx are free for the tables of skills, buffs and fashions. */
const SHOWN: Record<EffectName, readonly number[]> = {
  levelUp: [500023],
  levelUpBehind: [600811],
  newSkill: [600812],
  newSkillBehind: [600813],
  rareFind: [600814],
  rareFindBehind: [600815],
  bossDeath: [600816],
  bossDeathBehind: [600817],
  enemy: [500041],
  friend: [500043],
  whirl: [45010],
  fury: [45023],
  soulRing: [600501, 500343],
  slash: [600101],
  hit: [600102],
  fire: [600103],
  ice: [600104],
  lightning: [600105],
  heal: [600106],
  talisman: [600107],
  stun: [600108],
  meteors: [600109],
  quake: [600110],
  calling: [600111],
  ward: [600112],
  venom: [600113],
  recovery: [600114],
  threat1: [600115],
  threat2: [600116],
  threat3: [600117],
  enemyFlag: [500052],
  freeFlag: [500053],
  ownFlag: [500054],
  petals: [600601],
  glints: [600602],
  attempt: [600801],
  success: [500014, 500011, 500017, 500027, 500096, 500340, 500348],
  failure: [500015],
  dieRoll: [500097],
  greatSuccess: [500013],
  starLit: [500016],
  gemSet: [600802],
  setReached: [500329],
  unlock: [500012],
  rowLit: [600803],
  cellGlow: [500325, 500334, 500301],
  lanternGlow: [500347],
  ready: [500335],
  buttonGlow: [500330, 500004, 500331, 500332, 500333, 500345],
};
/**
 * SHOWN is a Record over EffectName, so an effect without ids does not compile. Object.entries
 * widens the keys to string, which is why the name is cast back.
 */
const effects = Object.entries(SHOWN).map(([key, ids]): ModelSource => {
  const name = key as EffectName;
  const { frames, anchor, tick, size, sharpness }: Effect = EFFECTS[name];
  const draw = (frame: number) => effect(name, frame);
  // The anchor replaces the default foot, because still() spreads the given drawing last.
  const sheets = still({ frames, tick, foot: anchor, draw });
  // The first id names the sheets: soulRing is stored under 600501, and 500343 shows the same
  // pictures.
  return { kind: 'effect', ids, height: 0, sheets, size, sharpness };
});

/** Of nobility, over heads. */
const emblems = SIGNS.map((_, rank): ModelSource => {
  // The place in SIGNS is the rank and also the offset of the id, the first sign being 600901; a
  // sign put in the middle would move the ids of those after it.
  const draw = (frame: number) => emblem(rank, frame);
  // With half the canvas as foot, the emblem is centred on its point instead of standing on it.
  const sheets = still({ frames: FRAMES, tick: 110, foot: [SIZE[0] / 2, SIZE[1] / 2], draw });
  return { kind: 'effect', ids: [600901 + rank], height: 0, sheets, sharpness: 1.5 };
});

/** Of cultivation, when they are full. */
const orbs = Object.entries(ORBS).map(([id, colours]): ModelSource => {
  // The keys of ORBS are the ids themselves; they come out of Object.entries as text, and Number
  // turns them back.
  const draw = (frame: number) => orb(colours, frame);
  const sheets = still({ frames: ORB_FRAMES, tick: 90, foot: [ORB_SIZE / 2, ORB_SIZE / 2], draw });
  return { kind: 'effect', ids: [Number(id)], height: 0, sheets, sharpness: 1.5 };
});

/** The tamed dragon, coiled in its window. */
const dragon: ModelSource = {
  kind: 'effect',
  ids: [500344],
  height: 0,
  sheets: still({
    frames: MONSTER_ACTIONS.stand,
    tick: 200,
    // Facing is fixed at 4, down, since this sheet has a single facing.
    draw: (frame) => boss('dragon', 'stand', frame, 4),
  }),
  size: 1.4,
  sharpness: 1.5,
};

export const lights: readonly ModelSource[] = [...places, ...effects, ...emblems, ...orbs, dragon];
