import { ConfigTables } from './ConfigTables';
import * as cards from './finders/cards';
import * as constellations from './finders/constellations';
import * as equip from './finders/equip';
import * as growth from './finders/growth';
import * as guild from './finders/guild';
import * as offers from './finders/offers';
import * as world from './finders/world';

/** The configuration tables: loading, looking rows up, and the questions that features ask of them. */
export const ConfigManager = Object.assign(ConfigTables, {
  ...cards,
  ...constellations,
  ...equip,
  ...growth,
  ...guild,
  ...offers,
  ...world,
});
