/** Who hears what somebody says. Bots chat a little among themselves, and answer whoever speaks to them. */
import { CHANNEL_TAG } from '#src/data/const/chat';
import type { ReplyValues } from '#src/net/MessageProto';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { perRole, type Role, type World } from '../world';
import { Bot } from '../world/Bot';
import { hasBlocked, hasSpoken, reach, relations } from './friends';
import { botsOf, everybody } from './people';
import { badgeOf } from './portals';
import { teamOf } from './team';

const { CURRENT, GROUP, GUILD, PRIVATE } = CHANNEL_TAG;
/**
 * All tags, for the check in 101 whether a channel exists.
 */
const CHANNELS: readonly number[] = Object.values(CHANNEL_TAG);
/** Rows of `ErrorData`. */
const [FAILED, NOBODY, TOO_LONG] = [1, 313, 314];
/** With what is written around a place or a thing. */
const LONGEST = 300;
/** Lines that are kept of each talk and each guild. */
const KEPT = 50;
/** Milliseconds from one line of the bots to the next, at least, and before an answer. */
const CHATTER = 30_000;
const THOUGHT = 2500;

/**
 * Lines are kept in the very form in which they are sent, so 592 can hand them out again
 * unchanged.
 */
type Line = ReplyValues<102>;

/** What friends have said to each other, by the other one. */
const talks = perRole(() => new Map<Role, Line[]>());
/**
 * Held weakly by world, then by the id of the guild. All members share one list.
 */
const guilds = new WeakMap<World, Map<string, Line[]>>();

const chatter = [
  '青丘原东边的灵芝又长出来了/13',
  '镇山石傀有人一起打吗？三缺一！',
  '收混沌神石，价好说',
  '今晚的月色真美/02',
  '新人求带/18',
  '谁捡到我的葫芦了……/24',
  '九重塔镜层里那个我，怎么打得过？求攻略',
  '刚出了一把好剑！/11',
  '灯笼敲三下会说话，真的',
  '仙翁今天又咳了，谁又问他旧事了',
  '阿澈把我的糖葫芦骗走了/24',
  '铁无心骂了我半个时辰，然后没收钱',
  '老秦说他见过龙。老秦什么都见过',
  '首领脚下的地一红就躲，别问我怎么知道的/24',
  '半夜镇妖谷有人敲门，我没敢开',
  '雾川城以前叫什么来着？',
  '掌柜说涨价是雾的错',
  '钓了一下午，钓上来一只鞋',
];
const answers = [
  '哈哈，说得对/02',
  '我在打怪，等会儿聊',
  '好呀好呀/41',
  '少侠也在这里？',
  '嗯嗯/38',
  '改日一起喝酒/48',
];

/**
 * Changes the list in place: the 51st line pushes out the oldest.
 */
function keep(lines: Line[], line: Line): void {
  if (lines.push(line) > KEPT) lines.shift();
}

/**
 * Returns the list that is stored, not a copy, and creates it at the first request. What is pushed
 * into it is kept.
 */
function guildLines(world: World, id: string): Line[] {
  const all = guilds.get(world) ?? new Map<string, Line[]>();
  guilds.set(world, all);
  const lines = all.get(id) ?? [];
  all.set(id, lines);
  return lines;
}

/**
 * Name and level are written down as they are at this moment, so kept lines do not follow later
 * changes. A target is given for whispers alone.
 */
function lineOf(role: Role, type: number, msg: string, target?: Role): Line {
  const { id, name, serverId, vocation, lv, sex } = role.main;
  const { pid: senderPid, pfLv } = badgeOf(role);
  return {
    type,
    msg,
    chrId: id,
    senderId: id,
    senderName: name,
    senderSvr: serverId,
    senderVoc: vocation,
    senderLv: lv,
    senderSex: sex,
    senderPid,
    pfLv,
    time: Date.now(),
    ...(target && { targetId: target.id, targetName: target.main.name }),
  };
}

/** Everybody in the world who may hear it. */
function tell(role: Role, line: Line, mayHear: (other: Role) => boolean): void {
  for (const map of role.map.world.maps) {
    for (const other of map.players) {
      // The speaker gets his own line back in any case. Others need to be within the channel and
      // must not have blocked him.
      if (other === role || (mayHear(other) && !hasBlocked(other, role)))
        other.session?.push(MsgId.S2C_102, line);
    }
  }
}

const isNear = (role: Role) => (other: Role) => other.map === role.map;
const hears = (role: Role, type: number): ((other: Role) => boolean) => {
  if (type === CURRENT) return isNear(role);
  // This comparison does not ask whether there is a team at all, nor does the one for guilds. 101
  // refuses speakers without one beforehand.
  if (type === GROUP) return (other) => teamOf(other) === teamOf(role);
  // Any other type would be open to all, a private one included. Whispers therefore have to branch
  // off before they get here.
  return type === GUILD ? (other) => other.main.bpId === role.main.bpId : () => true;
};

