/** The server's messages of the map, and who takes them. */
import { NET_ATT } from '../data/attr/NetAtt';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { type Handlers, onReply, onSuccess } from '../net/netFun';
import type { PetMsg } from '../net/proto/messages';
import { ThingManager } from '../world/things/ThingManager';
import * as around from './MapManager.around';
import * as looks from './MapManager.looks';

/**
 * Maps message numbers to handlers. Those that fit the message as it comes are entered directly;
 * the others are wrapped to pick out the fields they need.
 */
export const worldMessages: Handlers = {
  ...onReply({
    23: around.addUsers,
    24: around.addMonster,
    // Called with the drop alone, so that its own result decides on the owner check and nothing is
    // animated, unlike in message 301.
    25: ({ itemList }) => {
      for (const drop of itemList) around.addDropItem(drop);
    },
    27: around.addTraps,
    28: ({ petList }) => petList.forEach(around.addEyePets),
    301: around.addDropsItems,
    833: changePet,
    189: ({ strValue }) => around.removeThing(strValue),
    194: ({ list }) => around.removeThings(list),
    305: ({ strValue }) => around.removeThing(strValue),
    321: ({ strValue }) => freeDrop(strValue),
  }),
  ...onSuccess({
    374: ({ strValue }) => around.thingDie(strValue),
    377: around.thingReliveResp,
    // A missing or unreadable resource becomes 0, which gives the actor its own shape back, as
    // message 21 does.
    20: ({ strValue, strValue2 }) => looks.doUserTranserform(strValue, Number(strValue2) || 0),
    21: ({ strValue }) => looks.doUserTranserform(strValue, 0),
    663: looks.updateOtherWing,
    2198: looks.updateOtherZuoQi,
    2323: looks.updateOtherFaBao,
    2243: looks.updateOtherZuJi,
  }),
};

/** Status 0: the pet is there, for some time. */
function changePet(pet: PetMsg): void {
  // The time is a text, hence the comparison with '0'. Any other status, or no time left, removes
  // the pet.
  if (pet.status === 0 && pet.time !== '0') around.addEyePets(pet);
  else around.updatePickPet(pet);
}

/** From now on anybody may pick it up. */
function freeDrop(id: string): void {
  const drop = ThingManager.instance.getThingBase(id);
  if (!drop) return;
  MyLog.log('pick item right change:', id);
  drop.setAttValue(NET_ATT.net_item_owner, -1);
  // Announced once more after the owner has changed, so that listeners see the item with its new
  // right.
  EventCenter.instance.emit(EventType.DROP_ITEM_ADDED, id);
}
