/** Every model of the sample world: its id in the tables, its actions, and the recipe that draws their frames. */

import { ActionType } from '#src/data/const/ThingConst';
import { Seated } from '#src/data/files/modelFile';
import { EFFECTS, type EffectName, effect } from './effects';
import { FASHION_ARMS } from './figures/arms';
import { MONSTERS, type Monster, monster } from './figures/monsters';
import { MONSTER_ACTIONS, type MonsterAction } from './figures/monsters/common';
import { MOUNTS, mount } from './figures/mounts';
import { FASHIONS, type Look, PLAIN } from './figures/outfits';
import { PEOPLE, townsman } from './figures/people';
import { cloth } from './figures/person';
import { arm, outfit, SETS, TRADES } from './figures/sets';
import { ACTIONS, type Action, type Moment, SEAT, type Sex } from './figures/skeleton';
import { FOOT } from './figures/space';
import { drop, type Growth, growth, portal } from './figures/things';
import { type Weapon, weapon } from './figures/weapons';
import { BEATS, WINGS, wings } from './figures/wings';
import type { Point } from './pen';

export interface Drawing {
  readonly frames: number;
  /** Milliseconds of one frame. */
  readonly tick: number;
  /** 5: up, up-right, right, down-right, down; or 1 for all. */
  readonly facings: 1 | 5;
  /** The point of the canvas that stands on the ground. */
  readonly foot: Point;
  draw(frame: number, facing: number): string;
}

/** Actions whose frames lie in one sheet: what is not needed is not loaded. */
export type SheetSource = ReadonlyMap<number, Drawing>;

export interface ModelSource {
  readonly kind: 'cloth' | 'weapon' | 'wing' | 'mountd' | 'mountu' | 'effect';
  /** Several ids may show the same; the first one names the sheets. */
  readonly ids: readonly number[];
  readonly height: number;
  readonly sheets: readonly SheetSource[];
  /** Larger than it is drawn. */
  readonly size?: number;
  /** Pixels for a point; 2 where nothing is said. */
  readonly sharpness?: number;
}

const { Stand, WALK, RUN, YINCHANG, INJURY, DIE, ATTACK, ATTACK1 } = ActionType;
/** People are drawn small, beside trees and houses that would dwarf them. */
const PERSON = { size: 4 / 3, sharpness: 1.5 } as const;
const PERSON_HEIGHT = Math.round(112 * PERSON.size);

/** What players do, by sheet: moving, fighting, the rest, riding. */
const PLAYS: readonly (readonly [number, Action, tick: number][])[] = [
  [
    [Stand, 'stand', 220],
    [WALK, 'walk', 56],
    [RUN, 'run', 56],
  ],
  [
    [ATTACK, 'strike', 90],
    [ATTACK1, 'cast', 100],
  ],
  [
    [YINCHANG, 'gather', 240],
    [INJURY, 'hit', 120],
    [DIE, 'die', 130],
  ],
  [
    [Seated.Stand, 'rideStand', 400],
    [Seated.Move, 'rideRun', 75],
  ],
];

/** Who sits, and what carries him, is raised by the mount's height when it is shown. */
const SADDLE = [FOOT[0], FOOT[1] - SEAT];

function played(draw: (moment: Moment) => string): SheetSource[] {
  return PLAYS.map(
    (plays) =>
      new Map(
        plays.map(([id, action, tick]) => [
          id,
          {
            frames: ACTIONS[action],
            tick,
            facings: 5,
            foot: action.startsWith('ride') ? SADDLE : FOOT,
            draw: (frame, dir) => draw({ action, frame, dir }),
          },
        ]),
      ),
  );
}

const still = (drawing: Omit<Drawing, 'foot' | 'facings'> & Partial<Drawing>): SheetSource[] => [
  new Map([[Stand, { facings: 1, foot: FOOT, ...drawing }]]),
];

/** The saint of the character window looks like a man in festive clothes. */
const SAINT = 1403;
const SAINT_LIKE = 1141;

