/** Makes every prefab known to the engine; each is loaded when somebody asks for it. */
import { addPrefabs } from './engine';
import type { Child } from './engine/jsx/jsx-runtime';

addPrefabs(import.meta.glob<{ default: () => Child }>('/resources/prefab/**/*.tsx'));
