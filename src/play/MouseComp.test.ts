/*
 * Runs the mouse component in a headless world and reads the browser cursor after each change. The
 * scene is a stub that only adds a camera offset, so a thing, the camera or a window can be
 * shifted while the pointer itself rests.
 */
import { expect, test, vi } from 'vitest';
import { NET_ATT } from '../data/attr/NetAtt';
import { PK_RELATION } from '../data/const/combat';
import { ThingType } from '../data/const/ThingConst';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { input, Node, sceneRoot, screen } from '../engine';
import { hover, step } from '../engine/headless';
import { put, startWorld } from '../world/headless';
import { MainScene } from '../world/MainScene';
import { MouseComp } from './MouseComp';

test('the pointer shows what lies under it, also when that walks away, and nothing through windows', () => {
  startWorld();
  const canvas = sceneRoot.children[0]!;
  const camera = { x: 700, y: -480 };
  MainScene.instance = { toScene: ({ x, y }) => ({ x: x + camera.x, y: y + camera.y }) } as MainScene;
  canvas.addComponent(MouseComp);
  // One step of 0.2 s exceeds the 0.1 s between two looks, so the cursor is up to date when it is
  // read.
  const shown = () => {
    step(0.2);
    return /mouse_(\w+)/.exec(input.cursor)?.[1];
  };
  const thing = (kind: ThingType, relation: number) => {
    const made = put(kind, 10, 10, { [NET_ATT.net_pk_relation]: relation });
    // Touch is a matter of x alone, less than 20 from the node, and is read anew at each call, so
    // moving the node moves the touched strip.
    vi.spyOn(made, 'isTouched').mockImplementation((x: number) => Math.abs(x - made.node.x) < 20);
    return made;
  };
  const middle = { x: screen.halfWidth + 35, y: screen.halfHeight };

  hover(middle);
  expect(shown()).toBe('normal');
  expect(GlobalConfig.mouseScenePos).toEqual({ x: 735, y: -480 });

  const npc = thing(ThingType.THING_NPC, PK_RELATION.FRIEND);
  const out = vi.spyOn(npc, 'doMouseOut');
  expect(shown()).toBe('npc');
  npc.node.x += 100;
  expect(shown()).toBe('normal');
  expect(out).toHaveBeenCalledOnce();

  thing(ThingType.THING_USER, PK_RELATION.FRIEND);
  expect(shown()).toBe('normal');
  // The pointer rests, yet its scene x falls from 735 to 535; the monster is shifted by the same
  // 200 to lie under it.
  camera.x -= 200;
  thing(ThingType.THING_MONSTER, PK_RELATION.ENEMY).node.x -= 200;
  expect(shown()).toBe('attack');

  const window = new Node();
  window.setSize(300, 300);
  window.blockInput = true;
  window.parent = canvas;
  // The new window counts only from the next mouse move, as that is when the target is compared.
  hover(middle);
  expect(shown()).toBe('normal');
});