/** What rises above the head from rank to rank, in points of the picture; the name plate stands higher. */
const CREST = [0, 0, 10, 40, 40];
/** The fuller a picture is, the less one sees of its pixels. */
const SHARPNESS = [1.5, 1.5, 1.5, 1.2, 1];

/** Women and, 100 more, men. */
function dressed(id: number, look: Look, rank = 0): ModelSource[] {
  return (['female', 'male'] as Sex[]).map((sex, i) => {
    const own = id + i * 100;
    return {
      ...PERSON,
      kind: 'cloth',
      ids: own === SAINT_LIKE ? [own, SAINT] : [own],
      height: PERSON_HEIGHT + CREST[rank],
      sheets: played((m) => cloth(look, sex, m)),
      sharpness: SHARPNESS[rank],
    };
  });
}

function armed(id: number, arm: Weapon): ModelSource {
  return { kind: 'weapon', ids: [id], height: 0, sheets: played((m) => weapon(arm, m)), ...PERSON };
}

/** Sets follow one another, ten ids for each trade: warriors have 1011 to 1020 and swords 1211 to 1220. */
const sets = TRADES.flatMap((trade, i) =>
  SETS.flatMap((set, step) => [
    ...dressed(1011 + i * 10 + step, outfit(trade, set), set.rank),
    armed(1211 + i * 10 + step, arm(trade, set)),
  ]),
);
const wardrobe = [
  ...dressed(1001, PLAIN),
  ...FASHIONS.flatMap((look, i) => dressed(1041 + i, look)),
  ...FASHION_ARMS.map((one, i) => armed(1201 + i, one)),
];

/** Windows show figures at twice the size in which they are drawn, and what floats beside them at this height above their feet. */
const LARGE = 2;
const LARGE_HEIGHT = 250;

/** Wings are played as effects; windows ask for the large form under an id that is lower by 100. */
const pinions = Object.values(WINGS).flatMap((picture, i): ModelSource[] => {
  const beat = {
    frames: BEATS,
    tick: 110,
    facings: 5 as const,
    draw: (frame: number, dir: number) => wings(picture, { frame, dir }),
  };
  const raised = [FOOT[0], FOOT[1] - LARGE_HEIGHT / LARGE];
  return [
    { kind: 'effect', ids: [1301 + i], height: 0, sheets: still(beat), ...PERSON },
    { kind: 'wing', ids: [1301 + i], height: 0, sheets: still(beat), ...PERSON },
    {
      kind: 'effect',
      ids: [1201 + i],
      height: 0,
      sheets: still({ ...beat, foot: raised }),
      size: LARGE,
      sharpness: 1,
    },
  ];
});

const mounts = (Object.keys(MOUNTS) as (keyof typeof MOUNTS)[]).flatMap((kind, i) =>
  [false, true].map((front): ModelSource => {
    const ride = (action: Action): Drawing => ({
      frames: ACTIONS[action],
      tick: action === 'rideStand' ? 400 : 75,
      facings: 5,
      foot: SADDLE,
      draw: (frame, dir) => mount(kind, front, { action, frame, dir }),
    });
    const sheet = new Map([
      [Stand, ride('rideStand')],
      [WALK, ride('rideRun')],
    ]);
    const height = Math.round(SEAT * PERSON.size);
    return { kind: front ? 'mountu' : 'mountd', ids: [1401 + i], height, sheets: [sheet], ...PERSON };
  }),
);

/** Id, height and size. */
const BEASTS: Record<Monster, readonly [id: number, height: number, size?: number]> = {
  lantern: [2001, 82],
  fox: [2002, 78],
  bamboo: [2003, 90],
  wolf: [2004, 72],
  ghost: [2005, 104],
  snake: [2006, 82],
  bat: [2007, 88],
  golem: [2101, 140, 1.3],
  tiger: [2102, 144],
};
const MONSTER_PLAYS: readonly [number, MonsterAction, tick: number][] = [
  [Stand, 'stand', 200],
  [WALK, 'walk', 80],
  [ATTACK, 'strike', 110],
  [INJURY, 'hit', 200],
  [DIE, 'die', 140],
];
const monsters = (Object.keys(MONSTERS) as Monster[]).map((kind): ModelSource => {
  const [id, height, size] = BEASTS[kind];
  const drawings = MONSTER_PLAYS.map(([play, action, tick]): [number, Drawing] => {
    const draw = (frame: number, dir: number) => monster(kind, action, frame, dir);
    return [play, { frames: MONSTER_ACTIONS[action], tick, facings: 5, foot: FOOT, draw }];
  });
  const sheets = [drawings.slice(0, 2), drawings.slice(2)];
  return { kind: 'cloth', ids: [id], height, size, sheets: sheets.map((part) => new Map(part)) };
});

