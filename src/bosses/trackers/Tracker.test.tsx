import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../../tests/tables';
import { GlobalData } from '../../data/player/GlobalData';
import { Label, type Node } from '../../engine';
import { click, settle, step } from '../../engine/headless';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { NetClient } from '../../net/NetClient';
import { PlatformManager } from '../../platform/PlatformManager';
import { open, part, startWindows } from '../../ui/headless';
import { PoolManager } from '../../ui/PoolManager';
import '../../hud/register';

const sent = vi.spyOn(NetClient, 'sendMsg').mockReturnValue(undefined as never);

/** The main interface on the map of an event. */
async function follow(panel: string, isMobileGame: boolean): Promise<Node> {
  Object.assign(PlatformManager, { isMobileGame });
  GlobalData.startLogin();
  sampleTables();
  startWindows().node.parent!.addComponent(PoolManager);
  const { node } = await open('MainUI');
  EventCenter.instance.emit(EventType.ADD_TRACK, panel);
  await settle();
  return node;
}
const figures = (time: number) =>
  EventCenter.instance.emit(
    1840 as number,
    0,
    {
      list: [{ strValue: 's1.甲', intValue: 12_000 }],
      count: 1,
      status: 12_000,
      guwucount: 0,
      time,
    },
    null,
  );

beforeEach(() => sent.mockClear());

test.each([
  ['phones', true],
  ['desktops', false],
])('on %s the way out and the time stay when the player looks at something else', async (_name, isMobile) => {
  const node = await follow('WorldBossTrack', isMobile);
  figures(90_000);
  const shown = () => ['btnExit', 'timer', 'figures'].map((name) => part(node, name).activeInTree);
  expect(shown()).toEqual([true, true, true]);
  const box = part(node, isMobile ? 'MainTaskTeam' : 'MainTaskTrack');
  click(isMobile ? part(box, 'switchBtn').parent! : part(box, 'tab').children[0]!);
  expect(shown()).toEqual([true, true, false]);
  EventCenter.instance.emit(EventType.REMOVE_TRACK, 'WorldBossTrack');
  step();
  expect(() => part(node, 'btnExit')).toThrow();
});

test('the same event again asks anew; one that ended early stands still', async () => {
  const node = await follow('WorldBossTrack', false);
  const asked = () => sent.mock.calls.filter(([id]) => id === 1840).length;
  expect(asked()).toBe(1);
  EventCenter.instance.emit(EventType.ADD_TRACK, 'WorldBossTrack');
  expect(asked()).toBe(2);
  const time = () => part(node, 'timer').getComponent(Label)!.string;
  figures(90_000);
  step(1);
  expect(time()).toBe('00:01:29');
  figures(0);
  step(2);
  expect(time()).toBe('00:00:00');
});
