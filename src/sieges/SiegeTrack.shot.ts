/*
 * Sets the two siege maps, 6022 and 6402, up with their events.
 */
import { onMap } from '../tools/shots';

export default onMap('6022', 'event;hd006');
export const league = onMap('6402', 'event;hd_kfshacheng');
