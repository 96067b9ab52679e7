/** Whatever stands on the maps besides players: monsters, bosses, townspeople, altars, and things to gather. */
import { ActionType } from '#src/data/const/ThingConst';
import { BOSSES, type Boss, boss } from '../figures/bosses';
import { altar } from '../figures/fixtures/altar';
import { cart } from '../figures/fixtures/cart';
import { flag } from '../figures/fixtures/flag';
import { HOLDERS, type Holder } from '../figures/fixtures/holders';
import { type Monster, monster } from '../figures/monsters';
import { MONSTER_ACTIONS, type MonsterAction, motion } from '../figures/monsters/common';
import { paper } from '../figures/monsters/paper';
import { PEOPLE, townsman } from '../figures/people';
import { ANGLES, camera, FOOT } from '../figures/space';
import { type Growth, growth } from '../figures/things';
import { svg } from '../pen';
import { type Drawing, type ModelSource, PERSON, PERSON_HEIGHT, still } from './source';

const { Stand, WALK, ATTACK, INJURY, DIE } = ActionType;
/**
 * Ties the number under which an action is looked up to the name by which it is drawn, with the
 * tick of its frames. Its order is also the order within each sheet.
 */
const PLAYS: readonly [number, MonsterAction, tick: number][] = [
  [Stand, 'stand', 200],
  [WALK, 'walk', 80],
  [ATTACK, 'strike', 110],
  [INJURY, 'hit', 200],
  [DIE, 'die', 140],
];

/**
 * Height, size and sharpness pass through to the model unchanged; the fields added here only steer
 * how the sheets are built.
 */
interface Kind extends Pick<ModelSource, 'height' | 'size' | 'sharpness'> {
  readonly id: number;
  /** What it never does. */
  readonly not?: readonly MonsterAction[];
  readonly facings?: 1 | 5;
}

/** Moving and resting lie in one sheet, fighting in another. */
function creature(
  { id, not = [], facings = 5, ...size }: Kind,
  draw: (action: MonsterAction, frame: number, dir: number) => string,
): ModelSource {
  // The list says which actions belong in the sheet, and what the creature never does is then left
  // out. With 'walk' and 'strike' excluded, the first sheet holds only Stand, and the second
  // INJURY and DIE.
  const sheet = (actions: readonly MonsterAction[]) =>
    new Map(
      PLAYS.filter(([, action]) => actions.includes(action) && !not.includes(action)).map(
        ([play, action, tick]): [number, Drawing] => [
          play,
          {
            frames: MONSTER_ACTIONS[action],
            tick,
            facings,
            foot: FOOT,
            // The action is bound here, so whoever plays the drawing passes only frame and
            // direction.
            draw: (frame, dir) => draw(action, frame, dir),
          },
        ],
      ),
    );
  return {
    kind: 'cloth',
    ids: [id],
    ...size,
    sheets: [sheet(['stand', 'walk']), sheet(['strike', 'hit', 'die'])],
  };
}

/** They stand eye to eye with players. */
const MANLIKE = { size: 1.4, sharpness: 1.2 } as const;
/**
 * The record type demands an entry for every monster, so a new one without id and height does not
 * compile. The ghoul, with the shared values spread in, becomes height 168, size 1.4, sharpness
 * 1.2.
 */
const BEASTS: Record<Monster, Kind> = {
  lantern: { id: 2001, height: 82 },
  fox: { id: 2002, height: 78 },
  bamboo: { id: 2003, height: 90 },
  wolf: { id: 2004, height: 96, size: 1.2, sharpness: 1.5 },
  ghost: { id: 2005, height: 104 },
  snake: { id: 2006, height: 82 },
  bat: { id: 2007, height: 88 },
  ghoul: { id: 2008, height: 168, ...MANLIKE },
  yaksha: { id: 2009, height: 176, ...MANLIKE },
  demon: { id: 2010, height: 176, ...MANLIKE },
  servant: { id: 2011, height: 150, size: 1.25, sharpness: 1.2 },
  shade: { id: 2012, height: 108, size: 1.35, sharpness: 1.5 },
  wraith: { id: 2013, height: 150, size: 1.35, sharpness: 1.2 },
  golem: { id: 2101, height: 140, size: 1.3 },
  tiger: { id: 2102, height: 144 },
  wolfKing: { id: 2103, height: 190, size: 2.3, sharpness: 1 },
  batKing: { id: 2104, height: 216, size: 2.4, sharpness: 1 },
};
/**
 * Kept by name rather than as a list, because the pet below is made from the tiger's entry. It
 * takes over the tiger's sheets as they are, so a change to the tiger's drawings shows in the pet
 * too.
 */
const monsters = Object.fromEntries(
  Object.entries(BEASTS).map(([kind, beast]) => [
    kind,
    creature(beast, (action, frame, dir) => monster(kind as Monster, action, frame, dir)),
  ]),
) as Record<Monster, ModelSource>;

