/** The world in the main scene: the map, the camera that follows the player, and the layers of what stands there. */
import { Camera, Node, type Point } from '../engine';
import { MyComponent } from '../kit/MyComponent';
import type { MapBgLayer } from './map/MapBgLayer';

export class MainScene extends MyComponent {
  static instance: MainScene | null = null;

  mapLayer: MapBgLayer | null = null;

  readonly #ui = this.refs({
    SceneCamera: Camera,
    MapNode: Node,
    MapEffectNode: Node,
    ItemNode: Node,
    ThingNode: Node,
    HeadNode: Node,
    TopNode: Node,
  });

  /** Floating numbers. */
  get topNode(): Node {
    return this.#ui.TopNode;
  }

  /** The scene point in the middle of the screen. */
  getCameraPos(): Point {
    const { x, y } = this.#ui.SceneCamera.node;
    return { x, y };
  }

  /** Tells whether the map is there already; if not, `MAP_LOADED` comes later. */
  changeMap(_mapId: string, _resId: string, _x: number, _y: number, _dir = 0): boolean {
    return false;
  }

  /** When the own actor has moved. */
  refreshCameraPos(): void {}

  /** The delay in milliseconds. */
  shakeScreen(_delay = 0, _repeats = 3): void {}
}
