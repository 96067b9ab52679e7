/** What the page needs of the display. Nothing else in the project knows PixiJS. */
import { WebGLRenderer } from 'pixi.js';
import { engine } from '../engine';
import { useTextures } from './roll';
import { PixiView } from './view';

export { canvasMeter } from './paint';
export { freePicture, readPicture } from './pictures';
export { registerMaterial, useTextures } from './roll';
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
  if (hasGraphicsCard(renderer.gl)) useTextures(16);
  const view = new PixiView(renderer);
  engine.view = view;
  return view;
}

/** Else the page's own processor fills every pixel. */
function hasGraphicsCard(gl: WebGL2RenderingContext): boolean {
  const info = gl.getExtension('WEBGL_debug_renderer_info');
  const name = String(gl.getParameter(info ? info.UNMASKED_RENDERER_WEBGL : gl.RENDERER));
  return !/swiftshader|llvmpipe|software|basic render/i.test(name);
}
