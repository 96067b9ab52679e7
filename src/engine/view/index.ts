/** What the page needs of the display. Nothing else in the project knows PixiJS. */
import { WebGLRenderer } from 'pixi.js';
import { engine } from '../engine';
import { PixiView } from './view';

export { canvasMeter } from './paint';
export { freePicture, readPicture } from './pictures';
export { registerMaterial } from './roll';
export { texts } from './texts';
export { PixiView };

/** Draws the engine's scene on this canvas from now on. */
export async function startView(canvas: HTMLCanvasElement): Promise<PixiView> {
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    width: canvas.width,
    height: canvas.height,
    backgroundColor: 0,
    skipExtensionImports: true,
    preference: 'webgl',
    powerPreference: 'high-performance',
  } as never);
  const view = new PixiView(renderer);
  engine.view = view;
  return view;
}
