/*
 * Drives both input components through simulated pointers in a small grid world and checks where
 * the character ends up. Each test begins with start, which builds world, player and interface
 * anew; pointer calls then alternate with pass, which lets time run. Most results are read as
 * cells through at, or as the direction of the last step told.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { WorldForFingers, WorldForMouse } from '../../../resources/pieces/mapInput';
import { DIR, ThingType } from '../../data/const/ThingConst';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { GlobalData } from '../../data/player/GlobalData';
import { engine, input, instantiate, type Node, type Point, Prefab, sceneRoot, screen } from '../../engine';
import { finger, move, press, release, step } from '../../engine/headless';
import type { JSX } from '../../engine/jsx/jsx-runtime';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { PlayerControl } from '../../play/PlayerControl';
import { MsgManager } from '../../ui/messages/MsgManager';
import { play, put, putPlayer, startWorld, told } from '../../world/headless';
import { MainScene } from '../../world/MainScene';
import type { ThingPlayer } from '../../world/things/ThingPlayer';

const { DIR_UP, DIR_RIGHT, DIR_DOWN, DIR_LEFT } = DIR;
const thumb = finger;
/**
 * The fingers' component follows one pointer id, so a second finger needs an id of its own.
 */
const other = { id: 2, mouse: false };
const said = vi.spyOn(MsgManager, 'showErrorText').mockImplementation(() => {});

let player: ThingPlayer;
let layer: Node;

/** The own character stands in the middle of the screen, and the camera follows it. */
function start(piece: () => JSX.Element, wall = -1): void {
  // The wall fills rows 18 to 22 of one column, leaving a way round above and below. The default
  // of -1 matches no column, so the field stays open.
  const row = (y: number) =>
    Array.from({ length: 40 }, (_, x) => (x === wall && y > 17 && y < 23 ? '#' : '.'));
  startWorld(Array.from({ length: 40 }, (_, y) => row(y).join('')));
  player = putPlayer(20, 20);
  PlayerControl.destroyInstance();
  PlayerControl.getInstance().init();
  GlobalData.playerData.curMapId = '1';
  // Adds the character's present place, so a pointer that rests on the screen means a new point of
  // the scene as he walks.
  const toScene = ({ x, y }: Point) => ({ x: x + player.node.x, y: y + player.node.y });
  MainScene.instance = { toScene } as MainScene;
  layer = instantiate(new Prefab('hud', piece));
  layer.parent = sceneRoot.children[0]!;
  input.multiTouch = true;
  said.mockClear();
  // Two seconds go by first, longer than the second and a half in which a press counts as the
  // second one.
  pass(2000);
}

/**
 * Engine, server clock and world advance together in steps of 20 ms. A time that is no multiple of
 * 20 is rounded up: 50 would run 60.
 */
function pass(ms: number): void {
  for (let left = ms; left > 0; left -= 20) {
    step(0.02);
    SvrTimeUtils.onFrame(0.02);
    play(20);
  }
}

/** So many cells from the own character. */
const cell = (x: number, y: number) => ({
  x: screen.halfWidth + x * GlobalConfig.CELL_WIDTH,
  y: screen.halfHeight - y * GlobalConfig.CELL_HEIGHT,
});
const at = () => [player.logicX, player.logicY];
const lastDir = () => told.at(-1)![1];

