/** What grows in stages and is seen beside a player: mounts and wings. */
import { ActionType } from '#src/data/const/ThingConst';
import { MOUNTS, mount } from '../figures/mounts';
import { ACTIONS, type Action, SEAT } from '../figures/skeleton';
import { FOOT } from '../figures/space';
import { BEATS, WINGS, wings } from '../figures/wings';
import { type Drawing, type ModelSource, PERSON, still } from './source';

/** Windows show figures at twice the size in which they are drawn, and what floats beside them at this height above their feet. */
export const LARGE = 2;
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
      foot: [FOOT[0], FOOT[1] - SEAT],
      draw: (frame, dir) => mount(kind, front, { action, frame, dir }),
    });
    const sheet = new Map([
      [ActionType.Stand, ride('rideStand')],
      [ActionType.WALK, ride('rideRun')],
    ]);
    const height = Math.round(SEAT * PERSON.size);
    return { kind: front ? 'mountu' : 'mountd', ids: [1401 + i], height, sheets: [sheet], ...PERSON };
  }),
);

export const looks: readonly ModelSource[] = [...pinions, ...mounts];
