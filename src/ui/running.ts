import type { LayerManager } from './LayerManager';

/** The running window registry, for the classes on which it is built itself; all others ask `LayerManager.instance`. */
export const registry: { manager: LayerManager | null } = { manager: null };
