import { ItemIndex } from '#src/data/const/items';
import type { Plain } from '#src/net/message';
import type { PlayerMsg } from '#src/net/proto/messages';
import type { Replies } from '../game';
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

export default {
  /** What another player wears and can do. */
  11: ({ strValue2: id }, session) => {
    const role = id === session.role.id ? session.role : find(session, id);
    const equipList = WORN.flatMap((container) => role.items.in(container));
    return { playerMsg: role.show()[1] as Plain<PlayerMsg>, attr: role.main.playerAttribute, equipList };
  },
} satisfies Replies;
