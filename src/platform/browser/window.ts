/** The canvas follows the window, one of its pixels for one of the device. */
import { engine, screen } from '../../engine';
import type { PixiView } from '../../engine/view';

export function followWindow(canvas: HTMLCanvasElement, view: PixiView): void {
  const rescale = () => {
    screen.scale = canvas.width / screen.width;
  };
  screen.on('resize', rescale);

  const measure = ([entry]: ResizeObserverEntry[]) => {
    const { width, height } = entry!.contentRect;
    const exact = entry!.devicePixelContentBoxSize?.[0];
    view.resize(pixels(width, exact?.inlineSize), pixels(height, exact?.blockSize));
    screen.windowWidth = width;
    screen.windowHeight = height;
    screen.emit('window-resize');
    rescale();
    // Before the browser shows the empty canvas.
    engine.step(0);
  };
  const observer = new ResizeObserver(measure);
  const observe = () => {
    observer.disconnect();
    try {
      observer.observe(canvas, { box: 'device-pixel-content-box' });
    } catch {
      observer.observe(canvas);
    }
    // On a screen with other pixels the window may be as large as before.
    const screens = matchMedia(`(resolution: ${devicePixelRatio}dppx)`);
    screens.addEventListener('change', observe, { once: true });
  };
  observe();
}

/** The browser knows best how it rounds, except where it only plays another device. */
function pixels(length: number, exact = 0): number {
  const about = length * devicePixelRatio;
  return Math.abs(exact - about) < 2 ? exact : Math.round(about);
}
