/** The figures that must hold, by name; `scripts/bench.ts` asks for them. */
import { Container, NineSliceSprite, Sprite, type Texture } from 'pixi.js';
import 'pixi.js/sprite-nine-slice';
import { engine, instantiate, Sprite as Picture, Prefab, sceneRoot, screen } from '#engine';
import { dispatch } from './dispatch';
import { fight } from './fight';
import { path } from './path';
import { ACTORS, Actors, CELLS, Cells, ICONS, LAYERS } from './scenes';
import { tables } from './tables';
import { compare, type Figure, started, textureOfFrame, textureOfText } from './turns';
import { world } from './world';

/** Actors of four sprites and a name, all moving in every frame. */
async function frame(): Promise<Figure> {
  const renderer = await started;
  const crowd = instantiate(new Prefab('Actors', Actors));
  crowd.parent = sceneRoot;
  engine.step(0);
  const names = crowd.children.map((actor) => textureOfText(actor.getChild('plate')!));

  const stage = new Container({ scale: renderer.canvas.width / screen.width });
  const actors = names.map((name) => {
    const actor = new Container();
    LAYERS.forEach((layer, k) => {
      const part = new Sprite({ texture: textureOfFrame('common', layer), anchor: 0.5, scale: 0.5 });
      part.y = -k * 10;
      actor.addChild(part);
    });
    const plate = new Sprite({ texture: name, anchor: 0.5, scale: screen.width / renderer.canvas.width });
    plate.y = -70;
    actor.addChild(plate);
    return stage.addChild(actor);
  });

  let time = 0;
  const x = (i: number) => 960 + Math.sin(time + i) * 900;
  const y = (i: number) => 455 + Math.cos(time * 1.3 + i * 7) * 400;
  const value = await compare(
    () => {
      time += 0.01;
      const { children } = crowd;
      for (let i = 0; i < ACTORS; i++) children[i]!.setPosition(x(i), y(i));
      engine.step(1 / 60);
    },
    () => {
      time += 0.01;
      for (let i = 0; i < ACTORS; i++) actors[i]!.position.set(x(i), y(i));
      renderer.render(stage);
    },
  );
  crowd.destroy();
  engine.step(0);
  stage.destroy({ children: true });
  return { value, unit: 'x', limit: 1.3 };
}

/** A window of item cells, from nothing to its first picture, and away again. */
async function openWindow(): Promise<Figure> {
  const renderer = await started;
  const prefab = new Prefab('Cells', Cells);
  const first = instantiate(prefab);
  // Stays, so that neither side paints letters: that would only hide the rest.
  first.parent = sceneRoot;
  engine.step(0);
  const counts = first.children.map((cell) => textureOfText(cell.getChild('count')!));
  for (const cell of first.children) {
    cell.getComponent(Picture)!.enabled = false;
    for (const part of cell.children) part.active = part.name === 'count';
  }

  const picture = (texture: Texture, size: number) => {
    const sprite = new Sprite({ texture, anchor: 0.5 });
    sprite.setSize(size);
    return sprite;
  };
  const sliced = (texture: Texture, border: number, size: number) =>
    new NineSliceSprite({
      texture,
      leftWidth: border * 2,
      topHeight: border * 2,
      rightWidth: border * 2,
      bottomHeight: border * 2,
      width: size * 2,
      height: size * 2,
      anchor: 0.5,
      scale: 0.5,
    });
  const frameTexture = textureOfFrame('common', 'cell-3');
  const icons = ICONS.map((name) => textureOfFrame('icons', name));
  const selected = textureOfFrame('common', 'cell-selected');
  const stage = new Container({ scale: renderer.canvas.width / screen.width });

  const value = await compare(
    () => {
      const window = instantiate(prefab);
      window.parent = sceneRoot;
      engine.step(0);
      window.destroy();
      engine.step(0);
    },
    () => {
      const window = new Container({ x: 960, y: 455 });
      for (let i = 0; i < CELLS; i++) {
        const cell = new Container();
        cell.position.set((i % 16) * 66 - 500, Math.floor(i / 16) * 66 - 260);
        const count = new Sprite({ texture: counts[i]!, anchor: { x: 1, y: 0.5 } });
        count.position.set(26, 22);
        cell.addChild(sliced(frameTexture, 14, 60));
        cell.addChild(picture(icons[i % icons.length]!, 44));
        cell.addChild(count);
        cell.addChild(sliced(selected, 20, 68));
        window.addChild(cell);
      }
      stage.addChild(window);
      renderer.render(stage);
      window.destroy({ children: true });
      renderer.render(stage);
    },
  );
  first.destroy();
  engine.step(0);
  return { value, unit: 'x', limit: 2 };
}

Object.assign(window, { benches: { frame, window: openWindow, dispatch, tables, path, world, fight } });
