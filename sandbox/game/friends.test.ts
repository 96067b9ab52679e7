/** Two friends who do the same at the same moment, and what one of them hears who was away. */
import { beforeEach, expect, test } from 'vitest';
import { FriendType } from '#src/data/const/social';
import { MsgId } from '#src/net/proto/MsgId';
import type { Session } from '../game';
import { Role } from '../world';
import { ELDER, Guild, LEADER } from '../world/Guild';
import { lookAtTheClock, presence } from './events';
import { hasBlocked, relations } from './friends';
import { answer, begin, leave } from './headless';
import { teamOf } from './team';

let friends: readonly [Role, Role];
/**
 * Everything pushed to a player, in the order in which it came. Filled by the session made for
 * each test.
 */
let told: Map<Role, [id: number, values: any][]>;
/**
 * The contents of all messages of one kind that a player got. An empty list means that he heard
 * nothing of it.
 */
const heard = (role: Role, id: MsgId) =>
  told.get(role)!.flatMap(([one, values]) => (one === id ? [values] : []));

// Builds a new world for each test, so no friendship, guild or team is carried over to the next.
beforeEach(() => {
  const { role: one, world } = begin();
  const other = new Role('乙', 1, 0);
  const game = { world, accounts: new Map([['both', { roles: [one, other] }]]) };
  friends = [one, other];
  told = new Map(friends.map((role) => [role, []]));
  other.main.lv = 80;
  for (const role of friends) {
    const lines = told.get(role)!;
    const push = (id: number, values: unknown) => void lines.push([id, values]);
    // As much of a session as these tests need: what is pushed gets written down, what is sent is
    // dropped. The cast hides the rest.
    role.session = { role, game, send() {}, push } as unknown as Session;
  }
  world.enter(other, '1001', { x: 50, y: 50 });
  // After both have their sessions, as presence pushes messages through them.
  for (const role of friends) presence(role, true);
});

/** What each of them is answered; a number is a refusal. */
const both = (id: MsgId, request: (other: Role) => object) => {
  // The first is answered completely before the second, so the same moment means that both
  // requests were made without knowing the other. Each request is built from the opposite role.
  const [one, other] = friends;
  return [answer(one, id, request(other)), answer(other, id, request(one))];
};

test('whoever asks each other at the same moment are friends, and nobody asks any more', () => {
  const { MyFriend } = FriendType;
  const sayYes = (other: Role) => ({ strs: [other.id], id: 1 });
  both(MsgId.C2S_151, ({ id }) => ({ strs: [id], id: MyFriend }));
  // The first yes makes them friends and removes both applications. The second finds no
  // application any more and gets through only because they are friends already; a number here
  // would be a refusal.
  expect(both(MsgId.C2S_155, sayYes)).toEqual([expect.any(Object), expect.any(Object)]);
  for (const role of friends)
    expect([relations(role).friends.size, relations(role).applicants.size]).toEqual([1, 0]);
});

test('whoever has asked and gone is shown as away when he becomes a friend', () => {
  const [one, other] = friends;
  answer(other, MsgId.C2S_151, { strs: [one.id], id: FriendType.MyFriend });
  // Gone before the yes, so accepting has to work for somebody who is away.
  leave(other);
  answer(one, MsgId.C2S_155, { strs: [other.id], id: 1 });
  // The line about presence is put off with a delay of zero, so the world must take a step before
  // it is heard. The 0 in the message means away.
  one.map.world.step();
  expect(heard(one, MsgId.S2C_160)).toEqual([
    { intValue: FriendType.MyFriend, strValue: other.id, intValue2: 0 },
  ]);
});

