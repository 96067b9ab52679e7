/*
 * Checks the assembled list of models against the tables, the game's effect constants and the
 * recipes themselves. Two tests collect the ids that have no model and expect an empty list, so a
 * failure prints just the missing ones. The third calls the recipes and searches their markup for
 * values that went wrong.
 */
import { expect, test } from 'vitest';
import type { DataFileName } from '#src/data/config/DataFileName';
import { EffectConst } from '#src/data/const/EffectConst';
import { SIMPLE_MONSTER } from '#src/data/const/ThingConst';
import { rows } from '../../tables';
import { MODELS, type ModelSource } from '.';

/**
 * The kind counts as well as the id: an id drawn only as an effect does not pass as cloth. Ids are
 * compared as text.
 */
const drawn = (kind: ModelSource['kind']) =>
  new Set(MODELS.filter((model) => model.kind === kind).flatMap(({ ids }) => ids.map(String)));

test('whatever the tables show on a map or on a player has a model', () => {
  const models = (table: DataFileName) => rows(table).map(({ resId }) => String(resId));
  // Place 1 is checked against clothes and 0 against weapons; rows without a resId add nothing.
  const worn = (place: number) =>
    rows('EquipsData').flatMap(({ putSpace, resId }) =>
      putSpace === place && resId ? resId.flat().map(String) : [],
    );

  const own = [`${SIMPLE_MONSTER}`, ...worn(1)];
  const clothes = [...models('NpcData'), ...models('MonsterData'), ...models('CollectData'), ...own];
  expect(clothes.filter((id) => !drawn('cloth').has(id))).toEqual([]);
  expect(worn(0).filter((id) => !drawn('weapon').has(id))).toEqual([]);
});

test('every effect that the game plays by itself is there', () => {
  const unread: number[] = [EffectConst.Auto_Move_Effect, EffectConst.Auto_Fight_Effect];
  const played = Object.values(EffectConst).filter((id) => !unread.includes(id));
  expect(played.filter((id) => !drawn('effect').has(String(id)))).toEqual([]);
});

test('the last frame of every action can be drawn from every side', () => {
  // A lookup past the end of a list does not throw but leaves NaN or undefined in the markup, and
  // the last frame is the likeliest to reach too far.
  for (const { kind, ids, sheets } of MODELS)
    for (const [action, { frames, facings, draw }] of sheets.flatMap((sheet) => [...sheet]))
      for (let facing = 0; facing < facings; facing++)
        expect(draw(frames - 1, facing), `${kind} ${ids[0]}, action ${action}`).not.toMatch(/NaN|undefined/);
});
