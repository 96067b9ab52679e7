/*
 * Sends messages by several routes: a server announcement first, then, after a wait, attribute
 * gains, a top line, two errors and a success notice.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { MsgType } from '../../data/const/messages';
import { input } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import type { Act } from '../../tools/shots';
import { MsgManager } from './MsgManager';

/** All of them at once. */
const messages: Act = async ({ wait }) => {
  // Comes before the notices, because those beside the pointer take their place from its last
  // position.
  input.pointer('move', { id: 0, mouse: true, x: 500, y: 300 });
  MsgManager.showTvMsg({ id: 1, strs: ['2101', '1001', '1001', '70~34'] });
  await wait(5);
  const gains = [NET_ATT.net_maxhp, NET_ATT.minPAttack, NET_ATT.maxPAttack, NET_ATT.attr_Hit];
  // With old values of 0 the gains are 20, 40, 60 and 80.
  EventCenter.instance.emit(
    EventType.ATTR_CHANGE,
    new Map(gains.map((id, i) => [id, { newValue: 20 * (i + 1), oldValue: 0 }])),
  );
  MsgManager.showMsg('服务器将在5分钟后维护，请提前下线', MsgType.TOP_SAID);
  MsgManager.showError('e_item40');
  MsgManager.showError('e_public_5');
  MsgManager.showSuccess('领取成功');
  await wait(0.55);
};
export default messages;
