import { afterAll, beforeAll, expect, test } from 'vitest';
import { tables } from '../../tests/tables';
import { RichText } from '../engine';
import { startHeadless } from '../engine/headless';
import { fillRoom, rooms } from '../kit/rooms';
import { GameUtils } from './GameUtils';
import type { TemplateValues } from './GameUtils.templates';
import { GlobalData } from './player/GlobalData';

/**
 * Kept before the room is refilled, so that `afterAll` can put it back.
 */
const { getItemRichName } = rooms.items;

beforeAll(() => {
  GlobalData.startLogin();
  GlobalData.playerData.id = 'me';
  // Makes "s3" the player's own prefix: "s3.小明" below loses it, "s5.Li" keeps its own.
  GlobalData.playerData.origanlName = 's3.Jo';
  fillRoom('items', {
    // Shows the arguments in the text: ">" for a link, "?" for the owned flag, so `goodsLink`
    // gives "[1>?]" and `goodsLink2` "[1>]".
    getItemRichName: (id, asLink, owned) => `[${id}${asLink ? '>' : ''}${owned ? '?' : ''}]`,
  });
  tables({
    MonsterData: 'id | name\nstring | string\nm1 | 镇山石傀',
    CollectData: 'id | name\nstring | string\nc1 | 灵芝',
    TitleData: 'id | name\nstring | string\n7 | 一代宗师',
    MapData: 'id | name\nstring | string\n6051 | 青丘原',
    FashionData: 'id | showName\nstring | string\nf1 | 霓裳',
  });
});
afterAll(() => fillRoom('items', { getItemRichName }));

// Many rows use a form twice, the second time with a missing or unknown value, which mostly leaves
// nothing behind. A 0 is not missing: it arrives as the text "0", so `gongshaTitle` still finds
// its title.
test.each<[template: string | null, values: TemplateValues | null, text: string]>([
  ['欢迎p{0}加入', ['小明'], '欢迎小明加入'],
  ['欢迎p{0}加入', null, '欢迎p{0}加入'],
  [null, ['小明'], ''],
  ['p{0}p{3}p{1}', [0, 'b'], '0b'],
  ['player{p{0}}胜player{p{0}}，playerLink{p{1}}', ['s3.小明', 's5.Li'], '小明胜小明，s5.Li'],
  ['pubAttack与pubAttack', [], '攻击与pubAttack'],
  ['lingtu{p{0}}lingtu{p{1}}', [1, 99], '楼兰城'],
  ['hanghui{p{0}}的hanghuiTitle{p{1}}hanghuiTitle{p{2}}', ['凌霄阁', 1, 0], '凌霄阁的会长'],
  ['gongshaTitle{p{0}}gongshaTitle{p{1}}', [0], '青岳霸主'],
  ['monster{p{0}}、monster{p{1}}monster{p{2}}', ['m1', 'c1', 'x'], '镇山石傀、灵芝'],
  ['chenghao{p{0}}chenghao{p{1}}', [7, '新人'], '一代宗师新人'],
  ['scene{p{0}}point{p{1}}', ['6051', '120~45'], '青丘原[120,45]'],
  ['shizhuang{p{0}}shizhuang{p{1}}zslv{p{2}}转', ['f1', 'x', 3], '霓裳3转'],
  ['goodsName{p{0}}', ['null'], '无'],
  ['goodsName{p{0}}', ['1001~2;1002;'], '[1001]*2、[1002]'],
  ['goodsName{p{0}}', ['%[1001~2,1002]'], '[1001]*2、[1002]'],
  ['goodsLink{p{0}}goodsLink2{p{0}}goodsList{p{1}}', ['1', '2;3'], '[1>?][1>][2>]、[3>]'],
  ['time2{p{0}}time2{p{1}}', [7_200_000], '02时00秒'],
  // What was inserted is filled by the later forms.
  ['zslv{p{0}}', ['p{1}', '!'], '!'],
])('%j with %j reads %j', (template, values, text) => {
  expect(GameUtils.parseText(template, values)).toBe(text);
});

const link = '<on click=\'_onRichClick\' param=\'["open","VipDlg"]\'>x</on>';

// Each name resembles something with a meaning here: a tag, a place, an entity, a word that is
// replaced, or the marker under which a name waits.
test.each(["<on click='a'>x</on>", 'p{1}', 'a"b\'c&lt;', 'pubAttack', '<color=#ff0000>', '\ue0001\ue001'])(
  'the name %j prints as written',
  (name) => {
    // The text goes through the real rich text parser, because the escapes in the string itself
    // would differ from the name; the runs hold what is drawn.
    const text = startHeadless().addComponent(RichText);
    text.string = GameUtils.parseText('player{p{0}}/p{1}/hanghui{p{0}}', [name, '!']);
    expect(text.runs.map((run) => run.text).join('')).toBe(`${name}/!/${name}`);
  },
);

test('a plain value keeps its colours and brings no link, not even in pieces', () => {
  const read = (...values: string[]) => GameUtils.parseText('p{0}p{1}', values);
  expect(read('<color=#ff0000>红</color><br/>')).toBe('<color=#ff0000>红</color><br/>');
  expect(read('<凌霄>', '<Lee>')).toBe('&lt;凌霄>&lt;Lee>');
  expect(read(link)).not.toMatch(/<on/i);
  expect(read('</On>', '< on click=x>')).toBe('&lt;/On>&lt; on click=x>');
  // Each value is escaped by itself, so the "<" is already harmless text when the two halves meet.
  expect(read('<o', 'n click=x>')).toBe('&lt;on click=x>');
});
