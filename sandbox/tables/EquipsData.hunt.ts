/** Equipment of former lives: finds of the treasure hunt, which are worn after many rebirths or sold back. */
import type { TableProgram } from '../tables';
import { PIECES, pointsOf } from './EquipsData';

/** Rebirths that it asks for, its name, and how it looks. */
export const RELICS = [
  [21, '青冥', 5, 'jade'],
  [24, '沧溟', 5, 'azure'],
  [27, '紫府', 6, 'violet'],
  [30, '焚天', 6, 'cinnabar'],
  [33, '曜日', 7, 'gold'],
  [36, '混元', 8, 'cream'],
] as const;

/** Those above nobody takes as a gift. The others bring less than the hunt has cost. */
const LAST_GIVEN = 35;

const ACCESSORIES = ['necklace', 'bracer', 'glove', 'ring', 'band'];
export const isAccessory = (icon: string): boolean => ACCESSORIES.includes(icon);
export const relicOf = (lives: number, no: string): string => `XL${lives}${no}`;

export default {
  rows: RELICS.flatMap(([lives, name, quality, material], i) =>
    PIECES.map(({ no, place, kind, icon, gives, ...piece }) => {
      const [first, second] = Object.entries(gives).map(([attribute, value]) => [
        attribute,
        [value].flat().map((one) => one * (260 + 60 * i)),
      ]);
      return {
        itemId: relicOf(lives, no), name: `${name}${kind}`, quality, itemLv: 10 + i, type_str: kind,
        // Clothes and weapons of all of them are those of the reborn.
        iconId: `${place > 1 ? material : 'reborn'}-${icon}`, typeMain: 0, typeTwo: place + 1, putSpace: place, otherIndex: [15],
        needZSLv: lives, classify: '9', discard: 1,
        donate: lives > LAST_GIVEN ? null : pointsOf(place, 20 * lives),
        needJob: 'job' in piece ? piece.job : null,
        mainAttr_0: first![0], mainAttr_0Pars: first![1],
        mainAttr_1: second![0], mainAttr_1Pars: second![1],
        resId: place > 1 ? null : [1020, 1030, 1040].map((look) => (place ? [look + 100, look] : [look + 200, look + 200])),
      };
    }),
  ),
} satisfies TableProgram;
