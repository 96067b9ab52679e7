/*
 * Turns a batch of attribute changes into messages for the player. Each purse in a fixed table is
 * compared before and after, and the difference picks the gain or loss text and decides whether
 * coins fly. The level in `attr_xiulian_lv` is looked at last and may add one more message.
 */
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { rooms } from '../../kit/rooms';
import type { AttChanges } from '../attr/Actor';
import { NET_ATT } from '../attr/NetAtt';
import { ConfigManager } from '../config/ConfigManager';
import { DataFileName } from '../config/DataFileName';
import { LanguageConst } from '../text/LanguageConst';

interface Purse {
  readonly id: NET_ATT;
  readonly loss: string;
  readonly gain: string;
  /** From this gain on, coins fly. */
  readonly flies?: number;
}

const texts = LanguageConst;
const purses: readonly Purse[] = [
  { id: NET_ATT.attr_money, loss: texts.pc_consumemoney1, gain: texts.pc_getmoney1, flies: 500 },
  { id: NET_ATT.attr_bind_money, loss: texts.pc_consumemoney2, gain: texts.pc_getmoney2, flies: 500 },
  { id: NET_ATT.attr_gold, loss: texts.pc_consumegold1, gain: texts.pc_getgold1, flies: 100 },
  { id: NET_ATT.attr_bind_gold, loss: texts.pc_consumegold2, gain: texts.pc_getgold2, flies: 100 },
  { id: NET_ATT.attr_family_gongxian, loss: texts.pc_consumebanggong, gain: texts.pc_getbanggong },
  { id: NET_ATT.attr_rongyubi, loss: texts.pc_consumerongyubi1, gain: texts.pc_getrongyubi1 },
  { id: NET_ATT.attr_ling_count, loss: texts.pc_getlingqi1, gain: texts.pc_getlingqi },
];

/** Tells the player what he won and spent. */
export function attChange(changes: AttChanges): void {
  for (const { id, loss, gain, flies = Number.POSITIVE_INFINITY } of purses) {
    const amount = gainOf(changes, id);
    if (amount === 0) continue;
    rooms.messages.addMsgLog(amount < 0 ? loss : gain, Math.abs(amount));
    // A loss is negative and so never reaches the threshold, nor does a purse without one, which
    // counts as infinity. Gold going from 50 to 150 flies, to 149 is only logged.
    if (amount >= flies) EventCenter.instance.emit(EventType.PLAY_MONEY_ANIMATION, id, amount);
  }

  const xiulian = changes.get(NET_ATT.attr_xiulian_lv);
  if (!xiulian || gainOf(changes, NET_ATT.attr_xiulian_lv) <= 0) return;
  // The row is that of the level just left: going from 3 to 4 reads row 3.
  const row = ConfigManager.getData(DataFileName.XiulianData, String(xiulian.oldValue));
  if (row?.needLq) rooms.messages.addMsgLog(texts.pc_juling);
}

/**
 * An attribute missing from the batch counts as 0, which callers take as unchanged.
 */
function gainOf(changes: AttChanges, id: NET_ATT): number {
  const change = changes.get(id);
  return change ? Number(change.newValue) - Number(change.oldValue) : 0;
}
