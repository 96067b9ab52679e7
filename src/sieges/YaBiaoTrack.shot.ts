/*
 * Arrives on map 6210 with event `hd_kfyb3`, sends the first station in message 2513, then waits
 * before the scene ends.
 */
import { STATIONS } from '../data/const/escort';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { type Act, onMap } from '../tools/shots';

const arrive = onMap('6210', 'event;hd_kfyb3');

const escort: Act = async (stage) => {
  await arrive(stage);
  NetClient.sendMsg(MsgId.C2S_2513, { strValue: STATIONS[0] });
  await stage.wait(2);
};
export default escort;
