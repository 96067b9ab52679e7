/*
 * Answers a request to look at a player, who may be the asker himself; anybody else is looked up
 * through `find`. The reply joins three parts: what `show` tells of him, his attributes, and the
 * items from the containers in `WORN`, in that order.
 */
import { ItemIndex } from '#src/data/const/items';
import type { Plain } from '#src/net/message';
import type { PlayerAttribute, PlayerMsg } from '#src/net/proto/messages';
import type { Replies } from '../game';
import type { Role } from '../world';
import { find } from './friends';

/** Containers that others may see. */
const WORN = [
  ItemIndex.equip,
  ItemIndex.renhun,
  ItemIndex.peishiEquip,
  ItemIndex.pangufu,
  ItemIndex.baguaEquip,
  ItemIndex.xingzuoEquip,
];

/** Others read some of it by other names than he himself. */
function attributesOf({ main, tasks }: Role): Plain<PlayerAttribute> {
  // The copy of his own attributes comes first, so the fields after it win: a `moveSpeed` of 450
  // is sent as 4.5.
  const own = main.playerAttribute!;
  const { mpRecovery, mpJianShangLimit, mpJianShangRate } = tasks;
  return {
    ...own,
    mpRecovery,
    mpJianShangLimit,
    mpJianShangRate,
    appendHarmRate: own.appendHarmLv,
    reductionHarmRate: own.appendRedHarmLv,
    net_maxmp: own.maxMp,
    moveSpeed: own.moveSpeed / 100,
  };
}

export default {
  /** What another player wears and can do. */
  11: ({ strValue2: id }, session) => {
    const role = id === session.role.id ? session.role : find(session, id);
    const equipList = WORN.flatMap((container) => role.items.in(container));
    return { playerMsg: role.show()[1] as Plain<PlayerMsg>, attr: attributesOf(role), equipList };
  },
} satisfies Replies;
