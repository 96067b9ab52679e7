/** The map on which the player stands: its picture, its cells and the effects that lie on them. */
import type { Node } from '../../engine';
import type { MAP_SWITCH } from '../ThingConst';

export class MapBgLayer {
  /** The layer made last. */
  static instance: MapBgLayer | null = null;

  mapId = '';
  resId = '';
  isLoaded = false;
  /** Called once, when the cells are there. */
  loadCallBack: (() => void) | null = null;
  /** The camera renders although it did not move. */
  needForceRender = false;
  /** Points. */
  imageWidth = 0;
  imageHeight = 0;

  constructor() {
    MapBgLayer.instance = this;
  }

  initMap(_mapId: string, _resId: string): void {}
  attach(_background: Node, _effects: Node): void {}
  dispose(): void {}
  /** The same map is entered again. */
  resetDynamicBlock(): void {}
  /** Another map that looks the same and has the same cells. */
  changeMapAndResNotChange(): void {}
  resize(): void {}
  onFrame(_dt: number): void {}
  render(_cameraX: number, _cameraY: number): void {}

  getCellCols(): number {
    return 0;
  }
  getCellRows(): number {
    return 0;
  }
  posIsInMap(_x: number, _y: number): boolean {
    return false;
  }
  /** Nobody can stand there; so it is outside the map. */
  getLogicBlock(_x: number, _y: number): boolean {
    return false;
  }
  /** From bit 7 on the id of the cell's area. */
  getLogicState(_x: number, _y: number): number {
    return 0;
  }
  /** Whether players may fight each other in the area. */
  getAreaPk(_areaId: number): boolean {
    return false;
  }
  /** Whoever stands there is behind something and drawn see-through. */
  checkCellIsAlpha(_x: number, _y: number, _own = false): boolean {
    return false;
  }

  addMapEffect(_x: number, _y: number, _effectId: number): void {}
  remMapEffect(_x: number, _y: number, _effectId: number): void {}
  setSwitch(_which: MAP_SWITCH, _value: number): void {}
  /** Closes or opens the ways of an event, 1 or 2. */
  setAreaBlockState(_area: number, _closed: boolean | number): void {}
}
