/*
 * Takes its shot on the map given by '7206,22,34'.
 */
import { onMap } from '../../tools/shots';

export default onMap('7206,22,34');
