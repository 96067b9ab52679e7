/*
 * Checks the sample tables in two ways. The first tests feed small texts to the functions that
 * parse, compute, align and join tables. The others read the loaded tables through ConfigManager
 * and follow what one row names to the place where it must exist: another table, a window, a
 * command, a picture, a sound or a map. Those tests gather all that is missing in a list and
 * compare it with an empty one, so that a single failure shows every gap. They depend on
 * `sampleTables` having run and on the link commands being registered.
 */
import { beforeAll, expect, test } from 'vitest';
import { ConfigManager } from '#src/data/config/ConfigManager';
import { DataFileName } from '#src/data/config/DataFileName';
import { SoundName } from '#src/settings/AudioManager';
import { kinds } from '#src/tasks/npcFunctions';
import { commands } from '#src/ui/CmdUtils';
import { windowRows } from '#src/ui/windows/index';
import { SOUNDS } from '../scripts/make/sounds';
import { sampleTables } from '../tests/tables';
import { MAPS } from './art/maps/index';
import { MODELS } from './art/models';
import { BOSSES } from './bosses';
import icons, { things } from './content/icons';
import { uses } from './game/itemUses';
import { align, compute, joined, table } from './tables';
import { DEEDS } from './world/deeds';
import { NATURES } from './world/habits';

beforeAll(sampleTables);
// They bring link commands of their own.
import.meta.glob('../src/*/register.ts', { eager: true });

const all = <T extends DataFileName>(name: T) => ConfigManager.getAllData(name)!;

test('columns that are the same in all rows may stand above them', () => {
  const text = '+ c | int | 7\n+ d | string |\na | b\nint | int\n1 | 2\n3\n';
  // Shared columns come after a row's own cells, and a short row is filled up first: `3` becomes
  // 3, an empty b, then 7 and an empty d.
  expect(table(text)).toBe('a`b`c`d\r\nint`int`int`string\r\n1`2`7`\r\n3``7`\r\n');
  expect(() => table('a | b\n1 | 2 | 3\n')).toThrow('1 | 2 | 3');
});

test('a table may be computed, and texts are aligned without a change to what they say', () => {
  // The signs after `array` are separators, the outermost first: `;` between entries and `,`
  // inside them, which gives `210001,3;5,6`.
  const columns = { lv: 'number', cost: 'array;,', name: 'string' };
  const cost = [
    ['210001', 3],
    [5, 6],
  ];
  const rows = [
    { lv: 1, cost },
    { lv: 2, name: '甲' },
  ];
  expect(compute({ columns, rows })).toBe(
    'lv`cost`name\r\nnumber`array;,`string\r\n1`210001,3;5,6`\r\n2``甲\r\n',
  );
  expect(() => compute({ columns, rows: [{ level: 1 }] })).toThrow('level');
  const text = '+ d | int | 1\n# A note\n\nlv | cost | name\nint | array;, | string\n2 |  | 甲\n';
  expect(table(align(text))).toBe(table(text));
  // 甲 counts as two and `abc` as three, so 甲 gets one blank more before the bar. Blanks at the end
  // of a line are cut.
  expect(align('甲 | b\nabc |')).toBe('甲  | b\nabc |');
});

test('features add rows in files of their own', () => {
  const texts = ['a | b\nint | string\n1 | x\n', 'b | c | a\nstring | int | int\ny | 5 | 2\n'].map(table);
  // The first column of the first text is the key and is found by name in the others, so `y | 5 |
  // 2` is the row with key 2. Columns missing in a text stay empty.
  expect(joined(texts)).toBe('a`b`c\r\nint`string`int\r\n1`x`\r\n2`y`5\r\n');
  expect(() => joined([...texts, table('a\nint\n2\n')])).toThrow('"2" stands there twice');
});

test('every table is one that the game asks for', () => {
  const known: readonly string[] = Object.values(DataFileName);
  expect([...ConfigManager._dataMap!.keys()].filter((file) => !known.includes(file))).toEqual([]);
});

