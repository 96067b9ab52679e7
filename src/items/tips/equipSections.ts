/** What a piece of equipment gives, by itself and through the place where it is worn. */
import { MagicManager, type MagicValue } from '../../data/attr/MagicManager';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { COLOR_CONST } from '../../data/const/colours';
import { ItemIndex } from '../../data/const/items';
import { GlobalData } from '../../data/player/GlobalData';
import { MyUtils } from '../../kit/MyUtils';
import { paint } from '../../ui/markup/HtmlUtils';
import { attributes, type Described, levelAt, type Section } from './describe';

type EquipRow = RowOf<'EquipsData'>;
type Att = readonly [key: string, value: MagicValue];

const CONSTELLATION = 13;
/**
 * A function, so that each call reads the player data of that moment instead of the object that
 * was there when the module loaded.
 */
const me = () => GlobalData.playerData;

/** The columns "mainAttr_0", "mainAttr_0Pars"… that are filled. */
export function columns(row: EquipRow, name: 'mainAttr' | 'otherAttr', count: number): Att[] {
  return Array.from({ length: count }, (_, i): Att => {
    const value = row[`${name}_${i}Pars`];
    // A list of one is unwrapped, so ['7'] becomes '7', while ['10', '20'] stays a list. A missing
    // value counts as 0, and an unfilled name becomes '', which the filter below drops.
    return [row[`${name}_${i}`] ?? '', Array.isArray(value) && value.length === 1 ? value[0]! : (value ?? 0)];
  }).filter(([key]) => !!key);
}

const ATTACK = 'publicAttackValue';

/** What soul refining adds to the piece that is worn there: numbers by attribute, as the piece itself names them. */
function refining(
  container: number,
  place: number,
  main: readonly Att[],
): [level: number, Map<string, string[]>] {
  // Level 0 means the place is not refined: no row is looked up, the map stays empty and the
  // caller shows the piece's values unchanged.
  const level = levelAt(me().jinglianList, container, place);
  const row = level > 0 ? ConfigManager.getLianHunCfg(container, place, level) : null;
  const bonus = new Map<string, string[]>();
  const { job } = me();
  (row?.magic ?? []).forEach((key: string, i: number) => {
    const value = String(row!.magicPars?.[i] ?? 0);
    // The table names attack with one key for all jobs. Unless the piece uses that key itself, it
    // is replaced by the attack attribute of the player's job, so that the bonus meets the piece's
    // own attack line instead of standing apart.
    const isOwn = key !== ATTACK || main.some(([own]) => own === ATTACK);
    // Parts between "#" go by job: "1,2#5,5#9,9" gives ['1', '2'] for job 0 and ['5', '5'] for job
    // 1. A plain "9" has no part for job 1 and is then taken whole.
    bonus.set(isOwn ? key : MagicManager.jobAttIds[job]!, (value.split('#')[job] ?? value).split(','));
  });
  return [level, bonus];
}

/** Part by part: "10,20" and "1,2" make "11,22". */
function sum(value: MagicValue, bonus: readonly string[]): MagicValue {
  const own = [MagicManager.parseAttValue(value, me().job)].flat();
  // A bonus with fewer parts than the value repeats its first one: "10,20" with ['5'] makes
  // "15,25".
  return own.map((part, i) => MyUtils.numAddFns(part, bonus[i] ?? bonus[0])).join(',');
}

/** `place`: the container in which the player wears it; null for anything else. */
export function baseAttributes(row: EquipRow, item: Described, place: number | null): Section {
  const main = columns(row, 'mainAttr', 7);
  const [level, bonus] =
    place === null ? [0, new Map<string, string[]>()] : refining(place, Number(row.putSpace), main);
  // The order here is the order of the lines: the piece's own attributes with the bonus already
  // added, then the item's extra ones, then bonuses for attributes that the piece lacks. Leaving
  // out the last filter would list a shared attribute twice.
  const rows: Att[] = [
    ...main.map(([key, value]): Att => [key, bonus.has(key) ? sum(value, bonus.get(key)!) : value]),
    ...(item.xxMagics ?? []).map(({ strValue, strValue2 }): Att => [strValue, strValue2]),
    ...[...bonus]
      .filter(([key]) => !main.some(([other]) => other === key))
      .map(([key, value]): Att => [key, value.join(',')]),
  ];
  const lines = rows
    .filter(([key]) => MagicManager.isShowMagicId(key))
    .map(([key, value]) => {
      // The value on the left already contains the bonus; the green text only tells how much of it
      // comes from refining. For an attribute that only refining gives, both show the same number.
      const more = bonus.get(key)?.join(',');
      const added = more && MagicManager.getMagicAttrTxt(key, more, me().job, true, { join: '+' });
      const own = MagicManager.getMagicAttrTxt(key, value, me().job, false, { join: '：' });
      return added ? `${own}  ${paint(COLOR_CONST.GREEN, added)}` : own;
    });
  // This asks for rows, not lines: a piece whose attributes are merely hidden from display does
  // not get the hint.
  if (!rows.length && row.typeMain === CONSTELLATION && row.quality === 0) lines.push('鉴定后显示属性..???');
  const text = paint(COLOR_CONST.DEFAULT1, lines.join('<br/>'));
  return { title: '[基础属性]', subtitle: level > 0 ? `炼魂${level}级` : '', text };
}

