import { ItemIndex } from '#src/data/const/items';
import type { Plain } from '#src/net/message';
import type { PlayerMsg } from '#src/net/proto/messages';
import { Refusal, type Replies } from '../game';

/** Containers that others may see. */
const WORN = [
  ItemIndex.equip,
  ItemIndex.renhun,
  ItemIndex.peishiEquip,
  ItemIndex.pangufu,
  ItemIndex.baguaEquip,
  ItemIndex.xingzuoEquip,
];
/** A row of `ErrorData`. */
const FAILED = 1;

export default {
  /** What another player wears and can do. */
  11: ({ strValue2: id }, { game }) => {
    const role = [...game.accounts.values()].flatMap(({ roles }) => roles).find((other) => other.id === id);
    if (!role) throw new Refusal(FAILED);
    const equipList = WORN.flatMap((container) => role.items.in(container));
    return { playerMsg: role.show()[1] as Plain<PlayerMsg>, attr: role.main.playerAttribute, equipList };
  },
} satisfies Replies;
