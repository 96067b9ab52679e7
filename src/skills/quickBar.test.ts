/*
 * Plays logins and slot changes against the quick bar and compares two views of it: what the
 * player's data holds, and what was last sent out. The send function is replaced by one that
 * decodes each request and writes its slots into `kept`, so nothing needs a connection. Each test
 * starts with `enter`, which builds the login data, and then reads `shown()` and `kept`.
 */
import { beforeEach, expect, test } from 'vitest';
import { tables } from '../../tests/tables';
import { CellType } from '../data/const/quickBar';
import { GlobalData } from '../data/player/GlobalData';
import { startHeadless } from '../engine/headless';
import { MessageProto } from '../net/MessageProto';
import { create, decode } from '../net/message';
import { LoginRes2, SkillMsg } from '../net/proto/messages';
import { SocketManager } from '../net/SocketManager';
import { SetManager } from '../settings/SetManager';
import { QuickBarManager as bar } from './QuickBarManager';
import { SkillManager } from './SkillManager';

const { ITEM_CELL: ITEM, SKILL_CELL: SKILL } = CellType;
type Stored = readonly [slot: number, type: CellType, id: string];

/** The bar as the server got it last: "slot:id". */
let kept = '';

/**
 * The skills must be known before the bar is built, because building it drops what was not learnt.
 * `kept` is emptied just before, so afterwards it holds what the building itself sent, or stays
 * empty.
 */
function enter(stored: readonly Stored[], skills = ['10000', '10010', '10020', '10030']): void {
  GlobalData.startLogin();
  const player = GlobalData.playerData;
  player.id = 'me';
  player.playerDataPre = create(LoginRes2, {
    quickBarList: stored.map(([intValue2, intValue, strValue]) => ({ intValue, intValue2, strValue })),
  });
  SkillManager.initSkill(skills.map((id) => create(SkillMsg, { id: `${id}001` })));
  kept = '';
  bar.initQuickBarList();
}
const shown = () =>
  GlobalData.playerData.quickBarList.flatMap((entry, i) => (entry ? `${i}:${entry.id}` : [])).join(' ');

beforeEach(() => {
  startHeadless();
  MessageProto.init();
  SocketManager.instance.sendPbMsg = (id, body) => {
    const { list } = decode(MessageProto.reqProtoMap.get(id)!, body!, id) as any;
    // A slot whose id is empty is left out, so the text compares directly with `shown()`.
    kept = list
      .flatMap((entry: any) => (entry.strValue ? `${entry.intValue2}:${entry.strValue}` : []))
      .join(' ');
    return true;
  };
  tables({
    SkillData: `key | id | lv | vocation | type | pos
      string | string | number | number | number | number
      ${['10000', '10010', '10020', '10030'].map((id, i) => `${id}001 | ${id} | 1 | 0 | ${id === '10030' ? 1 : 0} | ${i}`).join('\n')}`,
  });
});

test('a login brings its own bar: without what was not learnt, with the usual attack and the usual items', () => {
  enter([
    [1, SKILL, '10010'],
    [1, SKILL, '10020'],
    [2, SKILL, '12345'],
    [3, SKILL, '14001'],
    [10, SKILL, '10020'],
  ]);
  // Slot 1 was stored twice and the first entry wins; 12345 is gone, while 14001 stays although it
  // is not among the learnt skills.
  expect(shown()).toBe('0:10000 1:10010 3:14001 9:220601 10:10020 11:210001');
  expect(kept).toBe(shown());
  enter([
    [5, SKILL, '10000'],
    [13, ITEM, '210005'],
  ]);
  // This bar already has its attack in slot 5 and an item in 13, so nothing is added, nothing is
  // sent, and no slot of the earlier login remains.
  expect([shown(), kept]).toEqual(['5:10000 13:210005', '']);
});

test('after a change of the job the new skills find free slots, once', () => {
  SetManager.setConfig('meisZhuanzhi', 1);
  enter([[0, ITEM, '210001']]);
  // Slot 0 is taken, so the skills start at 1. 10030, the one row with type 1, gets no slot.
  expect([shown(), kept]).toEqual(['0:210001 1:10000 2:10010 3:10020', shown()]);
  expect(SetManager.isOn('meisZhuanzhi')).toBe(false);
});

test('a thing lies in one slot only, and slots change places', () => {
  enter([
    [0, SKILL, '10000'],
    [2, SKILL, '10010'],
    [9, ITEM, '210001'],
  ]);
  bar.put(4, { type: SKILL, id: '10010' });
  expect(kept).toBe('0:10000 4:10010 9:210001');
  bar.swap(4, 0);
  bar.swap(0, 1);
  expect(kept).toBe('1:10010 4:10000 9:210001');
  bar.clear(9);
  expect([kept, shown()]).toEqual(['1:10010 4:10000', kept]);
  bar.fill(2, 3, [{ type: SKILL, id: '10010' }]);
  // 10010 moved from slot 1 to 2, and slot 4 lost 10000: the call rewrites the three slots 2, 3
  // and 4.
  expect(kept).toBe('2:10010');
});

test('the server never hears of a skill that only stands in for another', () => {
  enter([
    [0, SKILL, '10000'],
    [1, SKILL, '10010'],
    [9, ITEM, '210001'],
  ]);
  bar.standIn({ skillId: 10010, skill2Id: 10990 });
  bar.swap(1, 3);
  expect([shown(), kept]).toEqual(['0:10000 3:10990 9:210001', '0:10000 3:10010 9:210001']);
  bar.standIn({ skillId: 10990, skill2Id: 10010 });
  expect(shown()).toBe(kept);
});
