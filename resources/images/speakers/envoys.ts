/** Those who send the brave to bosses, give presents, and know of realms that nobody finds twice. */
import {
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
  shape,
  tone,
} from '../figurePen';
import { coat, fist, LONG_HAIR, petals, sleeve } from './dress';
import { type Mood, THIN, visage } from './face';
import { BOB, SHORT } from './hues';

/**
 * Three colours from light to dark. The coat and the sleeve of 凌霜 share this tone, so that her
 * raised arm looks like part of the same garment.
 */
const FROST = tone('#FFFFFF', '#C4E2F4', '#6FA0C8');
/**
 * Used for both parts of her hair, behind and in front, and also for her shoulder plates and the
 * guard of her sword.
 */
const SILVER = tone('#F4FAFF', '#B4CCE4', '#6E8CB0');
/**
 * The crown and the blade.
 */
const ICE = tone('#FFFFFF', '#A8E0FF', '#4A90D0');
/**
 * Coat, sleeve and both layers of the hood of 秘境使者. The layers have to match, because the face is
 * painted between them.
 */
const DUSK = tone('#4E5C8E', '#28325E', '#10162E');
/**
 * Ties together the border of his coat, his mask and the crescent on his staff.
 */
const MOON = tone('#FFFFFF', '#DCE8FF', '#8FA6DC');
/**
 * Coat and hair blossoms of 云裳; her sleeve and her fan have a paler tone of their own.
 */
const CLOUD = tone('#FFF0F6', '#FFB9CF', '#D0688E');

/**
 * Each method lists SVG pieces from back to front, and portrait joins them in that order, so
 * moving an entry changes what covers what. Hair or hood behind the shoulders comes early, then
 * neck, coat and face, and the sleeve and fist close each list, so that the fingers lie over what
 * they hold. A mood left out by portrait arrives as undefined and gives way to the default here.
 * With 秘境使者 the mask follows the face and hides its left eye: in his default mood the open eye is
 * covered and the winking one stays in sight.
 */
