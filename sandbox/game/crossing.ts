/** Maps that several servers share are visited over a second connection. Here it leads to the same sandbox. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies, Session } from '../game';
import { Refusal } from '../Refusal';
import { newId, type Role } from '../world';

const visitors = new Map<string, Role>();

/** Sends the player over there; it comes with message 33. */
export function sendAcross(session: Session, address: string, port: number): void {
  const token = newId();
  visitors.set(token, session.role);
  session.push(MsgId.S2C_32, { address, port, token });
}

export default {
  33: ({ token, playerId }, session) => {
    const role = visitors.get(token);
    visitors.delete(token);
    if (role?.id !== playerId) throw new Refusal(-1);
    session.role = role;
    session.pid = role.session?.pid ?? '';
    const { mapId, x, y } = role.main;
    return { mapId, x, y, dir: 4 };
  },
} satisfies Replies;
