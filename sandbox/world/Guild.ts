import { NET_ATT } from '#src/data/attr/NetAtt';
import { DateUtils } from '#src/kit/DateUtils';
import type { Plain } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import type { BangPaiInfoChangeResp, Int2StrMsg, Str2Msg } from '#src/net/proto/messages';
import { now } from '../clock';
import { row } from '../tables';
import { perRole } from './perRole';
import type { Role } from './Role';

/** Posts. */
export const [LEADER, VICE, ELDER, MEMBER] = [1, 2, 3, 4];
const LINES = 50;
const same = -1;
const unchanged = {
  id: same,
  bangPaiName: same,
  name: same,
  lv: same,
  money: same,
  count: same,
  rank: same,
  info: same,
  auto: same,
  limitLv: same,
};

interface Place {
  guild: Guild | null;
  /** All that he has given to his guild. */
  given: number;
  /** When he was here last. */
  left: number;
  /** Levels of the skills that he has learned there. */
  readonly skills: Map<string, number>;
}
const places = perRole((): Place => ({ guild: null, given: 0, left: 0, skills: new Map() }));
export const placeOf = (role: Role): Place => places(role);
export const guildOf = (role: Role): Guild | null => places(role).guild;

/** What waits in a guild for whoever joins it. */
export const welcomes: ((role: Role, guild: Guild) => void)[] = [];

/** Hears whose place is another one: somebody has come, has gone, or has another post. */
export const placings: ((role: Role) => void)[] = [];
/** What a guild has won for its leader and for his people. */
export type Titles = readonly [leader: string, others: string];

/** Post and share stand in the login record of each member. */
export class Guild {
  lv = 1;
  money = 0;
  info = '';
  /** 1: whoever applies is in. */
  auto = 1;
  limitLv = 1;
  readonly members: Role[] = [];
  readonly applicants = new Set<Role>();
  readonly enemies = new Set<Guild>();
  readonly won = new Set<Titles>();
  /** Guilds that ask to join this one. */
  readonly suitors = new Set<Guild>();
  /** The one that it has joined. */
  successor: Guild | null = null;
  /** The latest first. */
  readonly diary: Plain<Str2Msg>[] = [];
  readonly gifts: Plain<Int2StrMsg>[] = [];

  constructor(
    readonly id: string,
    readonly name: string,
  ) {}

  /** What it has offered or was asked counts there. */
  get house(): Guild {
    return this.successor?.house ?? this;
  }
  get leader(): Role {
    if (this.successor) return this.house.leader;
    return this.members.find(({ main }) => main.rank === LEADER) ?? this.members[0]!;
  }
  /** Members that it can have. */
  get room(): number {
    return row('FamilyData', String(this.lv))!.maxCount;
  }
  get isFull(): boolean {
    return this.members.length >= this.room;
  }
  /** What lists of guilds tell of it. */
  get summary() {
    const { id, name, lv, limitLv, leader, members } = this;
    const names = { bangPaiName: name, familyName: name, name: leader.main.name };
    return { id, ...names, lv, count: members.length, limitLv };
  }

  /** To the clients of its members. */
  tell(news: Plain<BangPaiInfoChangeResp>): void {
    for (const { session } of this.members) session?.push(MsgId.S2C_582, { ...unchanged, ...news });
  }

  write(key: string, ...parts: (string | number)[]): void {
    const time = DateUtils.formatGameTime(now(), 'YYYY-mm-DD HH:MM');
    this.diary.unshift({ strValue: key, strValue2: [time, ...parts].join() });
    this.diary.splice(LINES);
  }

  join(role: Role, rank = MEMBER): void {
    this.members.push(role);
    placeOf(role).guild = this;
    role.main.diDui = [...this.enemies].map(({ id }) => id);
    role.setAll([
      [NET_ATT.net_guild_id, this.id],
      [NET_ATT.net_guild_name, this.name],
      [NET_ATT.net_guild_title, rank],
    ]);
    const list = role.main.diDui.map((strValue) => ({ strValue }));
    if (list.length) role.session?.push(MsgId.S2C_591, { list });
    role.strengthen();
    this.tell({ count: this.members.length });
    this.#place(role);
    for (const welcome of welcomes) welcome(role, this);
  }

  remove(role: Role): void {
    this.members.splice(this.members.indexOf(role), 1);
    placeOf(role).guild = null;
    role.main.diDui = [];
    role.setAll([
      [NET_ATT.net_guild_id, ''],
      [NET_ATT.net_guild_name, ''],
      [NET_ATT.net_guild_title, 0],
    ]);
    this.#place(role);
    role.strengthen();
    this.tell({ count: this.members.length });
  }

  #place(...roles: readonly Role[]): void {
    for (const role of roles) for (const hear of placings) hear(role);
  }

  promote(role: Role, rank: number): void {
    role.set(NET_ATT.net_guild_title, rank);
    this.#place(...this.members);
    role.session?.push(MsgId.S2C_559, { intValue: rank });
    this.tellApplications([role]);
  }

  /** Those who may answer them. */
  tellApplications(members: readonly Role[] = this.members): void {
    for (const { session, main } of members)
      session?.push(MsgId.S2C_570, { intValue: main.rank <= ELDER ? this.applicants.size : 0 });
  }

  /** To its leader, and to whoever is none any more. */
  tellSuitors(members: readonly Role[] = this.members): void {
    const list = [...this.suitors].map(({ summary }) => summary);
    for (const { session, main } of members)
      session?.push(MsgId.S2C_599, { list: main.rank === LEADER ? list : [] });
  }
}
