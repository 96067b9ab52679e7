/*
 * The tracker as it looks on entering map 6091.
 */
import { onMap } from '../tools/shots';

export default onMap('6091', 'event;hd_dqz');
