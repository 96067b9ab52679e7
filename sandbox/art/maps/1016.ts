/** 沧海龙宫: the dragon's palace on the floor of the sea, between gardens of coral. */
import type { MapSource } from './rules';

// biome-ignore format: one area, path or kind a line
export default {
  size: [62, 54],
  base: 'reef',
  seed: 83,
  light: 'deep',
  areas: [
    { ground: 'sand', outline: '6,36 10,32.6 15,32 20,34 21,38 18,42 12,43 7,40.6' },
    { ground: 'sand', outline: '41,36 44,33 50,32 55,34 56,38 53,42 46,43 42,40' },
    { ground: 'jade', outline: '18,17 21,12.6 27,11 31,10.6 35,11 41,12.6 44,17 41,21.6 35,23.4 31,24 27,23.4 21,21.6' },
  ],
  paths: [
    { ground: 'flags', width: 3.2, line: '31,58 31,48 31,40 31,32 31,24' },
    { ground: 'flags', width: 2.6, line: '31,38 26,37 20,37.4' },
    { ground: 'flags', width: 2.6, line: '31,38 36,37 42,37.4' },
  ],
  pieces: {
    palace: '25,8',
    seaGate: '28,45 28,26',
    daisBlue: '29,16',
    daisGold: '11,36 47,36',
    whiteColumn: '20,14 41,14 22,20 39,20',
    jellyLamp: '28,42 33,42 28,35 33,35 28,30 33,30 24,18 37,18 9,33 18,33 44,33 53,33 25,48 36,48',
    clam: '8,38 54,38 23,30 38,30 14,26 46,26 22,44 39,44',
    redCoral: '5,32 17,43 22,26 43,43 56,31 37,26 12,47 48,47 3,28 58,28 25,39',
    goldCoral: '20,31 40,31 7,44 53,44 16,20 45,20 26,33 58,36 36,40',
    violetCoral: '11,30 50,30 24,47 37,47 13,13 48,13 2,36 21,41 41,41',
    kelp: '16,29 45,29 10,45 51,46 24,25 38,25 4,40 58,40 12,22 50,22 19,47 43,48 15,17 47,17',
    bubbles: '14,38 50,38 24,34 38,34 20,24 42,24 10,27 52,27 27,50 35,50 31,20 12,41 49,41',
    boulder: '9,28 51,28 17,24 43,24',
    ribs: '12,50 44,51',
    pillar: '26,44 36,44 26,28 36,28',
  },
  woods: [
    { outline: '-3,-3 30,-4 65,-3 65,6 46,7 42,4 31,2 20,4 14,7 -3,6', step: [3.1, 2.2], of: ['cliff', 'redCoral', 'spire', 'cliff', 'violetCoral'], thick: true },
    { outline: '-3,6 6,7 5,14 7,20 3,26 -3,27', step: [2.8, 2.2], of: ['redCoral', 'goldCoral', 'spire'], thick: true },
    { outline: '56,7 65,6 65,27 59,26 55,20 57,14', step: [2.8, 2.2], of: ['violetCoral', 'goldCoral', 'spire'], thick: true },
    { outline: '-3,26 1,27 2,36 2,46 5,52 -3,57', step: [2.8, 2.2], of: ['redCoral', 'kelp', 'violetCoral'], thick: true },
    { outline: '61,27 65,26 65,57 57,52 60,46', step: [2.8, 2.2], of: ['goldCoral', 'kelp', 'redCoral'], thick: true },
    { outline: '-3,51 12,51.6 27,52 27.6,57 -3,57', step: [2.8, 2.1], of: ['violetCoral', 'redCoral', 'kelp'], thick: true },
    { outline: '34.4,52 50,51.6 65,51 65,57 34.4,57', step: [2.8, 2.1], of: ['goldCoral', 'redCoral', 'kelp'], thick: true },
    { outline: '4,8 58,8 58,51 4,51', step: [5.4, 4.6], of: ['kelp', 'rock', 'bubbles', 'redCoral', 'kelp', 'goldCoral', 'bubbles'] },
  ],
  clear: '31,50 31,46 14,38 12,39 16,37 48,38 50,39 46,37 31,18 28,19 34,19 31,30 31,40',
  zones: [
    { id: 1, outline: '-9,-9 31,-20 71,-9 82,27 71,63 31,74 -9,63 -20,27', pk: true },
    { id: 2, outline: '25,46 37,46 38,54 37,58 25,58 24,54' },
  ],
} satisfies MapSource;
