/** 魔将大营: where the demons' army waits, between stakes and fires. */
import type { MapSource } from './rules';

// biome-ignore format: one area, path or kind a line
export default {
  size: [62, 54],
  base: 'mire',
  seed: 73,
  areas: [
    { ground: 'lava', outline: '-3,14 3,14.6 8,17 10,21 7,24.6 2,25 -3,26' },
    { ground: 'lava', outline: '50,46 54,43 60,42.6 66,44 66,58 52,58 50,52' },
    { ground: 'slabs', outline: '22,12 26,9 31,8.4 36,9 40,12 38,17 31,18.6 24,17' },
  ],
  paths: [
    { ground: 'carpet', width: 2.4, line: '31,19 31,14 31,9.4' },
    { ground: 'mud', width: 3.4, line: '31,58 31,48 31,40 31,32 31,24 31,17' },
    { ground: 'mud', width: 2.6, line: '31,30 24,29 17,30 11,33' },
    { ground: 'mud', width: 2.6, line: '31,30 38,29 45,30 51,28' },
    { ground: 'mud', width: 2.4, line: '31,42 23,42 16,44' },
    { ground: 'mud', width: 2.4, line: '31,42 40,42 46,40' },
  ],
  pieces: {
    tusks: '28,46 28,20',
    watchtower: '24,47 36,47 7,39 53,21 21,20 39,20',
    palisade: '8,48 10,48 12,48 14,48 16,48 18,48 20,48 22,48 38,48 40,48 42,48 44,48 46,48 12,21 14,21 16,21 18,21 41,21 43,21 45,21 47,21 49,21',
    palisadeSide: '6,41 6,43 6,45 6,47 55,23 55,25 55,33 55,35 55,37 55,39',
    blackTent: '11,26 17,25 42,25 47,25 14,38 20,37 40,37 36,35 22,33 11,43 44,44 49,35 37,25 22,25',
    tent: '30,5 25,6 35,6',
    totem: '27,12 34,12 27,16 34,16 29,26 33,26 29,38 33,38',
    drum: '24,13 37,13 27,24 34,24',
    rack: '15,33 25,36 45,33 38,40 17,46 34,34 47,29',
    brazier: '25,10 36,10 28,29 33,29 28,35 33,35 28,44 33,44 15,29 46,31 19,42 43,41 12,35 51,30 26,49 35,49',
    warBanner: '23,11 38,11 26,47 35,46 20,27 45,27 13,40 48,38 25,31 37,31',
    bones: '20,30 41,33 25,43 36,37 13,31 50,25 29,51',
    jars: '20,40 24,27 43,36 39,27 16,41',
    deadTree: '4,30 57,28 9,37 52,33 58,38 3,36 18,52 44,52 46,16 15,15',
    spire: '10,13 50,14 56,18 46,12 14,10 4,43 57,33 3,10 57,9',
    boulder: '12,17 47,17 3,33 40,51 22,52',
  },
  woods: [
    { outline: '-3,-3 30,-4 65,-3 65,4 46,6 42,4 31,3 20,4 14,6 -3,5', step: [3, 2], of: ['spire', 'cliff', 'spire'], thick: true },
    { outline: '-3,5 6,6 5,12 -3,13', step: [3, 2], of: ['spire', 'deadTree'], thick: true },
    { outline: '-3,27 2,28 2,44 4,51 -3,57', step: [2.8, 2.2], of: ['spire', 'deadTree', 'spire'], thick: true },
    { outline: '58,5 65,5 65,41 59,40 58,24', step: [2.8, 2.2], of: ['spire', 'spire', 'deadTree'], thick: true },
    { outline: '-3,52 14,51.6 26,53 27,57 -3,57', step: [2.8, 2], of: ['spire', 'deadTree'], thick: true },
    { outline: '35,53 48,52 49,57 35,57', step: [2.8, 2], of: ['spire', 'deadTree'], thick: true },
    { outline: '4,6 58,6 58,51 4,51', step: [8, 6], of: ['rock', 'bones', 'deadTree', 'rock'] },
  ],
  clear: '31,50 31,46 31,14 31,12 28,14 12,32 14,31 49,29 51,27 17,44 45,40 31,30 31,40 31,22',
  zones: [
    { id: 1, outline: '-9,-9 31,-20 71,-9 82,27 71,63 31,74 -9,63 -20,27', pk: true },
    { id: 2, outline: '25,48 37,48 38,54 37,58 25,58 24,54' },
  ],
} satisfies MapSource;
