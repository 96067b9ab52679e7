/** Every model of the sample world: its id in the tables, its actions, and the recipe that draws their frames. */
import { creatures } from './creatures';
import { lights } from './lights';
import { looks } from './looks';
import { players } from './players';
import type { ModelSource } from './source';

export type * from './source';
export const MODELS: readonly ModelSource[] = [...players, ...looks, ...creatures, ...lights];
