/** The figures that must hold, by name; `scripts/bench.ts` asks for them. */
import { Container, Sprite } from 'pixi.js';
import { engine, instantiate, Prefab, sceneRoot, screen } from '#engine';
import { bag, openWindow } from './bag';
import { chat } from './chat';
import { dispatch } from './dispatch';
import { fight } from './fight';
import { path } from './path';
import { ACTORS, Actors, LAYERS } from './scenes';
import { tables } from './tables';
import { compare, type Figure, started, textureOfFrame, textureOfText } from './turns';
import { world } from './world';

/** Actors of four sprites and a name, all moving in every frame. */
async function frame(): Promise<Figure> {
  const renderer = await started;
  const crowd = instantiate(new Prefab('Actors', Actors));
  crowd.parent = sceneRoot;
  // Labels must have been drawn once before `textureOfText` can cut their letters from the view,
  // so this step stands ahead of the next line.
  engine.step(0);
  const names = crowd.children.map((actor) => textureOfText(actor.getChild('plate')!));

  // One screen unit becomes as many canvas pixels as the engine gives it; the plate takes the
  // inverse scale, so its letters stay texel for pixel. With a canvas of 960 and a screen of 1920
  // that is 0.5 times 2.
  const stage = new Container({ scale: renderer.canvas.width / screen.width });
  const actors = names.map((name) => {
    const actor = new Container();
    LAYERS.forEach((layer, k) => {
      const part = new Sprite({ texture: textureOfFrame('common', layer), anchor: 0.5, scale: 0.5 });
      // PixiJS counts y downwards, so the offsets of `Actors` return here with the sign turned: 10
      // a layer, 70 for the plate.
      part.y = -k * 10;
      actor.addChild(part);
    });
    const plate = new Sprite({ texture: name, anchor: 0.5, scale: screen.width / renderer.canvas.width });
    plate.y = -70;
    actor.addChild(plate);
    return stage.addChild(actor);
  });

  // Both sides advance the same clock, so every frame has new positions whoever draws it; x swings
  // between 60 and 1860, y between 55 and 855.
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

Object.assign(window, {
  benches: { frame, window: openWindow, dispatch, tables, path, world, fight, bag, chat },
});
