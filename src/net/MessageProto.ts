/** Which class a message's body has, by its id and direction. */
import type { MessageClass, Plain } from './message';
import { type Bodies, CLASSES } from './proto/MsgId';

/** Null without a body, anything for an id not known beforehand. */
type BodyOf<Id extends number, Way extends 0 | 1> = number extends Id
  ? any
  : Id extends keyof Bodies
    ? Bodies[Id][Way]
    : null;

export type Request<Id extends number> = BodyOf<Id, 0>;
export type Reply<Id extends number> = BodyOf<Id, 1>;
/** The plain values that a request or a reply is made from. */
export type RequestValues<Id extends number> = Plain<Request<Id>>;
export type ReplyValues<Id extends number> = Plain<Reply<Id>>;

export class MessageProto {
  static readonly reqProtoMap = new Map<number, MessageClass>();
  static readonly respProtoMap = new Map<number, MessageClass>();

  static init(): void {
    for (const [id, request, reply] of CLASSES) {
      if (request) MessageProto.reqProtoMap.set(id, request);
      if (reply) MessageProto.respProtoMap.set(id, reply);
    }
  }
}
