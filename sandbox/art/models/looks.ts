/** What grows in stages and is seen beside a player; `ladders.ts` gives the ids. */
import { ActionType } from '#src/data/const/ThingConst';
import { gourd, lamp, tower } from '../effects/artifacts';
import { blaze, clover, heaven } from '../effects/footprints';
import { sovereign, twins, willow } from '../effects/swords';
import { MOUNTS, mount, unridden } from '../figures/mounts';
import { PETS, pet } from '../figures/pets';
import { PINIONS } from '../figures/pinions';
import { ACTIONS, type Action } from '../figures/skeleton';
import { FOOT } from '../figures/space';
import { BEATS, wings } from '../figures/wings';
import { LADDERS } from '../ladders';
import { type Point, svg } from '../pen';
import { type Drawing, type ModelSource, PERSON, still } from './source';

const { Stand, WALK } = ActionType;
/** Windows show figures at twice the size in which they are drawn, and what floats beside them at this height above their feet. */
const LARGE = { size: 2, sharpness: 1 } as const;
/**
 * Measured in the window, after doubling; it has to be divided by LARGE.size before it is used on
 * the canvas.
 */
const LARGE_HEIGHT = 250;
/** Character windows ask for the large form of wings and artifacts under an id that is lower by this. */
const BESIDE = 100;

/**
 * Each picture is one stage, and its index is added to the first ids of the ladder, so the order
 * of PINIONS must follow the stages.
 */
const pinions = PINIONS.flatMap((picture, i): ModelSource[] => {
  const [id, page] = [LADDERS.wing.res + i, LADDERS.wing.page + i];
  const draw = (frame: number, dir: number) => wings(picture, { frame, dir });
  const beat = { frames: BEATS, tick: 110, facings: 5 as const, draw };
  // 250 shown points are 125 drawn ones. With the foot moved up by that much, the wings fit a
  // figure when they are placed 250 above its feet.
  const raised = [FOOT[0], FOOT[1] - LARGE_HEIGHT / LARGE.size];
  // The sharpness comes after PERSON so that 1.2 wins over its 1.5.
  const worn = { height: 0, sheets: still(beat), ...PERSON, sharpness: 1.2 };
  return [
    { kind: 'effect', ids: [id], ...worn },
    { kind: 'wing', ids: [id], ...worn },
    { kind: 'effect', ids: [page], height: 0, sheets: still({ ...beat, foot: raised }), ...LARGE },
  ];
});

const mounts = (Object.keys(MOUNTS) as (keyof typeof MOUNTS)[]).flatMap((kind, i): ModelSource[] => {
  const { seat, sharpness } = MOUNTS[kind];
  // The two parts of a mount share id, foot and height and differ only in kind and in what is
  // drawn; a change to one alone would pull them apart.
  const part = (front: boolean): ModelSource => {
    const ride = (action: Action): Drawing => ({
      frames: ACTIONS[action],
      tick: action === 'rideStand' ? 400 : 75,
      facings: 5,
      foot: [FOOT[0], FOOT[1] - seat],
      draw: (frame, dir) => mount(kind, front, { action, frame, dir }),
    });
    // Two maps make two sheets, so standing can be shown without loading the run.
    const sheets = [new Map([[Stand, ride('rideStand')]]), new Map([[WALK, ride('rideRun')]])];
    // The seat is in drawn points and the height in shown ones: a seat of 30 gives 40 at PERSON's
    // 4/3.
    const height = Math.round(seat * PERSON.size);
    const ids = [LADDERS.mount.res + i];
    return { kind: front ? 'mountu' : 'mountd', ids, height, sheets, ...PERSON, sharpness };
  };
  const alone = still({ frames: 2, tick: 400, draw: (frame) => unridden(kind, frame) });
  // Added up in drawn points and then doubled: a seat of 30 gives (30 + 62) * 2 = 184.
  const high = (seat + 62) * LARGE.size;
  return [
    part(false),
    part(true),
    { kind: 'mountd', ids: [LADDERS.mount.page + i], height: high, sheets: alone, ...LARGE },
  ];
});

const NEAR = { size: 2.5, sharpness: 1 };
/**
 * Before enlargement; the window multiplies by NEAR.size, so the rabbit's 56 becomes 140. A new
 * pet does not compile without its height.
 */
const HEIGHTS: Record<keyof typeof PETS, number> = { rabbit: 56, panda: 60, phoenix: 84 };
const pets = (Object.keys(PETS) as (keyof typeof PETS)[]).flatMap((kind, i): ModelSource[] => {
  const moves = (action: 'stand' | 'walk', frames: number, tick: number): Drawing => ({
    frames,
    tick,
    facings: 5,
    foot: FOOT,
    draw: (frame, dir) => pet(kind, action, frame, dir),
  });
  // Unlike those of the mounts, both actions share one sheet and are loaded together.
  const sheet = new Map([
    [Stand, moves('stand', 4, 220)],
    [WALK, moves('walk', 6, 75)],
  ]);
  const height = HEIGHTS[kind];
  // The window needs one side only: what follows the spread replaces the five facings by one and
  // fixes the direction at 3, down-right.
  const alone = new Map([
    [
      Stand,
      {
        ...moves('stand', 4, 220),
        facings: 1 as const,
        draw: (frame: number) => pet(kind, 'stand', frame, 3),
      },
    ],
  ]);
  return [
    { kind: 'cloth', ids: [LADDERS.pet.res + i], height, sheets: [sheet] },
    { kind: 'cloth', ids: [LADDERS.pet.page + i], height: height * NEAR.size, sheets: [alone], ...NEAR },
  ];
});

type Paint = (t: number) => string;
const MIDDLE = [120, 120];
const floating = (
  id: number,
  paint: Paint,
  foot: Point,
  size?: Pick<ModelSource, 'size' | 'sharpness'>,
): ModelSource => {
  // t runs from 0 to 11/12 and never reaches 1, where a closed cycle would show its first frame
  // twice.
  const sheets = still({ frames: 12, tick: 100, foot, draw: (frame) => svg(paint(frame / 12)) });
  return { kind: 'effect', ids: [id], height: 0, sheets, sharpness: 1.5, ...size };
};
const PAGE = { size: 1.5, sharpness: 1 };
const swords = [willow, twins, sovereign].map((paint, i) =>
  floating(LADDERS.sword.res + i, paint, MIDDLE, PAGE),
);
/**
 * The foot shifts a picture against its point: 154 is 34 below MIDDLE, so the artifact floats 34
 * higher; 186 is 66 to the right, so the large form lies 66 further left, 132 once doubled.
 */
const artifacts = [gourd, lamp, tower].flatMap((paint, i) => [
  floating(LADDERS.artifact.res + i, paint, [120, 154]),
  floating(LADDERS.artifact.res + i - BESIDE, paint, [186, 120], LARGE),
  floating(LADDERS.artifact.page + i, paint, MIDDLE, PAGE),
]);

const footprints = [clover, blaze, heaven].map((paint, i): ModelSource => {
  // Taken in the middle of each frame, t goes from 0.05 to 0.95 and leaves out both ends of the
  // movement.
  const draw = (frame: number) => svg(paint((frame + 0.5) / 10), 112, 84);
  const sheets = still({ frames: 10, tick: 70, foot: [56, 46], draw });
  return { kind: 'effect', ids: [LADDERS.footprint.res + i], height: 0, sheets, sharpness: 1.5 };
});

export const looks: readonly ModelSource[] = [
  ...pinions,
  ...mounts,
  ...pets,
  ...swords,
  ...artifacts,
  ...footprints,
];
