import { type Button, engine, isValid } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { TimeManager } from '../kit/TimeManager';

/** Milliseconds between two presses, however quick the server is: nobody means the second half of a double click. */
export const LEAST = 500;
/** After so many, whoever presses again is told why nothing happens. */
const LONG = 1500;
/** Seconds after which one may ask anew though no answer has come, unless the whole line is silent. */
const PATIENCE = 15;

/** The heartbeat tells whether the server answers at all. If not, it may still do everything that it was asked. */
export const line = { isSilent: false };

/** Whether an answer is overdue for which the player has waited so many milliseconds; if so he is told. */
export function isLate(waited: number): boolean {
  const late = waited > LONG;
  if (late) rooms.messages.showErrorText('正在等待服务器回应，请稍候');
  return late;
}

/** Calls once: at the returned call, which says that the answer is there, or when none can be expected any more. */
export function wait(over: () => void): () => void {
  let timer = 0;
  const end = () => {
    if (!timer) return;
    TimeManager.clearTimer(timer);
    timer = 0;
    EventCenter.instance.off(EventType.SOCKET_CONNECT, end);
    over();
  };
  const look = () => {
    if (line.isSilent) timer = TimeManager.doOnce(look, 1);
    else end();
  };
  timer = TimeManager.doOnce(look, PATIENCE);
  EventCenter.instance.on(EventType.SOCKET_CONNECT, end);
  return end;
}

/** For what nobody answers: the second half of a double click finds the button at rest. */
export function pause(button: Button): void {
  button.restsUntil = engine.time + LEAST;
}

/**
 * The buttons take no press until the returned call, but for as long as one waits, and half a second at least. `ask` does it
 * by itself; this is for what ends with something else than one answer.
 */
export function rest(...buttons: readonly Button[]): () => void {
  const { time } = engine;
  const explain = () => void isLate(engine.time - time);
  for (const button of buttons) {
    button.resting = true;
    pause(button);
    button.node.on('touchstart', explain);
  }
  return wait(() => {
    for (const button of buttons) {
      if (!isValid(button)) continue;
      button.node.off('touchstart', explain);
      button.resting = false;
    }
  });
}
