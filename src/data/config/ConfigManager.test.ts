/*
 * Checks how table texts become typed rows, how the archive of tables is loaded, and what the
 * finders select from the rows. A table text has a line of column names, a line of types and then
 * the rows, with cells separated by backquotes. Most tests decode small tables directly, while the
 * loading tests serve a zipped archive through the headless engine. `ConfigManager._dataMap` and
 * the player's data are shared state and are reset before each test.
 */
import { strToU8, zipSync } from 'fflate';
import { beforeEach, expect, test, vi } from 'vitest';
import { BytesAsset } from '../../engine';
import { settle, startHeadless } from '../../engine/headless';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { TimeManager } from '../../kit/TimeManager';
import { PlatformManager } from '../../platform/PlatformManager';
import { NET_ATT } from '../attr/NetAtt';
import { DownLoadManager } from '../files/DownLoadManager';
import { GlobalData } from '../player/GlobalData';
import { ConfigManager } from './ConfigManager';
import { DataFileName } from './DataFileName';

/**
 * Lines need a carriage return and a line feed; a table with bare line feeds is not taken, as a
 * test below shows. An empty last argument ends the text with a line break.
 */
const text = (...lines: string[]) => lines.join('\r\n');

/** Columns are given as "name:type". */
function fill(table: DataFileName, columns: string, ...rows: string[]): void {
  // Splits at the first colon only, so a type may itself contain one: "x:array,:" gives the name
  // "x" and the type "array,:".
  const heads = columns.split(' ').map((column) => column.split(/:(.*)/s));
  const [names, types] = [0, 1].map((part) => heads.map((head) => head[part]).join('`'));
  // Every space in a row becomes a cell border. Two in a row make an empty cell, as in "a  5 2",
  // and a cell written this way cannot contain a space.
  ConfigManager.decodeData(table, text(names!, types!, ...rows.map((row) => row.replaceAll(' ', '`')), ''));
}

beforeEach(() => {
  // Tables left by an earlier test would otherwise still be found; decoding has to create the map
  // again.
  ConfigManager._dataMap = null;
  GlobalData.startLogin();
});

// An empty cell is null for numbers and lists but stays an empty text for strings, and only the
// first written "\n" becomes a line break. Separators in the type go from the outermost to the
// innermost: with "array;,:" the cell "a:1,b;c" is cut at ";" into "a:1,b" and "c", then at ","
// and at last at ":". Four separators, or no type, give no value.
test.each([
  ['int', '', null],
  ['INT', '12', 12],
  ['float', ' -1.50 ', -1.5],
  ['number', '1234567890123', 1234567890123],
  ['number', '12a', Number.NaN],
  ['string', '', ''],
  ['string', ' a\\nb\\nc ', ' a\nb\\nc '],
  ['numbers', '5', [5]],
  ['numbers', '', null],
  ['ints|', '1|2|3', [1, 2, 3]],
  [
    'numbers;,',
    '1,2;3,4',
    [
      [1, 2],
      [3, 4],
    ],
  ],
  [
    'array,:',
    'a:1,b:2',
    [
      ['a', '1'],
      ['b', '2'],
    ],
  ],
  ['array;,:', 'a:1,b;c', [[['a', '1'], ['b']], [['c']]]],
  ['numbers;,:|', '1', undefined],
  ['', '1', undefined],
])('a cell of type %j with %j gives %j', (type, cell, value) => {
  ConfigManager.decodeData('T', text('id`cell', `int\`${type}`, `7\`${cell}`));
  expect(ConfigManager._dataMap!.get('T')!._array).toEqual([{ id: 7, cell: value }]);
});

test('rows in file order, and by the text of their first cell', () => {
  // Lines without a backquote are skipped, surplus cells are dropped, and the short row "7`" has a
  // null `a` and no `b`.
  const lines = ['id`a`b', 'int`int`string', '1001`1`x', '', 'no cells', '1001`2`y`too many', '7`', ''];
  ConfigManager.decodeData(DataFileName.MapData, text(...lines));
  const [first, second, third] = ConfigManager.getAllData(DataFileName.MapData)!;
  expect([first, second, third]).toEqual([
    { id: 1001, a: 1, b: 'x' },
    { id: 1001, a: 2, b: 'y' },
    { id: 7, a: null },
  ]);
  // Both rows with the key 1001 stay in the list, but the map holds the later one, and it is the
  // same object as in the list.
  expect(ConfigManager.getData(DataFileName.MapData, '1001')).toBe(second);
  // Keys are texts even where the first column is an int, so a number finds nothing.
  expect(ConfigManager.getData(DataFileName.MapData, 1001 as any)).toBeNull();
  expect([...ConfigManager.getDataMap(DataFileName.MapData)!.keys()]).toEqual(['1001', '7']);
});

