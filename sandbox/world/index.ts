/** The sample world: who plays in it and what lives there. All is kept in memory; a new start begins it anew. */
export { newId } from './Actor';
export type { GameMap } from './GameMap';
export { type Costs, type Goods, priceOf } from './goods';
export { perDay, perMerge, perRole, perWorld } from './perRole';
export { type Account, Role } from './Role';
export { TICK, World } from './World';
