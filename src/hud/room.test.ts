/** The main interface for fingers, in the game itself: nothing that one reads or presses lies over another such thing. */
import { beforeAll, expect, test } from 'vitest';
import { startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { find, handFor, inTheWay, windowOf } from '../../tests/hand';
import { ThingType } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import { type Rect, sceneRoot, screen } from '../engine';
import { GuideComp } from '../guide/GuideComp';
import { GuideManager } from '../guide/GuideManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { read } from '../tools/read';
import { textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { MsgTopComp } from '../ui/messages/MsgTopComp';
import { ThingManager } from '../world/things/ThingManager';
import { MainRightActiveIcon } from './MainRightActiveIcon';

/** Points on phones of 568x320 to 932x430 pixels, and in a window of a computer that is as small. */
const sizes = [
  [1331, 750],
  [1626, 750],
  [947, 533],
] as const;

/**
 * Undefined until `beforeAll` has run, so `handFor` gets a getter. The one sandbox and its player
 * then serve the whole file: level, map and open windows pass from test to test.
 */
let sandbox: Awaited<ReturnType<typeof startSandbox>>;
const { press, until } = handFor(() => sandbox);
const root = () => sceneRoot;
const command = (text: string) => NetClient.sendMsg(MsgId.C2S_12, { strValue: text });
const level = () => GlobalData.playerData.level;

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  // Must come before entering, so that the interface is built for phones from the start.
  PlatformManager.isMobileGame = true;
  enter(sandbox.url, 'lv10');
  await until(me);
  return () => sandbox.close();
});

/** What is wrong at any size while an event begins. */
async function crowded(): Promise<string[]> {
  // The announcement is shown on top of whatever state the test has reached, so each state is
  // measured in its fuller form.
  LayerManager.instance.showDlg('ActivityPop', 'hd_huwang');
  await until(() => windowOf('ActivityPop'));
  step(1);
  const flaws = sizes.flatMap(([width, height]) => {
    screen.fit(width, height);
    step(0.3);
    // Of what `read` reports only things that overlap count here; `inTheWay` adds its own
    // findings, and the size is put before each so that a failure tells where it happened.
    return read([LayerManager.instance.node], false)
      .filter((flaw) => /^(over one another|in the way)/.test(flaw))
      .concat(inTheWay())
      .map((flaw) => `${width}x${height}: ${flaw}`);
  });
  return flaws;
}

/** Its panel stands. */
async function aim(): Promise<void> {
  command('monster;2102');
  const boss = () => ThingManager.instance.mThingArr.find((thing) => thing.type === ThingType.THING_MONSTER);
  await until(boss);
  LayerManager.instance.showDlg('TargetHeadDlg', boss()!.id);
  await until(() => windowOf('TargetHeadDlg'));
}

/**
 * The order matters: each state goes on from the one before, as the player only rises in level and
 * what was opened stays open unless a later step closes it.
 */
const states: Record<string, () => Promise<unknown>> = {
  'level 10': async () => {},
  'all icons below a target, while there is none of bosses': async () => {
    await aim();
    MainRightActiveIcon.instance!.showOrHideBtn(true);
  },
  'level 20': async () => {
    LayerManager.instance.closeDlg('TargetHeadDlg');
    command('level;20');
    // The command goes to the server, so the level changes only when its answer has come;
    // measuring earlier would test the old interface.
    await until(() => level() === 20);
  },
  'level 50': async () => {
    command('level;50');
    await until(() => level() === 50);
  },
  'level 80': async () => {
    command('level;80');
    await until(() => level() === 80);
  },
  'what is said of an offer': async () => {
    GuideManager.showGuide('redbagdoublebubble', 3_600_000);
    const picture = () => find('bubbleNode', GuideComp.guideNodes.get('redbagdouble'));
    await until(picture);
  },
  'the open menu': () => press('btnSwitch0', root),
  'the list of what can be improved': async () => {
    // Switches back from the menu that the state before has opened, then presses the button for
    // the list.
    await press('btnSwitch1', root);
    await press('btn_tisheng', root);
    await until(() => find('tishengListNode'));
  },
  'the list of enemies': async () => {
    await press('targets', root);
    await until(() => find('targetListNode'));
  },
  'a target': aim,
  'all icons below it': () => press('left_btn', root),
  'a team': async () => {
    NetClient.sendMsg(MsgId.C2S_112, { strValue: '' });
    await press('Toggle2', () => find('MainTaskTeam'));
  },
  'the event of a map': async () => {
    // The event is started before the player goes to the map. This is the last state, so the tests
    // below begin on that map.
    command('event;hd006');
    command('map;6022');
    await until(() => GlobalData.playerData.curMapId === '6022');
  },
};

