/** Replies that one feature handles: they go to its handler and are no event. */
import type { Reply } from './MessageProto';
import type { Bodies } from './proto/MsgId';

type Handler<Id extends number> = (code: number, reply: Reply<Id> | null) => void;
type ReplyHandler<Id extends number> = (reply: Reply<Id>, code: number) => void;
export type Handlers = { readonly [Id in keyof Bodies]?: Handler<Id> };
type ReplyHandlers = { readonly [Id in keyof Bodies]?: ReplyHandler<Id> };

/** By message id; filled once, at the start of the program. */
export const netFun = new Map<number, (code: number, reply: any) => void>();

/**
 * Called from a feature's `register.ts`:
 *
 *     registerHandlers({
 *       310: (code, reply) => …, // on every receipt
 *       ...onReply({ 23: around.addUsers }), // when there is a reply
 *       ...onSuccess({ 318: ShopManager.refreshDatas }), // and its result is 0
 *     });
 */
export function registerHandlers(handlers: Handlers): void {
  for (const [key, handler] of Object.entries(handlers)) {
    const id = Number(key);
    if (netFun.has(id)) throw new Error(`message ${id} has a handler already`);
    netFun.set(id, handler as Handler<number>);
  }
}

export function onReply(handlers: ReplyHandlers): Handlers {
  return guard(handlers, () => true);
}

export function onSuccess(handlers: ReplyHandlers): Handlers {
  return guard(handlers, (code) => code === 0);
}

function guard(handlers: ReplyHandlers, wanted: (code: number) => boolean): Handlers {
  const guarded = Object.entries(handlers).map(([id, handler]): [string, Handler<number>] => [
    id,
    (code, reply) => reply && wanted(code) && (handler as ReplyHandler<number>)(reply, code),
  ]);
  return Object.fromEntries(guarded);
}