test('a table without rows is there, one with other line ends is not', () => {
  ConfigManager.decodeData(DataFileName.Item, text('id`a', 'int`int', ''));
  ConfigManager.decodeData(DataFileName.Equip, 'id`a\nint`int\n1`2\n');
  // A table with heads only is an empty list, which differs from the null of a table that was not
  // taken.
  expect(ConfigManager.getAllData(DataFileName.Item)).toEqual([]);
  expect(ConfigManager.getAllData(DataFileName.Equip)).toBeNull();
});

test('a long table and one without cells are read to their ends', () => {
  const lines = Array.from({ length: 1000 }, (_, i) => `${i}\`${i * 2}`);
  ConfigManager.decodeData(DataFileName.Item, text('id`a', 'int`int', ...lines));
  expect(ConfigManager.getAllData(DataFileName.Item)).toHaveLength(1000);
  expect(ConfigManager.getData(DataFileName.Item, '999')).toEqual({ id: 999, a: 1998 });
  const begun = performance.now();
  // About 2.4 million characters without one backquote. If the search for a cell border ran to the
  // end of the text for each of the 200,000 lines, it would take some 240 billion steps; the time
  // limit catches that.
  ConfigManager.decodeData(DataFileName.Equip, `id\r\nint\r\n${'1234567890\r\n'.repeat(200_000)}`);
  expect(ConfigManager.getAllData(DataFileName.Equip)).toEqual([]);
  expect(performance.now() - begun).toBeLessThan(10_000);
});

test('global parameters', () => {
  fill(DataFileName.GlobalParsData, 'key:string value:string', 'pkLv 30', 'list 1,2', 'pkLv 60');
  expect(ConfigManager.getGlobalPars('list')).toBe('1,2');
  // The later of two rows with one key wins, so 60 and not 30.
  expect(ConfigManager.getGlobalInt('pkLv')).toBe(60);
  expect(ConfigManager.getGlobalPars('none')).toBeNull();
  // A missing parameter is null as a text but NaN as a number, and NaN fails every comparison, so
  // callers have to test for it.
  expect(ConfigManager.getGlobalInt('none')).toBeNaN();
});

/**
 * The files in the archive are called after the table, with ".txt" added.
 */
const archive = (tables: Record<string, string>) =>
  zipSync(Object.fromEntries(Object.entries(tables).map(([file, rows]) => [`${file}.txt`, strToU8(rows)])));

/**
 * Starts the engine with these files only; any other address gives null. The download prefix is
 * emptied so that the addresses asked for match the bare keys given here.
 */
function serve(files: Record<string, Uint8Array>) {
  startHeadless({ files: (url) => files[url] ?? null });
  PlatformManager.cdnUrl = '';
  DownLoadManager.getInstance().init();
}

test('the archive is loaded once for all', async () => {
  serve({
    'remote_res/config/config1': archive({ ItemData: 'id`name\r\nstring`string\r\n1`剑\r\n', Unknown: '' }),
  });
  const done = vi.fn();
  ConfigManager.loadAllConfig(done);
  // The player has left and come back meanwhile: only the later load counts.
  ConfigManager.loadAllConfig(done);
  // Loading finishes later even when the file is at hand, so nothing may read the tables before
  // the callback.
  expect(ConfigManager.loadComp).toBe(false);
  await settle();
  // Two loads were begun, yet the callback runs once; a second run would start what follows it
  // twice.
  expect(done).toHaveBeenCalledExactlyOnceWith();
  expect(ConfigManager.loadComp).toBe(true);
  expect(ConfigManager.getData(DataFileName.Item, '1')?.name).toBe('剑');
  expect(ConfigManager.getAllData(DataFileName.Item)).toHaveLength(1);

  const names = archive({ UserName1Data: 'man`woman\r\nstring`string\r\n青`岚\r\n' });
  ConfigManager.loadNameZip(new BytesAsset(names), done);
  await settle();
  expect(done).toHaveBeenCalledTimes(2);
  expect(ConfigManager.getAllData(DataFileName.UserName1Data)).toEqual([{ man: '青', woman: '岚' }]);
  // The name archive adds its tables to those already loaded and does not replace them.
  expect(ConfigManager.getAllData(DataFileName.Item)).toHaveLength(1);
});

