/*
 * Takes its shot on the map given by '7050,22,30'.
 */
import { onMap } from '../../tools/shots';

export default onMap('7050,22,30');
