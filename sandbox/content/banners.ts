/** The heads of activities, named like these, and the cards that they sell. */
import { iconPicture } from '../../resources/images/marks';
import { drawn } from '../../resources/images/svg';
import { type Term, termCard } from '../../resources/images/treasures';
import { inShades } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import { BANNER, banner, type SceneName } from '../art/banners';
import { inked } from '../art/pen';
import type { Files } from '../content';
import { rows } from '../tables';
import { offer } from './offers';

/** By panel; an activity may have a scene of its own. */
const scenes: Readonly<Record<string, SceneName>> = {
  DengJiJingJiView: 'contest',
  JingJiHuoDongView: 'levels',
  YuanShenJingJiView: 'contest',
  LeijiChongZhiView: 'recharge',
  ChongZhiHaoLiView: 'recharge',
  ZanZhuHaoLiView: 'recharge',
  MeiRiZanZhuView: 'offers',
  KaiFuTeHuiView: 'gifts',
  ChaoZhiGiftNewView: 'gifts',
  LongHunLiBaoView: 'offers',
  YunYingTeHuiView: 'hunt',
  ChaoZhiFuLiView: 'hunt',
  TiaoZhanBossView: 'contest',
  DuiHuanActiveView: 'exchange',
  ZhiZunShangChengView: 'exchange',
  ChaoZhiTouZiView: 'invest',
  DoubleCardView: 'cards',
  ZhanLingTeHuiView: 'pass',
  ChaoJiZhanLingView: 'pass',
  ChunJieDuiHuanView: 'feast',
  yy_xcsl_th: 'feast',
};

const SIGN = 64;

/**
 * 58 is half the width of 116, which puts the card's origin on the middle line, 3 above the lower
 * edge.
 */
const card = (term: string) =>
  drawn(inked(`<g transform="translate(58 149)">${termCard(term as Term)}</g>`), 116, 152);

/**
 * Rows of the opening activities come first, so they win in `find` when both tables use the same
 * name.
 */
const activities = () => [...rows('OpenSvrActiveData'), ...rows('OperaActiveData')];

/**
 * Gives SVG text, or undefined when no activity or card has that name. The tab icon is tried
 * first, then the cards, then the heads, and the first match decides.
 */
function picture(name: string): string | undefined {
  // On its tab.
  if (activities().some(({ iconLeft }) => iconLeft === name))
    return drawn(iconPicture(name, 'gold')(SIGN, SIGN), SIGN, SIGN);
  // "card_week" gives "week"; the pattern lets through only these three terms, which is what the
  // cast in `card` relies on.
  const term = /^card_(week|month|life)$/.exec(name)?.[1];
  if (term) return card(term);
  const row = activities().find(({ activenameimg }) => activenameimg === name);
  // The row's own id goes before its panel: `yy_xcsl_th` gets "feast" whatever its `viewId` is. A
  // panel without an entry falls back to "gifts"; without a row there is no scene and the result
  // is undefined.
  const scene = row && (scenes[row.id] ?? scenes[row.viewId] ?? 'gifts');
  return scene && drawn(banner(row.activeName, scene), BANNER.width, BANNER.height);
}

export default {
  'images/kfimg/:name.png': ({ name }) => {
    // Names unknown here are passed on to `offer`, whose result is returned as it is, without
    // rasterising.
    const svg = picture(name!);
    return svg ? inShades(rasterise(svg)) : offer(name!);
  },
} satisfies Files;