// A file that is missing and one that is no zip archive end alike: the error is logged and the
// callback is not run.
test.each<Record<string, Uint8Array>>([{}, { 'remote_res/config/config1': strToU8('no archive') }])(
  'without an archive nothing goes on',
  async (files) => {
    serve(files);
    const log = vi.spyOn(console, 'error').mockReturnValue();
    const done = vi.fn();
    ConfigManager.loadAllConfig(done);
    await settle();
    expect(done).not.toHaveBeenCalled();
    expect(log.mock.calls.flat()).toContain('config load error');
    log.mockRestore();
  },
);

test('an archive that does not come is asked for again', async () => {
  serve({});
  vi.spyOn(console, 'error').mockReturnValueOnce();
  const done = vi.fn();
  ConfigManager.loadAllConfig(done);
  await settle();
  serve({ 'remote_res/config/config1': archive({}) });
  // The archive is served only after the first attempt has failed; moving the clock on by 3.1
  // brings the next attempt due. An archive without tables still counts as loaded.
  TimeManager.instance.onFrame(3.1);
  await settle();
  expect(done).toHaveBeenCalledOnce();
});

// The empty answer differs by finder: null, an empty list, 0 or false. `getJinJieTypeIsOpen`
// answers true, so a kind without a row counts as open.
test('finders have nothing to find before the tables are there', () => {
  expect(ConfigManager.getVipData(1)).toBeNull();
  expect(ConfigManager.getXingXiuByPlaceGetArr(1)).toEqual([]);
  expect(ConfigManager.getFamilySkillMaxLv(1)).toBe(0);
  expect(ConfigManager.getMiniMapCfgByMapId(1)).toBe(false);
  expect(ConfigManager.getJinJieTypeIsOpen(1)).toBe(true);
  expect(ConfigManager.getJitanCfgByAreaId(1)).toBeNull();
});

test('finders take numbers and texts alike, the first row or the last', () => {
  fill(DataFileName.VipData, 'key:string lv:int type:int', 'a 1 1', 'b 1 1', 'c 1 2');
  // Rows a and b both fit and the first is taken; for family skills below, c and d both fit and
  // the last is taken.
  expect(ConfigManager.getVipData('1')).toMatchObject({ key: 'a' });
  expect(ConfigManager.getVipData(1, '2')).toMatchObject({ key: 'c' });
  fill(DataFileName.FamilySkillCfg, 'key:string id:int lv:int', 'a 2 0', 'b 1 0', 'c 2 7', 'd 2 7');
  expect(ConfigManager.getFamilySkillByIdAndLv('2', 7)).toMatchObject({ key: 'd' });
  expect(ConfigManager.getFamilySkillMaxLv(2)).toBe(7);
  // Only the rows of level 0 come back, ordered by id, so b with id 1 stands before a with id 2.
  expect(ConfigManager.getFamilyAllSkill().map((row) => row.key)).toEqual(['b', 'a']);
});

test('some finders sort the table itself, others do not', () => {
  const keys = (table: DataFileName) => ConfigManager.getAllData(table)!.map((row) => row.key);
  fill(DataFileName.PlatQqDaTingData, 'key:string type:int', 'a 2', 'b 1', 'c 2', 'd 1');
  ConfigManager.getQqDaTingData();
  // The finder has reordered the table itself, so whoever reads it afterwards gets the rows by
  // type. Rows of one type keep their order: b, d, then a, c.
  expect(keys(DataFileName.PlatQqDaTingData)).toEqual(['b', 'd', 'a', 'c']);
  const columns = 'key:string id:int phoneType:int goodsType:int showType:int';
  fill(DataFileName.RechargeData, columns, 'a 9 2 1 1', 'b 5 2 1 2', 'c 3 1 1 1', 'd 4 2 1 0');
  const goods = (...args: [boolean?, number?]) =>
    ConfigManager.getRechargeDatas(1, ...args).map(({ id }) => id);
  // Row c, with the other `phoneType`, appears in none of the lists. Row b joins when the second
  // argument is 1, and d, whose `showType` is 0, only when the first is false. The results are
  // ordered by id.
  expect([goods(), goods(true, 1), goods(false)]).toEqual([[9], [5, 9], [4, 5, 9]]);
  // Here the table keeps its file order, unlike the one above.
  expect(keys(DataFileName.RechargeData)).toEqual(['a', 'b', 'c', 'd']);
});