export const envoys = {
  /** 凌霜 */
  lingshuang: (mood: Mood = 'stern') => [
    shape('M-54 -84C-76 -20 -86 50 -74 110H74C86 50 76 -20 54 -84Z', SILVER),
    line('M-62 0Q-70 44 -66 84M62 0Q70 44 66 84', '#6E8CB0', 2.8, 0.6),
    neck(13),
    coat(FROST, tone('#7FB0E4', '#3F6CA8', '#1E3A6A'), '#DFF2FF'),
    both(
      shape('M-38 28C-72 16 -110 30 -120 66L-116 92H-70C-68 66 -56 44 -38 28Z', SILVER) +
        line('M-108 62Q-88 44 -58 42', '#FFFFFF', 3.6) +
        line('M-102 82Q-86 62 -64 60', '#46688C', 2.6),
    ),
    visage(mood, { jaw: 'soft', colour: '#4A90D8', brow: THIN('#4A688C'), lips: '#D0607A' }),
    both(shape('M-55 -92C-72 -52 -72 -4 -60 36C-50 8 -46 -34 -47 -78Z', SILVER, 2.6)),
    shape(BOB, SILVER),
    line('M-44 -112Q-26 -132 -4 -134M26 -128Q46 -114 52 -90', '#FFFFFF', 4, 0.9),
    shape('M-34 -128L-46 -158L-20 -146L0 -182L20 -146L46 -158L34 -128Q0 -142 -34 -128Z', ICE, 2.8),
    gem(0, -146, 7, tone('#FFFFFF', '#7FD8FF', '#2F7AC0')),
    moved(
      88,
      30,
      shape('M-9 10L-11 -76L0 -112L11 -76L9 10Z', ICE, 2.8) +
        line('M0 6V-92', '#FFFFFF', 3.4) +
        shape('M-26 6Q-18 20 0 18Q18 20 26 6L18 0H-18Z', SILVER, 2.6),
      14,
    ),
    sleeve('M60 100L66 62Q84 46 102 60L120 100Z', FROST, 'M66 66Q84 50 102 64', '#3F6CA8'),
    fist(82, 56, 10),
  ],
  /** 云裳 */
  yunshang: (mood: Mood = 'merry') => {
    // One path stroked twice, 23 wide in ink and then 17 wide in the hair colour, which leaves an
    // outline of 3 on either side. Both strokes need the same path, hence the constant.
    const loop = 'M-10 -132C-22 -186 -76 -196 -72 -160C-70 -136 -40 -132 -24 -126';
    // The petals are drawn around the origin and reach 20 units, which the scale of 0.7 brings
    // down to 14. The yellow centre is placed outside that group, so its radius of 4 is not scaled
    // and its position has to be given again.
    const blossom = (x: number, y: number) =>
      moved(x, y, petals(CLOUD), 0, 0.7) + oval(x, y, 4, 4, '#FFE07A');
    // The loops of hair come first and their feet vanish under what follows; the front hair waits
    // until the face is done, and the crown and blossoms lie on top of it. The handle of the fan
    // runs through the place of the fist, which is painted last and so seems to grip it. The
    // flowers on the fan are joined to one string before they are added: an array added to a
    // string would put commas between the pieces of markup.
    return [
      both(
        line(loop, INK, 23) +
          line(loop, '#3A2A36', 17) +
          line('M-30 -160Q-50 -182 -62 -164', SHINE, 3.4, 0.8),
      ),
      LONG_HAIR.behind,
      neck(13),
      coat(CLOUD, tone('#FFFFFF', '#FFF0D8', '#E8C48A'), '#E8708F'),
      visage(mood, {
        jaw: 'soft',
        colour: '#B8607E',
        lips: '#E0456A',
        marks: flat('M0 -98C-5 -92 -4 -86 0 -83C4 -86 5 -92 0 -98Z', '#E2385A'),
      }),
      LONG_HAIR.front,
      shape(
        'M-24 -130Q-34 -154 -16 -158Q-8 -148 0 -170Q8 -148 16 -158Q34 -154 24 -130Q0 -140 -24 -130Z',
        GOLD,
        2.6,
      ),
      gem(0, -146, 6),
      blossom(-50, -108) + blossom(52, -110),
      both(line('M-58 -70V-34', GILT, 2.6) + oval(-58, -30, 4.6, 6, '#FF8FA8')),
      moved(
        -84,
        22,
        line('M0 40V-14', INK, 8) +
          line('M0 40V-14', '#C08A4A', 4.4) +
          shape(
            'M0 -8C-46 -12 -48 -84 0 -86C48 -84 46 -12 0 -8Z',
            tone('#FFFDF6', '#FFE6EE', '#E8AFC4'),
            2.8,
          ) +
          line('M-26 -28Q-4 -38 22 -64', '#6FA050', 3) +
          [
            [-14, -50],
            [8, -38],
            [16, -62],
          ]
            .map(([x = 0, y = 0]) => oval(x, y, 7.6, 6.6, '#F0708E') + oval(x, y, 2.4, 2.4, '#FFE07A'))
            .join(''),
        -10,
      ),
      sleeve(
        'M-124 100L-104 58Q-84 44 -68 60L-58 100Z',
        tone('#FFFFFF', '#FFE6EE', '#E8AFC4'),
        'M-105 62Q-86 46 -67 63',
        '#E8708F',
      ),
      fist(-80, 50, 4),
    ];
  },
  /** 秘境使者: half of his face belongs to the moon. */
  mijing: (mood: Mood = 'tease') => [
    oval(84, -92, 60, 60, glow('#FFFFFF', '#BFE4FF', '#4A6AD0'), 0.8),
    shape(
      'M-74 -60C-86 -130 -52 -176 0 -178C52 -176 86 -130 74 -60C80 -10 92 50 100 110H-100C-92 50 -80 -10 -74 -60Z',
      DUSK,
    ),
    neck(17),
    coat(DUSK, MOON, '#BFD0F4', 118),
    visage(mood, { colour: '#6A8CE0' }),
    shape(SHORT, HAIR),
    line('M-34 -118Q-18 -134 6 -134', SHINE, 3.4, 0.8),
    // the mask
    shape(
      'M-54 -86C-36 -92 -14 -88 -1 -78L-3 -42C-10 -30 -22 -26 -34 -28C-48 -36 -54 -56 -54 -86Z',
      MOON,
      2.8,
    ) +
      flat('M-44 -56C-38 -68 -18 -68 -10 -54C-20 -50 -34 -49 -44 -56Z', '#10162E') +
      oval(-26, -57, 6, 5, '#A8C8FF') +
      line('M-46 -78Q-28 -84 -8 -76M-40 -36Q-28 -32 -14 -40', '#8FA6DC', 2.6),
    // the hood
    shape(
      'M-74 -60C-86 -130 -52 -176 0 -178C52 -176 86 -130 74 -60C70 -40 66 -20 60 0C58 -30 60 -60 56 -84C46 -122 24 -138 0 -140C-24 -138 -46 -122 -56 -84C-60 -60 -58 -30 -60 0C-66 -20 -70 -40 -74 -60Z',
      DUSK,
    ),
    line(
      'M-60 -6C-58 -34 -60 -62 -56 -84C-46 -122 -24 -138 0 -140C24 -138 46 -122 56 -84C60 -62 58 -34 60 -6',
      '#BFD0F4',
      4,
    ),
    shape('M-13 -166A14 14 0 1 0 13 -166A16 16 0 0 1 -13 -166Z', '#FFF6C8', 2.4),
    [
      [-66, -110],
      [-42, -152],
      [64, -116],
      [46, -150],
      [-92, 70],
      [94, 64],
    ]
      .map(([x = 0, y = 0]) => oval(x, y, 2.8, 2.8, '#FFF6C8'))
      .join(''),
    line('M84 110V-70', INK, 9) + line('M84 110V-70', '#7A86B4', 5),
    shape('M50 -118A36 36 0 1 0 118 -118A42 42 0 0 1 50 -118Z', MOON, 2.8) +
      shape('M72 -72H96V-58H72Z', GOLD, 2.4),
    sleeve('M58 100L64 50Q84 34 104 48L124 100Z', DUSK, 'M63 54Q84 38 105 52', '#BFD0F4'),
    fist(84, 30, 4),
  ],
};
