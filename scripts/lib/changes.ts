/** What has changed in the project since somebody last asked. Looks itself: news of the file system may come late. */
import { readdirSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';

/** Whether `make` draws or generates something from this file. */
export const isDrawn = (file: string): boolean =>
  /^(resources\/(images|names)|sandbox\/art|proto\/)/.test(relative('', file));

const FOLDERS = ['src', 'resources', 'proto', 'sandbox', 'scripts'];
const FILES = ['index.html', 'vite.config.ts', 'package-lock.json'];
/** Drawn anew by `make`, which says so itself. */
const MADE = /^(sandbox|resources)\/made$/;

export class Changes {
  #known = look();

  take(): { file: string; isNew: boolean }[] {
    const before = this.#known;
    this.#known = look();
    const files = new Set([...before.keys(), ...this.#known.keys()]);
    return [...files]
      .filter((file) => before.get(file) !== this.#known.get(file))
      .map((file) => ({ file, isNew: !before.has(file) || !this.#known.has(file) }));
  }
}

function look(): Map<string, string> {
  const found = new Map<string, string>();
  const add = (file: string) => {
    // Editors write files that are gone at once.
    const stat = statSync(file, { throwIfNoEntry: false });
    if (stat) found.set(file, `${stat.mtimeMs} ${stat.size}`);
  };
  const walk = (folder: string) => {
    for (const entry of readdirSync(folder, { withFileTypes: true })) {
      const path = join(folder, entry.name);
      if (!entry.isDirectory()) add(path);
      else if (!MADE.test(path)) walk(path);
    }
  };
  FOLDERS.forEach(walk);
  FILES.forEach(add);
  return found;
}
