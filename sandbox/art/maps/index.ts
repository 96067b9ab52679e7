/** The maps by resource id: each file beside this one that is named after its id is one of them. */
import type { MapSource } from './rules';

const plans = import.meta.glob<MapSource>('./*[0-9].ts', { eager: true, import: 'default' });

export const MAPS: Readonly<Record<string, MapSource>> = Object.fromEntries(
  Object.entries(plans).map(([path, plan]) => [path.slice(2, -3), plan]),
);
