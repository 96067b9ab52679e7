/*
 * Sets the shot of the tracker for staying on a map.
 */
import { onMap } from '../../tools/shots';

export default onMap('6291,26,26');
