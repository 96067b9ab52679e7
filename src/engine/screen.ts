import { Emitter } from './emitter';
import { Node } from './node';

/**
 * The visible area in design points. "resize" follows every change; "window-resize" asks the game
 * for the size that suits the window.
 */
class Screen extends Emitter {
  width = 1920;
  height = 910;
  /** Canvas pixels for one design point. */
  scale = 1;
  /** The browser window in CSS pixels. */
  windowWidth = 1920;
  windowHeight = 910;

  get halfWidth(): number {
    return this.width / 2;
  }
  get halfHeight(): number {
    return this.height / 2;
  }

  /** Sets the visible size; the picture always fills the window. */
  fit(width: number, height: number): void {
    if (width === this.width && height === this.height) return;
    this.width = width;
    this.height = height;
    sceneRoot._place();
    this.emit('resize');
  }
}

/** Holds the running scene. Its only child is the scene's own root, "Canvas", in the middle of the screen. */
class SceneRoot extends Node {
  /** @internal */
  _place(): void {
    for (const canvas of this.children) {
      canvas.setPosition(screen.width / 2, screen.height / 2);
      canvas.setSize(screen.width, screen.height);
    }
  }
}

export const screen = new Screen();
export const sceneRoot = new SceneRoot();
