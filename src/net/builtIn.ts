const ids = [
  // Login, connection and the player's record
  ...([1, 2, 3, 4, 5, 7, 8, 10, 29, 32, 33, 34, 373, 379] as const),
  // The map and what is on it
  ...([19, 20, 21, 23, 24, 25, 27, 28, 188, 189, 194, 301, 305, 321, 374, 377, 833] as const),
  // Skills, buffs and attack mode
  ...([371, 372, 376, 378, 380, 381, 382, 383, 384, 385, 386, 753, 754] as const),
  // Items, shop and tasks
  ...([307, 308, 310, 318, 319, 681, 231, 232, 237, 238] as const),
  // Wing, mount, artifact, footprint, flying sword and pet
  ...([661, 662, 663, 664, 2196, 2197, 2198, 2199, 2321, 2322, 2323, 2324, 2241, 2242, 2243, 2244] as const),
  ...([1851, 1852, 1853, 834, 835] as const),
  // Titles, fashions and the other ways to grow
  ...([671, 672, 673, 674, 863, 2591, 1501, 1502, 1503, 685, 1832, 2200, 2201, 2206, 2221, 2261] as const),
  ...([2291, 2292] as const),
  // Gifts and portal rewards
  ...([2061, 2181, 2182, 2340, 2342, 2356] as const),
  // Earnings of automatic play, calls for help, alliance and escort
  ...([295, 1567, 1845, 2173, 2175, 2516, 2517] as const),
];

export type BuiltInId = (typeof ids)[number];

/**
 * The replies that the client itself handles: each goes to its registered handler, never to the event hub, also
 * while its feature has not registered one.
 */
export const BUILT_IN: ReadonlySet<number> = new Set(ids);
