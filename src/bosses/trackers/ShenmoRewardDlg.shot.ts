/*
 * Five sample places, each with the same count of two items.
 */
import type { RankReward } from './RankRewardRow';

export default [1000, 700, 500, 300, 200].map(
  (count, i): RankReward => ({
    place: i + 1,
    items: [
      { id: '280601', count },
      { id: '280401', count },
    ],
  }),
);
