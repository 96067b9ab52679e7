import type { Replies } from '../game';

export default {
  /** What a container holds. */
  310: ({ intValue: weidu }, { role }) => ({ weidu, itemList: role.items.in(weidu) }),
} satisfies Replies;
