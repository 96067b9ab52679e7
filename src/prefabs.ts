/** Makes every prefab known to the engine; each is loaded when somebody asks for it. */
import { addPrefabs } from './engine';
import type { Child } from './engine/jsx/jsx-runtime';

interface Module {
  default: () => Child;
}

addPrefabs(
  import.meta.glob<Module>(['/resources/prefab/**/*.tsx', '!**/{preloading,loginTest,zoneServer}.tsx']),
);

/** The scenes before the game come with the program itself: on a slow line each file costs more than what is in it. */
const first = import.meta.glob<Module>('/resources/prefab/scene/{preloading,loginTest,zoneServer}.tsx', {
  eager: true,
});
for (const [file, scene] of Object.entries(first)) addPrefabs({ [file]: async () => scene });
