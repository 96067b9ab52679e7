/** Monster cards: `micon`, `kicon` and `name_icon` of their table, and the names of their ranks. */
import { golden } from '../../resources/images/gilt';
import { inked } from '../../resources/images/pen';
import { type Drawing, drawn } from '../../resources/images/svg';
import { inColours, inShades } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import { face, frame, icon, name as nameOf, PLACES, type Place } from '../art/cards';
import { BOSSES, type Boss, boss } from '../art/figures/bosses';
import { MONSTERS, type Monster, monster } from '../art/figures/monsters';
import { PEOPLE, townsman } from '../art/figures/people';
import type { Files } from '../content';
import { CARDS, RANKS } from '../tables/GameTuJianData';

/**
 * The figure `fox` answers to the name "guide" here; "fox" itself is no longer found among the
 * people.
 */
const { fox: guide, ...others } = PEOPLE;
const people = { guide, ...others };
const FRONT = 4;

/**
 * People go before bosses and bosses before monsters, should a name occur twice. `Object.hasOwn`
 * keeps inherited names such as "constructor" from passing as figures. An unknown name gives
 * undefined.
 */
function figure(who: string): string | undefined {
  if (Object.hasOwn(people, who))
    return townsman(people[who as keyof typeof people], { frame: 0, dir: FRONT });
  if (Object.hasOwn(BOSSES, who)) return boss(who as Boss, 'stand', 0, FRONT);
  return Object.hasOwn(MONSTERS, who) ? monster(who as Monster, 'stand', 0, FRONT) : undefined;
}

/**
 * Takes "figure-place". Both halves must be known, otherwise the result is undefined; anything
 * after a second "-" is ignored.
 */
function faceOf(text: string): string | undefined {
  const [who = '', place = ''] = text.split('-');
  const picture = Object.hasOwn(PLACES, place) && figure(who);
  return picture ? face(picture, place as Place) : undefined;
}

/** As things in a bag. */
export const cardIcons: Readonly<Record<string, Drawing>> = Object.fromEntries(
  CARDS.map((card) => [`card-${card.id}`, () => icon(faceOf(card.face)!, card.rank)]),
);

/** By what stands before the first "-". */
const painters: Readonly<Record<string, (rest: string) => Promise<Buffer> | undefined>> = {
  face: (text) => {
    const picture = faceOf(text);
    return picture ? inShades(rasterise(picture)) : undefined;
  },
  frame: (rank) => {
    const picture = frame(Number(rank));
    return picture ? inColours(rasterise(picture)) : undefined;
  },
  // Nothing is looked up here, unlike for faces and frames: whatever text follows "name-" is
  // handed on to be drawn.
  name: (text) => inColours(rasterise(nameOf(text))),
};

export default {
  'images/tujian/:name.png': ({ name }) => {
    // Only the first "-" separates the painter: "face-nobody-fire" becomes "face" and
    // "nobody-fire", joined again because `faceOf` splits it once more.
    const [kind = '', ...rest] = name!.split('-');
    if (Object.hasOwn(painters, kind)) return painters[kind]!(rest.join('-'));
    // Ranks count from 1, so "tujian_rank2" reads `RANKS[1]`. A name that does not match turns
    // into NaN and finds no rank, just as a number past the end does, and both end as undefined.
    const rank = RANKS[Number(/^tujian_rank(\d+)$/.exec(name!)?.[1]) - 1];
    if (!rank) return undefined;
    return inColours(rasterise(drawn(inked(golden(`${rank}图鉴`, 110, 30, 40)), 220, 60)));
  },
} satisfies Files;