function whisper(role: Role, target: Role, msg: string): void {
  const line = lineOf(role, PRIVATE, msg, target);
  // Someone who is blocked still gets his own line back, and nothing in it tells him that it was
  // not heard.
  const isHeard = !hasBlocked(target, role);
  hasSpoken(role, target);
  if (isHeard) hasSpoken(target, role);
  for (const [one, other] of [
    [role, target],
    [target, role],
  ] as const) {
    // Each side keeps the talk by its own list of friends, so it may be kept on one side only.
    if (!relations(one).friends.has(other)) continue;
    const lines = talks(one).get(other) ?? [];
    talks(one).set(other, lines);
    keep(lines, line);
  }
  role.session?.push(MsgId.S2C_102, line);
  if (isHeard) target.session?.push(MsgId.S2C_102, line);
}

function answer(bot: Role, role: Role, type: number): void {
  // The line and its listeners are chosen after the pause: on the current channel, those hear it
  // who are on the bot's map by then.
  role.map.world.after(THOUGHT, () => {
    const msg = role.map.world.pick(answers);
    // Answers are set off in 101 alone, so what a bot whispers here does not call forth another
    // answer.
    if (type === PRIVATE) whisper(bot, role, msg);
    else tell(bot, lineOf(bot, type, msg), hears(bot, type));
  });
}

export default {
  101: ({ type, msg, playerId }, session) => {
    const { role } = session;
    // What stands in none of the channels would look as if the system had said it.
    if (!msg || !CHANNELS.includes(type)) throw new Refusal(FAILED);
    if (msg.length > LONGEST) throw new Refusal(TOO_LONG);
    if ((type === GROUP && !teamOf(role)) || (type === GUILD && !role.main.bpId)) throw new Refusal(FAILED);
    if (type === PRIVATE) {
      const target = reach(session, playerId);
      whisper(role, target, msg);
      if (target instanceof Bot) answer(target, role, type);
      return {};
    }
    const line = lineOf(role, type, msg);
    // Kept for members who ask with 592 later. The other public channels keep nothing.
    if (type === GUILD) keep(guildLines(role.map.world, role.main.bpId), line);
    tell(role, line, hears(role, type));
    // Whoever is named, or who stands there.
    const bots = botsOf(role.map.world).filter(hears(role, type));
    // Names are compared without their first three characters, as in 106. If nobody is named, the
    // first bot on the map answers on the current channel, and on the others none does.
    const bot =
      bots.find(({ main }) => msg.includes(main.name.slice(3))) ?? (type === CURRENT ? bots[0] : null);
    if (bot) answer(bot, role, type);
    return {};
  },

  159: ({ strValue: id }, { role }) => {
    // Talks are stored by role, but the request brings an id, so they are searched. Without a talk
    // the list is empty.
    const [, lines = []] = [...talks(role)].find(([other]) => other.id === id) ?? [];
    return {
      playerId: id,
      list: lines.map(({ senderId, msg, time }) => ({ id: senderId, msg, time, status: 1 })),
    };
  },

  592: (_request, { role }) => {
    // Filtered when read and not when stored: once a member is no longer blocked, his kept lines
    // show up again.
    const blocked = new Set([...relations(role).blocked].map(({ id }) => id));
    const lines = guildLines(role.map.world, role.main.bpId);
    return { pushMessage: lines.filter(({ senderId }) => !blocked.has(String(senderId))) };
  },

  106: ({ strValue: name }, session) => {
    const target = everybody(session).find(({ main }) => main.name === name || main.name.slice(3) === name);
    if (!target) throw new Refusal(NOBODY);
    return { strValue: target.id, strValue2: target.main.serverId };
  },
} satisfies Replies;

const chatting = new WeakSet<World>();

/** From the first player on, bots have something to say. */
export function presence({ map: { world } }: Role, isHere: boolean): void {
  if (!isHere || chatting.has(world)) return;
  // The chain of lines below renews itself without end, so it may be started just once for each
  // world.
  chatting.add(world);
  let unsaid: string[] = [];
  const speak = () => {
    // Refilled only when empty, so each line is said once before one of them comes again.
    if (!unsaid.length) unsaid = [...chatter];
    const [line] = unsaid.splice(world.random(unsaid.length), 1);
    const bot = world.pick(botsOf(world));
    // Two of three lines go to the world, the third to the bot's own map.
    const type = world.random(3) ? CHANNEL_TAG.WORLD : CURRENT;
    tell(bot, lineOf(bot, type, line!), hears(bot, type));
    // The next line follows after 30 to 60 seconds.
    world.after(CHATTER + world.random(CHATTER), speak);
  };
  world.after(4000, speak);
}
