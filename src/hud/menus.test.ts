/** What opens on the main interface of players with a mouse can be pressed all over, whatever stands or hangs there. */
import { beforeAll, expect, test } from 'vitest';
import { startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { find, handFor, inTheWay, windowOf } from '../../tests/hand';
import { ThingType } from '../data/const/ThingConst';
import { screen } from '../engine';
import { hover } from '../engine/headless';
import { GuideComp } from '../guide/GuideComp';
import { GuideManager } from '../guide/GuideManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { LayerManager } from '../ui/LayerManager';
import { ThingManager } from '../world/things/ThingManager';

/** Points in windows of 1920x910, 1366x768 and 1024x600 pixels. */
const sizes = [
  [1920, 910],
  [1920, 1079],
  [1707, 1000],
] as const;

/**
 * Still undefined when `handFor` is called below, since `beforeAll` fills it later; hence the
 * getter instead of the value.
 */
let sandbox: Awaited<ReturnType<typeof startSandbox>>;
const { press, until } = handFor(() => sandbox);

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'sample');
  await until(me);
  GuideManager.showGuide('redbagdoublebubble', 3_600_000);
  await until(() => find('bubbleNode', GuideComp.guideNodes.get('redbagdouble')));
  // Vitest runs a function that `beforeAll` returns once the tests of the file are done, so the
  // sandbox closes there.
  return () => sandbox.close();
});

/**
 * Asks the server for a monster and waits until it is in the scene, because the panel is opened
 * with its id. `btnDrop` is then looked for inside that window, not in the whole scene.
 */
async function openDrops(): Promise<void> {
  NetClient.sendMsg(MsgId.C2S_12, { strValue: 'monster;2102' });
  const monster = () => ThingManager.instance.mThingArr.find(({ type }) => type === ThingType.THING_MONSTER);
  await until(monster);
  LayerManager.instance.showDlg('TargetHeadDlg', monster()!.id);
  await press('btnDrop', () => windowOf('TargetHeadDlg'));
}

test.each([
  ['pkModeList', () => press('pkmodel_btn', () => find('MainUI'))],
  ['tishengListNode', () => press('btn_tisheng', () => find('MainUI'))],
  ['targetListNode', () => press('', () => find('enemies'))],
  ['shieldBoxNode', async () => hover(find('btnShield')!)],
  ['listDrop', openDrops],
] as const)('%s', async (name, open) => {
  await open();
  await until(() => find(name));
  for (const [width, height] of sizes) {
    screen.fit(width, height);
    // The interface needs a step to settle in its new size before anything is measured.
    step(0.3);
    expect(inTheWay()).toEqual([]);
  }
  // The cases share one client, so what this one has opened must go before the next one measures.
  find(name)!.active = false;
});

test('what is open goes with the panel to which it belongs', async () => {
  await openDrops();
  await until(() => find('listDrop'));
  // Nothing here closes the list itself: it has to leave the front layer along with its panel, and
  // the empty array shows that it did.
  LayerManager.instance.closeDlg('TargetHeadDlg');
  step();
  expect(LayerManager.instance.FrontLayer.children).toEqual([]);
});
