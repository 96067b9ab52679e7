/*
 * Dresses figures and single models in a bare scene and compares the sheets on their sprites with
 * the expected paths. Before each test the texture cache, the models, the tables and the player's
 * own looks are set up anew. A test then calls `changeRes` or `showPlayer`, and `seen` waits for
 * the loading and turns the textures of the sprites back into paths.
 */
import { beforeEach, expect, test } from 'vitest';
import { tables } from '../../../tests/tables';
import { NET_ATT } from '../../data/attr/NetAtt';
import { ActionType, ModelType } from '../../data/const/ThingConst';
import { BinManager } from '../../data/files/BinManager';
import { Seated, writeModels } from '../../data/files/modelFile';
import { TextureCache } from '../../data/files/TextureCache';
import { GlobalData } from '../../data/player/GlobalData';
import { clone, Node, Sprite, sceneRoot } from '../../engine';
import { settle } from '../../engine/headless';
import { startWorld } from '../headless';
import { UIDressComp } from './UIDressComp';
import { type ChangedLooks, UserModelComp } from './UserModelComp';

/** Standing ends in _1, sitting in _2. */
const models: readonly [ModelType, ids: number[]][] = [
  [ModelType.Cloth, [11, 12]],
  [ModelType.Weapon, [21, 22, 821]],
  [ModelType.Mount_Up, [41, 42]],
  [ModelType.Mount_Down, [41, 42]],
  [ModelType.Effect, [301, 302, 201, 202, 401, 501]],
];
/**
 * A large figure takes 100 off the ids of wing and artifact, so 301 is seen there as 201 and 401
 * as 301. `effect/301_1` is therefore the wing of a small figure but the artifact of a large one.
 */
const worn = [
  [NET_ATT.net_cloth_res, 11],
  [NET_ATT.net_weapon_res, 21],
  [NET_ATT.net_wing_res, 301],
  [NET_ATT.net_fabao_res, 401],
  [NET_ATT.net_mount_down_res, 41],
  [NET_ATT.net_mount_up_res, 41],
] as const;

beforeEach(() => {
  startWorld();
  TextureCache.destroyInstance();
  const pictures = Array(2).fill({ x: 0, y: 0, width: 20, height: 80, middleX: 5, middleY: 20 });
  const action = (sheet: string) => ({ frames: 2, tick: 100, sheet, scale: 2, pictures });
  for (const [kind, ids] of models) {
    const model = (id: number) => {
      const actions = new Map<number, ReturnType<typeof action>>([[ActionType.Stand, action(`${id}_1`)]]);
      // Effects play `Stand` alone, so their sheets end in _1 even when the figure sits on a
      // mount.
      if (kind < ModelType.Wing) actions.set(Seated.Stand, action(`${id}_2`));
      return { height: 60, actions };
    };
    BinManager.getInstance().loadBinConfig(kind, writeModels(new Map(ids.map((id) => [id, model(id)]))));
  }
  // Star and level differ in the rows of wings and mounts, so a lookup by the wrong column would
  // not bring 302 or 42.
  tables({
    WingData: 'star | level | res\nnumber | number | string\n3 | 2 | 302',
    ZuoQiData: 'star | level | res\nnumber | number | array,\n9 | 4 | 42,42',
    VipData: 'id | lv | type | huanHuanRes\nstring | number | number | number\na | 3 | 2 | 501',
    FashionData: 'id | type | resgirl | resboy\nstring | number | number | number\nF1 | 0 | 12 | 12',
    EquipsData: 'itemId | resId\nstring | numbers;,\nE1 | 22,22',
  });
  for (const [id, value] of worn) GlobalData.playerData.netData.setValue(id, value);
});

/**
 * `isBig` is true by default and is read while the figure is dressed, so it has to be set before
 * the first `changeRes`.
 */
function newFigure(isBig: boolean): UserModelComp {
  const node = new Node();
  node.parent = sceneRoot;
  return Object.assign(node.addComponent(UserModelComp), { isBig });
}

/** "cloth/11_1": the sheets that are seen, the lowest first. */
async function seen({ node }: { readonly node: Node }): Promise<string> {
  // A sprite gets no frame before its sheet has come, so without this wait parts would be missing.
  await settle();
  const sheets = new Map([...TextureCache.getInstance()._textures].map(([path, texture]) => [texture, path]));
  const sprites = node.findBelow(Sprite).filter(({ frame, node }) => frame && node.activeInTree);
  return sprites.map(({ frame }) => sheets.get(frame!.texture)?.replace('.png', '')).join(' ');
}

