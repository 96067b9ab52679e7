/*
 * Sets the shot of the peach garden tracker on a map.
 */
import { onMap } from '../../tools/shots';

export default onMap('6011,48,14');
