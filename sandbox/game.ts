/** The game server: who is connected, and which file answers what. */
import type { WebSocket } from 'ws';
import type { ReplyValues, Request } from '#src/net/MessageProto';
import type { MsgId } from '#src/net/MsgId';
import type { Plain } from '#src/net/message';
import type { ErrorMsg } from '#src/net/proto/messages';
import { type Movement, type Request as RequestFrame, readClientFrame, refuse, reply } from './game/codec';
import { type Account, type Role, World } from './world';

/**
 * A file under `game/` exports its answers as default, by message id:
 *
 *     export default {
 *       310: ({ intValue: weidu }, { role }) => ({ weidu, itemList: role.items.get(weidu) }),
 *     } satisfies Replies;
 *
 * What a handler returns is the reply; null is one without a body, and nothing returned means that none is sent.
 * `session.push` sends more, before the reply. Whoever says no throws a `Refusal`.
 */
export type Replies = {
  readonly [Id in MsgId]?: (
    request: Id extends 184 | 186 | 218 ? Movement : Request<Id>,
    session: Session,
  ) => ReplyValues<Id> | null | void;
};

/**
 * Results below 0 show no text on their own; those above 0 are the code of a row in `ErrorData`.
 * These are the server's own, for whatever request.
 */
export const Code = { unanswered: -101, unreadable: -102, notLoggedIn: -103, failed: -104 } as const;

export class Refusal extends Error {
  /** A result below 0 may name an error text with its parameters. */
  constructor(
    readonly code: number,
    readonly error: Plain<ErrorMsg> | null = null,
  ) {
    super(`refused with ${code}`);
  }
}

/** What may come before the account is known: login, heartbeat, return of a lost player, visit from elsewhere. */
const forAnyone = [1, 6, 15, 33];
/** What may come before a character is in the game: choosing and creating one. */
const forAccounts = [2, 13];

export class Game {
  readonly accounts = new Map<string, Account>();
  readonly sessions = new Set<Session>();
  readonly world = new World();

  constructor(readonly replies: Replies) {}

  connect(socket: WebSocket): void {
    const session = new Session(this, socket);
    this.sessions.add(session);
    socket.on('close', () => {
      this.sessions.delete(session);
      session.leaveWorld();
    });
    socket.on('error', (error) => console.error(`sandbox: connection: ${error.message}`));
    socket.on('message', (frame: Buffer, binary) => {
      if (binary) session.receive(frame);
    });
  }

  account(id: string): Account {
    const account = this.accounts.get(id) ?? { id, roles: [] };
    this.accounts.set(id, account);
    return account;
  }
}

export class Session {
  account: Account | null = null;
  /** For tests: takes everything and answers nothing. */
  silent = false;
  #role: Role | null = null;

  constructor(
    readonly game: Game,
    readonly socket: WebSocket,
  ) {}

  get isInGame(): boolean {
    return this.#role !== null;
  }

  /** The character that plays. */
  get role(): Role {
    if (!this.#role) throw new Refusal(Code.notLoggedIn);
    return this.#role;
  }
  set role(role: Role) {
    this.#role = role;
  }

  /** Any frame of the codec. */
  send(frame: Uint8Array): void {
    this.socket.send(frame);
  }

  /** An unasked message. */
  push<Id extends number>(id: Id, values: ReplyValues<Id> | null = null): void {
    this.send(reply(id, values));
  }

  /** An unasked message that tells of a failure. */
  pushError(id: number, code: number): void {
    this.send(refuse(id, code));
  }

  /** Ends the connection without a word, like a broken line. */
  kill(): void {
    this.socket.terminate();
  }

  /** The character may play over another connection by now. */
  leaveWorld(): void {
    const role = this.#role;
    if (role?.session !== this) return;
    role.map.remove(role);
    role.session = null;
  }

  receive(bytes: Uint8Array): void {
    const frame = this.silent ? null : readClientFrame(bytes);
    if (!frame) return;
    try {
      const answer = this.#answer(frame);
      if (answer !== undefined && 'serial' in frame) this.send(reply(frame.id, answer, frame.serial));
    } catch (error) {
      const { code, error: text } = error instanceof Refusal ? error : new Refusal(Code.failed);
      if (!(error instanceof Refusal)) console.error(`sandbox: message ${frame.id}:`, error);
      if ('serial' in frame) this.send(refuse(frame.id, code, frame.serial, text));
    }
  }

  #answer(frame: RequestFrame | Movement): object | null | void {
    const { id } = frame;
    const known = forAnyone.includes(id) || (this.account && forAccounts.includes(id)) || this.isInGame;
    if (!known) throw new Refusal(Code.notLoggedIn);
    const handler = this.game.replies[id as MsgId] as
      | ((request: any, session: Session) => object)
      | undefined;
    if (!handler) throw new Refusal(Code.unanswered);
    const request = 'serial' in frame ? frame.values : frame;
    if (request === undefined) throw new Refusal(Code.unreadable);
    return handler(request, this);
  }
}