/**
 * Fashion F1 gives cloth 12 before `curYiFu` is asked, E1 gives weapon 22, and the levels 2, 3 and
 * 4 lead to wing 302, ring 501 and mount 42.
 */
const player = {
  vocation: 0,
  sex: 1,
  curYiFu: 'none',
  curWuQi: 'E1',
  usedShiZhuang: 'F1',
  usedWuQi: '',
  chibangHuanhuaLv: 2,
  hunhuanLv: 3,
  zuoQiHuanHuaLv: 4,
};
/**
 * Zeros would not do: a weapon of 0 falls back to the player's own, and a mount level of 0 keeps
 * the mount, while -1 finds no row and takes it off. `clothId` is absent, so cloth 11 stays.
 */
const none: ChangedLooks = { weaponId: -1, wingId: -1, fabaoId: -1, hunhuanLv: -1, zqHuanhuaLv: -1 };

test.each<[string, boolean, (figure: UserModelComp) => void, string]>([
  [
    'the player, large',
    true,
    (f) => f.changeRes(),
    'cloth/11_1 weapon/21_1 effect/201_1 effect/301_1 weapon/821_1',
  ],
  [
    'the player on a mount',
    false,
    (f) => f.changeRes(),
    'cloth/11_2 weapon/21_2 effect/301_1 effect/401_1 mountu/41_1 mountd/41_1',
  ],
  ['the clothes alone', true, (f) => f.changeRes({ ...none, clothId: 12 }), 'cloth/12_1'],
  [
    'another player',
    false,
    (f) => f.showPlayer(player),
    'effect/501_1 cloth/12_2 weapon/22_2 effect/302_1 mountu/42_1 mountd/42_1',
  ],
  [
    'another player after the own one, without the artifact',
    true,
    (f) => {
      f.changeRes();
      // Weapon 22 asks for 822 as its upper part, which `models` does not have, so nothing takes
      // the place of 821.
      f.showPlayer(player);
    },
    'effect/501_1 cloth/12_1 weapon/22_1 effect/202_1',
  ],
  [
    'the own mount kept',
    false,
    (f) => {
      f.changeRes();
      f.changeRes({ ...none, zqHuanhuaLv: 0 });
    },
    'cloth/11_2 mountu/41_1 mountd/41_1',
  ],
  [
    'no mount any more',
    false,
    (f) => {
      f.changeRes();
      f.changeRes(none);
    },
    'cloth/11_1',
  ],
])('%s', async (_what, isBig, show, sheets) => {
  const figure = newFigure(isBig);
  show(figure);
  expect(await seen(figure)).toBe(sheets);
});

test('nothing is held of a figure that goes, not even of one that is still loading; a copy is one figure', async () => {
  const figure = newFigure(true);
  figure.changeRes();
  await settle();
  const copy = clone(figure.node);
  copy.parent = sceneRoot;
  copy.getComponent(UserModelComp)!.changeRes(none);
  expect(await seen({ node: copy })).toBe('cloth/11_1');
  const late = newFigure(false);
  // Of these fields `changeRes` reads only `hunhuanLv`, so this is the player's own look with ring
  // 501, destroyed before its sheets are waited for.
  late.changeRes(player);
  for (const node of [figure.node, copy, late.node]) node.destroy();
  await settle();
  // Only textures that nobody holds are dropped, so a size of 0 means that every hold was given
  // back.
  TextureCache.getInstance().releaseUnused();
  expect(TextureCache.getInstance()._textures.size).toBe(0);
});

test('a single model moves by itself, goes on from where it is told to, and another takes its place', async () => {
  const node = new Node();
  node.parent = sceneRoot;
  const model = node.addComponent(UIDressComp);
  model.changeRes(41, ModelType.Mount_Down);
  expect([await seen(model), model.getModelHeight()]).toEqual(['mountd/41_1', 60]);
  model.changeRes(301, ModelType.Effect);
  expect(await seen(model)).toBe('effect/301_1');
  model.changeRes(0);
  expect([await seen(model), model.getModelHeight()]).toEqual(['', 0]);
});
