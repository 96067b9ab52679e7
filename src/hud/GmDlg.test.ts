/*
 * Drives the real window to check where a typed command ends up: sent to the server, handled here
 * or dropped, and what storage keeps of it. The three spies stand in for sending, showing a
 * message and opening all systems. The steps build on each other, since call counts and stored
 * texts add up through the test.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { sampleTables } from '../../tests/tables';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { EditBox, host, memoryStorage } from '../engine';
import { click } from '../engine/headless';
import { MyLog } from '../kit/MyLog';
import { NetClient } from '../net/NetClient';
import { open, part, startWindows } from '../ui/headless';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';

beforeAll(() => {
  sampleTables();
  startWindows();
  // A store in memory, so the texts checked at the end come from the commands used here.
  host.storage = memoryStorage();
});

test('what is typed is sent, or does something here, but is never run', async () => {
  const sent = vi.spyOn(NetClient, 'sendMsg').mockReturnValue(undefined as never);
  const told = vi.spyOn(MsgManager, 'showTvMsg').mockReturnValue();
  const opened = vi.spyOn(SysOpenManager.getInstance(), 'openAllSystem').mockReturnValue();
  const window = await open('GmDlg');
  const rows = ConfigManager.getAllData(DataFileName.GameData)!;
  const use = (cmd: string, text: string) => {
    const list = window.node.findBelow(List)[0]!;
    const index = rows.findIndex((row) => row.cmd === cmd);
    // Scrolled to first, as a row out of view may have no item to type into.
    list.scrollTo(index);
    const row = list.getItemByListId(index)!;
    part(row, 'txtInput').getComponent(EditBox)!.string = text;
    click(part(row, 'btnUse'));
  };
  use('level', '80');
  use('level', '');
  use('gm', 'level;5');
  // The cmd goes in front of the text, stands alone when the text is empty, and is left out for
  // 'gm'.
  expect(sent.mock.calls.map(([, values]) => values)).toEqual(
    ['level;80', 'level', 'level;5'].map((strValue) => ({ strValue })),
  );

  use('gm', 'ShowLog');
  expect(MyLog.FORCE_SHOW).toBe(true);
  // The flag is shared, so it is put back.
  MyLog.FORCE_SHOW = false;
  use('zqclienttv', '7;a,b');
  expect(told).toHaveBeenCalledWith({ id: 7, strs: ['a', 'b'] });
  use('item', 'openall,1');
  // With a comma nothing is opened, and nothing is sent either, as the count below shows.
  expect(opened).not.toHaveBeenCalled();
  use('item', 'openall');
  expect(opened).toHaveBeenCalledOnce();
  use('map', 'fun_close()');
  for (const text of ['FPS', 'release']) use('gold', text);
  // Still the three from the start: all later commands stayed here.
  expect(sent).toHaveBeenCalledTimes(3);
  // 'level' keeps the empty text of its second use, 'map' lost its entry through the fun_ prefix,
  // and 'gold' holds the later of its two texts.
  expect(['level', 'map', 'gold'].map((cmd) => host.storage.get(cmd))).toEqual(['', null, 'release']);
});
