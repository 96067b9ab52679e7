/** Cells of things of every quality: alone, beside the same pictures made by hand, and in the bag. */
import { Container, NineSliceSprite, Sprite, type Texture } from 'pixi.js';
import { MsgId } from '#src/net/proto/MsgId';
import 'pixi.js/sprite-nine-slice';
import { engine, instantiate, type Node, Sprite as Picture, Prefab, sceneRoot, screen } from '#engine';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ConfigManager } from '#src/data/config/ConfigManager';
import { DataFileName } from '#src/data/config/DataFileName';
import { ItemIndex } from '#src/data/const/items';
import { DialogName } from '#src/data/DialogName';
import { MESSAGE } from '#src/net/frame';
import { encode, type Plain } from '#src/net/message';
import { NetClient } from '#src/net/NetClient';
import { InitItemsResp, type ItemMsg } from '#src/net/proto/messages';
import { ItemCell } from '#src/ui/ItemCell';
import { LayerManager } from '#src/ui/LayerManager';
import { ThingManager } from '#src/world/things/ThingManager';
import { enterGame } from './game';
import { CELLS, Cells } from './scenes';
import { compare, type Figure, median, rest, started, textureOfPart, textureOfText } from './turns';

/**
 * The bag opens this often, so each of its first ten frames gets as many samples for its median.
 */
const OPENINGS = 20;

/** One quality after the other; none with effects, which the pictures made by hand do not play. */
function things(): Plain<ItemMsg>[] {
  // A row without iconEffect gives NaN here, which passes just as 0 does.
  const rows = [DataFileName.Item, DataFileName.Equip]
    .flatMap((table) => ConfigManager.getAllData(table)!)
    .filter((row) => !Number(row.iconEffect) && !('borderEffect' in row && Number(row.borderEffect)));
  // Qualities 0 to 8. One without rows is dropped, as the remainder below would otherwise pick
  // from an empty list.
  const kinds = Array.from({ length: 9 }, (_, k) => rows.filter(({ quality }) => quality === k)).filter(
    ({ length }) => length,
  );
  return Array.from({ length: CELLS }, (_, i) => {
    // With nine kinds, i = 20 takes kind 2 and, as 20 / 9 rounds down to 2, its third row. A kind
    // with fewer rows starts over.
    const kind = kinds[i % kinds.length]!;
    const { itemId: id } = kind[Math.floor(i / kinds.length) % kind.length]!;
    return { id, realId: `thing${i}`, count: (i % 3) * 7 + 1, isBinded: i % 2, currentIndexY: i };
  });
}

/** 144 cells, from nothing to their first picture, and away again. */
export async function openWindow(): Promise<Figure> {
  const renderer = await started;
  await enterGame();
  sceneRoot.getChild('Canvas')!.active = false;
  const prefab = new Prefab('Cells', Cells);
  const items = things() as ItemMsg[];
  // The cells are filled once the window hangs in the scene; the step of 0 then does the work of a
  // frame without letting time pass.
  const open = () => {
    const window = instantiate(prefab);
    window.parent = sceneRoot;
    window.children.forEach((cell, i) => {
      cell.getComponent(ItemCell)!.init(items[i]!);
    });
    engine.step(0);
    return window;
  };
  // Stays out of sight, so that neither side loads or paints anything: that would only hide the rest.
  const first = open();
  await rest();
  // The side made by hand takes its textures, places and sizes from the finished cells, so both
  // sides show the same.
  const cells = first.children.map(picturesOf);
  first.x -= 10_000;
  engine.step(0);

  const stage = new Container({ scale: renderer.canvas.width / screen.width });
  const value = await compare(
    () => {
      // The step after the destruction belongs to the measured turn, like the second render on the
      // other side.
      open().destroy();
      engine.step(0);
    },
    () => {
      const window = new Container({ x: 960, y: 455 });
      cells.forEach((pictures, i) => {
        const cell = new Container();
        // Sixteen in a row, 66 apart: cell 17 is in column 1 of row 1, at x = -434 and y = -194.
        cell.position.set((i % 16) * 66 - 500, Math.floor(i / 16) * 66 - 260);
        for (const picture of pictures) cell.addChild(make(picture));
        window.addChild(cell);
      });
      stage.addChild(window);
      renderer.render(stage);
      // This destroys the sprites but leaves their textures, which the next turn needs again.
      window.destroy({ children: true });
      renderer.render(stage);
    },
  );
  return { value, unit: 'x', limit: 1.8 };
}

/**
 * x and y are the middle of the part, with y growing downwards as in PixiJS. A border of 0 means a
 * plain sprite.
 */
interface Shown {
  readonly texture: Texture;
  readonly x: number;
  readonly y: number;
  readonly size: readonly [width: number, height: number];
  /** Of a frame whose borders keep their size. */
  readonly border: number;
}

/** What is seen in a cell. */
function picturesOf(cell: Node): Shown[] {
  return cell.children
    .filter((part) => part.active)
    .map((part) => {
      const frame = part.getComponent(Picture)?.frame;
      const texture = frame ? textureOfPart(frame) : textureOfText(part);
      const { x, y, width, height, anchorX, anchorY } = part;
      // The engine's y grows upwards, hence the signs. A part at x = 10 with width 40 and anchorX
      // 0 has its middle at 30; with anchorX 0.5 it stays at 10.
      const middle = { x: x + (0.5 - anchorX) * width, y: -y - (0.5 - anchorY) * height };
      return { texture, ...middle, size: [width, height], border: frame?.slice ? 14 : 0 };
    });
}

function make({ texture, x, y, size, border }: Shown): Container {
  if (!border) {
    const sprite = new Sprite({ texture, anchor: 0.5, x, y });
    sprite.setSize(...size);
    return sprite;
  }
  // PixiJS uses an edge's width both to cut the texture and to draw. With everything doubled and a
  // scale of 0.5, a border of 14 cuts 28 texels and still shows 14 wide.
  const edge = border * 2;
  const [width, height] = [size[0] * 2, size[1] * 2];
  const edges = { leftWidth: edge, topHeight: edge, rightWidth: edge, bottomHeight: edge };
  return new NineSliceSprite({ texture, ...edges, width, height, anchor: 0.5, scale: 0.5, x, y });
}

/** The longest frame while a full bag opens. */
export async function bag(): Promise<Figure> {
  await enterGame();
  ThingManager.instance.playerThing!.getData().setValue(NET_ATT.packageExpand, CELLS);
  // The items go through the client's own handling of messages, as if a server had sent them.
  const full = encode(InitItemsResp, { weidu: ItemIndex.packge, itemList: things() });
  NetClient.getInstance().onDealMessage(MsgId.S2C_310, 0, 0, full, MESSAGE);
  const windows = LayerManager.instance;
  // One list for each frame after the opening, not for each opening.
  const times = Array.from({ length: 10 }, (): number[] => []);
  for (let i = 0; i < OPENINGS; i++) {
    windows.showDlg(DialogName.BagDlg);
    for (const ofFrame of times) {
      const begin = await window.cpuTime();
      engine.step(1 / 60);
      ofFrame.push((await window.cpuTime()) - begin);
    }
    await rest();
    // Closing is stepped outside the measured frames, so that the next opening starts without its
    // cost.
    windows.closeDlg(DialogName.BagDlg);
    engine.step(1 / 60);
  }
  // The median comes first: a frame that is slow in one opening hardly counts, one that is slow in
  // most of them does.
  return { value: Math.max(...times.map(median)), unit: 'ms', limit: 16 };
}
