/** A server as players know it: at times it is slow, says no, or is gone before it has answered. */
import { host } from '#engine';
import { GlobalConfig } from '#src/data/player/GlobalConfig';
import { step } from '#src/engine/headless';
import { NetClient } from '#src/net/NetClient';
import { MsgId } from '#src/net/proto/MsgId';
import type { Session } from '../sandbox/game';
import { Refusal } from '../sandbox/Refusal';
import type { Sandbox } from '../sandbox/server';
import type { Role } from '../sandbox/world';
import { until } from './network';

/** The same luck in every run. */
export function luck(seed: number): (limit: number) => number {
  let state = seed;
  return (limit) => {
    state = (state * 48_271) % 0x7fff_ffff;
    return state % limit;
  };
}

/** After a lost line this client's player comes back without a press, as in mini games. */
export function comeBackAlone(): void {
  host.platform.miniGame = 'wechat';
  Object.assign(GlobalConfig, { enterBGTimestamp: Date.now(), enterFGTimestamp: Date.now() });
}

const FAILED = 1;

/** Every so many answers. */
const [REFUSED, LOST] = [8, 13];

/**
 * Of the answers to these requests some are refused, and a few lost with the line after the server has done its part; the
 * player then comes back. All others take their time, in their order.
 */
export function roughen(
  { game }: Sandbox,
  ids: readonly number[],
  random: (limit: number) => number,
): { refused: number; lost: number } {
  comeBackAlone();
  const replies = game.replies as Record<number, (request: unknown, session: Session) => unknown>;
  const count = { refused: 0, lost: 0 };
  let asked = 0;
  for (const id of ids) {
    const answer = replies[id]!;
    replies[id] = (request, session) => {
      if (++asked % REFUSED === 0) {
        count.refused++;
        throw new Refusal(FAILED);
      }
      delay(session, random(25));
      const reply = answer(request, session);
      if (asked % LOST) return reply;
      count.lost++;
      session.kill();
      return undefined;
    };
  }
  return count;
}

/** Until every answer has come, on whatever line. */
export async function quiet(role: Role): Promise<void> {
  const isIdle = () => role.session && NetClient.socketIsConnect() && !NetClient.getInstance().pending;
  for (let heard = false; !heard; ) {
    await until(isIdle, step);
    // What was sent before it comes before its answer.
    NetClient.ask(MsgId.C2S_310, { intValue: 1 }, () => {
      heard = true;
    });
    await until(isIdle, step);
  }
}

/** What the session sends comes so many milliseconds later, and nothing overtakes anything. */
function delay(session: Session, ms: number): void {
  if (Object.hasOwn(session, 'send')) return;
  const waiting: Uint8Array[] = [];
  session.send = (frame) => void waiting.push(frame);
  setTimeout(() => {
    delete (session as { send?: unknown }).send;
    for (const frame of waiting) session.send(frame);
  }, ms);
}
