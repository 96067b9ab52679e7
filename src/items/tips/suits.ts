/** The set to which a piece of equipment belongs: its pieces, how many the player wears, and what they give. */

import { MagicManager } from '../../data/attr/MagicManager';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { COLOR_CONST } from '../../data/const/colours';
import { ItemIndex } from '../../data/const/items';
import { equipRow } from '../../data/itemRows';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { paint } from '../../ui/markup/HtmlUtils';
import { ItemManager } from '../ItemManager';
import { attributes, type Section } from './describe';

type EquipRow = RowOf<'EquipsData'>;
type Row = Readonly<Record<string, any>>;
const { GREEN, DEFAULT1, DEFAULT2, PURPLE } = COLOR_CONST;
const { xingxiuEquip, wushengEquipIndex, shengshouEquipIndex, lunhuiEquipIndex, renhun } = ItemIndex;

/**
 * How sets of one container differ from the rest: where they are found, what makes a worn piece
 * count and where the text of the effect comes from. `special` does the remainder alike for all of
 * them.
 */
interface Family {
  readonly find: (itemId: string) => Row | null;
  readonly name: (suit: Row) => string;
  /** Whether what is worn in the place of a listed piece is good enough. */
  readonly counts: (worn: EquipRow, suit: Row) => boolean;
  readonly effect: (suit: Row) => string;
}

/**
 * Keys and values belong together by position. Hidden attributes therefore become '' first and are
 * filtered out only after the values were picked; filtering the keys beforehand would shift the
 * values that follow.
 */
const lines = (suit: Row, keys: readonly string[] | null, values: any): string =>
  (keys ?? [])
    .map((key, i) =>
      suit.tipshideatt?.includes(key) || !MagicManager.isShowMagicId(key)
        ? ''
        : MagicManager.getMagicAttrTxt(key, values?.[i] ?? 0, GlobalData.playerData.job, false, {
            join: '：',
          }),
    )
    .filter(Boolean)
    .join('<br/>');
/**
 * Makes a check against one minimum for the whole set, read from the given column, whereas
 * ordinary sets compare with each listed piece.
 */
const byLevel = (column: string) => (worn: EquipRow, suit: Row) =>
  Number(worn.itemLv) >= Number(suit[column]);
const named = (suit: Row) => suit.suitname ?? '';
const magics = (suit: Row) => lines(suit, suit.magic, suit.magicPars);

/**
 * Keyed by container; a container that is not here is treated as an ordinary set. The finders are
 * handed over as bare functions and called on the family, so an ordinary method put here must not
 * rely on `this` being ConfigManager.
 */
const families: Readonly<Record<number, Family>> = {
  [shengshouEquipIndex]: {
    find: ConfigManager.getShengShouEquipSuitById,
    name: named,
    counts: byLevel('lv'),
    effect: ({ skilldesc }) => skilldesc ?? '',
  },
  [lunhuiEquipIndex]: {
    find: ConfigManager.getLunHuiEquipSuitById,
    name: named,
    counts: byLevel('equiplv'),
    effect: magics,
  },
  [wushengEquipIndex]: {
    find: ConfigManager.getWuShengEquipSuitById,
    name: named,
    counts: byLevel('id'),
    // The set names a skill by the first entry of magic1Pars, and the effect shown is that skill's
    // description.
    effect: ({ magic1Pars }) =>
      ConfigManager.getData(DataFileName.SkillData, String(magic1Pars?.[0]))?.desc ?? '',
  },
  [xingxiuEquip]: {
    find: ConfigManager.getXingxiuSuitData,
    name: named,
    // Here `lv` is compared with the quality of the worn piece, not with its level.
    counts: (worn, suit) => worn.quality >= Number(suit.lv),
    effect: magics,
  },
};

/** `place`: the container in which the player wears it; null for anything else. */
export function suitSections(row: EquipRow, place: number | null): Section[] {
  // A piece worn in this container shows the awakening instead of its set. With `place` null, the
  // same piece goes on to the set below.
  if (place === renhun) return awakening(row, place);
  const containers: readonly unknown[] = row.otherIndex ?? [];
  // The container decides which table is searched, so a piece that names none or several gets no
  // set section.
  if (containers.length !== 1) return [];
  const container = Number(containers[0]);
  const section = families[container]
    ? special(row.itemId, container, families[container])
    : ordinary(row.itemId, container);
  // In this container a worn piece shows both, the set first.
  const awake = container === lunhuiEquipIndex && place !== null ? awakening(row, place) : [];
  return section ? [section, ...awake] : awake;
}

/** The names of the pieces, those that the player has in green, and how many these are. */
function pieces(
  suit: Row,
  container: number,
  inLine: number,
  counts: (worn: EquipRow, listed: EquipRow) => boolean,
): [text: string, count: number] {
  let count = 0;
  const names = ((suit.equips ?? []) as string[]).flatMap((id) => {
    const listed = equipRow(id);
    if (!listed) return [];
    // Looks into the slot of the listed piece, not for its id: a different piece worn there counts
    // as well if it passes `counts`.
    const worn = ItemManager.getItemInfo(Number(listed.putSpace), container);
    const wornRow = worn && equipRow(worn.id);
    const has = !!wornRow && counts(wornRow, listed);
    if (has) count++;
    return [paint(has ? GREEN : DEFAULT1, listed.name)];
  });
  // Breaks the line after every `inLine` names. With 2 and three names, the break follows the
  // second, and the third ends in spaces; a break at the very end is cut off below, since
  // `section` puts its own between texts.
  const text = names.map((name, i) => name + ((i + 1) % inLine ? '    ' : '<br/>')).join('');
  return [text.replace(/<br\/>$/, ''), count];
}

