/** What is sold for real money, as pictures, and what speaks of it. */
import { figures, golden, group, lightOf, rays } from '../../resources/images/gilt';
import { iconPicture } from '../../resources/images/marks';
import { inked, line, shape, tone } from '../../resources/images/pen';
import { drawn } from '../../resources/images/svg';
import { pile, sponsor, vip } from '../../resources/images/treasures';
import { inColours } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import type { Files } from '../content';

const PILES = 8;

/** Beside the button of a sponsor's rank. */
const bubbles: Readonly<Record<string, string>> = {
  '1_1': '由此开始',
  1: '立减4元',
  s2: '立减4元',
  2: '更多特权',
  3: '秒升VIP8',
};

/** Under the icon of the sponsors: the rank and what is said of it. */
const teasers: Readonly<Record<string, readonly [rank: number, text: string]>> = {
  1: [0, '优惠券立减4元'],
  '1_1': [0, '黄金特权'],
  2: [1, '星耀特权'],
  3: [2, '王者特权'],
};

/** Of the days after the first recharge. */
const days = ['首充即送', '次日再送', '三日厚礼'];

/** Looks like a code, and says nothing. */
export function code(seed: number): string {
  const [cells, size, edge] = [21, 7, 11.5];
  const isDark = (x: number, y: number) => {
    const corner = [x, cells - 1 - x].some((a) => a < 7) && [y, cells - 1 - y].some((a) => a < 7);
    const [dx, dy] = [Math.min(x, cells - 1 - x), Math.min(y, cells - 1 - y)];
    if (corner && !(x > 13 && y > 13)) return Math.max(Math.abs(dx - 3), Math.abs(dy - 3)) !== 2;
    return ((x * 7 + y * 13 + seed * x * y) % 5) % 2 === 0;
  };
  const dots = Array.from({ length: cells * cells }, (_, i) => [i % cells, Math.floor(i / cells)] as const)
    .filter(([x, y]) => isDark(x, y))
    .map(([x, y]) => `M${x * size + edge} ${y * size + edge}h${size}v${size}h${-size}Z`);
  return shape('M0 0H170V170H0Z', '#FFFFFF', 0) + shape(dots.join(''), '#0E1A20', 0);
}

/** Gifts for a short time. */
const gifts: Readonly<Record<string, readonly [text: string, colour: string, pile: number]>> = {
  1: ['充值赠礼', '#164A80', 3],
  2: ['元宝惊喜', '#7A4A10', 4],
  3: ['钻石惊喜', '#4A2380', 6],
  4: ['限时神礼', '#7A1F18', 8],
};

function timed(gift: string, width: number, height: number, size: number) {
  const [text, colour, rank] = gifts[gift] ?? [];
  if (!text) return undefined;
  const x = width * 0.78;
  const ground = shape(`M0 0H${width}V${height}H0Z`, tone(colour!, '#0E1A20'), 0);
  const things = group(pile(rank!), x, height * 0.92, size * (height / 200));
  return paint(
    ground +
      rays(x, height / 2, height, '#FFF3B0', 0.5) +
      things +
      golden(text, width * 0.34, height * 0.46, height * 0.34),
    width,
    height,
  );
}

const paint = (body: string, width: number, height: number) =>
  inColours(rasterise(drawn(inked(body), width, height)));

/** Of the days after the first recharge: "sc_ad0"; of a gift for a short time: "xs_btn_xs1" and "xs_ad_xs1". */
export function offer(name: string): Promise<Buffer> | undefined {
  const [, kind, id = ''] = /^(sc_ad|xs_btn_xs|xs_ad_xs)(\d)$/.exec(name) ?? [];
  if (kind === 'xs_btn_xs') return timed(id, 91, 38, 0.5);
  if (kind === 'xs_ad_xs') return timed(id, 586, 200, 1.4);
  const text = kind && days[Number(id)];
  if (!text) return undefined;
  const ground = shape('M0 0H712V200H0Z', tone('#C23A25', '#5E1020', '#1A0A20'), 0);
  const light = rays(560, 110, 200, '#FFF3B0', 0.5) + lightOf(560, 110, 130, ['#FFF3B0', '#FFC53A'], 0.6);
  const treasure = group(pile(3 + 2 * Number(id)), 560, 176, 1.2);
  return paint(ground + light + treasure + golden(text, 210, 100, 76), 712, 200);
}

