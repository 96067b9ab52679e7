/*
 * Merges the window tables of the features into one and offers it as a read-only map by name, with
 * the names as a type. Where two tables share a name, the row of the one spread later silently
 * replaces the earlier one.
 */
import { activities } from './activities';
import { commerce } from './commerce';
import { common } from './common';
import { events } from './events';
import { forging } from './forging';
import { growth } from './growth';
import { hud } from './hud';
import { items } from './items';
import { portals } from './portals';
import type { WindowRow } from './row';
import { social } from './social';
import { tasks } from './tasks';
import { trackers } from './trackers';

export type { WindowRow } from './row';

const rows = {
  ...activities,
  ...commerce,
  ...common,
  ...events,
  ...forging,
  ...growth,
  ...hud,
  ...items,
  ...portals,
  ...social,
  ...tasks,
  ...trackers,
};
/** Every window by name. A map, since names also come from tables and links. */
export const windowRows: ReadonlyMap<string, WindowRow> = new Map(Object.entries(rows));
export type WindowName = keyof typeof rows;
