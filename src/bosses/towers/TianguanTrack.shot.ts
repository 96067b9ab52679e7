import { onMap } from '../../tools/shots';

export default onMap('6506,22,34');
