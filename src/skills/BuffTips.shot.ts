/*
 * Gives the player a single buff and opens its tips; the buff must be among his shown ones, or the
 * view gets no data.
 */
import { GlobalData } from '../data/player/GlobalData';
import { create } from '../net/message';
import { BufferMsg } from '../net/proto/messages';
import type { Act } from '../tools/shots';
import { BuffManager } from './BuffManager';

const some: Act = ({ open }) => {
  const buff = { uuid: '45104', templateId: '45104', lastTime: 7_300_000, layer: 1 };
  BuffManager.initBuff(GlobalData.selfId, [create(BufferMsg, buff)]);
  return open<string>('BuffTips', BuffManager.getShownBuffs(GlobalData.selfId)[0]);
};
export default some;
