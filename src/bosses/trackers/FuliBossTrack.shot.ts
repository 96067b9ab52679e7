/*
 * Sets the shot of the welfare boss tracker on a map.
 */
import { onMap } from '../../tools/shots';

export default onMap('6101,22,25');
