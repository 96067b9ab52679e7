/** Where the portal has something to claim: the server tells it, and pages write their own place after a claim. */
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';

export const PortalSlot = {
  boxWelfare: 1,
  boxRecharge: 2,
  boxLogin: 3,
  loginDays: 4,
  roleLevel: 5,
  vip: 6,
  vipDaily: 7,
  member: 8,
  superMember: 9,
} as const;
export type PortalSlot = (typeof PortalSlot)[keyof typeof PortalSlot];

const SLOTS = 10;

export const isLit = (slot: PortalSlot): boolean => GlobalData.playerData.PlatPubListStatus[slot] === '1';

export function setSlot(slot: PortalSlot, lit: boolean): void {
  GlobalData.playerData.PlatPubListStatus[slot] = lit ? '1' : '0';
  EventCenter.instance.emit(EventType.PORTAL_GIFTS);
}

/** All of them, the first one at 1. */
export function fillSlots(told: readonly string[]): void {
  const slots = Array<string>(SLOTS).fill('0');
  told.forEach((text, i) => {
    slots[i + 1] = text;
  });
  GlobalData.playerData.PlatPubListStatus = slots;
  EventCenter.instance.emit(EventType.PORTAL_GIFTS);
}
