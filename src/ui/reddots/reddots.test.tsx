/*
 * Runs the rule table, the manager and the component together in a headless scene. Each test
 * starts with fresh fake rules, whose `isOn` notes its name in `checked` and answers from `lit`.
 * Events only queue the rules that hang on them, so frames must run before the outcome is
 * compared; direct checks and `publish` act at once.
 */
import { beforeEach, expect, test } from 'vitest';
import { SideTab } from '#theme';
import { NET_ATT } from '../../data/attr/NetAtt';
import { GlobalData } from '../../data/player/GlobalData';
import { errors, instantiate, type Node, Prefab } from '../../engine';
import { startHeadless } from '../../engine/headless';
import { EventCenter } from '../../kit/EventCenter';
import { type EventKey, EventType } from '../../kit/EventType';
import { fillRoom } from '../../kit/rooms';
import { TimeManager } from '../../kit/TimeManager';
import { RedPointComp } from './RedPointComp';
import { RedPointId } from './RedPointId';
import { RedPointManager } from './RedPointManager';
import { redDots, rules, watch } from './rules';

const { ATTR_CHANGE, CHIBANG_LV_UP, CLIENT_INIT_OVER, ITEM_CHANGE, SYSTEM_OPEN } = EventType;
const emit = (key: EventKey, ...args: any[]) => EventCenter.instance.emit(key, ...(args as []));
/** On a busy machine the checks take more than one. */
const frames = () => {
  for (let i = 0; i < 10; i++) TimeManager.instance.onFrame(1 / 60);
};
const manager = () => RedPointManager.getInstance();

let checked: string[] = [];
const lit = new Set<string>();
const rule = (name: string) => ({
  isOn: () => {
    checked.push(name);
    return lit.has(name);
  },
});
let canvas: Node;

beforeEach(() => {
  canvas = startHeadless();
  GlobalData.startLogin();
  TimeManager.destroyInstance();
  RedPointManager.destory();
  // The array outlives a test; left filled, it would make `redDots` throw in the second one, as a
  // dot may have just one rule.
  rules.length = 0;
  lit.clear();
  redDots({
    wing: { materials: () => [7001, '7002'], events: [CHIBANG_LV_UP], ...rule('wing') },
    fenghao: { attrs: [NET_ATT.attr_money, NET_ATT.net_level], ...rule('fenghao') },
    shenzhuang: { items: (id) => id.startsWith('8'), ...rule('shenzhuang') },
    xiulian: { system: 'so_xiulian', events: [2161], ...rule('xiulian') },
  });
  watch({ attrs: [NET_ATT.net_level], ...rule('prompt') });
  // Has to follow the rules: it collects their `events` once, so an event named only by a later
  // rule would not be heard.
  manager().initData();
  checked = [];
});

const level = new Map([[NET_ATT.net_level, {}]]);
// Names come in the order of the rules. 'so_zuoqi' is the system of no rule here, yet finds 'wing'
// through `sysRedDic`, which lists the dots on a system's button. Three equal changes queue a rule
// once, as the queue is a set.
test.each<[string, () => void, string]>([
  ['attributes', () => emit(ATTR_CHANGE, level), 'fenghao prompt'],
  ['a material that a table names', () => emit(ITEM_CHANGE, { 7001: {} }), 'wing'],
  ['items of a kind', () => emit(ITEM_CHANGE, { 81: {} }), 'shenzhuang'],
  ['an item that nobody needs', () => emit(ITEM_CHANGE, { 5: {} }), ''],
  ['a whole container', () => emit(ITEM_CHANGE), 'wing shenzhuang'],
  ['an event', () => emit(CHIBANG_LV_UP), 'wing'],
  ['the button of a system', () => emit(SYSTEM_OPEN, { id: 'so_zuoqi' }), 'wing'],
  ['many changes at once', () => [1, 2, 3].map(() => emit(ATTR_CHANGE, level)), 'fenghao prompt'],
  // The system of the fourth is closed.
  ['the start', () => emit(CLIENT_INIT_OVER), 'wing fenghao shenzhuang prompt'],
])('%s: only what hangs on it is checked, once', (_, change, expected) => {
  change();
  expect(checked).toEqual([]);
  frames();
  expect(checked.join(' ')).toBe(expected);
});

