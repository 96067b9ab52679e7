/*
 * Checks cells, actors and effects in a small world that has one cloth model, 7, and one effect
 * model, 8. Time is moved by hand, through `onFrame` in seconds or `play` in milliseconds, so the
 * moment at which a frame changes or an effect ends follows from frames and ticks. Tests that look
 * at pictures wait with `settle` first, since nothing is drawn before its sheet has come.
 */
import { beforeEach, expect, test } from 'vitest';
import { NET_ATT } from '../../data/attr/NetAtt';
import { ActionType, DIR, ModelType, ThingType } from '../../data/const/ThingConst';
import { BinManager } from '../../data/files/BinManager';
import { type Action, writeModels } from '../../data/files/modelFile';
import { TextureCache } from '../../data/files/TextureCache';
import { Sprite } from '../../engine';
import { settle } from '../../engine/headless';
import { EffectComponent } from '../effects/EffectComponent';
import { SkillMapEffect } from '../effects/SkillMapEffect';
import { SkillSelfEffect } from '../effects/SkillSelfEffect';
import { play, put, startWorld } from '../headless';
import { ThingUtils } from '../map/ThingUtils';
import { ThingManager } from '../things/ThingManager';

/** Pictures 10 points wide and 40 high that stand 5 points to the right of the foot; their x is their number. */
function action(frames: number, tick: number, facings = 5): Action {
  const pictures = Array.from({ length: frames * facings }, (_, x) => {
    return { x, y: 0, width: 20, height: 80, middleX: 5, middleY: 20 };
  });
  return { frames, tick, sheet: '7_1', scale: 2, pictures };
}

beforeEach(() => {
  startWorld();
  const bin = BinManager.getInstance();
  const { Stand, WALK } = ActionType;
  const people = new Map([
    [Stand, action(4, 200)],
    [WALK, action(8, 50)],
  ] as const);
  bin.loadBinConfig(ModelType.Cloth, writeModels(new Map([[7, { height: 110, actions: people }]])));
  // One time through takes 4 × 100 = 400 ms, on which the times in the effect tests rest.
  const light = new Map([[Stand, action(4, 100, 1)]]);
  bin.loadBinConfig(ModelType.Effect, writeModels(new Map([[8, { height: 0, actions: light }]])));
});

test('cells and points lead back to each other', () => {
  for (const [x, y] of [
    [0, 0],
    [3, 7],
    [399, 399],
  ] as const) {
    const point = ThingUtils.logicPos2PixesPos(x, y);
    expect(ThingUtils.pixesPos2LogicPos(point.x, point.y)).toEqual({ x, y });
  }
  // The -1 turns the direction round: 10 + 2 × -1 = 8, two cells to the left.
  expect(ThingUtils.getOffsetPosByDir({ x: 10, y: 10 }, DIR.DIR_RIGHT, 2, -1)).toEqual({ x: 8, y: 10 });
});

test('an actor shows its frames, mirrored to the left, and is touched where it is seen', async () => {
  const user = put(ThingType.THING_USER, 1, 1, { [NET_ATT.net_cloth]: 7, [NET_ATT.net_dir]: DIR.DIR_LEFT });
  await settle();
  user.onFrame(0.25);
  const cloth = user.node.getChild('body/cloth', Sprite)!;
  const { x: left, width } = cloth.node.getBoundingBoxToWorld();
  // After 250 ms at 200 a frame, frame 1 is seen. Left borrows the pictures of right, the third
  // facing, hence number 2 × 4 + 1 = 9. Mirrored about the foot, the span from 0 to 10 becomes -10
  // to 0.
  expect([cloth.frame?.x, cloth.node.scaleX, left - user.node.x, width]).toEqual([9, -1, -10, 10]);
  expect(user.mHead!.node.y).toBe(user.node.y + 110);
  const { x, y } = user.node;
  expect([-5, -30].map((dx) => user.isTouched(x + dx, y + 20))).toEqual([true, false]);
});

// Twice ends at 2 × 400 = 800 ms, once at the given 1000; reaching the sum exactly is already the
// end.
test.each([
  ['twice', 2, 0, [700, 100], true],
  ['once, slower', 1, 1000, [900, 100], true],
  ['without end', 0, 0, [60_000, 100], false],
])('an effect is played %s', (_how, count, time, [before, after], ends) => {
  const effect = EffectComponent.create();
  let ended = 0;
  effect.play(8, time, count, 0, () => ended++);
  effect.onFrame(before! / 1000);
  expect(effect.isEnd()).toBe(false);
  effect.onFrame(after! / 1000);
  // One more second after the end must not bring `onEnd` again.
  effect.onFrame(1);
  expect([effect.isEnd(), ended]).toEqual([ends, ends ? 1 : 0]);
});

test('the same effect again is played longer, another one replaces it', () => {
  const user = put(ThingType.THING_USER, 1, 1);
  const first = user.addEffect('hit', 8, 1, 1);
  // One play and two more make 3 × 400 = 1200 ms, so the effect is still there at 1100 and gone at
  // 1200.
  expect(user.addEffect('hit', 8, 1, 2)).toBe(first);
  user.onFrame(1.1);
  expect(user.effectComps.get('hit')).toBe(first);
  user.onFrame(0.1);
  expect(user.effectComps.get('hit')).toBe(null);
  user.addEffect('hit', 8);
  // No model 9 is loaded, yet the effect takes over the name and keeps its id.
  user.addEffect('hit', 9);
  expect(user.effectComps.get('hit')?.effectId).toBe(9);
});

test('effects of skills begin after their delay and end after their time, or with the actor that has them', () => {
  const user = put(ThingType.THING_USER, 1, 1);
  const layer = user.node.parent!;
  const seen = () => [layer, user.node].map(({ children }) => children.filter(isEffect).length);
  const isEffect = ({ name }: { name: string }) => /^(effect|skill\d+)$/.test(name);
  SkillMapEffect.play(8, 0, 2, 2, 100, 200);
  SkillSelfEffect.play(user.id, 8, 0, 100, 600);
  // The steps add up to 80, 180 and 380 ms. The effect on the map lasts from 100 to 300, the one
  // on the actor from 100 to 700.
  const counts = [80, 100, 200].map((ms) => {
    play(ms);
    return seen();
  });
  expect(counts).toEqual([
    [0, 0],
    [1, 1],
    [0, 1],
  ]);
  const carried = SkillSelfEffect.play(user.id, 8, 0);
  play(20);
  ThingManager.instance.removeThing(user.id);
  play(20);
  expect([carried.isEnd(), layer.children.length]).toEqual([true, 0]);
});

test('no pictures of actors and effects outlive the scene', async () => {
  TextureCache.destroyInstance();
  const user = put(ThingType.THING_USER, 1, 1, { [NET_ATT.net_cloth]: 7, [NET_ATT.net_wing]: 8 });
  SkillMapEffect.play(8, 0, 2, 2, 0, 60_000);
  play(20);
  await settle();
  const pictures = TextureCache.getInstance();
  // Both models name their sheet 7_1, but the path depends on the kind, so there are two textures;
  // the wing and the effect on the map share one.
  expect(pictures._textures.size).toBe(2);
  user.node.parent!.parent!.destroy();
  ThingManager.destoryInstance();
  pictures.releaseUnused();
  expect(pictures._textures.size).toBe(0);
});
