import { Refusal, type Replies, type Session } from '../game';
import { Role } from '../world';

/** Made up at the start: the server has been open since yesterday. */
const openTime = Date.now() - 24 * 3600 * 1000;

export default {
  1: ({ accId }, session) => {
    if (!accId) throw new Refusal(-4);
    session.account = session.game.account(accId);
    const list = session.account.roles.map((role) => ({ strValue: role.main.name, strValue2: role.id }));
    return { serverTime: Date.now(), openTime, list };
  },

  /** Creates a character. */
  13: ({ strValue: name, intValue: job, intValue2: sex }, session) => {
    if (!name) throw new Refusal(-1);
    const role = new Role(name, job, sex);
    session.account!.roles.push(role);
    return { strValue: role.id };
  },

  2: ({ strValue: id }, session) => {
    const role = session.account!.roles.find((role) => role.id === id);
    if (!role) throw new Refusal(-1);
    enter(session, role);
    session.push(3, role.growth);
    session.push(4, role.appearance);
    session.push(5, role.tasks);
    return role.main;
  },

  6: () => ({ intValue: 0 }),

  /** Asked for when the main window stands. */
  10: () => null,

  /** A lost player comes back over a new connection. */
  15: ({ accId, via: id }, session) => {
    const account = session.game.accounts.get(accId);
    const role = account?.roles.find((role) => role.id === id);
    if (!account || !role) throw new Refusal(-1);
    session.account = account;
    enter(session, role);
    const { mapId, x, y } = role.main;
    session.push(15, { mapId, x, y });
    session.push(16);
  },

  /** The way in which monster cards are refined. */
  2206: () => ({}),
} satisfies Replies;

/** A character plays once; where it played before, it is logged out. */
function enter(session: Session, role: Role): void {
  for (const other of session.game.sessions) {
    if (other === session || !other.isInGame || other.role !== role) continue;
    other.pushError(7, 1);
    other.socket.close();
  }
  session.role = role;
}
