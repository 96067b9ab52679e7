import { SvrTimeUtils } from './SvrTimeUtils';

/** Cool-downs by group, for all that is no skill: items, automatic teleports. */
export class CDManager {
  /** When each ends, by the client's clock. */
  static readonly cdGroups = new Map<string | number, number>();

  static setCd(group: string | number, milliseconds: number): void {
    CDManager.cdGroups.set(group, SvrTimeUtils.clientTime + milliseconds);
  }

  /** 0 or less once it is over. */
  static getLeftTime(group: string | number): number {
    const end = CDManager.cdGroups.get(group);
    return end === undefined ? 0 : end - SvrTimeUtils.clientTime;
  }

  static isEnd(group: string | number): boolean {
    return CDManager.getLeftTime(group) <= 0;
  }
}
