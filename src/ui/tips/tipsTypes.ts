import type { Values } from '../../data/const/values';

/** What a tooltip describes. */
export const TIPS_TYPE = {
  NORMAL_TIPS: 1,
  ITEM_TIPS: 2,
  SKILL_TIPS: 3,
  BUFF_TIPS: 4,
  TALENT_TIPS: 5,
  LIEMING_TIPS: 6,
} as const;
export type TIPS_TYPE = Values<typeof TIPS_TYPE>;

/** Whether a tooltip comes by itself, or only when code shows it. */
export const AUTO_EVENT_TYPE = { AUTO: 1, NO_AUTO: 2 } as const;
export type AUTO_EVENT_TYPE = Values<typeof AUTO_EVENT_TYPE>;

/** What brings it on the phone layout. */
export const TOUCH_TYPE = { no: 0, click: 1, longPress: 2, doubleClick: 3 } as const;
export type TOUCH_TYPE = Values<typeof TOUCH_TYPE>;