/** All of them look like this to whoever wants them simple. */
const simple = creature({ id: 5000, height: 96, facings: 1 }, paper);

/** The pet that fetches drops is a young tiger. */
const cub: ModelSource = { ...monsters.tiger, ids: [1401], height: 66, size: 0.45 };

/** Larger ones would not fit into a sheet. */
const GREAT = { size: 1.7, sharpness: 1 } as const;
/**
 * An entry without a size gets the shared 1.7. Ids are written out and need not follow the order
 * of the entries, as the last two show.
 */
const GREAT_ONES: Record<Boss, Kind> = {
  ox: { id: 2111, height: 261 },
  ninetails: { id: 2112, height: 290 },
  dragon: { id: 2113, height: 290 },
  judge: { id: 2114, height: 284 },
  lanternKeeper: { id: 2115, height: 306 },
  tortoise: { id: 2116, height: 290 },
  // Where it stands it has grown.
  goldenTree: { id: 2117, height: 304, not: ['walk'] },
  demonGeneral: { id: 2118, height: 300 },
  nian: { id: 2119, height: 310 },
  phoenix: { id: 2125, height: 310 },
  whiteTiger: { id: 2126, height: 220, size: 2.4 },
  redTiger: { id: 2128, height: 172, size: 1.9 },
  qilin: { id: 2127, height: 260, size: 2.4 },
};
/**
 * The shared values are spread first so that a boss's own win: the redTiger ends with size 1.9 but
 * keeps sharpness 1, while the ox has 1.7 and 1.
 */
const bosses = (Object.keys(BOSSES) as Boss[]).map((kind) =>
  creature({ ...GREAT, ...GREAT_ONES[kind] }, (action, frame, dir) => boss(kind, action, frame, dir)),
);

/** Nobody's, the own guild's and another's follow one another. */
const held = (Object.keys(HOLDERS) as Holder[]).flatMap((holder, i): ModelSource[] => {
  // Ids are counted from the order of the holders' keys, so reordering those would swap the
  // altars, and the flags at 4011 and after with them. Only 2121 to 2123 are free here, since 2124
  // is the wagon's.
  const stands: Kind = {
    id: 2121 + i,
    height: 215,
    size: 1.5,
    sharpness: 1,
    facings: 1,
    not: ['walk', 'strike'],
  };
  // Made once for each holder and then asked for every frame, whereas the altar below is built
  // anew at each draw.
  const planted = flag(holder);
  const wave = { frames: 6, tick: 120, draw: (frame: number) => svg(planted(frame)) };
  return [
    creature(stands, (action, frame) => svg(altar(holder)(motion(action, frame)))),
    { kind: 'cloth', ids: [4011 + i], height: 205, sheets: still(wave), size: 1.4, sharpness: 1.2 },
  ];
});
/**
 * The ids must come after the spread, or the single id set by creature would replace both. It has
 * no strike but does walk, and its direction picks the camera angle from which the cart is drawn.
 */
const wagon: ModelSource = {
  ...creature({ id: 2124, height: 215, size: 1.3, sharpness: 1.2, not: ['strike'] }, (action, frame, dir) =>
    svg(cart(camera(ANGLES[dir]), motion(action, frame))),
  ),
  // The second one is named by the window in which guilds take it.
  ids: [2124, 5740],
};

/**
 * Keyed by the figures themselves, so adding a person there without an id here does not compile.
 */
const TOWNSPEOPLE: Record<keyof typeof PEOPLE, number> = {
  elder: 3001,
  fox: 3002,
  merchant: 3003,
  physician: 3004,
  smith: 3005,
  captain: 3006,
  seller: 3007,
  gatekeeper: 3008,
  towerKeeper: 3009,
  slayer: 3010,
  gemEnvoy: 3011,
  hostess: 3012,
  storekeeper: 3013,
  porter: 3014,
  moonEnvoy: 3015,
  marshal: 3016,
  herald: 3017,
  sender: 3018,
  receiver: 3019,
};
/**
 * Townspeople have one looping drawing instead of a set of actions, so they bypass creature. They
 * still turn to five sides.
 */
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
  chest: [4005, 52],
  statue: [4006, 180],
};
const growths = Object.entries(GROWTHS).map(([kind, [id, height]]): ModelSource => {
  // Takes no direction, as these things look the same from everywhere.
  const draw = (frame: number) => growth(kind as Growth, frame);
  return { kind: 'cloth', ids: [id], height, sheets: still({ frames: 4, tick: 260, draw }) };
});

/**
 * Object.values drops the monsters' names here, as only the models themselves are needed from now
 * on.
 */
export const creatures: readonly ModelSource[] = [
  ...Object.values(monsters),
  simple,
  cub,
  ...bosses,
  ...held,
  wagon,
  ...people,
  ...growths,
];
