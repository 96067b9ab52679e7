import { GlobalData } from '../../data/player/GlobalData';
import { host } from '../../engine';
import type { Reply, RequestValues } from '../../net/MessageProto';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';

/** By the request that draws: the one that gives the prize. */
const PRIZES = { [MsgId.C2S_2090]: MsgId.C2S_2091, [MsgId.C2S_2093]: MsgId.C2S_2095 } as const;
type DrawId = keyof typeof PRIZES;

interface Draw {
  readonly id: DrawId;
  isAsked: boolean;
}

/**
 * The server gives a prize only when it is asked for after the draw. What was drawn and not taken is kept here, in the
 * player's storage: it outlives the page that shows it, the connection and the login.
 */
export class Draws {
  /** By activity. */
  readonly #open = new Map<string, Draw>();

  /** Until its prize is there nothing else is drawn in that activity. */
  isOpen(activity: string): boolean {
    return this.#open.has(activity);
  }

  /** `drawn` says what it was and has to end in `take`; `refused` comes when nothing was drawn. */
  draw<Id extends DrawId>(
    id: Id,
    activity: string,
    drawn: (reply: Reply<Id>) => void,
    refused: () => void,
  ): void {
    if (this.isOpen(activity)) return;
    const draw = { id, isAsked: false };
    this.#open.set(activity, draw);
    this.#save();
    NetClient.sendMsgCallBack<DrawId, []>(id, valuesOf(id, activity), (reply, code) => {
      // Its prize may have been asked for after a new connection.
      if (this.#open.get(activity) !== draw || draw.isAsked) return;
      if (code === 0 && reply) drawn(reply as Reply<Id>);
      else if (code === 0) this.take(activity);
      else {
        this.#end(activity);
        refused();
      }
    });
  }

  /** Asks for the prize, once. */
  take(activity: string): void {
    const draw = this.#open.get(activity);
    if (draw && !draw.isAsked) this.#ask(activity, draw);
  }

  /** After a login or a new connection. The server refuses when the answer that was lost had brought the prize. */
  resume(): void {
    for (const text of (host.storage.get(keyOf()) ?? '').split(',')) {
      const [activity = '', id = ''] = text.split(':');
      if (id in PRIZES && !this.isOpen(activity))
        this.#open.set(activity, { id: Number(id) as DrawId, isAsked: false });
    }
    for (const [activity, draw] of this.#open) this.#ask(activity, draw);
  }

  #ask(activity: string, draw: Draw): void {
    draw.isAsked = true;
    const id = PRIZES[draw.id];
    NetClient.sendMsgCallBack(id, valuesOf(draw.id, activity), () => this.#end(activity));
  }

  #end(activity: string): void {
    this.#open.delete(activity);
    this.#save();
  }

  #save(): void {
    host.storage.set(keyOf(), [...this.#open].map(([activity, { id }]) => `${activity}:${id}`).join());
  }
}

const keyOf = () => `openDraws${GlobalData.selfId}`;
/** The lottery has no more than one draw, whatever its activity is called. */
const valuesOf = (id: DrawId, activity: string): RequestValues<2093> | null =>
  id === MsgId.C2S_2093 ? { strValue: activity } : null;
