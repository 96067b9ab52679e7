/** Faces and medals of rankings, which the main interface shows from the first minute on. */
import { heroes } from '../heroes';
import * as m from '../marks';
import type { Drawing, PictureRow, SheetSource } from '../svg';

/** Nobody begins as a taoist: his face is that of a mage, with other eyes and other jewels. */
const colours: Readonly<Record<string, string>> = {
  '9A5CD0': '4CA07C',
  '3F8FD0': '4C9A5C',
  FFF6FA: 'F4FFF0',
  FFB0CE: 'A8DCA0',
  D8588E: '4A9450',
  F0FFF6: 'FFE4D0',
  '7FDDB8': 'E07A50',
  '23806A': '84281A',
};
const asTaoist =
  (figure: Drawing): Drawing =>
  (...size) =>
    figure(...size).replace(/[0-9A-F]{6}/g, (colour) => colours[colour] ?? colour);

const faces = [...heroes.flat(), ...heroes[1]!.map(asTaoist)].map((hero, i): [string, PictureRow] => [
  `face-${i}`,
  [96, 96, null, m.portrait(hero)],
]);

export default {
  step: 2,
  pictures: {
    'rank-1': [60, 42, null, m.rankMedal('gold')],
    'rank-2': [60, 42, null, m.rankMedal('steel')],
    'rank-3': [60, 42, null, m.rankMedal('leather')],
    ...Object.fromEntries(faces),
  },
} satisfies SheetSource;
