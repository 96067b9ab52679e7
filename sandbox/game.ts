/** The game server's side of a connection. */

export interface Session {
  /** Sends one binary frame. */
  send(frame: Uint8Array): void;
  close(): void;
}

/**
 * A file under `game/` exports its answers as default, by message id:
 *
 *     export default {
 *       310: (request, session) => ({ weidu: request.intValue, itemList: [ … ] }),
 *     } satisfies Replies;
 *
 * What a handler returns is the reply; nothing returned means that none is sent.
 */
export type Replies = Record<number, (request: any, session: Session) => object | void>;

/** Every frame of a client arrives here. Until the message codec takes them apart they are dropped. */
export function onFrame(_session: Session, _frame: Uint8Array, _replies: Replies): void {}