test('a rule that fails is told and stops no other', () => {
  const told: string[] = [];
  Object.assign(errors, { throwing: false, log: (text: string) => told.push(text) });
  const fail = () => {
    throw new Error('no such row');
  };
  // Stands in front so that it fails before 'fenghao' is reached. Added after `initData` it still
  // counts, since each `ATTR_CHANGE` goes through the array anew.
  rules.unshift({ dot: 'zuji', attrs: [NET_ATT.net_level], isOn: fail });
  lit.add('fenghao');
  emit(ATTR_CHANGE, level);
  frames();
  expect([told, manager().isLit(RedPointId.fenghao)]).toEqual([['error in the check of zuji'], true]);
});

function show(...ids: RedPointId[]): { tab: Node; seen: () => boolean } {
  const tab = instantiate(new Prefab('Tab', () => <SideTab text="翅膀" dots={ids} />));
  tab.parent = canvas;
  return { tab, seen: () => tab.getChild('redpoint')!.active };
}

test('a tab shows what is lit, from its first moment on and until it closes', () => {
  lit.add('wing');
  // No frame has run yet, so 'wing' can be seen only because the tab has its dots checked as it
  // appears.
  const { tab, seen } = show(RedPointId.fenghao, RedPointId.wing);
  expect(seen()).toBe(true);
  lit.delete('wing');
  emit(CHIBANG_LV_UP);
  frames();
  expect(seen()).toBe(false);
  const comp = tab.getComponent(RedPointComp)!;
  comp.forcedShow();
  // 'fenghao' is off, and telling so makes the component sum up its list again, which ends the
  // forced dot.
  manager().checkRedPointById(RedPointId.fenghao);
  expect(seen()).toBe(false);
  manager().publish(RedPointId.mail, true);
  expect(seen()).toBe(false);
  // Comes from what the manager remembers: `mail` was told while it was not on the list.
  comp.setRedPointIdList([RedPointId.mail]);
  expect(seen()).toBe(true);
  comp.clear();
  expect(seen()).toBe(false);
  tab.destroy();
  // Passes if nothing throws once the node is gone.
  manager().publish(RedPointId.mail, true);
});

test('dots of activities: something to claim, or a tab that the player has not seen', () => {
  const kept = new Map<string, number>();
  fillRoom('settings', {
    getNumber: (key) => kept.get(key) ?? 0,
    keep: (key, value) => kept.set(key, value),
  });
  const tabs = ['kf_djjj', 'kf_kfth'];
  let claimable = '';
  fillRoom('activities', {
    getStatus: (id) => (id === claimable ? 1 : 0),
    getContainer: (id) => (tabs.includes(id) ? 'huodong01' : ''),
    getListedTabs: (id) => (id === 'huodong01' ? tabs : []),
  });
  GlobalData.playerData.id = '10023';
  const { tab, seen } = show(RedPointId.huodong);
  const comp = tab.getComponent(RedPointComp)!;
  const look = (id: string) => {
    comp.setHuodongMain([RedPointId.huodong], id, true);
    return seen();
  };
  // The button and its container share a key and stay lit while one of the two tabs is unseen;
  // 'other' has neither an entry nor a container.
  expect([look('so_kfhuodong'), look('huodong01'), look('kf_djjj'), look('other')]).toEqual([
    true,
    true,
    true,
    false,
  ]);
  manager().updateForceRedStatus('huodong01', 'kf_djjj');
  expect([...kept]).toEqual([['10023huodong_red_kf_djjj', 1]]);
  expect([look('kf_djjj'), look('so_kfhuodong')]).toEqual([false, true]);
  manager().updateForceRedStatus('huodong01', 'kf_kfth');
  expect(look('so_kfhuodong')).toBe(false);
  claimable = 'kf_djjj';
  emit(EventType.ACTIVE_STATUS_CHANGE, { id: 'kf_djjj' });
  // The component still stands for 'so_kfhuodong', so news with the param 'kf_djjj' passes it by;
  // pointed at that tab, it reads the lit state.
  expect([seen(), look('kf_djjj')]).toEqual([false, true]);
  // Once a login, unless the player has all three ranks.
  expect(look('so_zanzhu')).toBe(true);
  manager().updateForceRedStatus('so_zanzhu');
  expect(look('so_zanzhu')).toBe(false);
});
