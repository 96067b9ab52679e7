/** Lays a frame with a web page over the place that a view has on the canvas. */
import type { WebView, WebViewPort } from '../../engine';
import { webAddress } from './host';
import { layOver } from './place';

export function framesOver(canvas: HTMLCanvasElement): WebViewPort {
  const frames = new Map<WebView, HTMLIFrameElement>();

  const follow = (view: WebView, frame: HTMLIFrameElement) => {
    if (frames.get(view) !== frame) return;
    layOver(view.node, frame, canvas);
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
      frames.get(view)?.remove();
      frames.delete(view);
    },
  };
}