test('rows are grouped at their number, with gaps', () => {
  fill(DataFileName.YiJinFaSuiData, 'key:string pos:int lv:int', 'a 3 0', 'b 1 5', 'c 3 1');
  const groups = ConfigManager.getYiJinFaSuiData(0);
  // Position 1 is stored at index 0, so positions 1 and 3 leave a gap at index 1. `Array.from`
  // visits that gap and gives undefined, whereas `map` would skip it.
  expect(Array.from(groups, (group) => group?.map((row) => row.lv))).toEqual([[5], undefined, [0, 1]]);
  expect(ConfigManager.getYiJinFaSuiData(3, 1)).toMatchObject({ key: 'c' });
  fill(
    DataFileName.EquipSuitData,
    'key:string weiDu:int equipLevel:int',
    'a 24 2',
    'b 24 0',
    'c 24 2',
    'd 1 1',
  );
  // The level is the index itself here, without the shift by one. Rows a and c share level 2 and
  // the later one stays; d has another `weiDu` and is left out.
  expect(Array.from(ConfigManager.getGameBaguaEquipSuit(), (row) => row?.key)).toEqual(['b', undefined, 'c']);
});

test('cards show from a day and a level on, by rank and index', () => {
  GlobalData.setPlayerValue(NET_ATT.net_level, 50);
  const columns = 'id:string conditions:array rank:int index:int';
  // Conditions are a day and a level, and reaching them exactly is enough. On day 3 at level 50, b
  // with "3;50" shows, c fails by its day and d by its level; a and e have no conditions.
  fill(DataFileName.GameTuJianData, columns, 'a  5 2', 'b 3;50 5 1', 'c 4;1 5 1', 'd 1;51 5 1', 'e  2 1');
  const shown = ConfigManager.getAllTuJianData(3).map((rank) => rank.map((row) => row.id));
  // Ranks come in ascending order without gaps for the unused ones: rank 2 is first, then rank 5
  // with index 1 before index 2.
  expect(shown).toEqual([['e'], ['b', 'a']]);
});

test('a kind of advancement opens by the day or the rebirth level', () => {
  const day = 86_400_000;
  SvrTimeUtils.svrOpenTime = 1000 * day;
  // The opening day counts as day 1, so day 1004 after an opening on day 1000 is the fifth:
  // "openday" 5 is met, 6 is not.
  SvrTimeUtils.svrCurTime = 1004 * day;
  GlobalData.setPlayerValue(NET_ATT.net_zslevel, 2);
  const columns = 'id:string type:int index:int conditions:array params:array';
  // "openday" reads the first parameter and "openzslv" the second, so "9;2" is open at rebirth
  // level 2 although its first number is 9. Row e has no condition and is open.
  const rows = [
    'a 1 3 openday 5;9',
    'b 2 2 openday 6;0',
    'c 3 1 openzslv 9;2',
    'd 4 0 openzslv 0;3',
    'e 5 9  ',
  ];
  fill(DataFileName.EquipJinJieTypeData, columns, ...rows);
  // Open kinds are ordered by `index`, not by type: 1, 3, 9.
  expect(ConfigManager.getJinJieType().map((row) => row.id)).toEqual(['c', 'a', 'e']);
});

test('what is hidden, over or too early is left out', () => {
  fill(DataFileName.ActivityData, 'id:string isHide:int', 'a 1', 'b 0', 'c ');
  // An empty `isHide` counts as not hidden.
  expect(ConfigManager.getActivitysByShow().map((row) => row.id)).toEqual(['b', 'c']);
  fill(DataFileName.HBRecycleData, 'id:string type:int openDay:int', 'a 1 10', 'b 1 ', 'c 2 ');
  const keys = (day: number) => ConfigManager.getHBRecycleByType(1, day).map((row) => row.id);
  // `openDay` is the last day on which a row is given: a is there on day 10 and gone on day 11.
  // Without a day there is no end.
  expect([keys(10), keys(11)]).toEqual([['a', 'b'], ['b']]);
  GlobalData.setPlayerValue(NET_ATT.net_level, 30);
  fill(DataFileName.QuickLinkData, 'key:string type:int openlv:int', 'a 7 1', 'b 2 30', 'c 7 30', 'd 9 31');
  const [types, links] = ConfigManager.getQuickDatas();
  // Types stand in the order in which they first occur, not sorted. Type 9 is missing altogether
  // because its only link needs level 31.
  expect(types).toEqual([7, 2]);
  expect(links.get(7)).toMatchObject([{ key: 'a' }, { key: 'c' }]);
});
