/** Each day somebody whom the player knows has left him a letter: seven of them, then the first again. */
import { perRole } from '../world';
import { everyMorning } from './events';
import { send } from './mail';

const GIFTS: readonly (readonly (readonly [id: string, count: number])[])[] = [
  [
    ['221502', 2],
    ['280601', 100],
  ],
  [
    ['243002', 20],
    ['243003', 50],
  ],
  [['251601', 30]],
  [
    ['221502', 3],
    ['280601', 200],
  ],
  [['220901', 3]],
  [
    ['251401', 20],
    ['310002', 2],
  ],
  [
    ['280601', 500],
    ['251402', 10],
  ],
];

const letters = perRole(() => ({ count: 0 }));
everyMorning((role) => {
  const day = letters(role).count++ % GIFTS.length;
  send(role, `morning${day + 1}`, [], { items: GIFTS[day]! });
});