test('whatever can be used does something', () => {
  const idle = all(DataFileName.Item).filter(({ canUse, openType, useAttr }) => {
    // The length is asked first because `every` is true for an empty list, and an item without any
    // use would pass.
    const isUseful = useAttr?.length && useAttr.every((use) => use in uses);
    return canUse !== 0 && !openType?.length && !isUseful;
  });
  expect(idle.map(({ name }) => name)).toEqual([]);
});

/** What may be ids in a cell: all of a list, and what stands first in the lists of a list. One may stand there for each job. */
function idsIn(cell: unknown, isEntry = false): string[] {
  // A missing cell becomes an empty text, which fits none of the shapes below. `#` parts the ids
  // for the jobs.
  if (!Array.isArray(cell)) return String(cell ?? '').split('#');
  // In `[['210001', 3], ['210002', 5]]` each inner list is a flat entry and gives only its first
  // value, so the counts 3 and 5 are not taken for ids. A flat list that is the cell itself gives
  // all its values.
  const isFlat = !cell.some((part) => Array.isArray(part));
  return isEntry && isFlat ? idsIn(cell[0]) : cell.flatMap((part) => idsIn(part, true));
}
/**
 * It returns a function because the list for `test.each` is built while the file loads, before
 * `beforeAll` has filled the tables. The first column of each table is taken as its key.
 */
const keysOf =
  (...tables: DataFileName[]) =>
  () =>
    tables.flatMap((name) => all(name).map((row) => String(Object.values(row)[0])));
const effects = () =>
  MODELS.filter(({ kind }) => kind === 'effect').flatMap(({ ids }) => ids.map((id) => String(id)));

test.each<[what: string, shape: RegExp, known: () => string[]]>([
  ['thing', /^([A-Z]\d{3,}|\d{5,})$/, keysOf(DataFileName.Item, DataFileName.Equip)],
  ['attribute', /^[a-z]\w{3,}$/i, keysOf(DataFileName.ItemAttData)],
  ['map', /^\d{3,6}$/, keysOf(DataFileName.MapData)],
  ['monster', /^\d{3,6}$/, keysOf(DataFileName.MonsterData)],
  ['npc', /^\d{6,8}$/, keysOf(DataFileName.Npc)],
  ['effect', /^\d{4,6}$/, effects],
])('each %s that tables name is there', (_, shape, known) => {
  const there = new Set(known());
  const missing: string[] = [];
  for (const name of ConfigManager._dataMap!.keys()) {
    // Ids are gathered for the whole table before any is judged, since the share of unknown ones
    // in a column decides. A set counts a repeated id once.
    const columns = new Map<string, Set<string>>();
    for (const row of all(name as DataFileName))
      for (const [column, cell] of Object.entries(row)) {
        if (!columns.has(column)) columns.set(column, new Set());
        for (const id of idsIn(cell)) if (shape.test(id)) columns.get(column)!.add(id);
      }
    for (const [column, ids] of columns) {
      // Shapes overlap, as maps and monsters both have three to six digits, so a column counts as
      // naming this kind only if at most a fifth of its ids are unknown. Of ten ids, two strangers
      // are reported; three mean that the column holds something else.
      const strangers = [...ids].filter((id) => !there.has(id));
      // In other columns something only looks alike.
      if (strangers.length <= ids.size / 5)
        missing.push(...strangers.map((id) => `${name}.${column}: ${id}`));
    }
  }
  expect(missing).toEqual([]);
});