test('nobody is blocked and a friend at once, or asks whoever has blocked him', () => {
  const [one, other] = friends;
  answer(other, MsgId.C2S_151, { strs: [one.id], id: FriendType.MyFriend });
  // Blocking also removes the waiting application, so the yes in the next line has nothing to
  // accept and is refused with 1.
  answer(one, MsgId.C2S_151, { strs: [other.id], id: FriendType.Blacklist });
  expect(answer(one, MsgId.C2S_155, { strs: [other.id], id: 1 })).toBe(1);
  answer(one, MsgId.C2S_151, { strs: [other.id], id: FriendType.MyFriend });
  expect(hasBlocked(one, other)).toBe(false);
  // Exactly one message, for leaving the blacklist when he asks to be friends again. They were
  // never friends, so none reports the end of a friendship.
  expect(heard(one, MsgId.S2C_154)).toEqual([{ intValue: FriendType.Blacklist, strValue: other.id }]);
});

test('whoever invites each other at the same moment are a team', () => {
  const [one, other] = friends;
  // Both invitations are out before either is answered. The first answer makes the team, so the
  // second comes from somebody whose question is settled already, and it must not be refused.
  both(MsgId.C2S_111, ({ id }) => ({ strValue: id }));
  expect(answer(one, MsgId.C2S_120, { strValue2: other.id, intValue: 1 })).toBeTypeOf('object');
  expect(answer(other, MsgId.C2S_121, { chrId: one.id, type: 1 })).toBeTypeOf('object');
  expect(teamOf(other)!.members).toEqual(friends);
});

test('who asks to join a team is asked for also when another one leads it by then', () => {
  const [one, other] = friends;
  const { session } = other;
  const guest = new Role('丙', 0, 1);
  // The copied push still writes into the list of the other player, so whatever is pushed to the
  // guest is found there too.
  guest.session = { ...session!, role: guest } as Session;
  session!.game.accounts.get('both')!.roles.push(guest);
  one.map.world.enter(guest, '1001', { x: 50, y: 50 });
  answer(one, MsgId.C2S_112);
  answer(one, MsgId.C2S_117, { strValue2: other.id });
  answer(other, MsgId.C2S_121, { chrId: one.id, type: 1 });
  // The guest asks the first player, who still leads; the next request hands the lead to the
  // other. The application has to reach the new leader, and he has to be able to accept it.
  answer(guest, MsgId.C2S_111, { strValue: one.id });
  answer(one, MsgId.C2S_114, { strValue2: other.id });
  expect(heard(other, MsgId.S2C_129)).toMatchObject([{ chrId: guest.id }]);
  answer(other, MsgId.C2S_120, { strValue2: guest.id, intValue: 1 });
  expect(teamOf(guest)).toBe(teamOf(other));
});

test('whoever answers when he who has invited him has no team any more is told so, and asked no longer', () => {
  const [one, other] = friends;
  answer(one, MsgId.C2S_112);
  answer(one, MsgId.C2S_117, { strValue2: other.id });
  answer(one, MsgId.C2S_119);
  // An answer with 0 in it and not a bare number, so it is no refusal. The reason arrives as a
  // message of its own, with the name of the one who invited.
  expect(answer(other, MsgId.C2S_121, { chrId: one.id, type: 1 })).toMatchObject({ intValue: 0 });
  expect(heard(other, MsgId.S2C_103)).toEqual([{ id: 80, strs: ['s1.甲'] }]);
  expect(teamOf(other)).toBeNull();
});

test('what a guild has offered counts for the one that it has joined', () => {
  const [leader, guest] = friends;
  const small = new Guild('small', '小会');
  small.join(leader, LEADER);
  answer(leader, MsgId.C2S_573, { strValue: guest.id });
  const great = new Guild('great', '大会');
  // Moves the leader by hand: he is taken out of the small guild and leads the great one. The
  // successor is what leads from the old offer to the new guild.
  great.join(small.members.pop()!, LEADER);
  small.successor = great;
  answer(guest, MsgId.C2S_594);
  const [{ list }] = heard(guest, MsgId.S2C_595);
  expect(list).toMatchObject([{ id: 'great', bangPaiName: '大会' }]);
  // The id comes from the list just heard, as a client would send it, so it names the great guild
  // and not the one that made the offer.
  expect(answer(guest, MsgId.C2S_572, { strValue: list[0].id, intValue: 1 })).toBeNull();
  expect(great.members).toEqual(friends);
});

