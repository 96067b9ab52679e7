/*
 * Ties the fates to the rest of the game as soon as it is loaded: replies to 1832 reach
 * LieMingManager, a start or a return makes it recover, and a rule keeps the red dot.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { onSuccess, registerHandlers } from '../net/netFun';
import { redDots } from '../ui/reddots/rules';
import { LieMingManager } from './LieMingManager';
import { hasNews } from './opening';

registerHandlers(onSuccess({ 1832: LieMingManager.takeHoles }));
for (const event of [EventType.CLIENT_INIT_OVER, EventType.CAME_BACK]) {
  EventCenter.instance.on(event, () => LieMingManager.recover());
}

// Gold is listed because hasNews also asks whether a hole can be paid for.
redDots({
  mingge: {
    system: 'so_mingge',
    attrs: [NET_ATT.net_level, NET_ATT.net_zslevel, NET_ATT.attr_gold, NET_ATT.attr_bind_gold],
    events: [EventType.LIEMING_EQUIP_CHANGED],
    isOn: hasNews,
  },
});