describe('the mouse', () => {
  beforeEach(() => start(WorldForMouse));

  test('leads the character at once, and while it is held', () => {
    press(cell(4, 0));
    pass(20);
    expect(told).toHaveLength(1);
    pass(3000);
    expect(told.length).toBeGreaterThan(5);
    move(cell(0, 4));
    pass(500);
    // Rows count downwards while the screen's y counts upwards, so cell(0, 4) lies below him.
    expect(lastDir()).toBe(DIR_DOWN);
    release();
    pass(1000);
    // Counted only after a second, when the delayed stop and the step under way have run out.
    const steps = told.length;
    pass(1000);
    expect([player.isMoving, told.length]).toEqual([false, steps]);
  });

  test('a click leads to its cell, around whatever is in the way, or to the place before a wall', () => {
    start(WorldForMouse, 25);
    const click = (x: number, y: number) => {
      press(cell(x, y));
      pass(100);
      release();
      pass(6000);
    };
    click(5, 0);
    // The click meant cell 25, which is wall, so he stops at 24. The same click from there means
    // 29, on the far side, and he walks round to it.
    expect(at()).toEqual([24, 20]);
    click(5, 0);
    expect(at()).toEqual([29, 20]);
  });

  test('a click stays one when the game stutters under it', () => {
    press(cell(5, 0));
    // 400 ms are more than a click may last, but they pass in a single frame, and up to two frames
    // still make a click.
    SvrTimeUtils.onFrame(0.4);
    engine.step(0.4);
    release();
    pass(4000);
    expect(at()).toEqual([25, 20]);
  });

  test('a quick second press is not ended by the release of the first', () => {
    press(cell(4, 0));
    pass(100);
    release();
    pass(100);
    press(cell(-4, 0));
    pass(2000);
    // The first press lasted 100 ms, so its release began a walk to its cell. The second must take
    // over from that walk and still lead two seconds later.
    expect(player.isFollowMousing()).toBe(true);
    expect(lastDir()).toBe(DIR_LEFT);
  });

  test('who goes on pressing where a window has closed goes nowhere for a moment', () => {
    const click = () => {
      press(cell(3, 0));
      release();
      pass(600);
    };
    const close = (name: string) => EventCenter.instance.emit(EventType.CLOSE_DIALOG, name);
    move(cell(3, 0));
    // No real window is open here, so the press that closes it and the closing itself are
    // announced by hand, at the place where the clicks follow.
    EventCenter.instance.emit(EventType.MOUSE_DOWN_GLOBAL, cell(3, 0), cell(3, 0));
    close('TaskDlg');
    // These clicks come 0, 600 and 1200 ms after the closing and are lost. The fourth, at 1800 ms,
    // counts and leads from column 20 to 23.
    for (let i = 0; i < 3; i++) click();
    expect(at()).toEqual([20, 20]);
    click();
    pass(2000);
    expect(at()).toEqual([23, 20]);
    // One that closes by itself takes nothing from him.
    close('NewItemDlg');
    click();
    pass(2000);
    expect(at()).toEqual([26, 20]);
  });

  test('automatic play ends with a second press within a second and a half', () => {
    GlobalData.playerData.isAutoFighting = true;
    // The second number is the running total of messages. The press after 1600 ms comes too late
    // and is warned again; the one after exactly 1500 ms still counts as second, ends automatic
    // play and adds no message.
    for (const [pause, texts] of [
      [0, 1],
      [1600, 2],
      [1500, 2],
    ] as const) {
      pass(pause);
      press(cell(2, 0));
      release();
      expect(said).toHaveBeenCalledTimes(texts);
    }
    expect(said).toHaveBeenCalledWith('再次点击取消自动挂机');
    expect(GlobalData.playerData.isAutoFighting).toBe(false);
  });
});

