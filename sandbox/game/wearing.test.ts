/** Who may wear something reads so in its tooltip, is offered it and can put it on; nobody else. */
import { expect, test } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { isGrownFor, suitsJob } from '#src/data/needs';
import { GlobalData } from '#src/data/player/GlobalData';
import { LanguageConst } from '#src/data/text/LanguageConst';
import { testBetterWearEquip } from '#src/items/betterEquip';
import { create } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { IntStrMsg } from '#src/net/proto/messages';
import { sampleTables } from '../../tests/tables';
import { row, rows } from '../tables';
import { answer, begin } from './headless';

sampleTables();
/**
 * `!= null` drops pieces without a place but keeps place 0; those of `typeMain` 13 need a quality
 * above 0 as well.
 */
const worn = rows('EquipsData').filter(
  ({ putSpace, typeMain, quality }) => putSpace != null && (typeMain !== 13 || quality > 0),
);
/**
 * A piece without `otherIndex` gives NaN here, which equals nothing, so it counts as no star.
 */
const isStar = ({ otherIndex }: (typeof worn)[number]) =>
  Number(otherIndex?.[0]) === ItemIndex.liemingEquipIndex;
const pieces = worn.filter((piece) => !isStar(piece));

test('fate stars get into holes only by their own request, which asks whether the hole is open', () => {
  const { role } = begin();
  const stars = worn.filter(isStar);
  // Without this the loop below would pass even if the filter found no stars.
  expect(stars.length).toBeGreaterThan(70);
  for (const { itemId: id } of stars) {
    const { currentIndexX, currentIndexY, realId } = role.items.add({ id });
    const request = { intValue: currentIndexX, intValue2: currentIndexY, strValue: realId };
    // The id stands on both sides so that a failure names the star.
    expect([id, answer(role, MsgId.C2S_303, request)]).toEqual([id, 157]);
  }
  expect(role.items.in(ItemIndex.liemingEquipIndex)).toEqual([]);
});

test('things are called like the places for which they are', () => {
  const places = LanguageConst.placenames;
  // Compares names at the index `putSpace`; the strangers are then listed by name, so a failure
  // shows which pieces are wrong.
  const strangers = rows('EquipsData').filter(
    ({ otherIndex, putSpace, type_str }) => otherIndex?.[0] === 15 && type_str !== places[putSpace!],
  );
  expect(strangers.map(({ name }) => name)).toEqual([]);
  // Each tip must begin with the name of its place, up to the full-width colon, in the same order
  // as `placenames`.
  expect(places.map((_, i) => row('EquipTipsData', `15_${i}`)!.desc.split('：')[0])).toEqual(places);
});

test.each([
  [1, 0, 0, 0],
  [50, 1, 3, 1],
  [79, 0, 5, 2],
  [80, 15, 17, 0],
  [100, 40, 100, 1],
])('at level %i after %i rebirths, with %i stars of each kind, in job %i', (level, lives, stars, job) => {
  const { role } = begin();
  role.main.vocation = job;
  role.main.lv = level;
  role.main.zslv = lives;
  role.appearance.mingJieStar = Math.min(stars, 30);
  role.set(NET_ATT.attr_shengshou_star, stars);
  // Fills seven kinds one after another with ten stars at most: 17 stars give 10, 7 and then
  // zeros, while 100 fill all seven.
  role.growth.xingxiuInfo = [1, 2, 3, 4, 5, 6, 7].map((type) =>
    create(IntStrMsg, { strValue: type, intValue: Math.max(0, Math.min(10, stars - 10 * (type - 1))) }),
  );
  // The client's player gets the same job, level, rebirths and stars as the role, since its
  // answers are compared with the server's below. This comes after the role is filled, because
  // `preInit` and `preInit1` read from it.
  GlobalData.startLogin();
  const player = GlobalData.playerData;
  player.job = job;
  player.preInit(role.growth);
  player.preInit1(role.appearance);
  player.netData.setValue(NET_ATT.net_level, level);
  player.netData.setValue(NET_ATT.net_zslevel, lives);
  player.netData.setValue(NET_ATT.attr_shengshou_star, stars);

  for (const piece of pieces) {
    const { itemId: id, name } = piece;
    const says = suitsJob(piece, player) && isGrownFor(piece, player);
    const better = testBetterWearEquip(id);
    // The result is either false or a list whose first entry may be false; both mean that the
    // piece is not offered.
    const isOffered = better !== false && better[0] !== false;
    const { currentIndexX, currentIndexY, realId } = role.items.add({ id });
    answer(role, MsgId.C2S_303, { intValue: currentIndexX, intValue2: currentIndexY, strValue: realId });
    // Looks for this very piece by `realId`, so another with the same id does not count.
    const isWorn = role.items.worn().some((worn) => worn.realId === realId);
    // Holds both ways: a piece that suits him must be offered and worn, and one that does not must
    // be neither.
    expect([name, isOffered, isWorn]).toEqual([name, says, says]);
  }
});
