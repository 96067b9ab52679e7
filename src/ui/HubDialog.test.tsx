import { beforeEach, expect, test } from 'vitest';
import { Box, Hub, Txt, whole } from '#theme';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { Label } from '../engine';
import { click, settle, step } from '../engine/headless';
import { BaseView } from './BaseView';
import type { HubDialog } from './HubDialog';
import { open, part, startWindows, textsOn } from './headless';
import { LayerManager } from './LayerManager';
import { SysOpenManager } from './opening/SysOpenManager';

/**
 * Filled by the view that every stub page holds, so it records each showing of a page, not of the
 * wings alone.
 */
const got: unknown[] = [];
class WingView extends BaseView {
  override refresh(params: unknown) {
    got.push(params);
  }
}
const page = (text: string) => () => (
  <Box {...whole}>
    <WingView />
    <Txt text={text} />
  </Box>
);
const Pages = () => (
  <Hub
    pages={[
      { view: 'ZuoQiView', title: '坐 骑', system: 'mount' },
      { view: 'WingView', title: '翅 膀', system: 'wing' },
      { view: 'ZuJiView', title: '脚 印', system: 'steps' },
      { view: 'FaBaoView', title: '法 宝' },
    ]}
  />
);

beforeEach(() => {
  startWindows({
    'zuoqi/ZuoQiAllDlgUI': Pages,
    'zuoqi/ZuoQiView': page('mount page'),
    'wing/WingViewUI': page('wing page'),
    'zuji/ZuJiViewUI': page('steps page'),
    'fabao/FaBaoViewUI': page('relic page'),
  });
  // Level and table are in place before the manager is made anew, so its answers rest on them and
  // not on the test before.
  GlobalData.startLogin();
  GlobalData.setPlayerValue(NET_ATT.net_level, 10);
  tables({
    SystemOpenData: `
      id     | openType | openPars
      string | number   | numbers;
      mount  | 0        | 50
      wing   | 0        | 1
      steps  | 0        | 20`,
  });
  SysOpenManager.destroyInstace();
  SysOpenManager.instance.init();
  got.length = 0;
});
/**
 * A list, so a page left visible beside the new one would add an entry and fail the comparison.
 */
const shown = (hub: HubDialog) => [
  part(hub.node, 'txtTitle').getComponent(Label)!.string,
  ...textsOn(hub.node).filter((text) => text.endsWith(' page')),
];

// Pages count from 0. Without a usable number, as with "x" or 9, the first open page shows: 1,
// since mount needs level 50.
test.each<[params: unknown, title: string, page: string]>([
  [null, '翅 膀', 'wing page'],
  [1, '翅 膀', 'wing page'],
  ['3', '法 宝', 'relic page'],
  [{ tab: '3' }, '法 宝', 'relic page'],
  [{ tab1: 3 }, '法 宝', 'relic page'],
  [{ par1: '3', par2: 'npc' }, '法 宝', 'relic page'],
  // Asked for, it opens also while it has no tab.
  [{ tab: 2 }, '脚 印', 'steps page'],
  ['x', '翅 膀', 'wing page'],
  [9, '翅 膀', 'wing page'],
])('opened with %j it shows %s', async (params, title, text) => {
  expect(shown(await open('WaiGuanDlg', params))).toEqual([title, text]);
});

test('a page gets what its opener said, once', async () => {
  const asked = { tab: 1, subtab: 2 };
  const hub = await open<HubDialog>('WaiGuanDlg', asked);
  // The same page, for something else.
  await open('WaiGuanDlg', { tab: 1, subtab: 3 });
  click(part(hub.node, 'Toggle4'));
  await settle();
  click(part(hub.node, 'Toggle2'));
  // The second opening reaches the page although its tab doesn't change; the two clicks then bring
  // null, as the opener's object is used up by the first showing.
  expect(got).toEqual([asked, { tab: 1, subtab: 3 }, null, null]);
  expect(shown(hub)).toEqual(['翅 膀', 'wing page']);
});

test('a button for another page leads there, one for the page that is shown closes', async () => {
  const hub = await open<HubDialog>('WaiGuanDlg', '1');
  const { instance: windows } = LayerManager;
  windows.showOrHideDlg('WaiGuanDlg', '3');
  await settle();
  expect(shown(hub)).toEqual(['法 宝', 'relic page']);
  click(part(hub.node, 'Toggle2'));
  // Compared with the page shown now, not with the one last asked for, which was 3.
  windows.showOrHideDlg('WaiGuanDlg', '1');
  expect(windows.isOpened('WaiGuanDlg')).toBe(false);
});

test('tabs come and go with their systems', async () => {
  const hub = await open<HubDialog>('WaiGuanDlg');
  const tabs = () => [1, 2, 3, 4].filter((i) => part(hub.node, `Toggle${i}`).active);
  // Toggles count from 1: 2 is the wings, 4 the page that needs no system.
  expect(tabs()).toEqual([2, 4]);
  GlobalData.setPlayerValue(NET_ATT.net_level, 20);
  SysOpenManager.instance.triggerByLv(20, 10);
  expect(tabs()).toEqual([2, 3, 4]);
  step();
});
