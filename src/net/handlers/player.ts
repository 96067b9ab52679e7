/** What changes about the own character. */
import { spelledNumber } from '../../data/attr/spelledNumber';
import { GlobalData } from '../../data/player/GlobalData';
import { PlayerAttrChangeManager } from '../../data/player/PlayerAttrChangeManager';
import { LanguageConst, textOf } from '../../data/text/LanguageConst';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { rooms } from '../../kit/rooms';
import { type Handlers, onReply, onSuccess } from '../netFun';
import type { IntIdMsg, UpdatePlayerAttr } from '../proto/messages';

export const player: Handlers = {
  ...onReply({
    373: changeAttributes,
    379: changeAttributes,
    19: ({ strValue }) => {
      // Text that yields no number counts as 0, and the check below drops it together with 0 and
      // negative amounts: no animation and no line in the message log.
      const gained = spelledNumber(strValue, 'gained experience') ?? 0;
      if (gained <= 0) return;
      EventCenter.instance.emit(EventType.PLAY_EXP_ANIMATION, gained);
      rooms.messages.addMsgLog(LanguageConst.pc_getitem, `经验 ${gained}`);
    },
  }),
  ...onSuccess({ 385: changeAttackMode, 386: changeAttackMode }),
};

function changeAttributes(reply: UpdatePlayerAttr): void {
  PlayerAttrChangeManager.setPlayerAttr(reply);
}

/**
 * Both 385 and 386 end here. The mode is stored before the event goes out, so a listener that
 * reads the player's data finds the new value. The number also picks the text: mode 2 is shown
 * under the key pc_pkname2.
 */
function changeAttackMode({ intValue: mode }: IntIdMsg): void {
  GlobalData.playerData.attackMode = mode;
  rooms.messages.showError('e_pk1', textOf(`pc_pkname${mode}`));
  EventCenter.instance.emit(EventType.PKMODE_CHANGE, mode);
}
