/*
 * Sets the shot of the gold tree tracker on a map.
 */
import { onMap } from '../../tools/shots';

export default onMap('6271,46,32');
