/*
 * Opens the buff window on the player with a made-up set of buffs, given to `BuffManager` first
 * because the window closes itself when it finds none.
 */
import { GlobalData } from '../data/player/GlobalData';
import { create } from '../net/message';
import { BufferMsg } from '../net/proto/messages';
import type { Act } from '../tools/shots';
import { BuffManager } from './BuffManager';

const DAY = 86_400_000;

/** Poisoned and healed, with a shield for some hours, and strong for ever. */
const some: Act = ({ open }) => {
  const buffs = [
    { templateId: '45020', lastTime: 400 * DAY },
    { templateId: '45104', lastTime: 7_300_000 },
    { templateId: '45105', lastTime: 60_000, layer: 3 },
    { templateId: '45106', lastTime: 60_000, cd: 30_000 },
    { templateId: '45107', lastTime: 60_000 },
  ];
  // The spread comes last, so the 3 layers of 45105 replace the default 1. Template ids are unique
  // here and can serve as `uuid`.
  BuffManager.initBuff(
    GlobalData.selfId,
    buffs.map((buff) => create(BufferMsg, { uuid: buff.templateId, layer: 1, ...buff })),
  );
  return open('BuffDlg');
};
export default some;
