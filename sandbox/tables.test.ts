import { beforeAll, expect, test } from 'vitest';
import { ConfigManager } from '#src/data/config/ConfigManager';
import { DataFileName } from '#src/data/config/DataFileName';
import { itemRow } from '#src/data/itemRows';
import { SoundName } from '#src/settings/AudioManager';
import { windowRows } from '#src/ui/windows/index';
import { SOUNDS } from '../scripts/make/sounds';
import { sampleTables } from '../tests/tables';
import icons, { things } from './content/icons';
import { align, compute, joined, table } from './tables';

beforeAll(sampleTables);

const all = <T extends DataFileName>(name: T) => ConfigManager.getAllData(name)!;

test('columns that are the same in all rows may stand above them', () => {
  const text = '+ c | int | 7\n+ d | string |\na | b\nint | int\n1 | 2\n3\n';
  expect(table(text)).toBe('a`b`c`d\r\nint`int`int`string\r\n1`2`7`\r\n3``7`\r\n');
  expect(() => table('a | b\n1 | 2 | 3\n')).toThrow('1 | 2 | 3');
});

test('a table may be computed, and texts are aligned without a change to what they say', () => {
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
  expect(align('甲 | b\nabc |')).toBe('甲  | b\nabc |');
});

test('features add rows in files of their own', () => {
  const texts = ['a | b\nint | string\n1 | x\n', 'b | c | a\nstring | int | int\ny | 5 | 2\n'].map(table);
  expect(joined(texts)).toBe('a`b`c\r\nint`string`int\r\n1`x`\r\n2`y`5\r\n');
  expect(() => joined([...texts, table('a\nint\n2\n')])).toThrow('"2" stands there twice');
});

test('every table is one that the game asks for', () => {
  const known: readonly string[] = Object.values(DataFileName);
  expect([...ConfigManager._dataMap!.keys()].filter((file) => !known.includes(file))).toEqual([]);
});

test('whatever can be used does something', () => {
  const idle = all(DataFileName.Item).filter(
    ({ canUse, openType, useAttr }) => canUse !== 0 && !openType?.length && !useAttr?.length,
  );
  expect(idle.map(({ name }) => name)).toEqual([]);
});

test('no row names something that there is not', () => {
  const missing = new Set<string>();
  const need = (kind: string, id: string | undefined, there: unknown) => {
    if (id && !there) missing.add(`${kind} ${id}`);
  };
  const item = (id?: string) => need('item', id, id && itemRow(id));
  const map = (id?: string) => need('map', id, id && ConfigManager.getData(DataFileName.MapData, id));
  const npc = (id?: string) => need('npc', id, id && ConfigManager.getData(DataFileName.Npc, id));
  const message = (id: string) => need('message', id, ConfigManager.getData(DataFileName.ErrorData, id));
  const sound = (name?: string) =>
    need(
      'sound',
      name,
      SOUNDS.some((one) => `${one}.mp3` === name),
    );
  const command = (cmd: readonly string[] | null) => {
    const [name, target] = cmd ?? [];
    if (name === 'open' || name === 'show') need('window', target, windowRows.has(target!));
    if (name === 'npc') npc(target);
    if (name === 'flynpc')
      need('flight to', target, ConfigManager.getData(DataFileName.Npc, target!)?.transferId);
  };

  for (const row of [...all(DataFileName.Item), ...all(DataFileName.Equip)]) {
    need('icon', row.iconId, row.iconId in things.pictures);
  }
  for (const { openType } of all(DataFileName.Item)) command(openType);
  for (const row of all(DataFileName.SkillData)) {
    need('icon', row.skillImg, icons['images/skillicon/:name.png']({ name: `${row.skillImg}f` }));
    for (const name of row.sound ?? []) sound(name);
  }
  for (const row of all(DataFileName.MapData)) sound(row.bgsound);
  for (const name of Object.values(SoundName)) if (!/walk|run/.test(name)) sound(name);
  for (const row of all(DataFileName.ShopData)) item(row.itemId);
  for (const row of all(DataFileName.ItemUseData)) item(row.id);
  for (const row of all(DataFileName.FashionData)) item(row.itemid);
  for (const row of all(DataFileName.ComposeData)) {
    for (const id of [row.id, ...row.item1!.map(([one]) => one!)]) item(id);
  }
  for (const row of all(DataFileName.DecomposeData)) {
    for (const id of [row.id, ...row.item!.map(([one]) => one!)]) item(id);
  }
  for (const row of all(DataFileName.EquipJinJieData)) {
    for (const id of [row.taregtEquip, row.needEquips![0]!, row.needItems![0]!]) item(id);
  }
  for (const row of all(DataFileName.GemData))
    for (const id of [row.gemId, ...(row.needItem ?? [])]) item(id);
  for (const row of all(DataFileName.RecycleData)) {
    need(
      'category',
      String(row.recyleType),
      ConfigManager.getData(DataFileName.RecycleTypeData, `${row.recyleType}`),
    );
    item(row.id);
  }
  for (const row of all(DataFileName.HelpData)) {
    item(row.showId);
    for (const way of [row.getWay1, row.getWay2]) command(way?.[1] ?? null);
  }
  for (const row of all(DataFileName.MonsterData)) {
    map(row.mapId);
    for (const [id] of row.rewards ?? []) item(id);
  }
  for (const row of [...all(DataFileName.Npc), ...all(DataFileName.CollectData)]) map(row.mapId);
  for (const row of all(DataFileName.MapPublicData)) map(row.id);
  for (const row of all(DataFileName.Task)) {
    for (const cmd of [row.docmd, row.commitcmd]) command(cmd);
    for (const [ids] of row.finishResultPars ?? [])
      for (const id of ids.split('#')) if (id.length > 4) item(id);
  }
  for (const row of all(DataFileName.MapAreaEventsData)) message(row.enterPars);
  for (const row of [...all(DataFileName.FamilyActiveCfg), ...all(DataFileName.TiShengData)])
    command(row.cmd);
  for (const row of all(DataFileName.ActivityData)) command(row.npcId);
  for (const row of all(DataFileName.EveryDayTargetData)) command(row.cmd.split(','));
  for (const row of all(DataFileName.MsgData)) command(row.exlinkPar?.split(',') ?? null);
  for (const row of all(DataFileName.SystemOpenData)) {
    command(row.cmd);
    message(row.desc);
    need('parent', row.parentId, ConfigManager.getData(DataFileName.SystemOpenData, row.parentId));
    if (row.aid === 0) need('icon', row.btnId, icons['images/iconactivity/:name.png']({ name: row.btnId }));
  }
  expect([...missing]).toEqual([]);
});

test('no two things look alike: a picture in the same frame says what something is', () => {
  const looks = new Map<string, string[]>();
  for (const { name, iconId, quality } of ConfigManager.getAllData(DataFileName.Item)!)
    looks.set(`${iconId} ${quality}`, [...(looks.get(`${iconId} ${quality}`) ?? []), name]);
  expect([...looks.values()].filter((names) => names.length > 1)).toEqual([]);
});
