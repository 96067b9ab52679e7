/*
 * Sets the shot of the beast tracker on map 6221.
 */
import { onMap } from '../../tools/shots';

export default onMap('6221,28,26');
