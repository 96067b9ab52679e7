import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import { registerHandlers } from '../net/netFun';
import { escortHandlers } from './escort';
import { receiveApplication } from './Leagues';
import { Territories } from './Territories';

fillRoom('sieges', { getBiqiShow: Territories.getBiqiShow, getJitanOwner: Territories.getJitanOwner });

registerHandlers({
  ...escortHandlers,
  1567: (code) => {
    if (code === 0) receiveApplication();
  },
});

export const managers = {
  Territories: { stop: Territories.forget },
} satisfies Managers;