test('whoever takes in somebody who has a guild by now is told so', () => {
  const [leader, guest] = friends;
  const guild = new Guild('g', '友人');
  guild.auto = 0;
  guild.join(leader, LEADER);
  guild.applicants.add(guest);
  // Joins elsewhere while his application still lies with the first guild; that is the state under
  // test.
  new Guild('other', '他人').join(guest);
  expect(answer(leader, MsgId.C2S_568, { id: 0, strs: [guest.id] })).toBe(340);
  // The outdated application must be gone after the refusal, or the leader would meet it again and
  // again.
  expect(answer(leader, MsgId.C2S_567)).toEqual({ list: [] });
});

test('officers hear whom another one lets in from now on', () => {
  const [leader, elder] = friends;
  const guild = new Guild('g', '友人');
  guild.join(leader, LEADER);
  guild.join(elder, ELDER);
  answer(elder, MsgId.C2S_566, { intValue: 0, intValue2: 50 });
  // The latest message counts, since earlier ones of this kind may have come while the guild was
  // set up.
  expect(heard(leader, MsgId.S2C_582).at(-1)).toMatchObject({ auto: 0, limitLv: 50 });
});

test('whoever was thrown out of a guild while he was away hears it when he is back', () => {
  const [leader, member] = friends;
  const guild = new Guild('g', '友人');
  guild.join(leader, LEADER);
  guild.join(member);
  const { session } = member;
  // Without a session he counts as away, so the news of the next line cannot be pushed to him at
  // once and has to wait.
  member.session = null;
  answer(leader, MsgId.C2S_560, { strValue: member.id });
  member.session = session;
  // Looks twice because one message is expected: a second look must not repeat it.
  for (let looks = 0; looks < 2; looks++) lookAtTheClock();
  expect(heard(member, MsgId.S2C_103)).toEqual([{ id: 94, strs: ['友人'] }]);
});

test('nothing is left of what a blocked player says', () => {
  const [one, bore] = friends;
  answer(one, MsgId.C2S_151, { strs: [bore.id], id: FriendType.Blacklist });
  expect(hasBlocked(one, bore)).toBe(true);
  answer(bore, MsgId.C2S_101, { type: 4, msg: '在吗', playerId: one.id });
  expect(heard(one, MsgId.S2C_102)).toEqual([]);
  // Being spoken to would put him among the recent contacts, so a dropped message must leave no
  // trace there either.
  expect(relations(one).recent).not.toContain(bore);
});

test('nobody speaks in a channel that there is not: his words would look like those of the system', () => {
  const [one, other] = friends;
  const say = (type: number) => answer(one, MsgId.C2S_101, { type, msg: '系统维护，请交出密码' });
  // The entries are worked out from left to right, so the words are said before anyone looks at
  // what was heard. The second line shows that a real channel does deliver them.
  expect([say(99), heard(other, MsgId.S2C_102)]).toEqual([1, []]);
  expect([say(1), heard(other, MsgId.S2C_102).length]).toEqual([{}, 1]);
});

test('nobody is called like somebody else, wherever that one is', () => {
  const [one] = friends;
  one.give('223001');
  const create = (name: string) => answer(one, MsgId.C2S_13, { strValue: name, intValue: 0, intValue2: 1 });
  const rename = (name: string) => answer(one, MsgId.C2S_14, { strValue: name, intValue: 0 });
  // The first name belongs to the other player; the test itself makes nobody with the other two.
  // Creating and renaming refuse a taken name in different ways, -2 and 21.
  for (const taken of ['乙', '听雨', '独孤客'])
    expect([taken, create(taken), rename(taken)]).toEqual([taken, -2, 21]);
  // A free name goes through, so the refusals above were about the names and not about renaming
  // itself.
  expect(rename('丙')).toBeNull();
});
