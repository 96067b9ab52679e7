/*
 * Shows the tracker on map 6210 with the activity hd_kfboss.
 */
import { onMap } from '../tools/shots';

export default onMap('6210', 'event;hd_kfboss');
