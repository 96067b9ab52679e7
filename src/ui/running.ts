import type { LayerManager } from './LayerManager';

/** The windows of the main scene, for the classes on which `LayerManager` is built itself; all others ask its `instance`. */
export const running: { windows: LayerManager | null } = { windows: null };
