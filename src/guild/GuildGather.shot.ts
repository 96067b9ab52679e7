/*
 * Sets up a picture of the summons window with two made-up callers, then empties the list again
 * for whatever follows.
 */
import { GlobalData } from '../data/player/GlobalData';
import type { Act } from '../tools/shots';

const summonses: Act = async ({ open }) => {
  // An endless time, so that neither summons can run out during the shot.
  const endtime = Number.POSITIVE_INFINITY;
  GlobalData.playerData.family_zhaoji_msglist = ['s1.听雨', 's1.苏小蛮'].map((strValue) => {
    return { strValue, strValue2: '1001', strValue3: '50,46', endtime };
  });
  await open('GuildGather');
  GlobalData.playerData.family_zhaoji_msglist = [];
};
export default summonses;
