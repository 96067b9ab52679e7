/** Lays a frame with a web page over the place that a view has on the canvas. */
import { isCovered, type WebView, type WebViewPort } from '../../engine';
import { webAddress } from './host';
import { layOver } from './place';

export function framesOver(canvas: HTMLCanvasElement): WebViewPort {
  const frames = new Map<WebView, HTMLIFrameElement>();

  const follow = (view: WebView, frame: HTMLIFrameElement) => {
    if (frames.get(view) !== frame) return;
    const { node } = view;
    const zoom = layOver(node, frame, canvas);
    if (view.scales) {
      const [width, height] = [`${node.width}px`, `${node.height}px`];
      Object.assign(frame.style, { width, height, transform: `scale(${zoom})` });
    }
    // The page lies above the whole game: it makes room for a window in front of its own.
    frame.style.visibility = isCovered(node) ? 'hidden' : '';
    requestAnimationFrame(() => follow(view, frame));
  };

  return {
    open(view) {
      const address = webAddress(view.url);
      if (!address) return;
      const frame = document.createElement('iframe');
      frame.className = 'web';
      frame.referrerPolicy = 'no-referrer';
      frame.src = address;
      frames.set(view, frame);
      canvas.after(frame);
      follow(view, frame);
    },
    close(view) {
      const frame = frames.get(view);
      const hadKeys = document.activeElement === frame;
      frame?.remove();
      frames.delete(view);
      // Else they go to the page around the game.
      if (hadKeys) window.focus();
    },
  };
}