test('no row names something that there is not', () => {
  const missing = new Set<string>();
  // An empty or missing id names nothing and passes. Of `there` only its truth counts, so a row, a
  // text or a boolean will do.
  const need = (kind: string, id: string | undefined, there: unknown) => {
    if (id && !there) missing.add(`${kind} ${id}`);
  };
  const monster = (id?: string) =>
    need('monster', id, id && ConfigManager.getData(DataFileName.MonsterData, id));
  const npc = (id?: string) => need('npc', id, id && ConfigManager.getData(DataFileName.Npc, id));
  const message = (id: string) => need('message', id, ConfigManager.getData(DataFileName.ErrorData, id));
  const sound = (name?: string) =>
    need(
      'sound',
      name,
      SOUNDS.some((one) => `${one}.mp3` === name),
    );
  // A command is a list with its name first. Null or an empty list passes; for names without a
  // branch below, only the name itself is checked.
  const command = (cmd: readonly string[] | null) => {
    const [name, target] = cmd ?? [];
    // In messages "maplink" leads to the place that they name.
    need('command', name, commands.has(name!) || name === 'maplink');
    if (name === 'monster') monster(target);
    if (name === 'open' || name === 'show') need('window', target, windowRows.has(target!));
    if (name === 'npc') npc(target);
    // It fails both for an unknown NPC and for one without a `transferId`.
    if (name === 'flynpc')
      need('flight to', target, ConfigManager.getData(DataFileName.Npc, target!)?.transferId);
  };

  for (const row of [...all(DataFileName.Item), ...all(DataFileName.Equip)]) {
    need('icon', row.iconId, row.iconId in things.pictures);
  }
  for (const { openType } of all(DataFileName.Item)) command(openType);
  const skillIcon = (name: string) => icons['images/skillicon/:name.png']({ name });
  for (const { icon } of all(DataFileName.BuffData)) need('icon', icon, skillIcon(icon));
  for (const row of all(DataFileName.SkillData)) {
    need('icon', row.skillImg, skillIcon(`${row.skillImg}f`));
    for (const name of row.sound ?? []) sound(name);
  }
  for (const row of all(DataFileName.MapData)) sound(row.bgsound);
  for (const name of Object.values(SoundName)) if (!/walk|run/.test(name)) sound(name);
  for (const { recyleType } of all(DataFileName.RecycleData))
    need('category', `${recyleType}`, ConfigManager.getData(DataFileName.RecycleTypeData, `${recyleType}`));
  for (const row of all(DataFileName.HelpData))
    for (const way of [row.getWay1, row.getWay2]) command(way?.[1] ?? null);
  const transfers = new Set(all(DataFileName.MapData).map(({ transferId }) => transferId));
  for (const { transferId } of all(DataFileName.Npc)) need('transfer', transferId, transfers.has(transferId));
  for (const { id, openName } of all(DataFileName.NpcFun)) {
    // The id begins with that of the NPC, up to the first dash.
    npc(id.split('-')[0]);
    // `openName` holds a window and what it is opened with; `open` in front lets it take the same
    // check as other commands.
    command(['open', ...(openName ?? [])]);
  }
  for (const { npcid, ...row } of all(DataFileName.NpcFunPar)) {
    npc(npcid);
    for (const [kind, par = ''] of [row.funpar1, row.funpar2, row.funpar3].filter(Boolean)) {
      need('button of an NPC', kind, kind in kinds);
      if (kind === 'open') command(['open', ...par.split(',')]);
    }
  }
  for (const row of all(DataFileName.Task)) {
    for (const cmd of [row.docmd, row.commitcmd]) command(cmd);
    // Only for `killMons` is the first parameter looked up as a monster. For other conditions
    // `prey` stays undefined and is passed over.
    const [prey] = row.finishCondition === 'killMons' ? (row.finishConditionPars ?? []) : [];
    for (const id of [prey, ...(row.resIds ?? [])]) monster(id);
    npc(row.relayNpcId);
  }
  for (const row of all(DataFileName.MapAreaEventsData)) message(row.enterPars);
  for (const row of [...all(DataFileName.FamilyActiveCfg), ...all(DataFileName.TiShengData)])
    command(row.cmd);
  // Despite its name, `npcId` holds a whole command here: `flynpc,6210002` must lead to an NPC
  // that has a `transferId`.
  for (const row of all(DataFileName.ActivityData)) command(row.npcId);
  for (const { id, cmd } of all(DataFileName.EveryDayTargetData)) {
    // Digits at the end are cut off before the deed is looked up, so several targets can share one
    // deed.
    const deed = id.replace(/\d+$/, '');
    need(
      'deed',
      deed,
      DEEDS.some((one) => one === deed),
    );
    command(cmd.split(','));
  }
  for (const row of all(DataFileName.MsgData)) command(row.exlinkPar?.split(',') ?? null);
  for (const row of all(DataFileName.SystemOpenData)) {
    command(row.cmd);
    message(row.desc);
    need('parent', row.parentId, ConfigManager.getData(DataFileName.SystemOpenData, row.parentId));
    if (row.aid === 0) need('icon', row.btnId, icons['images/iconactivity/:name.png']({ name: row.btnId }));
  }
  const products = new Set(all(DataFileName.RechargeData).map(({ goodId }) => goodId));
  for (const { goodId } of all(DataFileName.GiftData)) need('product', goodId, products.has(goodId));
  for (const { id, viewId, hdId, cmd } of [
    ...all(DataFileName.OpenSvrActiveData),
    ...all(DataFileName.OperaActiveData),
  ]) {
    if (!viewId.trim()) continue;
    need('window', viewId, windowRows.has(viewId));
    // Here the activity's id is what gets reported, and `hdId` is what must not be empty.
    need('window (hdId) for the activity', id, hdId);
    // The command stands after the `@`, so a `cmd` that is not empty must have one, or `split`
    // fails on undefined.
    command(cmd ? cmd.split('@')[1]!.split(',') : null);
  }
  for (const { id, name, group } of BOSSES) {
    // Habits may be kept under the boss's id or his name; either is enough.
    need('habits for the boss', name, NATURES[id] ?? NATURES[name]);
    need(
      'group of BossgroupData',
      group ? `${group}` : undefined,
      ConfigManager.getData(DataFileName.BossgroupData, `${group}`),
    );
  }
  // The other way round: habits whose key is neither the id nor the name of a monster would belong
  // to nobody.
  for (const one of Object.keys(NATURES))
    need(
      'monster with the habits of',
      one,
      all(DataFileName.MonsterData).some(({ id, name }) => [id, name].includes(one)),
    );
  expect([...missing]).toEqual([]);
});

