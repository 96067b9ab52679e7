/*
 * Takes its shot on the map given by '6231,22,25'.
 */
import { onMap } from '../../tools/shots';

export default onMap('6231,22,25');
