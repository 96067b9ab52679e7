/*
 * Sets the shot of the guild boss tracker on a map.
 */
import { onMap } from '../../tools/shots';

export default onMap('6251,26,22');
