import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import { Territories } from './Territories';

fillRoom('sieges', { getBiqiShow: Territories.getBiqiShow, getJitanOwner: Territories.getJitanOwner });

export const managers = {
  Territories: { stop: Territories.forget },
} satisfies Managers;