describe('fingers', () => {
  const knob = () => layer.getChild('rockNode/moveBtn')!;
  const home = { x: 150, y: 162 };
  beforeEach(() => start(WorldForFingers));

  test('the joystick leads the character, keeps its knob and goes home', () => {
    press({ x: home.x + 30, y: home.y }, thumb);
    expect(GlobalConfig.rockTouched).toBe(true);
    move({ x: home.x + 30, y: home.y + 300 }, thumb);
    // The joystick had moved to the finger at x 180, so the finger is now 300 straight above its
    // middle, and the knob stops at its radius of 80.
    expect([knob().x, knob().y]).toEqual([0, 80]);
    pass(1000);
    expect(lastDir()).toBe(DIR_UP);
    expect(player.logicY).toBeLessThan(18);
    release(undefined, thumb);
    pass(1000);
    expect([GlobalConfig.rockTouched, player.isMoving, knob().y]).toEqual([false, false, 0]);
    expect(layer.getChild('rockNode')!.toWorld({ x: 0, y: 0 })).toEqual(home);
  });

  test('comes to a finger that is dragged in its corner', () => {
    const from = { x: 400, y: 300 };
    press(from, thumb);
    // A way of 20 is 400 squared: past the dead zone of 100, but short of the 500 that bring the
    // joystick. A way of 30 gives 900 and does.
    move({ x: from.x + 20, y: from.y }, thumb);
    expect(GlobalConfig.rockTouched).toBe(false);
    move({ x: from.x + 30, y: from.y }, thumb);
    // It comes to where the finger is now, not to where it first touched.
    expect(layer.getChild('rockNode')!.toWorld({ x: 0, y: 0 })).toEqual({ x: 430, y: 300 });
    // No touchend follows; disabling alone has to release the joystick.
    layer.active = false;
    expect(GlobalConfig.rockTouched).toBe(false);
  });

  test('lets the joystick go when the interface ends under it', () => {
    press(home, thumb);
    expect(GlobalConfig.rockTouched).toBe(true);
    layer.destroy();
    step();
    // The flag is global and would outlive the destroyed interface if left set.
    expect(GlobalConfig.rockTouched).toBe(false);
  });

  test('another finger does not take the joystick away', () => {
    press(home, thumb);
    move({ x: home.x + 60, y: home.y }, thumb);
    press(cell(0, 3), other);
    release(cell(0, 3), other);
    expect(GlobalConfig.rockTouched).toBe(true);
    pass(1000);
    expect(lastDir()).toBe(DIR_RIGHT);
    release(undefined, thumb);
    expect(GlobalConfig.rockTouched).toBe(false);
  });

  test('the joystick takes a thumb while another finger is still down', () => {
    press(cell(0, -3), other);
    press(home, thumb);
    // The thumb has become the finger that counts, so this release is no tap. Otherwise he would
    // be sent towards row 17, which the last check on row 20 rules out.
    release(cell(0, -3), other);
    move({ x: home.x + 60, y: home.y }, thumb);
    pass(1000);
    expect(lastDir()).toBe(DIR_RIGHT);
    expect(player.logicY).toBe(20);
  });

  test.each([
    [ThingType.THING_MONSTER, 1],
    [ThingType.THING_ITEM, 0],
  ])('who is led by the joystick may choose a foe, and is not led to what lies there: %i', (type, times) => {
    // The spy sits on the instance that start has just made, so it counts this case alone.
    const click = vi.spyOn(PlayerControl.getInstance(), 'doThingClick');
    // The actor counts as touched wherever a finger lands. The thumb is unaffected, since a press
    // on the joystick looks for no actor.
    vi.spyOn(put(type, 20, 17), 'isTouched').mockReturnValue(true);
    press(home, thumb);
    move({ x: home.x + 60, y: home.y }, thumb);
    press(cell(0, -3), other);
    release(cell(0, -3), other);
    pass(1000);
    expect([click.mock.calls.length, player.isFollowMousing(), lastDir()]).toEqual([times, true, DIR_RIGHT]);
  });

  test('a tap leads to its cell, also at the end of a drag', () => {
    press(cell(3, 0), thumb);
    release(cell(3, 0), thumb);
    pass(2000);
    expect(at()).toEqual([23, 20]);
    press(cell(-5, 0), thumb);
    move(cell(-5, 2), thumb);
    pass(100);
    // Taken before the finger lifts, to show that the drag itself had already drawn him left and
    // not just the tap that ends it.
    const lifted = [player.node.x, player.node.y];
    release(cell(0, 3), thumb);
    pass(4000);
    expect(lifted[0]).toBeLessThan(23 * 70 + 35);
    // Only the row is checked, 20 + 3; the column depends on how far the drag had brought him.
    expect([player.isMoving, player.logicY]).toEqual([false, 23]);
  });

  test('a tap on an actor chooses it, and the rest of the finger’s way means nothing', () => {
    const click = vi.spyOn(PlayerControl.getInstance(), 'doThingClick');
    put(ThingType.THING_ITEM, 22, 20);
    const { x, y } = cell(2, 0);
    const half = GlobalConfig.CELL_WIDTH / 2;
    // 30 points beyond the edge of the item's cell miss it, while 10 points still choose it.
    press({ x: x + half + 30, y }, thumb);
    release(undefined, thumb);
    expect(click).not.toHaveBeenCalled();
    // Right beside it.
    press({ x: x + half + 10, y }, thumb);
    move(cell(5, 5), thumb);
    release(cell(5, 5), thumb);
    expect(click).toHaveBeenCalledOnce();
    pass(3000);
    // He stands on the item's cell; had the second release counted as a tap, he would have been
    // sent five cells right and down instead.
    expect(at()).toEqual([22, 20]);
  });
});
