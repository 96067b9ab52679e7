/** What the story asks to be done with a thing counts; that the thing is gone does not. */
import { expect, test, vi } from 'vitest';
import { ItemIndex } from '#src/data/const/items';
import { TASK_STATUS } from '#src/data/const/tasks';
import { MsgId } from '#src/net/proto/MsgId';
import type { Session } from '../game';
import { outfit } from '../outfit';
import { succeeds } from '../Refusal';
import { replies } from '../server';
import { rows } from '../tables';
import { Role, World } from '../world';
import { accept } from './tasks';

const { packge } = ItemIndex;
const SOCKET = '244001';
const world = new World();

/** Requests that take a thing for something else than what it is for. */
function* otherWays(role: Role, id: string): Generator<readonly [id: MsgId, request: object]> {
  const find = (thing: string) => role.items.in(packge).find((item) => item.id === thing)!;
  // Read once, before the first request. The later ones use the same realId and slot, so the stack
  // must still lie there when their turn comes.
  const { realId, currentIndexY: slot } = find(id);
  // As a generator it goes on only after the test has tried the last request, so each one meets
  // the bag as the one before has left it.
  for (const { id: targetId, item1 } of rows('ComposeData'))
    if (item1?.some(([part]) => part === id)) yield [MsgId.C2S_317, { targetId, count: 1 }];
  // Looks for another gem that fits place 0 and has this thing among its costs; without one the
  // three socket requests are left out.
  const gem = rows('GemData').find(
    ({ gemId, gemPlace, needItem }) => gemId !== id && gemPlace?.includes(0) && needItem?.includes(id),
  );
  if (gem) {
    role.earn([gem.gemId, SOCKET, ...gem.needItem!].map((one) => [one, 100]));
    const socket = { intValue: ItemIndex.renhun, intValue2: 0, intValue3: 0 };
    yield [MsgId.C2S_685, socket];
    // The gem is looked up only now, after earn has put it into the bag. The place is the same as
    // in socket, so that 690 finds what was set here.
    yield [MsgId.C2S_686, { itemId: gem.gemId, index: find(gem.gemId).currentIndexY, buwei: 0, kongwei: 0 }];
    yield [MsgId.C2S_690, socket];
  }
  yield [MsgId.C2S_2202, { strValue: realId, strValue2: '', intValue: 1 }];
  yield [MsgId.C2S_2205, { list: [{ strValue: id, intValue: 1 }] }];
  yield [MsgId.C2S_313, { intValue: packge, intValue2: slot, intValue3: 1, strValue: realId }];
}

test('a thing that is composed, taken apart, turned into another one or thrown away has not been used', () => {
  const worked = new Set<MsgId>();
  const counted: string[] = [];
  for (const task of rows('TaskData').filter(({ finishCondition }) => finishCondition === 'f_UseItem')) {
    const role = new Role(task.id, 0, 1);
    outfit(role, 100);
    const session = { role, send: vi.fn(), push: vi.fn() } as unknown as Session;
    role.session = session;
    world.enter(role, '1001');
    const { status, list } = accept(role, task.id);
    expect([task.id, status]).toEqual([task.id, TASK_STATUS.TASK_STATE_ACCEPTED]);
    // The ids begin at the second parameter; the first is no thing to be given.
    for (const id of task.finishConditionPars!.slice(1)) {
      role.give(id, 500);
      for (const [ask, request] of otherWays(role, id)) {
        const { intValue2: before } = list[0]!;
        // A refused request proves nothing about the count, so it is passed over and not noted as
        // having worked.
        if (!succeeds(() => replies[ask]!(request as never, session))) continue;
        worked.add(ask);
        // Two seconds of the world in small steps, so that an effect that comes late is seen too.
        for (let i = 0; i < 20; i++) world.step(100);
        if (list[0]!.intValue2 !== before) counted.push(`${task.id} ${id} ${ask}`);
      }
    }
    role.map.remove(role);
  }
  expect(counted).toEqual([]);
  // Without this the test would also pass if each request had been refused: every kind must have
  // worked for at least one thing.
  expect([...worked].sort((a, b) => a - b)).toEqual([313, 317, 685, 686, 690, 2202, 2205]);
});
