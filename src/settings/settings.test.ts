/** The windows of the settings, on the sandbox: what they change there is asked for anew. */
import { expect, test } from 'vitest';
import { startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { LoadingUI } from '../boot/LoadingUI';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { sceneRoot, Toggle } from '../engine';
import { click, settle } from '../engine/headless';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { open, part } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { pickRule, switchDrops } from './dropRules';
import { chosenMaps } from './hangupMaps';
import { SetManager } from './SetManager';
import { UserConfigConst as keys } from './UserConfigConst';

// One session runs through the whole test, and each part builds on the one before: the map that
// claiming chooses is the one the server must know later, that stands in the way of a second and
// that is cleared at the end.
test('settings reach the server and come back; hang-up maps are neither lost with the window nor kept when cleared', async () => {
  const sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  // The loading screen takes every click.
  await until(() => me() && !sceneRoot.findBelow(LoadingUI).length, step);
  // Sends a request without a body and steps the client until the answer is there. Each call has
  // its own reply, so an earlier answer cannot pass for the new one.
  const ask = async (id: number): Promise<any> => {
    let reply: unknown = null;
    NetClient.ask(id, null, (answer) => {
      reply = answer;
    });
    await until(() => reply, step);
    return reply;
  };

  // Time that is claimed without a map would be lost.
  const settings = await open('SettingsDlg', '1');
  settings.showSubView('AutoHangUpView', settings.node);
  await settle();
  click(part(settings.node, 'btnGet'));
  // The claim has gone through once this number is 0; only then is the chosen map looked at.
  await until(() => GlobalData.playerData.getNetNumber(NET_ATT.guajiTimeLingQu) === 0, step);
  expect(chosenMaps()).toEqual(['1001']);

  settings.hideSubView('AutoHangUpView');
  SetManager.setConfig(keys.useHpDrugVPT, 35);
  click(part(settings.node, 'drug1'));
  // The class is switched off as a whole and then one item of it on, so the reply must hold
  // typevalue 1 for class 103 and a nonzero intValue for 243001 alone.
  switchDrops(pickRule, { name: '', classify: 103 }, false);
  switchDrops(pickRule, { name: '', classify: 103, itemId: '243001' }, true);
  LayerManager.instance.closeDlg('SettingsDlg');
  const kept = await ask(MsgId.C2S_292);
  const sent = (key: string) => kept.other.find((entry: any) => entry.strValue === key)?.intValue;
  expect([kept.map, sent('AutoDrugHp'), sent('AutoDrug210002'), sent('AutoDrug210001')]).toEqual([
    '1001',
    35,
    0,
    1,
  ]);
  const rules = (await ask(MsgId.C2S_294)).itemList.find(({ type }: any) => type === 103);
  expect(rules.typevalue).toBe(1);
  expect(rules.itemList.filter((item: any) => item.intValue).map((item: any) => item.strValue2)).toEqual([
    '243001',
  ]);

  const maps = await open('AutoMapSetDlg');
  const second = maps.node.findBelow(Toggle)[1]!;
  click(second.node);
  // One map is chosen already, and whyNoMap asks for SponsorRank.king before a second. The toggle
  // must go back and the choice stay as it was.
  expect([second.isChecked, chosenMaps()]).toEqual([false, ['1001']]);
  click(part(maps.node, 'btnClear'));
  // Asked of the server, which proves that clearing was sent and not merely shown in the window.
  expect((await ask(MsgId.C2S_292)).map).toBe('');
  await sandbox.close();
});
