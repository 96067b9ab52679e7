import type { RowOf } from '../data/config/rows';

export type SettingValue = number | string | readonly number[];

/** The player's settings. The keys are those of `UserConfigConst`. */
export class SetManager {
  static init(): void {}
  static destroy(): void {}

  /** The stored value, or the fallback where there is none. Texts count as the numbers that they spell. */
  static getConfigVal<T extends SettingValue>(_key: string, fallback: T): T {
    return fallback;
  }
  /** Raises `SET_CHANGE`, also for an equal value. Kept only by `save`. */
  static setConfig(_key: string, _value: SettingValue): void {}
  static save(): void {}

  /** Switches that last as long as the program. */
  static getRuntimeConfig(_key: string, fallback: number): number {
    return fallback;
  }
  static setRuntimeConfig(_key: string, _value: number): void {}

  static saveServerBykeyValue(_key: string, _value: string | number): void {}
  static saveGuajiSettings2Svr(): void {}
  static savePickupSettings2Svr(): void {}

  /** The owner flag: 1 the player's, -1 free or somebody else's, 0 nobody's ever. */
  static checkCanPickDropItem(_row: RowOf<'ItemData'> | RowOf<'EquipsData'>, _owner: number): boolean {
    return false;
  }
  /** Whether a drop's name is shown. */
  static checkShowDropItem(_itemId: string): boolean {
    return true;
  }
  /** Whether the item can be recycled, and whether it shall be. */
  static checkNeedRecyle(_itemId: string, _spareRedPackets = false): [boolean, boolean] {
    return [false, false];
  }
}
