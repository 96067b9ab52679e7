/*
 * Runs showTisheng against a small table, once to list a prompt and once to take it away.
 */
import { beforeEach, expect, test } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { GlobalData } from '../data/player/GlobalData';
import { TishengManager } from './TishengManager';

beforeEach(() => {
  GlobalData.startLogin();
  ConfigManager._dataMap = null;
  tables({
    TiShengData: `
      id     | name   | cmd            | index  | minLv  | maxLv
      string | string | array,         | number | number | number
      mount  | 坐骑   | open,BagDlg    | 2      | 50     | 60
      gem    | 宝石   |                |        | 1      | 99`,
  });
  TishengManager.instance.init();
});

// Both ends of the range count: mount is listed at 50 and at 60, not at 49 or 61. For gem the
// table has no command, so the caller's is used, but the missing index becomes 0 and not the
// caller's 7.
test.each<[id: string, level: number, listed: string | null]>([
  ['mount', 49, null],
  ['mount', 50, '坐骑 open,BagDlg 2'],
  ['mount', 60, '坐骑 open,BagDlg 2'],
  ['mount', 61, null],
  ['gem', 50, '宝石 open,RoleDlg 0'],
  // Without a row the caller's own words count.
  ['other', 50, '名 open,RoleDlg 7'],
])('"%s" at level %i: %s', (id, level, listed) => {
  GlobalData.setPlayerValue(NET_ATT.net_level, level);
  TishengManager.showTisheng(id, true, ['open', 'RoleDlg'], '名', 7);
  const prompt = TishengManager.instance.tishengMap.get(id);
  expect(prompt ? `${prompt.title} ${prompt.cmd} ${prompt.index}` : null).toBe(listed);
  // Hiding must also work for an id that was not listed.
  TishengManager.showTisheng(id, false);
  expect(TishengManager.instance.tishengMap.size).toBe(0);
});
