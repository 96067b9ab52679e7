/** The form for real names against the sandbox's gateway. */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Sandbox, startSandbox } from '../../../sandbox/server';
import { connectHost, until } from '../../../tests/network';
import { EditBox, host, input, KeyCode } from '../../engine';
import { click, settle, type } from '../../engine/headless';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { edition } from '../../platform/edition';
import { PlatformManager } from '../../platform/PlatformManager';
import { open, part, startWindows } from '../../ui/headless';
import { LayerManager } from '../../ui/LayerManager';
import { MsgManager } from '../../ui/messages/MsgManager';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
  // Both addresses lead to the sandbox, so the form's requests are answered by a real server and
  // not by a mock.
  edition.operator = { gateway: sandbox.url, service: sandbox.url };
  connectHost();
});
afterAll(() => sandbox.close());
beforeEach(() => {
  startWindows();
  // Spies of the previous case are removed, so each case counts its calls from zero.
  vi.restoreAllMocks();
  vi.spyOn(console, 'error').mockReturnValue();
  Object.assign(PlatformManager, { pid: 'wan360', accountId: 'a' });
});

// Each row gives what is typed, what the box keeps of the number, the messages, and whether the
// player is barred or the form is done. In '12-34 x' the dash and the space are dropped, which
// leaves '1234x'. The first two rows fail in the form itself, the third by the gateway's reply.
test.for<[name: string, id: string, stored: string, told: string[], barred: boolean, closes: boolean]>([
  ['', '1', '1', ['姓名不能为空'], false, false],
  ['张三', '', '', ['身份证号码不能为空'], false, false],
  ['张三', '12-34 x', '1234x', ['身份证号码有误'], false, false],
  ['张三', '11010119900101123X', '11010119900101123X', [], false, true],
  // Under age: the notice covers everything and stays.
  ['张三', '110101201501011230', '110101201501011230', [], true, false],
])('"%s" with "%s"', async ([name, id, stored, told, barred, closes]) => {
  let asked = 0;
  let answered = 0;
  // Taken before the spy replaces it; calling host.http inside the mock would call the mock again.
  const { http } = host;
  vi.spyOn(host, 'http').mockImplementation((request, done) => {
    asked++;
    http(request, (reply) => {
      done(reply);
      // Counted after done, so once both numbers agree, the form has handled each reply. Without a
      // request both are 0 and the wait ends at once.
      answered++;
    });
  });
  const messages = vi.spyOn(MsgManager, 'showErrorText').mockReturnValue();
  const claimed = vi.spyOn(NetClient, 'sendMsg').mockReturnValue();
  const dialog = await open('RealNameDlg');
  type(part(dialog.node, 'nameEdit').getComponent(EditBox)!, name);
  const box = part(dialog.node, 'codeEdit').getComponent(EditBox)!;
  type(box, id);
  expect(box.string).toBe(stored);
  click(part(dialog.node, 'btnSubmit'));
  await until(() => answered === asked);
  await settle();

  const windows = LayerManager.instance;
  // Escape must not close the notice, whose canEsc is false; so it is pressed before looking
  // whether the notice is open.
  windows.closeDlgByESC();
  expect(messages.mock.calls.map(([text]) => text)).toEqual(told);
  expect(windows.isOpened('NoPlayDlg')).toBe(barred);
  // Behind it nobody plays on by the keyboard.
  const heard = vi.fn();
  input.on('keydown', heard);
  input.press(KeyCode.Z, true);
  // The open notice bars input, so the key reaches no listener; in the other cases it is heard
  // once.
  expect(heard).toHaveBeenCalledTimes(barred ? 0 : 1);
  input.off('keydown', heard);
  input.blur();
  // The message goes out only after a verified answer, the same case in which the form closes.
  expect(claimed.mock.calls.map(([message]) => message)).toEqual(closes ? [MsgId.C2S_2271] : []);
});