/** The pet that fetches drops is a young tiger. */
const cub: ModelSource = { ...monsters.at(-1)!, ids: [1401], height: 66, size: 0.45 };

const TOWNSPEOPLE: Record<keyof typeof PEOPLE, number> = {
  elder: 3001,
  fox: 3002,
  merchant: 3003,
  physician: 3004,
  smith: 3005,
  captain: 3006,
  seller: 3007,
};
const people = Object.entries(TOWNSPEOPLE).map(([name, id]): ModelSource => {
  const draw = (frame: number, dir: number) => townsman(PEOPLE[name as keyof typeof PEOPLE], { frame, dir });
  const sheets = still({ frames: 4, tick: 240, facings: 5, draw });
  return { kind: 'cloth', ids: [id], height: PERSON_HEIGHT, sheets, ...PERSON };
});

const GROWTHS: Record<Growth, readonly [id: number, height: number]> = {
  herb: [4001, 52],
  lotus: [4002, 56],
  ore: [4003, 64],
  fruit: [4004, 44],
};
const growths = Object.entries(GROWTHS).map(([kind, [id, height]]): ModelSource => {
  const draw = (frame: number) => growth(kind as Growth, frame);
  return { kind: 'cloth', ids: [id], height, sheets: still({ frames: 4, tick: 260, draw }) };
});

const lights: ModelSource[] = [
  { kind: 'effect', ids: [409001], height: 0, sheets: still({ frames: 8, tick: 110, draw: portal }) },
  { kind: 'effect', ids: [600001], height: 0, sheets: still({ frames: 8, tick: 110, draw: drop }) },
];

/** Ids that the game knows by itself come first; 6001xx are free for the tables of skills, buffs and fashions. */
const SHOWN: Record<EffectName, readonly number[]> = {
  levelUp: [500023],
  enemy: [500041],
  friend: [500043],
  whirl: [45010],
  fury: [45023],
  soulRing: [600501, 500343],
  artifact: [600301],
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
  footprint: [600401],
  petals: [600601],
  glints: [600602],
  success: [500014, 500011, 500012, 500013, 500016, 500017, 500027, 500096, 500097, 500340, 500348],
  failure: [500015],
  cellGlow: [500325, 500334],
  lanternGlow: [500347],
  ready: [500335],
  buttonGlow: [500330, 500004, 500331, 500332, 500333, 500345],
};
const effects = Object.entries(SHOWN).map(([key, ids]): ModelSource => {
  const name = key as EffectName;
  const { frames, anchor, loop } = EFFECTS[name];
  const draw = (frame: number) => effect(name, frame);
  const sheets = still({ frames, tick: loop ? 100 : 70, foot: anchor, draw });
  // Lights have no edges that could look blurred.
  return { kind: 'effect', ids, height: 0, sheets, sharpness: 1.5 };
});

/** The artifact's large form floats beside the head. */
const largeArtifact: ModelSource = {
  kind: 'effect',
  ids: [600201],
  height: 0,
  sheets: still({
    frames: EFFECTS.artifact.frames,
    tick: 100,
    foot: [EFFECTS.artifact.anchor[0] + 66, EFFECTS.artifact.anchor[1]],
    draw: (frame) => effect('artifact', frame),
  }),
  size: LARGE,
  sharpness: 1,
};

export const MODELS: readonly ModelSource[] = [
  ...sets,
  ...wardrobe,
  ...pinions,
  ...mounts,
  ...monsters,
  cub,
  ...people,
  ...growths,
  ...lights,
  ...effects,
  largeArtifact,
];