/** What the place in which it is worn adds. */
export function placeSections(row: EquipRow, container: number): Section[] {
  return [tempering(row, container), strengthening(row, container)].filter((section) => section !== null);
}

function tempering({ putSpace }: EquipRow, container: number): Section | null {
  const isEnchanted = container === ItemIndex.lunhuiPeiShiEquipIndex;
  // Only these two containers have this kind of level; a piece worn elsewhere, or in the bag, gets
  // no such section.
  if (!isEnchanted && container !== ItemIndex.peishiEquip) return null;
  const place = Number(putSpace);
  const level = levelAt(me().cuilianList, container, place);
  if (level <= 0) return null;
  const word = isEnchanted ? '附魔' : '淬炼';
  const row = ConfigManager.getData(DataFileName.EquipCuiLianData, `${container}_${place}_${level}`);
  // Picks the skill with the highest level that the place has reached: with skills at 3, 6 and 9,
  // level 7 gives the one of 6. Of two with the same level the first stays.
  const skill = (ConfigManager.getAllData(DataFileName.EquipCuiLianSkillData) ?? [])
    .filter((other) => other.type === place && other.weiDu === container && other.level <= level)
    .reduce<Record<string, any> | null>(
      (best, other) => (best && best.level >= other.level ? best : other),
      null,
    );
  const text = [attributes(row?.magic, row?.magicPars), skill?.skilldesc].filter(Boolean).join('<br/>');
  return {
    title: `[${word}属性]`,
    subtitle: `(${word}+${level}级)`,
    text: paint(COLOR_CONST.DEFAULT1, text),
  };
}

function strengthening({ putSpace }: EquipRow, container: number): Section | null {
  const place = Number(putSpace);
  const level = levelAt(me().strenList, container, place);
  if (level <= 0) return null;
  const isRebirth = container === ItemIndex.lunhuiEquipIndex;
  // One table names the attributes of a place, the other holds their values by level, in a column
  // for each place. Place 0 at level 2 thus reads attributeId of row "0" and part0 of row "2", and
  // the two lists are matched by position.
  const [places, levels, word] = isRebirth
    ? ([DataFileName.LunHuiJingLianPlaceData, DataFileName.LunHuiJingLianLvData, '精炼'] as const)
    : ([DataFileName.StrenPlaceData, DataFileName.StrenLvData, '强化'] as const);
  const keys = ConfigManager.getData(places, String(place))?.attributeId;
  const values = ConfigManager.getData(levels, String(level))?.[`part${place}`];
  // If either half is missing, the section still appears with its title and level, but without
  // attributes.
  const text = keys && values ? attributes(keys, values) : '';
  return {
    title: `[${word}属性]`,
    subtitle: `(${word}+${level}级)`,
    text: paint(COLOR_CONST.DEFAULT1, text),
  };
}

/** Elements and the piece's own skill. */
export function ownSections(row: EquipRow): Section[] {
  const elements = columns(row, 'otherAttr', 3)
    .filter(([key]) => !row.tipshideatt?.includes(key))
    .map(([key, value]) => MagicManager.getMagicAttrTxt(key, value, me().job, false, { join: '：' }));
  const sections: Section[] = [];
  if (elements.length)
    sections.push({ title: '[元素属性]', text: paint(COLOR_CONST.PURPLE, elements.join('<br/>')) });
  if (row.tipsskill) sections.push({ title: '[特殊技能]', text: paint(COLOR_CONST.DEFAULT1, row.tipsskill) });
  return sections;
}
