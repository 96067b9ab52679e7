/** 狐影林: a forest without a morning; foxfire shows the way to the oldest of its trees. */
import type { MapSource } from './rules';

// biome-ignore format: one area, path or kind a line
export default {
  size: [62, 54],
  base: 'grove',
  seed: 71,
  light: 'moon',
  areas: [
    { ground: 'cold', outline: '26,24 30,22.4 35,23 38.6,26 38,30 34,32.4 28.6,32 25.4,28.6' },
    { ground: 'flags', outline: '43,16 46,13.4 50,13 54,13.6 56.4,16.6 54,20 50,21 46,20' },
  ],
  paths: [
    { ground: 'flags', width: 2.6, line: '10,58 10.5,48 12,43 18,39 24,36.6' },
    { ground: 'trail', width: 2.4, line: '24,36.6 21,31 17,26 15,20 16,14' },
    { ground: 'trail', width: 2.4, line: '24,36.6 32,36 40,35.4 46,37 50,38' },
    { ground: 'flags', width: 2.6, line: '40,35.4 42,31 45,27 49,24 50,18' },
    { ground: 'trail', width: 2.2, line: '16,14 22,11.6 30,12 38,14 45,16.4' },
  ],
  pieces: {
    elder: '48,10 4,24 29,9',
    charmGate: '9,47 47,22 19,36',
    foxStone: '8,45 13,45 45,17 55,17 46,25 52,25',
    daisViolet: '48,15',
    foxFire: '8,41 14,39 19,34 17,30 13,24 18,20 13,15 21,12 27,11 36,15 41,14 44,20 56,20 41,29 47,27 37,36 44,37 49,35 54,40 28,38 24,28 40,24',
    glowcaps: '11,37 16,34 23,33 21,27 12,19 19,16 24,14 33,15 39,16 46,30 50,34 53,43 47,42 38,39 31,39 25,41 15,44 7,39 58,30 55,25 29,21 36,20',
    lotus: '28,27 32,25 35,28 31,30',
    reeds: '25,27 38,27 29,32 36,24',
    shrine: '10,12 56,36',
    lanterns: '15,41 22,35 42,33 46,28 19,11',
    willow: '25,23 39,31',
    tablet: '21,39 44,34',
  },
  woods: [
    { outline: '-3,-3 30,-4 65,-3 65,4 54,5 40,4 24,6 10,5 -3,7', step: [2.4, 1.9], of: ['pine', 'tree', 'tree', 'maple'], thick: true },
    { outline: '-3,5 5,7 7,16 3,26 5,36 4,46 7,50 6,57 -3,57', step: [2.4, 2], of: ['tree', 'pine', 'tree', 'maple'], thick: true },
    { outline: '59,3 65,3 65,57 57,57 59,44 58,34 60,20', step: [2.4, 2], of: ['tree', 'tree', 'pine', 'maple'], thick: true },
    { outline: '14,50 26,47 40,48 52,46 60,48 60,57 14,57', step: [2.4, 2], of: ['tree', 'pine', 'tree', 'maple'], thick: true },
    { outline: '22,16 30,15 40,17 42,21 36,20.6 26,21 22,25 19,21', step: [2.3, 1.9], of: ['tree', 'pine', 'maple', 'tree'], thick: true },
    { outline: '6,30 13,29 17,33 15,37 8,38', step: [2.2, 1.9], of: ['bamboo', 'bamboo', 'tree'], thick: true },
    { outline: '50,27 57,25 57,33 51,34 47,32', step: [2.3, 2], of: ['bamboo', 'maple', 'bamboo'], thick: true },
    { outline: '5,6 58,6 58,50 5,50', step: [4.4, 3.8], of: ['tree', 'bush', 'maple', 'glowcaps', 'pine', 'bamboo', 'flowers'] },
  ],
  clear: '10,43 13,42 16,16 16,20 14,17 50,17 52,18 47,17 50,38 52,40 48,39 30,36 33,37 45,26 24,37 22,13 32,14 50,23',
  zones: [
    { id: 1, outline: '-9,-9 31,-20 71,-9 82,27 71,63 31,74 -9,63 -20,27', pk: true },
    { id: 2, outline: '5,40 10,38 17,40 17,50 12,58 4,58' },
  ],
} satisfies MapSource;
