/** Every window that there is: whatever looks as if it could be pressed is answered, by what happens or in words. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { startSandbox } from '../../sandbox/server';
import { enter, me } from '../../tests/client';
import { joinLines, tick, unseen } from '../../tests/lockstep';
import { assets, Button, errors, host, isMoving, type Node, Sprite, Text, Toggle } from '../engine';
import { click, finger, takerOf } from '../engine/headless';
import { NetClient } from '../net/NetClient';
import { SocketManager } from '../net/SocketManager';
import { PlatformManager } from '../platform/PlatformManager';
import { page } from '../platform/page';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { DialogLayer } from '../ui/windowConst';
import { shotNames, takeShot, windowsShown } from './shots';

/** Frames in which an answer comes. */
const PATIENCE = 20;
/** Scenes, and what is refused here: it belongs to portals, to game masters, to another place or to somebody else. */
const ELSEWHERE =
  /^(ZoneServer|Plat|NpcDlg|QuitGame|RoleOtherDlg|ReliveDlg|RealName|GmDlg|MsgManager|BangHuiYaBiao|TuJianDlg.gate)|Track\b/;
/** Of an arrow that leads nowhere. */
const FAINT = 100;
/** Says nothing to who reads it. */
const WORDLESS = /操作失败|undefined|NaN|%[sd]|\{\d/;

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
const heard: string[] = [];
const frame = () => tick(sandbox.game);
async function wait(seconds: number): Promise<void> {
  // A tick counts as 0.05 seconds, so wait(0.2) takes about four.
  for (let passed = 0; passed < seconds; passed += 0.05) await frame();
}
async function rest(): Promise<void> {
  // Two quiet frames in a row end it, and any movement or loading starts the count again; after 40
  // frames it gives up, so that an endless animation cannot hold it.
  for (let i = 0, still = 0; still < 2 && i < 40; i++) {
    await frame();
    still = assets.pending || isMoving(LayerManager.instance.node) ? 0 : still + 1;
  }
}

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  PlatformManager.isMobileGame = true;
  enter(sandbox.url, 'sample', unseen);
  joinLines(sandbox.game);
  while (!me()) await frame();
  const hear = (text: unknown) => void heard.push(String(text));
  errors.throwing = false;
  // The prefix 'error' is what press() looks for: an error becomes a fault of one button, and the
  // other windows are still tried.
  vi.spyOn(console, 'error').mockImplementation((...what) => hear(`error: ${what.join(' ')}`));
  page.pf = { payUrl: 'https://portal.example/pay' };
  host.openUrl = (address) => {
    hear(address);
    return true;
  };
  // Taken before the spy replaces it, or the call below would run into the spy again without end;
  // apply hands on the instance, so requests still go out.
  const { sendPbMsg } = SocketManager.prototype;
  vi.spyOn(SocketManager.prototype, 'sendPbMsg').mockImplementation(function (this: SocketManager, ...sent) {
    hear(`asks ${sent[0]}`);
    return sendPbMsg.apply(this, sent);
  });
  const { showMsg } = MsgManager;
  vi.spyOn(MsgManager, 'showMsg').mockImplementation((...message) => {
    hear(message[0]);
    showMsg(...message);
  });
});
afterAll(() => sandbox.close());

/** What can be pressed, by where it is. Rows of a list are alike. */
function buttons(name: string): Map<string, Node> {
  const found = new Map<string, Node>();
  const walk = (node: Node, place: string) => {
    if (!node.activeInTree || node._culled) return;
    const button = node.getComponent(Button);
    const isChosen = button instanceof Toggle && button.isChecked && button.group;
    const isOffered = button?.isOn && !button.dull && !isChosen && node.opacity > FAINT;
    if (isOffered && !found.has(place) && takerOf(node) === node) found.set(place, node);
    // Children of 'content' share the place '*', so of a hundred like rows the first button at
    // each place is tried and the others are passed over.
    const isList = node.name === 'content';
    for (const [i, child] of node.children.entries())
      walk(child, `${place}/${isList ? '*' : i + child.name}`);
  };
  for (const window of windowsShown(name)) walk(window, window.name);
  return found;
}

/** Goes on by itself. */
const RUNS = /^timer|[tT]ime$|\d+\s*[:秒分时天]/;

