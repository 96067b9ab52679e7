import { type Button, isValid } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';

/** Seconds for which a button waits at most. */
const PATIENCE = 5;

/** A press that pays is sent once: the button takes no other until the returned call, a new connection or five seconds. */
export function rest(button: Button): () => void {
  const wake = () => {
    EventCenter.instance.off(EventType.SOCKET_CONNECT, wake, button);
    if (!isValid(button)) return;
    button.unschedule(wake);
    button.resting = false;
  };
  button.resting = true;
  button.scheduleOnce(wake, PATIENCE);
  EventCenter.instance.on(EventType.SOCKET_CONNECT, wake, button);
  return wake;
}
