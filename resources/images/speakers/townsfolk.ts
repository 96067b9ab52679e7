/** Those who heal, count, carry and sell. Each takes a mood and has one of his own. */
import {
  ball,
  both,
  flat,
  GILT,
  GOLD,
  gem,
  glow,
  HAIR,
  INK,
  line,
  moved,
  neck,
  oval,
  SHINE,
  SKIN,
  STEEL,
  shape,
  tone,
} from '../figurePen';
import { coat, fist, haws, LONG_HAIR, petals, sleeve } from './dress';
import { BOLD, type Mood, visage } from './face';
import { GREY, HONEY, LEAF, SHORT } from './hues';

/**
 * All that sets one soldier apart from another; armour, helmet, pose and default mood are the same
 * for each.
 */
interface Soldier {
  /**
   * Used for the coat and the sleeve alike. The type is taken from tone itself, so it follows
   * whatever tone returns.
   */
  readonly cloth: ReturnType<typeof tone>;
  /**
   * A plain colour and not a tone, because the plume is a thick stroke: 16 wide over an ink stroke
   * of 22, which leaves 3 of outline on either side.
   */
  readonly plume: string;
  /** Of his eyes. */
  readonly colour: string;
  /**
   * Leaves out both the chin beard, which goes through visage, and the moustache, which is painted
   * after it to lie over the lip. Left out, it counts as false.
   */
  readonly isShaven?: boolean;
}
/** Helmets of one forge, and faces of their own. */
const soldier =
  ({ cloth, plume, colour, isShaven = false }: Soldier) =>
  (mood: Mood = 'brag') => [
    line('M0 -150Q-14 -184 34 -178', INK, 22) +
      line('M0 -150Q-14 -184 34 -178', plume, 16) +
      line('M4 -158Q2 -176 32 -176', '#fff', 3.4, 0.45),
    neck(20),
    coat(cloth, tone('#FFD98A', '#D9982E', '#8A5A1C'), '#7A3A14'),
    both(
      shape('M-36 30C-70 18 -108 30 -118 66L-116 92H-66C-64 66 -54 46 -36 30Z', STEEL) +
        line('M-108 62Q-88 44 -56 44', GILT, 3.4) +
        line('M-102 82Q-86 62 -62 62', '#26324A', 2.6),
    ),
    visage(mood, {
      jaw: 'broad',
      colour,
      marks: both(oval(-36, -30, 10, 6, '#F0705A', 0.5)),
      beard: isShaven ? '' : shape('M-13 -3Q0 3 13 -3L5 18Q0 24 -5 18Z', HAIR, 2.4),
    }),
    isShaven
      ? ''
      : both(
          shape(
            'M0 -27C-10 -33 -24 -29 -33 -22C-40 -17 -46 -22 -44 -30C-54 -18 -42 -6 -28 -11C-16 -15 -8 -19 0 -22Z',
            HAIR,
            2.2,
          ),
        ),
    shape('M-60 -60C-66 -122 -44 -152 0 -152S66 -122 60 -60L46 -58L42 -88Q0 -100 -42 -88L-46 -58Z', STEEL),
    flat('M8 -152C46 -150 66 -122 60 -60L46 -58L42 -88Q28 -93 14 -94Q34 -122 8 -152Z', '#1E2A42', 0.3),
    shape('M-62 -82Q0 -112 62 -82L60 -98Q0 -130 -60 -98Z', GOLD, 2.8),
    shape('M-10 -104L0 -134L10 -104L0 -94Z', GOLD, 2.6) + gem(0, -108, 5.5),
    line('M-40 -126Q-26 -142 -8 -144', '#fff', 4, 0.8),
    sleeve('M-112 100L-98 66Q-78 52 -62 66L-46 100Z', cloth, 'M-98 70Q-79 55 -61 70', '#4C586C'),
    shape('M-64 42L-44 34Q-34 32 -34 40L-50 54Z', SKIN, 2.6),
    fist(-76, 46, 10),
  ];

/**
 * Every entry is a function from an optional mood to pieces listed from back to front, which lets
 * portrait treat them alike. Three entries are made by soldier when the module loads and share its
 * default, brag; the pieces themselves are built at each call. For 百宝斋掌柜 the order makes the grip:
 * the haws lie behind the coat, the coin covers the sleeve, and the fist and two fingers come
 * last. The coin ends at y 17 and the fingertips reach up to about 4, so they close over its lower
 * edge.
 */
