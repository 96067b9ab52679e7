/*
 * Exports by default what `onMap` makes of one fixed string.
 */
import { onMap } from '../../tools/shots';

export default onMap('6041,48,24');