test('no two things look alike: a picture in the same frame says what something is', () => {
  const looks = new Map<string, string[]>();
  // Icon and quality together make the key, so one picture may serve two items if their qualities
  // differ.
  for (const { name, iconId, quality } of ConfigManager.getAllData(DataFileName.Item)!)
    looks.set(`${iconId} ${quality}`, [...(looks.get(`${iconId} ${quality}`) ?? []), name]);
  expect([...looks.values()].filter((names) => names.length > 1)).toEqual([]);
});

test('the main interface hides neither passages nor people at the edges of their maps', () => {
  const sizes = new Map(all(DataFileName.MapData).map(({ id, resId }) => [id, MAPS[resId]!.size]));
  const places = [
    ...all(DataFileName.MapTransferData).map(({ id, mapId, currY }) => ({ id, mapId, y: currY })),
    ...all(DataFileName.Npc).map(({ id, mapId, initY }) => ({ id, mapId, y: initY })),
  ];
  // Rows count from 0. With 5 cells at both ends, a map 100 cells high hides 0 to 4 and 95 to 99.
  // Each `mapId` must be in MapData, or there is no size to read. Both constants stand below,
  // which works because this runs only after the file has loaded.
  const isHidden = ({ mapId, y }: (typeof places)[number]) => y < ICONS || y >= sizes.get(mapId)![1] - BAR;
  expect(places.filter(isHidden)).toEqual([]);
});
/** Cells that its icons take at the top, and its bars at the bottom of a small window. */
const [ICONS, BAR] = [5, 5];