export const townsfolk = {
  /** 杏林圣手 */
  xinglin: (mood: Mood = 'calm') => {
    // Petals and centre sit in one group, so both grow and turn together. The petals are 20 long
    // before scaling: 1.05 makes them 21 and 0.56 about 11.
    const blossom = (x: number, y: number, size: number) =>
      moved(x, y, petals(tone('#FFFFFF', '#FFE3EA', '#F5A8BE')) + ball(0, 0, 4.4, '#E8A02E', 1.4), 8, size);
    // The topknot is painted after the face but before the front hair, which hides its foot. The
    // leaves lie on that hair, and the largest blossom comes after them to cover the place where
    // they meet. The gourd is drawn over the sleeve and the fist over the gourd, so the hand
    // appears in front of what it holds.
    return [
      LONG_HAIR.behind,
      line('M-58 -10Q-66 40 -62 80M58 -10Q66 40 62 80', SHINE, 2.8, 0.5),
      neck(13),
      coat(LEAF, tone('#7FC49A', '#3F8F6A', '#1E5A40'), '#E9FFE0'),
      visage(mood, { jaw: 'soft', colour: '#4C9A6C', lips: '#D2605A' }),
      shape('M-28 -134C-34 -172 -14 -182 0 -182S34 -172 28 -134Z', HAIR) +
        line('M-16 -160Q-10 -174 4 -174', SHINE, 3.4, 0.8),
      LONG_HAIR.front,
      both(
        shape(
          'M-8 -138C-30 -152 -48 -148 -56 -134C-40 -126 -22 -126 -8 -132Z',
          tone('#C9F09A', '#6FB84C', '#2E6E2A'),
          2.4,
        ),
      ),
      blossom(0, -138, 1.05) + blossom(-40, -118, 0.66) + blossom(44, -122, 0.56),
      sleeve('M-124 100L-104 46Q-84 32 -68 48L-58 100Z', LEAF, 'M-105 50Q-86 34 -67 51', '#3F8F6A'),
      moved(
        -84,
        14,
        shape(
          'M-14 -14C-32 0 -30 30 0 30C30 30 32 0 14 -14C22 -26 16 -42 0 -42C-16 -42 -22 -26 -14 -14Z',
          tone('#FFE9B4', '#E8A545', '#8A4A1C'),
        ) +
          line('M-14 -14Q0 -7 14 -14', '#C2331E', 5) +
          shape('M-5 -42L-4 -54H4L5 -42Z', '#7A4A26', 2.2) +
          flat('M-16 4C-18 14 -14 22 -8 24C-12 16 -12 8 -10 0Z', '#fff', 0.7),
        -8,
        1.05,
      ),
      fist(-80, 38, 6, SKIN, 0.92),
    ];
  },
  /** 玄真 counts his lanterns; one of them is dark. */
  xuanzhen: (mood: Mood = 'count') => {
    // Drawn around the middle of its body, with the cord going up to -70, and then moved and
    // scaled as one. An unlit lantern loses the halo and changes to grey paper and darker ribs,
    // while its golden caps stay. The halo comes first so that it shines from behind the paper.
    const lantern = (x: number, y: number, size: number, lit: boolean) =>
      moved(
        x,
        y,
        (lit ? oval(0, 0, 38, 40, glow('#FFF7D0', '#FFB347', '#F0702E'), 0.85) : '') +
          line('M0 -70V-22', INK, 3) +
          shape(
            'M-20 -14Q-24 0 -20 14Q0 22 20 14Q24 0 20 -14Q0 -22 -20 -14Z',
            lit ? tone('#FFF3B0', '#FFB03A', '#E2571E') : tone('#7C7F96', '#4A4D66', '#25273A'),
            2.4,
          ) +
          line('M-8 -18Q-11 0 -8 18M8 -18Q11 0 8 18', lit ? '#C2451A' : '#1B1D2C', 1.8) +
          shape('M-11 -23H11V-16H-11ZM-11 16H11V23H-11Z', GOLD, 1.8),
        0,
        size,
      );
    // Shared by coat and sleeve, so that the raised arm matches the body.
    const robe = tone('#F7F9FF', '#CBD5EA', '#8A97BC');
    // The lanterns come first and hang behind him; three are lit, and the one at the lower right
    // is dark. The moustache follows the face and so falls over the mouth and the beard. The hat
    // is built from the bottom tier upwards, each tier starting a little below the top of the
    // last, and covers the crown of the hair. The open hand with raised fingers is a shape of its
    // own, as fist draws closed hands only, and it comes after the sleeve to cover the cuff.
    return [
      lantern(-90, -128, 0.8, true) +
        lantern(88, -140, 0.8, true) +
        lantern(-94, -34, 0.9, true) +
        lantern(98, -54, 0.85, false),
      shape('M-54 -84C-70 -30 -76 20 -66 80H66C76 20 70 -30 54 -84Z', GREY),
      neck(16),
      coat(robe, tone('#4F5C8C', '#2A3562', '#131A36'), GILT, 104),
      visage(mood, {
        colour: '#5A78C8',
        marks: line('M-14 -96L-10 -84M14 -96L10 -84', '#C4835E', 2, 0.6),
        beard:
          shape('M-13 -1C-17 20 -8 52 4 80C12 52 17 20 13 -1Q0 6 -13 -1Z', GREY, 2.4) +
          line('M-4 10Q-3 34 3 56', '#A8A2B0', 2.2),
      }),
      both(
        line('M-4 -21C-18 -23 -28 -10 -29 18', INK, 7) +
          line('M-4 -21C-18 -23 -28 -10 -29 18', '#57505C', 3.4),
      ),
      shape(SHORT, GREY),
      both(shape('M-54 -84C-64 -50 -64 -14 -56 14C-49 -8 -46 -36 -47 -74Z', GREY, 2.6)),
      shape('M-46 -112L-36 -134H36L46 -112Q0 -128 -46 -112Z', tone('#4F5C8C', '#2A3562', '#131A36')),
      shape('M-34 -132L-27 -156H27L34 -132Q0 -142 -34 -132Z', tone('#5F6FA4', '#34427A', '#18204A')),
      shape('M-24 -154L-15 -180H15L24 -154Q0 -162 -24 -154Z', tone('#6F82BC', '#3F5092', '#1E285A')),
      line('M-43 -116Q0 -131 43 -116M-31 -136Q0 -145 31 -136M-21 -158Q0 -165 21 -158', GILT, 3),
      gem(0, -147, 5.5, tone('#FFFFFF', '#FFD777', '#C2701E')),
      sleeve('M32 100L44 56Q64 42 82 58L104 100Z', robe, 'M43 60Q64 45 82 62', '#34427A'),
      moved(
        62,
        34,
        shape(
          'M-15 -6L-17 -42Q-12 -49 -7 -42L-4 -14L0 -48Q6 -54 10 -47L9 -14L17 -40Q24 -44 26 -36L19 2Q18 18 2 19Q-14 18 -15 -6Z',
          SKIN,
          2.6,
        ) + line('M-10 0Q0 -8 14 2M-12 8Q-2 2 6 8', '#C07A55', 2),
      ),
    ];
  },
  /** 老秦 */
  laoqin: soldier({ cloth: tone('#7FA6E0', '#2F5590', '#1B3260'), plume: '#D9331E', colour: '#8A5A2E' }),
  /** 远征统领 */
  tongling: soldier({ cloth: tone('#E2604A', '#A8281E', '#5E0F12'), plume: '#E8B23E', colour: '#3A2A22' }),
  /** 攻城使 */
  gongcheng: soldier({
    cloth: tone('#7FD6C4', '#3B9C8E', '#1D5F5B'),
    plume: '#F0EADA',
    colour: '#2F6E8A',
    isShaven: true,
  }),
  /** 百宝斋掌柜: a coin in his hand, and behind him what he has kept fresh for thirty years */
  zhanggui: (mood: Mood = 'greed') => [
    haws(-92, 34, -16, 0.92) + haws(-70, 28, -4, 0.92),
    coat(HONEY, tone('#B8402E', '#7A1914', '#400A08'), GILT, 120),
    shape('M-40 8Q0 40 40 8L46 22Q0 58 -46 22Z', tone('#B8402E', '#7A1914', '#400A08'), 2.6),
    visage(mood, {
      jaw: 'round',
      colour: '#8A5A1E',
      brow: BOLD('#2A1F28'),
      marks: both(oval(-38, -28, 12, 8, '#F0705A', 0.45)) + line('M-22 -3Q0 8 22 -3', '#C4835E', 2.4),
    }),
    both(line('M-3 -23C-14 -26 -20 -18 -36 -10Q-44 -6 -48 -12', INK, 5.4)),
    shape('M-9 1Q0 5 9 1L3 18Q0 22 -3 18Z', HAIR, 2),
    both(shape('M-55 -60L-54 -100L-42 -96C-48 -84 -50 -72 -55 -60Z', HAIR, 2.2)),
    shape(
      'M-56 -96C-64 -150 -34 -166 0 -166S64 -150 56 -96Q0 -124 -56 -96Z',
      tone('#6B5560', '#3A2C36', '#1B131A'),
    ),
    line('M-30 -112Q-34 -146 -8 -162M30 -112Q34 -146 8 -162', '#120C12', 2.4) +
      line('M-46 -122Q-42 -148 -24 -156', '#A08DA8', 3.4, 0.8),
    shape('M-58 -84Q0 -116 58 -84L57 -102Q0 -134 -57 -102Z', tone('#C2402C', '#7A1914', '#400A08')),
    ball(0, -168, 9, GOLD, 2.4),
    shape('M-11 -110L0 -122L11 -110L0 -98Z', tone('#E2FFE9', '#62CFA0', '#1F7A63'), 2.4),
    oval(84, -8, 42, 42, glow('#FFFBE0', '#FFD777', '#F0A02E'), 0.8),
    sleeve('M58 100L64 58Q86 42 106 58L126 100Z', HONEY, 'M63 62Q85 46 107 62', '#7A1914'),
    ball(82, -6, 23, GOLD, 2.8) + ball(82, -6, 17, 'none', 1.8) + shape('M75 -13H89V1H75Z', '#6E3A14', 2),
    line('M64 -12Q68 -23 78 -25', '#fff', 3.4),
    fist(86, 32, 4) +
      shape('M70 26Q64 8 72 4Q80 4 82 24Z', SKIN, 2.4) +
      shape('M88 24Q88 6 96 6Q104 8 100 28Z', SKIN, 2.4),
  ],
};
