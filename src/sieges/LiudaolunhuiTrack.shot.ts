/*
 * Two scenes of one activity: map 6071, and as top map 6076.
 */
import { onMap } from '../tools/shots';

export default onMap('6071', 'event;hd020');
export const top = onMap('6076', 'event;hd020');
