import { activities } from './activities';
import { battlefields } from './battlefields';
import { berserk } from './berserk';
import { bosses } from './bosses';
import { cards } from './cards';
import { combat } from './combat';
import { commerce } from './commerce';
import { currencies } from './currencies';
import { draws } from './draws';
import { fates } from './fates';
import { forging } from './forging';
import { growth } from './growth';
import { guild } from './guild';
import { hangup } from './hangup';
import { items } from './items';
import { players } from './players';
import { prompts } from './prompts';
import { sieges } from './sieges';
import { tasks } from './tasks';
import { towers } from './towers';
import { workshop } from './workshop';

/**
 * The fixed texts shown to players, by key. A feature keeps its own in a file beside this one and adds it
 * here; the kit's `format` fills the placeholders.
 */
const texts = {
  ...prompts,
  ...currencies,
  ...commerce,
  ...items,
  ...players,
  ...combat,
  ...berserk,
  ...battlefields,
  ...sieges,
  ...bosses,
  ...towers,
  ...workshop,
  ...hangup,
  ...guild,
  ...growth,
  ...forging,
  ...fates,
  ...cards,
  ...tasks,
  ...activities,
  ...draws,
};

export const LanguageConst: Readonly<typeof texts> = texts;

/** The text of a key that is put together, such as `pc_pkname` and a mode; empty where there is none. */
export function textOf(key: string): string {
  const text: unknown = Object.hasOwn(texts, key) ? texts[key as keyof typeof texts] : '';
  return typeof text === 'string' ? text : '';
}
