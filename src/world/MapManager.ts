/** The map on which the player stands: entering, leaving and flying, its rules, passages and townspeople. */
import type { RowOf } from '../data/config/rows';
import type { TargetCmd } from '../data/player/records';
import { MapSurroundings } from './MapManager.around';

export class MapManager extends MapSurroundings {
  /** False where the map allows to pick up what belongs to others. */
  static mapCheckSelfPick = true;

  /** Empty before the second map. */
  mLastMapId = '';
  mapCurCfg: RowOf<'MapData'> | null = null;
  /** The passages of the map, by "map_x_y". */
  readonly transfers = new Map<string, RowOf<'MapTransferData'>>();

  /** The server says that the player is on a map now. */
  doEnterMap(_mapId: string, _x: number, _y: number): void {}

  // Requests; the command is run on the other map
  enterMap(_mapId: string, _cmd: TargetCmd | null = null): void {}
  leaveMap(_mapId: string, _cmd: TargetCmd | null = null): void {}
  /** False when the player may not fly now. */
  flyByTransfer(_transferId: string, _cmd: TargetCmd | null = null, _showError = true): boolean {
    return false;
  }
  /** The same under the rule of `canfly` instead of `canFlyOut`. */
  flyByTransfer2(_transferId: string, _cmd: TargetCmd | null = null, _showError = true): boolean {
    return false;
  }
  fly2Npc(_npcId: string, _extra: unknown = null, _showError = true): boolean {
    return false;
  }
  flyByMapId(_mapId: string, _cmd: TargetCmd | null = null, _showError = true): void {}
  sendMapTran(_transferId: string): void {}
  /** Takes the passage on a cell; false when there is none. */
  checkTransfer(_x: number, _y: number): boolean {
    return false;
  }

  /** Why the player may not fly now, or null. */
  canFly(): string | null {
    return null;
  }
  canFlyOut(): string | null {
    return null;
  }
  canAutoFight(): boolean {
    return true;
  }
  /** The map belongs to a dungeon. */
  isFuBen(): boolean {
    return false;
  }

  /** The maps to which there are passages from a map. */
  getMapConnectData(_mapId: string): readonly string[] | undefined {
    return undefined;
  }
  getMapTeleport(_fromMapId: string, _toMapId: string): RowOf<'MapTransferData'> | null {
    return null;
  }
  getShowXuanBingData(): RowOf<'GameBaFuJiHuaData'> | null {
    return null;
  }
}
