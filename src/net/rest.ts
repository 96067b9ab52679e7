import { type Button, engine, isValid } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { TimeManager } from '../kit/TimeManager';

/** Milliseconds between two presses, however quick the server is: nobody means the second half of a double click. */
export const LEAST = 500;
/** After so many, whoever presses again is told why nothing happens. */
const LONG = 1500;
/** After so many one may ask anew though no answer has come, unless the whole line is silent. */
export const PATIENCE = 15_000;

/** The heartbeat tells whether the server answers at all. If not, it may still do everything that it was asked. */
export const line = { isSilent: false };

/** Whether an answer is overdue for which the player has waited so many milliseconds; if so he is told. */
export function isLate(waited: number): boolean {
  const late = waited > LONG;
  if (late) rooms.messages.showErrorText('正在等待服务器回应，请稍候');
  return late;
}

/** For what nobody answers: the second half of a double click finds the button at rest. */
export function pause(button: Button): void {
  button.restsUntil = engine.time + LEAST;
}

/**
 * The buttons take no press until the returned call or a new connection, but for as long as one has patience, and half a
 * second at least. `ask` does it by itself; this is for what ends with something else than one answer.
 */
export function rest(...buttons: readonly Button[]): () => void {
  const wakes = buttons.map(restOne);
  return () => {
    for (const wake of wakes) wake();
  };
}

function restOne(button: Button): () => void {
  const { time } = engine;
  const explain = () => void isLate(engine.time - time);
  let isOver = false;
  const wake = () => {
    // What comes late belongs to an earlier press: the button may rest for the next one.
    if (isOver) return;
    isOver = true;
    EventCenter.instance.off(EventType.SOCKET_CONNECT, wake, button);
    TimeManager.clearTimer(late);
    if (!isValid(button)) return;
    button.node.off('touchstart', explain, button);
    button.resting = false;
  };
  const giveUp = () => {
    if (line.isSilent) late = TimeManager.doOnce(giveUp, 1);
    else wake();
  };
  let late = TimeManager.doOnce(giveUp, PATIENCE / 1000);
  button.resting = true;
  pause(button);
  button.node.on('touchstart', explain, button);
  EventCenter.instance.on(EventType.SOCKET_CONNECT, wake, button);
  return wake;
}
