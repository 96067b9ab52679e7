/** Those who lead and guard. Each takes a mood and has one of his own. */
import {
  both,
  flat,
  GOLD,
  gem,
  HAIR,
  INK,
  LINEN,
  line,
  moved,
  neck,
  oval,
  SHINE,
  SKIN,
  shape,
  tone,
} from '../figurePen';
import { coat, FOXFIRE, fist, flame, haws, noise, sleeve } from './dress';
import { BUSHY, type Mood, THIN, visage } from './face';
import { BRONZE, FOX, FUR, GREY, KNOT, NIGHT, SHORT, TEAL, WHITE, WOLF } from './hues';

/**
 * Pieces run from back to front, as with the other speakers. Two of them also react to the mood
 * outside the face. For fib, 白鹤仙翁 gets a sleeve, a fist before his mouth, cough strokes and a drop
 * of sweat; for scold, 铁无心 gets shout strokes and a red mark on the forehead. In other moods that
 * entry is an empty string. These extras stand last because they must cover beard and headband. In
 * the lamp of 岳衡 the glow lies behind the panes, the flame on them, the bars over the flame, and
 * her fist on top.
 */
export const wanderers = {
  /** 阿澈 */
  ache: (mood: Mood = 'tease') => [
    shape('M-54 -84C-78 -20 -88 50 -74 110H74C88 50 78 -20 54 -84Z', FOX),
    line('M-64 0Q-72 40 -68 80M64 0Q72 40 68 80', '#B5622A', 2.6, 0.5),
    both(
      shape('M-12 -128C-28 -152 -56 -176 -76 -182C-84 -150 -78 -112 -52 -92Z', FUR) +
        flat('M-28 -126C-40 -144 -56 -158 -68 -164C-72 -142 -68 -120 -54 -106Z', '#E8513A') +
        flat('M-66 -176L-76 -182C-79 -172 -80 -162 -79 -152C-74 -160 -70 -168 -66 -176Z', '#6E2A1A'),
    ),
    neck(13),
    coat(tone('#FFFFFF', '#FBE8DA', '#D9A98A'), tone('#F5745A', '#D63C26', '#8E1E14')),
    visage(mood, { jaw: 'soft', colour: '#E88A24', brow: THIN('#9A4A1E'), lips: '#D24B45' }),
    both(shape('M-56 -92C-74 -52 -76 0 -62 44C-50 14 -46 -34 -47 -76Z', FOX, 2.6)),
    shape(
      'M-58 -44C-74 -114 -46 -148 0 -148S74 -114 58 -44C57 -60 54 -72 49 -84C43 -76 35 -72 25 -72C31 -81 32 -91 28 -102C20 -86 6 -76 -10 -74C-5 -82 -4 -92 -7 -101C-16 -86 -31 -76 -47 -79C-52 -68 -56 -58 -58 -44Z',
      FOX,
    ),
    line('M-44 -112Q-26 -134 0 -136M24 -132Q44 -118 51 -96', '#FFFDF4', 4, 0.9),
    sleeve(
      'M64 96L70 44Q84 30 102 42L124 96Z',
      tone('#FFFFFF', '#FBE8DA', '#D9A98A'),
      'M68 48Q84 34 103 45',
      '#E8513A',
    ),
    haws(80, 14, 10),
    fist(84, 24, 8),
  ],
  /** 白鹤仙翁 coughs when he lies; without a cough he speaks the truth. */
  xianweng: (mood: Mood = 'fib') => [
    shape('M-54 -84C-74 -30 -82 40 -76 100H76C82 40 74 -30 54 -84Z', WHITE),
    coat(TEAL, tone('#FFFDF0', '#F1E3C4', '#C4AC80'), '#2B7A70'),
    visage(mood, {
      colour: '#3F9C8E',
      brow: shape(
        'M-30 26C-34 8 -28 -8 -10 -9C4 -9 14 -2 20 6C8 4 -4 2 -14 6C-21 9 -24 17 -30 26Z',
        WHITE,
        2,
      ),
      marks:
        line('M-30 -100Q0 -106 30 -100M-24 -92Q0 -97 24 -92', '#C4835E', 2, 0.7) +
        both(oval(-36, -28, 11, 6, '#F0705A', 0.5)),
      beard:
        shape(
          'M-50 -40C-54 -4 -44 40 0 88C44 40 54 -4 50 -40C40 -24 24 -25 13 -27Q0 -30 -13 -27C-24 -25 -40 -24 -50 -40Z',
          WHITE,
        ) + line('M-30 -8Q-26 24 -8 56M30 -8Q26 24 8 56M-10 4Q-8 30 0 56M12 4Q10 24 6 40', '#C4B999', 2.6),
    }),
    both(shape('M-1 -22C-12 -27 -30 -20 -38 2C-24 0 -10 -6 -1 -16Z', WHITE, 2.4)),
    shape(KNOT, WHITE),
    shape(
      'M-57 -46C-70 -114 -46 -144 0 -144S70 -114 57 -46C54 -70 48 -92 30 -104C12 -112 -12 -112 -30 -104C-48 -92 -54 -70 -57 -46Z',
      WHITE,
    ),
    line('M-42 -108Q-28 -128 -6 -132M22 -130Q40 -118 47 -98', '#CFC6B0', 3),
    moved(
      18,
      -146,
      shape('M0 0C6 -22 26 -36 54 -32C46 -14 24 0 0 0Z', '#fff', 2.4) +
        flat('M54 -32C49 -20 38 -11 26 -6C30 -18 40 -28 54 -32Z', INK) +
        line('M0 0Q20 -14 44 -28', '#B9AE96', 2),
      8,
      0.86,
    ),
    shape('M-21 -154H21V-138H-21Z', tone('#A8703E', '#6B4024', '#3E2212'), 2.6) + gem(0, -146, 5),
    mood === 'fib'
      ? sleeve('M30 100Q20 50 30 24L64 6Q104 44 116 100Z', TEAL, 'M30 28Q40 8 64 9', '#FFF3DE') +
        fist(20, -4, -62, SKIN, 1.2) +
        noise('M62 -30L78 -42M68 -14L88 -18M66 2L84 8') +
        shape('M-64 -92C-72 -80 -74 -72 -64 -70S-56 -80 -64 -92Z', tone('#FFFFFF', '#A8E4FF', '#4FA8E0'), 2.2)
      : '',
  ],
  /** 岳衡, with the lamp that burns with one of her fires */
  yueheng: (mood: Mood = 'stern') => [
    shape(KNOT, GREY) + line('M-8 -170Q-2 -176 6 -172', '#B9B4C0', 3),
    coat(NIGHT, tone('#3F4A70', '#222B4A', '#0F1428'), '#8FA0C8', 118),
    neck(20),
    both(
      shape(
        'M-16 30C-22 10 -34 4 -42 12C-52 4 -66 8 -70 18C-84 14 -96 22 -96 32C-110 32 -120 44 -114 54C-126 62 -124 76 -114 80L-108 92H-64C-60 72 -40 62 -16 66Z',
        WOLF,
      ) +
        line(
          'M-42 12Q-46 24 -40 34M-70 18Q-74 32 -66 44M-96 32Q-98 46 -88 56M-114 54Q-112 66 -102 70',
          '#4B5464',
          2.8,
        ),
    ),
    visage(mood, {
      jaw: 'broad',
      colour: '#C07A2E',
      skin: BRONZE,
      shade: '#8E4F30',
      marks:
        flat(
          'M-50 -42C-50 -20 -26 -1 0 4C26 -1 50 -20 50 -42C46 -24 26 -18 16 -24Q0 -30 -16 -24C-26 -18 -46 -24 -50 -42Z',
          '#4A3A42',
          0.3,
        ) +
        line('M-43 -86L-36 -70M-34 -34L-29 -22', '#FFE0C8', 3.4) +
        line('M-41 -86L-34 -70', '#A85A42', 1.4),
    }),
    shape(SHORT, GREY),
    both(
      flat('M-54 -64C-60 -92 -54 -110 -46 -116C-48 -102 -47 -92 -43 -84C-50 -80 -52 -72 -54 -64Z', '#C4C0CC'),
    ),
    line('M-34 -118Q-18 -134 6 -134', '#A8A2B0', 3.4, 0.8),
    shape('M-20 -150H20L17 -132H-17Z', tone('#D8503A', '#A32A1C', '#5E120C'), 2.6),
    oval(86, 32, 42, 54, FOXFIRE, 0.9),
    line('M86 -20V-6', INK, 5) + shape('M66 -2L86 -14L106 -2Z', GOLD, 2.4),
    shape('M68 -2H104L100 58H72Z', tone('#FFF4FB', '#FFB4DA', '#E070B8'), 2.8),
    flame(86, 38, 0.95, '#F04A9A', '#FFF3FA'),
    line('M78 0L80 56M94 0L92 56', INK, 2.2, 0.7) + shape('M64 56H108V68H64Z', GOLD, 2.4),
    fist(86, -22, 0, BRONZE, 0.82),
  ],
  /** 铁无心 */
  tiewuxin: (mood: Mood = 'scold') => [
    moved(
      -74,
      14,
      shape('M-7 90V-40H7V90Z', tone('#B97C45', '#7A4A26', '#47260F')) +
        shape('M-36 -34H36L32 -82H-32Z', tone('#E3ECF4', '#8796AE', '#3B475E')) +
        line('M-30 -76H30', '#fff', 3, 0.8) +
        line('M0 -80V-36', '#3B475E', 2.4, 0.6),
      -14,
    ),
    neck(25),
    coat(tone('#E6CFA4', '#B98F5C', '#77532F'), tone('#B98F5C', '#8A6238', '#54361C'), '#F3E6C8', 122),
    shape('M-60 92L-52 44L-38 46L-30 70H30L38 46L52 44L60 92Z', tone('#A8703E', '#6B4024', '#3A2012'), 2.8),
    visage(mood, {
      jaw: 'broad',
      colour: '#8A4A1E',
      skin: BRONZE,
      shade: '#8E4F30',
      brow: BUSHY(HAIR),
      marks: both(oval(-36, -32, 12, 7, '#E2412A', 0.4)),
      beard:
        shape(
          'M-54 -52C-66 -10 -52 14 -40 20L-32 14L-24 32L-12 22L0 40L12 22L24 32L32 14L40 20C52 14 66 -10 54 -52C46 -32 30 -33 16 -34H-16C-30 -33 -46 -32 -54 -52Z',
          HAIR,
        ) + line('M-40 -16Q-38 0 -30 10M40 -16Q38 0 30 10M-14 8L-10 20M14 8L10 20', SHINE, 2.6, 0.7),
    }),
    both(shape('M0 -31C-14 -38 -32 -30 -38 -14C-26 -18 -12 -20 0 -27Z', HAIR, 2)),
    flat('M32 -30Q44 -36 46 -26Q40 -20 32 -30ZM-12 -62Q0 -70 8 -64Q2 -56 -12 -62Z', '#3A2A2A', 0.4),
    shape(SHORT, HAIR),
    shape('M-14 -138L-20 -160L-4 -150L4 -168L12 -149L26 -158L18 -136Z', HAIR),
    shape('M-57 -84Q0 -118 57 -84L54 -104Q0 -138 -54 -104Z', LINEN),
    line('M-50 -92Q0 -122 50 -92', '#BBA985', 2.4),
    shape('M54 -96L84 -108L76 -92L88 -80L56 -84Z', LINEN, 2.6),
    mood === 'scold'
      ? noise('M72 -58L90 -68M74 -42L96 -44M72 -26L90 -18') +
        moved(
          40,
          -124,
          line('M-9 -3Q-2 -3 -3 -11M9 3Q2 3 3 11M-9 3Q-2 3 -2 10M9 -3Q3 -3 3 -10', '#C2261A', 4.4),
        )
      : '',
  ],
};