/** All that can be seen of the windows. */
function picture(): Map<string, string> {
  const seen = new Map<string, string>();
  const walk = (node: Node, place: string) => {
    if (!node.activeInTree || node._culled) return;
    const { x, y, width, opacity } = node;
    const text = node.getComponent(Text)?.string ?? '';
    // Returning here leaves out the children too, so a clock with its parts never looks like an
    // answer.
    if (RUNS.test(node.name) || RUNS.test(text)) return;
    const look = [text, node.getComponent(Sprite)?.frame];
    seen.set(place, [...look, Math.round(x), Math.round(y), width, opacity].join());
    for (const [i, child] of node.children.entries()) walk(child, `${place}/${i}${child.name}`);
  };
  // Whole layers are compared, not the window alone, so that a message or a second window counts
  // as an answer.
  const { CenterLayer, TopLayer, TipsLayer } = LayerManager.instance;
  for (const layer of [CenterLayer, TopLayer, TipsLayer]) walk(layer, layer.name);
  return seen;
}
const differences = (a: ReadonlyMap<string, string>, b: ReadonlyMap<string, string>) =>
  [...new Set([...a.keys(), ...b.keys()])].filter((place) => a.get(place) !== b.get(place));

/** What is wrong with the answer to a press; empty: nothing. */
async function press(button: Node): Promise<string> {
  const first = picture();
  await wait(0.2);
  const before = picture();
  // What changes in 0.2 seconds without a press moves by itself and cannot count as an answer
  // later.
  const restless = new Set(differences(first, before));
  // Emptied in place, since the spies push to this same array.
  heard.length = 0;
  click(button, finger);
  const hasAsked = heard.length > 0;
  for (let frames = 0; frames < PATIENCE; frames++) {
    await frame();
    // Faults are looked for first, or a message with 'undefined' in it would pass as an answer.
    const wrong = heard.find((text) => text.startsWith('error') || WORDLESS.test(text));
    if (wrong) return wrong;
    if (heard.some((text) => !text.startsWith('asks'))) return '';
    if (!LayerManager.instance) return '';
    if (differences(before, picture()).some((place) => !restless.has(place))) return '';
  }
  // A request sent at once is enough if nothing visible follows; one sent in a later frame is not.
  return hasAsked ? '' : 'nothing';
}

/** One of several that is chosen already has nothing to do, until another one is. */
async function pressAfterOthers(name: string, place: string): Promise<string> {
  // 'Bag/0tabs/2b' gives 'Bag/0tabs': up to three other buttons from there are clicked first, so
  // that this one has something to do again.
  const group = place.slice(0, place.lastIndexOf('/'));
  const others = [...buttons(name)].filter(([other]) => other !== place && other.startsWith(group));
  for (const [, other] of others.slice(0, 3)) {
    click(other, finger);
    await rest();
    const button = buttons(name).get(place);
    if (button && !(await press(button))) return '';
  }
  // Without others to press, heard still holds what the first press left, so its fault is reported
  // rather than 'nothing'.
  return heard.find((text) => text.startsWith('error') || WORDLESS.test(text)) ?? 'nothing';
}

test('every press in every window is answered', async () => {
  const pressed = new Set<string>();
  const faults: string[] = [];
  let count = 0;
  for (const name of (await shotNames()).filter((one) => !ELSEWHERE.test(one))) {
    const [window] = name.split('.') as [string];
    const open = async () => {
      await takeShot(name, { rest, wait }).catch(() => {});
      return LayerManager.instance.getDialogByName(window);
    };
    if (!(await open()) || LayerManager.instance.getDialogByName(window)!.level === DialogLayer.Bottom)
      continue;
    // Places begin with the window's name, so what several shots of one window share is pressed
    // once.
    const places = [...buttons(name).keys()].filter((place) => !pressed.has(place));
    for (const place of places) {
      pressed.add(place);
      // The last press may have closed or changed the window; the node is therefore looked up anew
      // as well.
      await open();
      const button = buttons(name).get(place);
      if (!button) continue;
      count++;
      const text = button.findBelow(Text)[0]?.string ?? '';
      // An answered press gives '' and ends it here; the second try comes only after a fault, and
      // a fault remains only if both fail.
      const fault = (await press(button)) && (await pressAfterOthers(name, place));
      if (fault) faults.push(`${name} ${place} "${text}": ${fault}`);
      if (!NetClient.socketIsConnect()) throw new Error(`${name} ${place} ends the game`);
    }
  }
  expect(faults).toEqual([]);
  // An empty list of faults proves nothing if hardly any button was found.
  expect(count).toBeGreaterThan(800);
});
