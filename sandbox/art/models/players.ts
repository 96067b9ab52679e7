/** Clothes and weapons of players, with everything that players do. */
import { ActionType } from '#src/data/const/ThingConst';
import { Seated } from '#src/data/files/modelFile';
import { FASHION_ARMS } from '../figures/arms';
import { FASHIONS, type Look, PLAIN } from '../figures/outfits';
import { cloth } from '../figures/person';
import { arm, outfit, SETS, TRADES } from '../figures/sets';
import { ACTIONS, type Action, type Moment, SEAT, type Sex } from '../figures/skeleton';
import { FOOT } from '../figures/space';
import { type Weapon, weapon } from '../figures/weapons';
import { type ModelSource, PERSON, PERSON_HEIGHT, type SheetSource } from './source';

const { Stand, WALK, RUN, YINCHANG, INJURY, DIE, ATTACK, ATTACK1 } = ActionType;

/** What players do, by sheet. How somebody stands is seen first, so it waits for nothing else. */
const PLAYS: readonly (readonly [number, Action, tick: number][])[] = [
  [[Stand, 'stand', 220]],
  [[RUN, 'run', 56]],
  [[WALK, 'walk', 56]],
  [
    [ATTACK, 'strike', 90],
    [ATTACK1, 'cast', 100],
  ],
  [
    [YINCHANG, 'gather', 240],
    [INJURY, 'hit', 120],
    [DIE, 'die', 130],
  ],
  [[Seated.Stand, 'rideStand', 400]],
  [[Seated.Move, 'rideRun', 75]],
];

/** Who sits is raised by the mount's height when he is shown. */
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

export const players: readonly ModelSource[] = [...sets, ...wardrobe];
