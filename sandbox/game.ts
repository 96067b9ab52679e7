/** The game server: who is connected, and which file answers what. */
import type { WebSocket } from 'ws';
import { ItemIndex } from '#src/data/const/items';
import type { ReplyValues, Request } from '#src/net/MessageProto';
import type { Bodies } from '#src/net/proto/MsgId';
import { type Movement, type Request as RequestFrame, readClientFrame, refuse, reply } from './codec';
import { outfit } from './outfit';
import { Refusal } from './Refusal';
import { rows } from './tables';
import { type Account, Role, World } from './world';

/**
 * A file under `game/` exports its answers as default, by message id:
 *
 *     export default {
 *       310: ({ intValue: weidu }, { role }) => ({ weidu, itemList: role.items.in(weidu) }),
 *     } satisfies Replies;
 *
 * What a handler returns is the reply; null is one without a body, and nothing returned means that none is sent.
 * `session.push` sends more, before the reply. Whoever says no throws a `Refusal`.
 */
export type Replies = {
  readonly [Id in keyof Bodies]?: (
    request: Id extends 184 | 186 | 218 ? Movement : Request<Id>,
    session: Session,
  ) => ReplyValues<Id> | null | void;
};

/**
 * A file may also export `prepare`: it gives a character of that level what it would have of the feature by then.
 * Accounts named "lv80" or "sample" begin with such a character.
 */
export type Prepare = (role: Role, level: number) => void;

/** And `presence`: it hears who has come into the game and who has left it. */
export type Presence = (role: Role, isHere: boolean) => void;

/**
 * Results below 0 show no text on their own; those above 0 are the code of a row in `ErrorData`.
 * These are the server's own, for whatever request.
 */
export const Code = { unanswered: -101, unreadable: -102, notLoggedIn: -103, failed: -104 } as const;

/** What may come before the account is known: login, heartbeat, return of a lost player, visit from elsewhere. */
const forAnyone = [1, 6, 15, 33];
/** What may come before a character is in the game: choosing and creating one. */
const forAccounts = [2, 13];

export class Game {
  readonly accounts = new Map<string, Account>();
  readonly sessions = new Set<Session>();
  readonly world = new World();

  constructor(
    readonly replies: Replies,
    readonly prepare: readonly Prepare[] = [],
    readonly presence: readonly Presence[] = [],
  ) {}

  tellPresence(role: Role, isHere: boolean): void {
    for (const hear of this.presence) hear(role, isHere);
  }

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
    const known = this.accounts.get(id);
    if (known) return known;
    const account: Account = { id, roles: [] };
    this.accounts.set(id, account);
    const level = readyLevel(id);
    if (level) account.roles.push(this.#ready(id, level));
    return account;
  }

  /** A woman and mage or taoist when the account's name says so, otherwise a man and warrior. */
  #ready(name: string, level: number): Role {
    const job = ['mage', 'taoist'].findIndex((one) => name.includes(one)) + 1;
    const role = new Role(name, job, job ? 0 : 1);
    outfit(role, level);
    // Whatever the features bring finds room; in the end some is left.
    const { packExpand } = role.main;
    role.main.packExpand = Number.MAX_SAFE_INTEGER;
    for (const prepare of this.prepare) prepare(role, level);
    role.main.packExpand = 0;
    const missing = role.items.in(ItemIndex.packge).length + SPARE - role.sizeOf(ItemIndex.packge);
    role.main.packExpand = Math.max(packExpand, 10 * Math.ceil(missing / 10));
    role.refill();
    return role;
  }
}

/** Free cells in the bag of a character that begins with a past. */
const SPARE = 20;

/** "lv80", "sample" and whatever begins so; 0 for all others, who begin with creating a character. */
function readyLevel(account: string): number {
  if (account.startsWith('sample')) return SAMPLE_LEVEL;
  return Math.min(Number(/^lv(\d+)/.exec(account)?.[1] ?? 0), rows('PlayerLvData').length);
}
const SAMPLE_LEVEL = 100;

export class Session {
  account: Account | null = null;
  /** The platform through which its player has come. */
  pid = '';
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
    this.game.tellPresence(role, false);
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
    const handler = this.game.replies[id as keyof Bodies] as
      | ((request: any, session: Session) => object)
      | undefined;
    if (!handler) {
      console.error(`sandbox: message ${id}: no file of game/ answers it`);
      throw new Refusal(Code.unanswered);
    }
    const request = 'serial' in frame ? frame.values : frame;
    if (request === undefined) throw new Refusal(Code.unreadable);
    return handler(request, this);
  }
}
