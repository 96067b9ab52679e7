/** The picture behind the loading bar. Operators change it with their events; ours shows the morning. */
import { Resvg } from '@resvg/resvg-js';
import { dawn, wholeLandscape } from '../../resources/images/landscape';
import { drawn } from '../../resources/images/svg';
import { inShades } from '../../scripts/make/bitmap';
import type { Files } from '../content';

let picture: Promise<Buffer> | undefined;
const draw = (): Promise<Buffer> => {
  picture ??= paint();
  return picture;
};

function paint(): Promise<Buffer> {
  const { width, height, pixels } = new Resvg(drawn(wholeLandscape(dawn)(1920, 910), 1920, 910)).render();
  return inShades({ width, height, pixels });
}

export default {
  'images/loading/loading.png': draw,
  'images/loading/loading_gowu.jpg': draw,
} satisfies Files;
