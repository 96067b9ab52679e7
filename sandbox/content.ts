/** The content server: turns the files that features offer into the addresses that the client asks for. */
import type { Routes } from './http';

/**
 * A file under `content/` exports what it serves as default, under the paths that the client uses:
 *
 *     export default {
 *       'config/effect': () => packEffects(),
 *       'images/title/:id': ({ id }) => titlePicture(id),
 *     } satisfies Files;
 *
 * Patterns are those of `Routes`. An answer is text, bytes or a JSON value; undefined means "not found".
 * What begins with "config/" is found through the version file, everything else by its own path.
 */
export type Files = Record<string, (params: Record<string, string>) => unknown>;

/** Browsers ask each time whether what they have is still the same, so the version never has to change. */
export const VERSION = '1';

export function contentRoutes(files: Files): Routes {
  const config = Object.keys(files).filter((path) => path.startsWith('config/'));
  const stem = (path: string) => `${path.slice('config/'.length)}_${VERSION}`;
  const routes: Routes = {
    // Mini games and the alternative edition have version files of their own.
    'GET /subres/remote_data/:name.ver': ({ params }) =>
      /^config[12]?$/.test(params.name!) ? VERSION : undefined,
    [`GET /subres/remote_data/config.${VERSION}.json`]: () =>
      Object.fromEntries(config.map((path) => [path, stem(path)])),
  };
  for (const [path, file] of Object.entries(files)) {
    const address = config.includes(path) ? `remote_data/config/${stem(path)}.bin` : `remote_res/${path}`;
    routes[`GET /subres/${address}`] = ({ params }) => file(params);
  }
  return routes;
}
