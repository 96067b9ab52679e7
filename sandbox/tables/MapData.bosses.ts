import { musicOn, PLACES, roomOn } from '../bosses';
import type { TableProgram } from '../tables';

/** Open ones have a transfer, which leads in and out; the others are entered and left by request. */
export default {
  rows: PLACES.map(({ id, name, plan, tracker, word, keeper, isOpen, isWild, kinds }, i) => ({
    id, name, resId: plan, index: 100 + i, bgsound: musicOn(plan), allMapHangup: 1,
    isSpecial: isOpen ? undefined : 1,
    canfly: isOpen ? 1 : 0,
    canFlyOut: isOpen ? 1 : 0,
    pkmodes: isWild ? [0, 1, 2, 4, 14] : [0],
    transferId: isOpen && `t${id}`,
    trackId: tracker,
    npcId: keeper,
    enterWord: word,
    hangupPoints: roomOn(plan),
    monsterTypes: kinds,
  })),
} satisfies TableProgram;
