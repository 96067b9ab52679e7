import type { Values } from './values';

/** Friend lists. */
export const FriendType = { MyFriend: 0, MyEnemy: 1, Blacklist: 2, RecentContacts: 3 } as const;
export type FriendType = Values<typeof FriendType>;

/** When a guild member was last online: now, today, one to seven days ago, longer ago. */
export const Guild_Status: readonly string[] = [
  '在线',
  '离线',
  '离线1天',
  '离线2天',
  '离线3天',
  '离线4天',
  '离线5天',
  '离线6天',
  '离线7天',
  '离线7天以上',
];