/** They point at what they tell of: to the right, up, to both sides. Below some words there is room for a countdown. */
const signs: Readonly<Record<string, readonly [text: string, outline: string, x: number, y: number]>> = {
  first: ['首充好礼', 'M8 12H236V50L252 58L236 66V104H8Z', 122, 40],
  ring: ['魂环可升级', 'M4 12H122L130 4L138 12H256V70H4Z', 130, 41],
  double: ['双倍好礼', 'M24 8H236V50L252 58L236 66V104H24V66L8 58L24 50Z', 130, 40],
};

export default {
  'images/recharge/pile_:rank.png': ({ rank }) => {
    const n = Number(rank);
    if (!Number.isInteger(n) || n < 1 || n > PILES) return undefined;
    return paint(`<g transform="translate(100 158)">${pile(n)}</g>`, 200, 176);
  },

  'images/bg/kefu_bg.png': () => {
    const ground = shape('M0 0H672V380H0Z', tone('#2A6C8C', '#164A80', '#0E1A20'), 0);
    const light = rays(190, 200, 260, '#FFF3B0', 0.3) + lightOf(190, 200, 190, ['#FFF3B0', '#FFC53A'], 0.4);
    return paint(ground + light + group(vip(15), 190, 160, 2) + golden('尊享服务', 190, 300, 56), 672, 380);
  },
  'images/bg/kefu_qr.png': () => paint(code(7), 170, 170),

  'images/platimg/plat_swjoy_title:n.png': ({ n }) => {
    const text = ['', '专属客服', '微信客服', 'QQ客服'][Number(n)];
    return text ? paint(golden(text, 190, 36, 52), 380, 70) : undefined;
  },
  'images/platimg/plat_swjoy_head:n.png': ({ n }) => {
    const light = lightOf(110, 150, 110, ['#FFF3B0', '#FFC53A'], 0.5);
    return paint(light + group(vip(Number(n) > 1 ? 12 : 6), 110, 150, 1.5), 220, 290);
  },
  'images/platimg/plat_swjoy_chat:n.png': ({ n }) => paint(code(Number(n)), 170, 170),

  'images/guide/bubble_zanzhu_:name.png': ({ name }) => {
    const text = Object.hasOwn(bubbles, name!) && bubbles[name!];
    if (!text) return undefined;
    const plate = shape('M10 3H90V33H10V24L2 18L10 12Z', tone('#FF8A5A', '#C22E1E', '#7A1812'), 1.6);
    // One pixel for each point: it is shown as large as it is.
    return paint(`<g transform="scale(.5)">${plate}${figures(text, 50, 18, 17)}</g>`, 46, 18);
  },

  /** Beside the ladders of the body: what helps who has not been reborn yet. */
  'images/guide/guide_fashion.png': () => {
    const ground = shape('M0 0H160V240H0Z', tone('#6A3CC4', '#2A1A6C', '#0E1A20'), 0);
    const light = rays(80, 84, 150, '#FFF3B0', 0.4) + lightOf(80, 84, 70, ['#FFF3B0', '#FFC53A'], 0.6);
    const edge = line('M2 2H158V238H2Z', '#E3B365', 3);
    const sign = group(iconPicture('ouroboros', 'gold')(64, 64), 48, 52);
    const words = golden('助你转生', 80, 160, 33) + figures('升转礼包半价', 80, 212, 20);
    return paint(ground + light + sign + words + edge, 160, 240);
  },

  'images/guide/bubble_:name.png': ({ name }) => {
    const sign = Object.hasOwn(signs, name!) && signs[name!];
    if (!sign) return undefined;
    const [text, outline, x, y] = sign;
    const plate = shape(outline, tone('#FF8A5A', '#C22E1E', '#7A1812'), 3);
    // Other icons stand below that of the rings: it is a ribbon across the icon's foot.
    const [scale, size, height] = name === 'ring' ? [0.18, 45, 74] : [0.25, 38, 112];
    const words = figures(text, x, y, size);
    return paint(
      `<g transform="scale(${scale})">${plate}${words}</g>`,
      Math.round(260 * scale),
      Math.round(height * scale),
    );
  },

  'images/guide/zanzhu_pop:name.jpg': ({ name }) => {
    const teaser = Object.hasOwn(teasers, name!) && teasers[name!];
    if (!teaser) return undefined;
    const [rank, text] = teaser;
    const ground = shape('M2 2H218V158H2Z', tone('#4E9CA4', '#164A80', '#0E1A20'), 2);
    const light = rays(110, 66, 100, '#FFF3B0', 0.6) + lightOf(110, 66, 70, ['#FFF3B0', '#FFC53A'], 0.5);
    return paint(ground + light + group(sponsor(rank), 110, 66) + golden(text, 110, 134, 28), 220, 160);
  },
} satisfies Files;
