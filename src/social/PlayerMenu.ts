import type { Values } from '../data/const/values';

/** What can be done with another player. */
export const PlayerMenu = {
  Player: 1,
  Chat: 2,
  Trade: 3,
  Add: 4,
  JoinTeam: 5,
  blacklist: 6,
  Leader: 7,
  OutTeam: 8,
  JoinGuild: 9,
  Pos: 10,
  CopyName: 11,
  GuildPos: 12,
  OutGuild: 13,
  Huizhang: 14,
  Fuhuizhang: 15,
  Zhanglao: 16,
  Chengyuan: 17,
  InviteGuild: 18,
  NoSpeak: 19,
  Zhuanyihuizhang: 20,
  Tanhe: 21,
} as const;
export type PlayerMenu = Values<typeof PlayerMenu>;

const { Player, Chat, Add, JoinTeam, blacklist, Leader, OutTeam, CopyName } = PlayerMenu;

/** What the menu offers where a name stands in a text or over a head… */
export const anybody = [Player, Chat, Add, JoinTeam, blacklist, CopyName] as const;
/** …and on a member of the own team. */
export const teammate = (leads: boolean): readonly PlayerMenu[] =>
  leads
    ? [Player, Chat, Add, Leader, OutTeam, blacklist, CopyName]
    : [Player, Chat, Add, blacklist, CopyName];
