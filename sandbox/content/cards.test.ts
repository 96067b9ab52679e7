/*
 * Asks the card pictures for every name that the card table uses, so a row without a drawing fails
 * here.
 */
import { expect, test } from 'vitest';
import { rows } from '../tables';
import cards from './cards';

test('every card of the collection is drawn', async () => {
  const picture = cards['images/tujian/:name.png'];
  const names = rows('GameTuJianData').flatMap(({ micon, kicon, name_icon, rank }) => {
    return [micon, kicon, name_icon, `tujian_rank${rank}`];
  });
  // The set drops names that several rows share.
  const there = await Promise.all([...new Set(names)].map(async (name) => [name, await picture({ name })]));
  expect(there.filter(([, drawn]) => !drawn)).toEqual([]);
  expect(await picture({ name: 'face-nobody-fire' })).toBeUndefined();
});
