/** 血河: the river that washes names away; lilies on both banks, and a bridge that everybody crosses once. */
import type { MapSource } from './rules';

// biome-ignore format: one area, path or kind a line
export default {
  size: [60, 54],
  base: 'styx',
  seed: 79,
  light: 'under',
  areas: [
    { ground: 'blood', outline: '-3,25 6,26 14,28 22,26.4 28,24 34,24.4 42,27.6 50,27 56,24 63,23 63,30 57,30.6 51,33 42,33.6 34,30.6 28,30 22,32.6 14,34 6,32.4 -3,31' },
    { ground: 'blood', outline: '3,5 8,3.6 12,5.4 12.6,9 9,11 4.6,10 2,7.6' },
    { ground: 'basalt', outline: '19,11 23,7.4 30,6.4 37,7.4 41,11 39,16 35,18.6 30,19.4 25,18.6 21,16' },
    { ground: 'slabs', outline: '23,43 26,40.4 30,39.8 34,40.4 37,43 34,46 30,47 26,46' },
  ],
  paths: [
    { ground: 'slabs', width: 2.8, line: '30.5,58 30.5,50 30.5,44 30.5,38 30.5,31' },
    { ground: 'slabs', width: 2.8, line: '30.5,24 30.5,21 30.5,14' },
    { ground: 'mud', width: 2.4, line: '24,43 18,42 12,40 9,37' },
    { ground: 'mud', width: 2.4, line: '36,43 42,42 47,39.4 50,37' },
    { ground: 'mud', width: 2.4, line: '21,14 15,16 10,18 8,20' },
    { ground: 'mud', width: 2.4, line: '39,14 45,15 50,17 52,19' },
  ],
  pieces: {
    lastBridge: '29,23',
    hall: '27,8',
    daisBone: '28,13 28,42',
    blackColumn: '22,12 38,12 24,16 36,16',
    soulFire: '26,24 35,24 26,33 35,33 24,10 36,10 25,41 35,41 27,20 34,20 11,38 48,37 10,16 50,15',
    gate: '28,36',
    tablet: '25,14 35,14 27,50 33,50 14,37 45,36',
    lion: '26,12 34,12',
    ribs: '9,44 48,46 48,10',
    shrine: '6,19 53,18',
    boat: '10,29 44,30 19,30',
    bones: '17,39 41,38 12,21 47,22 22,49 38,49',
    mist: '2,28 12,31 20,28 38,27 47,30 56,27 5,7',
    lilies: '24,23 25,35 37,35 38,23 21,35 40,36 16,35 44,35 12,36 48,34 19,24 42,24 15,25 46,24 9,24 51,23',
  },
  woods: [
    { outline: '-3,-3 30,-4 63,-3 63,3 44,4.4 30,3 16,3.6 -3,3', step: [2.8, 2], of: ['spire', 'deadTree', 'spire'], thick: true },
    { outline: '-3,4 1,5 2,14 1,22 -3,23', step: [2.8, 2.2], of: ['deadTree', 'spire'], thick: true },
    { outline: '57,4 63,4 63,20 58,19 56,11', step: [2.8, 2.2], of: ['deadTree', 'spire'], thick: true },
    { outline: '-3,36 3,37 4,45 7,50 24,52 25,57 -3,57', step: [2.8, 2.2], of: ['deadTree', 'spire', 'deadTree'], thick: true },
    { outline: '56,35 63,34 63,57 35,57 36,52 52,50 56,44', step: [2.8, 2.2], of: ['deadTree', 'deadTree', 'spire'], thick: true },
    { outline: '2,4 58,4 58,51 2,51', step: [2.1, 2], of: ['lilies'] },
    { outline: '2,4 58,4 58,51 2,51', step: [8, 6], of: ['deadTree', 'rock', 'deadTree'] },
  ],
  clear: '30,50 30,46 12,40 10,38 47,39 49,37 10,18 9,20 51,18 50,17 30,22 30,36 30,16 33,15 27,15',
  zones: [
    { id: 1, outline: '-9,-9 30,-20 69,-9 80,27 69,63 30,74 -9,63 -20,27', pk: true },
    { id: 2, outline: '22,46 38,46 39,58 21,58' },
  ],
} satisfies MapSource;
