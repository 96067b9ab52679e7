/** Pictures behind whole panels of activities. */
import { drawn } from '../../resources/images/svg';
import { inShades } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import { POSTER, poster, type SceneName } from '../art/banners';
import type { Files } from '../content';

/** Those behind a toy have no figures. */
const posters: Readonly<Record<string, readonly [scene: SceneName, isEmpty?: boolean]>> = {
  hefu_choujiang: ['recharge', true],
  huodong_zhuanpan: ['offers', true],
  hefu_kuanghuan: ['contest'],
  kaifu_xunbao: ['treasure'],
  kaifu_hunhuan: ['levels'],
  chunjie_bzqc: ['feast'],
  chunjie_fanpai: ['feast', true],
  chunjie_nianshou: ['nian'],
};

/**
 * Nothing is drawn until a path's function is called. Each entry is spread into the arguments of
 * poster: chunjie_bzqc passes the scene alone, while chunjie_fanpai passes the same scene and
 * true. New entries must therefore keep the order of those arguments.
 */
export default Object.fromEntries(
  Object.entries(posters).map(([name, scene]) => [
    `images/bg/${name}.jpg`,
    () => inShades(rasterise(drawn(poster(...scene), POSTER.width, POSTER.height))),
  ]),
) satisfies Files;
