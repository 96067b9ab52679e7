import { MessageProto, type Reply, type Request, type RequestValues } from './MessageProto';
import { create, decode, encode } from './message';

/** Message bodies by message id: the requests that go out and the replies that come in. */
export class ProtoUtil {
  static init(): void {
    MessageProto.init();
  }

  /** Null when the reply has no body class; undefined, with a line in the log, when the bytes are none. */
  static decode<Id extends number>(id: Id, bytes: Uint8Array): Reply<Id> | null | undefined {
    const type = MessageProto.respProtoMap.get(id);
    return type ? decode<Reply<Id>>(type, bytes, id) : null;
  }

  /** A request's message, or its bytes; null when the request has no body class. */
  static fromObject<Id extends number>(id: Id, fields: RequestValues<Id>, encodeNow: true): Uint8Array | null;
  static fromObject<Id extends number>(
    id: Id,
    fields: RequestValues<Id>,
    encodeNow?: false,
  ): Request<Id> | null;
  static fromObject(id: number, fields: object, encodeNow = false): unknown {
    const type = MessageProto.reqProtoMap.get(id);
    return type ? (encodeNow ? encode : create)(type, fields) : null;
  }

  static encodeByPb<Id extends number>(id: Id, message: RequestValues<Id>): Uint8Array | null {
    return ProtoUtil.fromObject(id, message, true);
  }
}
