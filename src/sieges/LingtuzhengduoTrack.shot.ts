/*
 * Shows the territory tracker on map 6081 with the activity hd_ltzd.
 */
import { onMap } from '../tools/shots';

export default onMap('6081', 'event;hd_ltzd');
