/** The picture behind the loading bar. Operators change it with their events; ours shows the morning. */
import { Resvg } from '@resvg/resvg-js';
import { dawn, wholeLandscape } from '../../resources/images/landscape';
import { drawn } from '../../resources/images/svg';
import type { Files } from '../content';

let picture: Buffer | undefined;
const draw = (): Buffer => {
  picture ??= new Resvg(drawn(wholeLandscape(dawn)(1920, 910), 1920, 910)).render().asPng();
  return picture;
};

export default {
  'images/loading/loading.png': draw,
  'images/loading/loading_gowu.jpg': draw,
} satisfies Files;
