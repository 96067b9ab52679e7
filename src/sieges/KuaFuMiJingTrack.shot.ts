/*
 * Shows the realm's tracker on map 6301 with the activity hd_kfmijing.
 */
import { onMap } from '../tools/shots';

export default onMap('6301', 'event;hd_kfmijing');
