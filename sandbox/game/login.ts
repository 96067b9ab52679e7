import { MsgId } from '#src/net/proto/MsgId';
import { edition } from '#src/platform/edition';
import { now, OPENED, openTimeOf } from '../clock';
import type { Replies, Session } from '../game';
import { Refusal } from '../Refusal';
import { Role } from '../world';
import { skillsOf } from './fighting';
import { isForbidden, isNameTaken } from './people';
import { doublingLeft } from './recharge';
import { growthOf } from './siege';
import { beginStory } from './tasks';

/** Of the server that was chosen. */
const openTimes = new WeakMap<Session, number>();

export default {
  1: ({ accId, svrId, pid }, session) => {
    if (!accId) throw new Refusal(-4);
    session.pid = pid;
    const openTime = openTimeOf(svrId);
    openTimes.set(session, openTime);
    session.account = session.game.account(accId);
    const list = session.account.roles.map((role) => ({ strValue: role.main.name, strValue2: role.id }));
    return { serverTime: now(), openTime, list };
  },

  /** Creates a character. */
  13: ({ strValue: name, intValue: job, intValue2: sex, strValue2: invitation }, session) => {
    if (!name || ![0, 1, 2].includes(job)) throw new Refusal(-1);
    if (isNameTaken(session, name)) throw new Refusal(-2);
    if (isForbidden(name)) throw new Refusal(-3);
    if (openTimes.get(session)! < OPENED && invitation !== edition.invitationCode) throw new Refusal(-4);
    const role = new Role(name, job, sex);
    session.account!.roles.push(role);
    beginStory(role);
    return { strValue: role.id };
  },

  2: ({ strValue: id }, session) => {
    const role = session.account!.roles.find((role) => role.id === id);
    if (!role) throw new Refusal(-1);
    role.opened = openTimes.get(session)!;
    enter(session, role);
    tellRecords(role, session);
  },

  6: () => ({ intValue: 0 }),

  /** Both come when the main window stands. */
  9: () => undefined,
  10: (_request, { role }) => {
    tellRest(role);
    return null;
  },

  /** A lost player comes back over a new connection. He may have missed anything, so he is told what a login tells. */
  15: ({ accId, via: id, pid }, session) => {
    const account = session.game.accounts.get(accId);
    const role = account?.roles.find((role) => role.id === id);
    if (!account || !role) throw new Refusal(-1);
    session.account = account;
    session.pid = pid;
    enter(session, role);
    const { mapId, x, y } = role.main;
    session.push(MsgId.S2C_15, { mapId, x, y });
    tellRecords(role, session);
    tellRest(role);
    session.push(MsgId.S2C_16);
  },
} satisfies Replies;

/** All that the character's records hold. The client asks for its items next. */
function tellRecords(role: Role, session: Session): void {
  role.items.takeChanges();
  session.push(MsgId.S2C_3, growthOf(role));
  session.push(MsgId.S2C_4, role.appearance);
  session.push(MsgId.S2C_5, role.tasks);
  const { main, buffers } = role;
  session.push(MsgId.S2C_2, {
    ...main,
    buffers,
    skills: skillsOf(role),
    hongBaoHuiShouTime: doublingLeft(role),
  });
}

/** What no record holds, and what the features have to tell whoever comes. */
function tellRest(role: Role): void {
  role.tellOthers();
  role.session!.game.tellPresence(role, true);
}

/** A character plays once; where it played before, it is logged out. */
function enter(session: Session, role: Role): void {
  for (const other of session.game.sessions) {
    if (other === session || !other.isInGame || other.role !== role) continue;
    other.pushError(MsgId.S2C_7, 1);
    other.socket.close();
  }
  // The one that played over this connection until now.
  session.leaveWorld();
  session.role = role;
  role.session = session;
  session.game.world.enter(role, role.main.mapId, role);
}