const tally = (count: number, total: number, isFull: boolean) =>
  isFull ? paint(GREEN, `(${count}/${total})`) : `(${count}/${total})`;
const whole = (isFull: boolean, text: string) => (isFull ? paint(GREEN, text) : text);
const section = (...texts: string[]): Section => ({
  title: '[套装属性]',
  text: paint(DEFAULT1, texts.filter(Boolean).join('<br/>')),
});

function special(itemId: string, container: number, family: Family): Section | null {
  const suit = family.find(itemId);
  if (!suit) return null;
  // The listed piece is ignored, because these sets have one threshold for all places.
  const [names, count] = pieces(suit, container, 2, (worn) => family.counts(worn, suit));
  const total = suit.equips?.length ?? 0;
  const isFull = count >= total;
  return section(
    names,
    whole(isFull, `${family.name(suit)}${tally(count, total, isFull)}<br/>${family.effect(suit)}`),
  );
}

function ordinary(itemId: string, container: number): Section | null {
  const suit = ConfigManager.getEquipSuitDataByItemId(itemId, container) as Row | null;
  // Without data for the container nothing can be counted, so the whole section is left out
  // instead of showing zero pieces.
  if (!suit || !ItemManager.getItemsInfo(container)) return null;
  // A piece of level 4 in the place of a listed one of level 5 does not count; one of level 5 or
  // higher does, whatever its id.
  const better = (worn: EquipRow, listed: EquipRow) => Number(worn.itemLv) >= Number(listed.itemLv);
  const [names, count] = pieces(suit, container, suit.lineCount || 2, better);
  // `need` decides whether the tier is reached, by the real count; `total` and `shown` are only
  // what is printed.
  const tier = (need: number, total: number, shown: number, effect: string) => {
    const isFull = count >= need;
    return whole(isFull, `${paint(DEFAULT2, suit.name + tally(shown, total, isFull))}<br/>${effect}`);
  };
  const { suitcount1, suitcount2, eightMagic, eightMagicPars, desc = '' } = suit;
  if (!eightMagic || !eightMagicPars) {
    // With one tier the text shows all pieces of the set, yet turns green at suitcount1: with 6
    // pieces and a suitcount1 of 4, already at (4/6).
    return section(names, tier(suitcount1, suit.equips.length, count, magics(suit)), desc);
  }
  // More pieces than the first tier has do not count for it.
  const first = suitcount1 > 0 && tier(suitcount1, suitcount1, Math.min(count, suitcount1), magics(suit));
  const second = suitcount2 && tier(suitcount2, suitcount2, count, lines(suit, eightMagic, eightMagicPars));
  // A tier whose count is 0 or missing comes out falsy; it is turned into '', which `section`
  // drops without leaving an empty line.
  return section(names, first || '', second || '', desc);
}

/** The awakened places of a container, and what this one gives. */
function awakening({ putSpace }: EquipRow, container: number): Section[] {
  // `lvs` holds one level for each place, by slot number. No entry for the container means level 0
  // everywhere, and so no sections.
  const levels = GlobalData.playerData.juexingList.find(({ weidu }) => weidu === container)?.lvs ?? [];
  const place = Number(putSpace);
  const level = levels[place] ?? 0;
  if (level <= 0) return [];
  const row = ConfigManager.getData(DataFileName.ShenzhuangData, `${container}_${place}_${level}`);
  const places = LanguageConst.placenames.map((name, i) => {
    // Measured against the level of this piece's place, not a fixed one: if this one has 3, places
    // with 3 or more are green and one with 2 is not.
    const isReached = (levels[i] ?? 0) >= level;
    const text = `${name}${levels[i] ?? 0}级     `;
    return (isReached ? paint(GREEN, text) : text) + (i % 3 === 2 ? '<br/>' : '');
  });
  const reached = levels.filter((other) => other >= level).length;
  const isFull = reached >= LanguageConst.placenames.length;
  // The skill goes by container and level, without the place, and lights up only when as many
  // places as there are names have reached that level.
  const skill = ConfigManager.getData(DataFileName.ShenzhuangSuit, `${container}_${level}`)?.tips ?? '';
  return [
    { title: '[神装属性]', text: attributes(row?.magicIds, row?.magicPars1) },
    ...(row?.desc ? [{ title: '[稀有属性]', text: paint(PURPLE, row.desc) }] : []),
    { title: '[神装套装]', text: paint(DEFAULT1, places.join('')) },
    {
      title: '[神装技能]',
      subtitle: `(${reached}/10)`,
      subtitleColor: isFull && skill ? GREEN : DEFAULT1,
      text: whole(isFull, skill),
    },
  ];
}
