/** For tests that ask the server without a connection. */
import type { MsgId } from '#src/net/MsgId';
import { Refusal } from '../game';
import { replies } from '../server';
import type { Role } from '../world';

/** What the role's player hears, or the code with which he is refused. */
export function answer(role: Role, id: MsgId, request: object = {}): any {
  try {
    return replies[id]!(request as never, role.session!);
  } catch (error) {
    if (error instanceof Refusal) return error.code;
    throw error;
  }
}
