/** What lies on the quick bar; the next login brings it back. */
import { CellType } from '#src/data/const/quickBar';
import { create } from '#src/net/message';
import { Int2StrMsg } from '#src/net/proto/messages';
import type { Prepare, Replies } from '../game';

/** The skills that a character has by then, in their order. */
export const prepare: Prepare = (role) => {
  role.growth.quickBarList = role.main.skills
    .slice(0, 6)
    .map(({ id }, intValue2) =>
      create(Int2StrMsg, { intValue: CellType.SKILL_CELL, intValue2, strValue: id.slice(0, -3) }),
    );
};

export default {
  316: ({ list }, { role }) => {
    role.growth.quickBarList = list.filter(({ strValue }) => strValue);
  },
} satisfies Replies;
