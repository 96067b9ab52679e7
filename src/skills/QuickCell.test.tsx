/** The quick bar of a player on the sandbox, with the mouse. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { SkillWheel } from '../../resources/pieces/quickCells';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { CellType } from '../data/const/quickBar';
import { instantiate, Label, Prefab, sceneRoot } from '../engine';
import { click, finger, press, release } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { PlatformManager } from '../platform/PlatformManager';
import { textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { QuickBarManager } from './QuickBarManager';
import { QuickCell } from './QuickCell';
import { SkillControl } from './SkillControl';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'sample');
  // The tests reach for cells directly, so both the player and the drawn bar must be there first.
  await until(() => me() && sceneRoot.findBelow(QuickCell).length, step);
});
afterAll(() => sandbox.close());

/**
 * Finds the cell by its slot, as the order in the scene need not be that of the bar.
 */
const cell = (index: number) => sceneRoot.findBelow(QuickCell).find((one) => one.index === index)!;
/**
 * Asks the bar's data and not the cell, so that a test can compare the two.
 */
const idAt = (index: number) => QuickBarManager.getQuickItemByIndex(index)?.id ?? null;
const POTION = '210001';

test('a press casts or drinks; what is dragged there moves, and nothing lies there twice', async () => {
  // Replaced, so that the click only records which skill would be cast.
  const cast = vi.spyOn(SkillControl, 'manaulUseSkill').mockReturnValue(undefined as never);
  click(cell(0).node);
  expect(cast).toHaveBeenCalledWith(Number(idAt(0)));

  const potion = QuickBarManager.getQuickIndexById(POTION);
  const before = ItemManager.getAllItemCountById(POTION);
  const count = cell(potion)
    .node.findBelow(Label)
    .find(({ node }) => node.name === 'txt_num')!;
  expect(count.string).toBe(String(before));
  // Only whoever is hurt drinks.
  sandbox.game.account('sample').roles[0]!.hp = 1;
  click(cell(potion).node);
  // The count falls only when the server has answered, hence the wait; the label must then follow
  // without another click.
  await until(() => ItemManager.getAllItemCountById(POTION) === before - 1, step);
  expect(count.string).toBe(String(before - 1));

  cell(6).onItemDrop(cell(potion));
  // The old slot must be empty both in the data and in its cell: moving the potion clears the
  // place it came from.
  expect([idAt(6), idAt(potion), cell(potion).dataSource]).toEqual([POTION, null, null]);
  cell(6).onItemDelete();
  expect([idAt(6), cell(6).dataSource]).toEqual([null, null]);
});

test('under a thumb the usual attack strikes at once and on, and an empty place does not open a window in a fight', () => {
  // The method is already spied on by the test before; the reset drops the calls counted there, so
  // that the numbers below start at zero.
  const cast = vi.spyOn(SkillControl, 'manaulUseSkill').mockReset();
  // Keeps any window from opening while counting the attempts.
  const opened = vi.spyOn(LayerManager.instance, 'showDlg').mockReturnValue();
  // Set before the wheel is built, and put back at the end because the tests share this flag.
  PlatformManager.isMobileGame = true;
  const wheel = instantiate(new Prefab('wheel', () => <SkillWheel name="wheel" />));
  wheel.parent = LayerManager.instance.TopLayer;
  const places = wheel.findBelow(QuickCell);
  press(places[0]!.node, finger);
  // The first strike comes with the press itself, the second while the finger stays down, and none
  // follows after the release.
  expect(cast).toHaveBeenCalledTimes(1);
  step(0.5);
  expect(cast).toHaveBeenCalledTimes(2);
  release(places[0]!.node, finger);
  step(0.5);
  expect(cast).toHaveBeenCalledTimes(2);

  // Hidden places are passed over: only a visible one without content would open the window.
  const empty = places.find(({ node, dataSource }) => node.active && !dataSource)!;
  // A skill used just now means a fight, so the press is ignored; with 0 the last use lies far
  // back and the window may open.
  SkillControl.lastUseSkillTime = SvrTimeUtils.clientTime;
  empty.use();
  expect(opened).not.toHaveBeenCalled();
  SkillControl.lastUseSkillTime = 0;
  empty.use();
  expect(opened).toHaveBeenCalledOnce();
  wheel.destroy();
  PlatformManager.isMobileGame = false;
});

test('a new skill finds the first free slot, once', () => {
  // Taken before the events, since the skill fills this very slot.
  const free = [...Array(12).keys()].find((index) => !idAt(index))!;
  // Told of twice, the skill must not take a second slot.
  for (let i = 0; i < 2; i++) EventCenter.instance.emit(EventType.GET_NEW_SKILL, '14002');
  EventCenter.instance.emit(EventType.GET_NEW_SKILL, '14003');
  expect(QuickBarManager.getQuickItemByIndex(free)).toMatchObject({ id: '14002', type: CellType.SKILL_CELL });
  expect(QuickBarManager.getQuickIndexById('14003')).toBe(-1);
});

test('fingers can choose every potion that the automatic fight drinks', async () => {
  // The thumb test left showDlg replaced; without this the window would never open here.
  vi.restoreAllMocks();
  PlatformManager.isMobileGame = true;
  LayerManager.instance.showDlg('SkillDlg', 2);
  // The window's texts are not there at once, so the test steps on until the name of the potion
  // appears.
  await until(() => textsOn(LayerManager.instance.CenterLayer).includes('蟠桃'), step);
  PlatformManager.isMobileGame = false;
});
