/*
 * Sets the shot of the two camps' tracker on a map.
 */
import { onMap } from '../../tools/shots';

export default onMap('6281,26,28');