// Vitest runs the cases in the order of the entries, on which the states rely.
test.each(Object.entries(states))('%s', async (_, arrive) => {
  await arrive();
  // What has just opened arrives with a jump.
  step(2);
  expect(await crowded()).toEqual([]);
});

test('the attack modes open in front of tasks, icons and what hangs there', async () => {
  GuideManager.showGuide('hunhuanbubble', 3_600_000);
  await until(() => find('bubbleNode', GuideComp.guideNodes.get('hunhuan')));
  await press('pkmodel_btn', root);
  await until(() => find('pkModeList'));
  for (const [width, height] of sizes) {
    screen.fit(width, height);
    step(0.3);
    expect(inTheWay()).toEqual([]);
  }
});

/**
 * True when a gap or a shared edge lies between the two on either axis: from 0 to 10 and from 10
 * to 20 are apart, from 0 to 11 and from 10 to 20 overlap unless the other axis parts them.
 */
const isApart = (a: Rect, b: Rect) =>
  a.x + a.width <= b.x || b.x + b.width <= a.x || a.y + a.height <= b.y || b.y + b.height <= a.y;

/**
 * A name may be that of a window or of a node; the window goes first.
 */
const partOf = (name: string) => windowOf(name) ?? find(name);

/** At every size the news that run through the screen leave these parts alone. */
function expectNewsBeside(...names: readonly string[]): void {
  for (const [width, height] of sizes) {
    screen.fit(width, height);
    step(0.1);
    const news = MsgTopComp.instace!.strip.getBoundingBoxToWorld();
    const covered = names.filter((name) => !isApart(news, partOf(name)!.getBoundingBoxToWorld()));
    // The width stands on both sides only so that a failure shows at which size parts were
    // covered.
    expect([width, covered]).toEqual([width, []]);
  }
}

test('news run between the time that an event has left and what can be improved', async () => {
  // Relies on the map of the event, where the last state has left the player.
  await until(() => find('timer'));
  expectNewsBeside('timer', 'btn_tisheng');
});

test('what is said of an icon hangs below the news', async () => {
  // Leaves the map of the event, then unfolds the icons before the window that belongs to one of
  // them opens.
  command('map;1001');
  await until(() => GlobalData.playerData.curMapId === '1001');
  MainRightActiveIcon.instance!.showOrHideBtn(true);
  LayerManager.instance.showDlg('GuideRechargePopDlg');
  await until(() => windowOf('GuideRechargePopDlg'));
  expectNewsBeside('GuideRechargePopDlg');
  LayerManager.instance.closeDlg('GuideRechargePopDlg');
});

test('an event that begins is announced beside whom the player fights', async () => {
  await aim();
  LayerManager.instance.showDlg('ActivityPop', 'hd_huwang');
  await until(() => windowOf('ActivityPop'));
  for (const [width, height] of sizes) {
    screen.fit(width, height);
    step(1);
    const [target, news] = ['TargetHeadDlg', 'ActivityPop'].map((name) =>
      windowOf(name)!.getBoundingBoxToWorld(),
    ) as [Rect, Rect];
    // y grows upwards, so the upper edge of the announcement has to lie below the lower edge of
    // the target's panel.
    expect(news.y + news.height).toBeLessThan(target.y);
  }
});

test('icons that stand below a target rise when he is gone', async () => {
  await aim();
  MainRightActiveIcon.instance!.showOrHideBtn(true);
  // Read anew at each call, to compare the place before and after.
  const top = () => find('btnbox_0')!.getBoundingBoxToWorld().y;
  const below = top();
  LayerManager.instance.closeDlg('TargetHeadDlg');
  // No step in between: the icons have to rise with the closing itself.
  expect(top()).toBeGreaterThan(below);
});

test('whoever looks for an enemy where there is none is told so', async () => {
  await press('btnAttackPlayer', root);
  // Searches the whole scene, since the message is not part of the button's own panel.
  await until(() => textsOn(sceneRoot).includes('无可攻击玩家'));
});
