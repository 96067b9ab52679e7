/*
 * Sets the shot on map 6501, where the beast is met.
 */
import { onMap } from '../../tools/shots';

export default onMap('6501,48,31');
