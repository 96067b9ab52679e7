/** The pack with a skill book: among what could be improved, as long as the player can pay it. */
import { ACTIVE_IDS, ACTIVE_STATUS } from '../data/const/systems';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { ActiveConfigManager } from './ActiveConfigManager';
import { ActiveManager } from './ActiveManager';
import { Currency, canPay, priceOf } from './price';

const { Activity_KFTH: OFFERS } = ACTIVE_IDS;
export const SKILL_PACK = `${OFFERS}_1`;

function isOffered(): boolean {
  const row = ActiveConfigManager.getOpenSvrActive(OFFERS);
  return row !== null && ActiveManager.instance.isOn(row);
}

/** At the start: whether it was bought already. */
export function askSkillPack(): void {
  if (!isOffered()) return;
  ActiveManager.instance.sendMsg(OFFERS, (reply, code) => {
    if (code !== 0 || !reply) return;
    for (const { id, status } of reply.list)
      ActiveManager.instance.updateSubActiveStatus(OFFERS, id, status, false);
    EventCenter.instance.emit(EventType.JINENG_GIFT_CHANGE);
  });
}

export function canBuySkillPack(): boolean {
  // Nothing is offered before the server has told.
  const status = ActiveManager.instance.datas.get(OFFERS)?.subActive?.get(SKILL_PACK);
  const pack = ActiveConfigManager.getOpenSvrSubActive(OFFERS).find(({ id }) => id === SKILL_PACK);
  if (status !== ACTIVE_STATUS.Active_NotGet || !pack || !isOffered()) return false;
  const price = priceOf(pack.conditionMagicPars?.[0]);
  return price[0] === Currency.gold && canPay(price);
}
