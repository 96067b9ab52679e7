/** Gifts of the portals, without a connection. */
import { expect, test } from 'vitest';
import { CHANNEL_TAG } from '#src/data/const/chat';
import { MsgId } from '#src/net/proto/MsgId';
import { PLATFORM } from '#src/platform/PLATFORM';
import { skipToTomorrow } from '../clock';
import { presence as begins, lookAtTheClock } from './events';
import { answer, begin, buy } from './headless';
import { atPortal, prepare, presence } from './portals';

test('where members have kinds in place of levels, the highest one gets all that is promised to them', () => {
  const { role } = begin();
  // Leaves lanzuanLv at 3 and dawankaLv at 4. At xunwan the three answers go by the 4, so four
  // gifts stand open and not three.
  prepare(role, 100);
  role.session!.pid = PLATFORM.xunwan;
  for (const id of [MsgId.C2S_2276, MsgId.C2S_2350, MsgId.C2S_2354] as const) {
    const { weidu, lvs } = answer(role, id);
    expect([id, weidu, lvs]).toEqual([id, 4, [1, 1, 1, 1]]);
  }
});

test('a ranking and the chat name the portal through which somebody came, and his level there', () => {
  const { role, told } = begin();
  prepare(role, 100);
  const session = role.session!;
  session.pid = PLATFORM.yy;
  session.game.accounts.set('甲', { id: '甲', roles: [role] });
  const { list } = answer(role, MsgId.C2S_771, { strValue: '11' });
  // At yy the badge takes lanzuanLv, which prepare has set to 3, and not the 4 of dawankaLv.
  expect(list).toContainEqual(expect.objectContaining({ id: role.id, pid: PLATFORM.yy, pfLv: 3 }));
  answer(role, MsgId.C2S_101, { type: CHANNEL_TAG.WORLD, msg: '大家好' });
  expect(told.get(MsgId.S2C_102)).toMatchObject({ senderPid: PLATFORM.yy, pfLv: 3 });
});

test('gifts for days count those on which he has played', () => {
  const { role } = begin();
  role.session!.pid = PLATFORM.liebao;
  const reached = () => answer(role, MsgId.C2S_2348).lvs.filter((status: number) => status === 1).length;
  begins(role, true);
  expect(reached()).toBe(1);
  begins(role, false);
  // Six days go by without him, yet they add just one when he returns: the gifts reached go from
  // one to two, not to seven.
  for (let day = 0; day < 6; day++) skipToTomorrow();
  begins(role, true);
  expect(reached()).toBe(2);
  begins(role, false);
});

test('on YY the second programme for members has a level of its own', () => {
  const { role } = begin();
  role.session!.pid = PLATFORM.yy;
  // The two levels differ so that a list which reads the wrong one is noticed.
  Object.assign(atPortal(role), { lanzuanLv: 3, dawankaLv: 1 });
  // Kind 0 goes by lanzuanLv 3, kind 3 below and the gifts of the day by dawankaLv 1.
  expect(answer(role, MsgId.C2S_2352, { intValue: 0 }).lvs).toEqual([1, 1, 0, 0]);
  expect(answer(role, MsgId.C2S_2352, { intValue: 3 }).lvs).toEqual([1, 0, 0]);
  expect(answer(role, MsgId.C2S_2350).lvs.slice(-4)).toEqual([1, 0, 0, 0]);
});

test('what can be claimed only since the player has paid is told while he plays', () => {
  const { role, told } = begin();
  begins(role, true);
  presence(role, true);
  // Place 1 of the slots is the recharge list. It is read anew at each call, because a later push
  // brings another list.
  const isLit = () => told.get(MsgId.S2C_2272).list[1].strValue;
  expect(isLit()).toBe('0');
  buy(role, 2003);
  // The payment has opened a gift, so the slots no longer match those told last and are pushed
  // again.
  lookAtTheClock();
  expect(isLit()).toBe('1');
  begins(role, false);
});

test('what was recharged for a day brings its gifts by letter when the day is over', () => {
  const { role } = begin();
  role.session!.pid = PLATFORM.ku25;
  begins(role, true);
  buy(role, 2002);
  // Takes one gift by hand; the letter that comes later shows that something else was still due.
  expect(answer(role, MsgId.C2S_2275, { intValue: 1 })).toEqual({ intValue: 1 });
  skipToTomorrow();
  lookAtTheClock();
  const letters = answer(role, MsgId.C2S_404).list.map(
    ({ id }: { id: string }) => answer(role, MsgId.C2S_405, { strValue: id }).msg,
  );
  expect(letters).toContainEqual(expect.stringContaining('每日充值'));
  // What the letter has settled cannot be claimed by hand on the next day as well.
  expect(answer(role, MsgId.C2S_2275, { intValue: 2 })).toBe(3002);
  begins(role, false);
});
