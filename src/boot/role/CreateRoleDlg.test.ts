/** Role creation against a real game server. */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { packNames } from '../../../scripts/make/names';
import { until } from '../../../tests/network';
import { checkIn, goOnline, next, type Online } from '../../../tests/online';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { EditBox, host, KeyCode, sceneRoot } from '../../engine';
import { click, key, settle, step, type } from '../../engine/headless';
import { EventType } from '../../kit/EventType';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { edition } from '../../platform/edition';
import { PlatformManager } from '../../platform/PlatformManager';
import { open, part, startWindows, textsOn } from '../../ui/headless';
import { LayerManager } from '../../ui/LayerManager';
import type { CreateRoleDlg } from './CreateRoleDlg';

/**
 * One server runs for the whole file, so roles made in one test are still there in the next.
 * Account e can be used twice because its first test makes no role.
 */
let online: Online;
let dialog: CreateRoleDlg;
/** The last request for a role. */
let asked: { strValue: string; intValue: number; intValue2: number; strValue2: string } | null;

beforeAll(async () => {
  online = await goOnline();
  // Keeps the values of C2S_13 alone; other messages, such as the check for existing roles, leave
  // asked as it was.
  online.onSend = (id, values) => id === MsgId.C2S_13 && (asked = values);
});
afterAll(() => online.close());

beforeEach(() => {
  // The client starts afresh for each test, without a connection or a chosen role, while the
  // server and its accounts live on.
  NetClient.destroyInstance();
  // Only names.bin is served; the window draws its random names from it.
  startWindows({}, { files: (url) => (url === 'names.bin' ? packNames() : null) });
  vi.spyOn(console, 'error').mockReturnValue();
  Object.assign(PlatformManager, { pid: 'rjquick', isTenvarGame: false });
  GlobalConfig.selectedRoleId = '';
  asked = null;
});

/** Logs a new account in and opens the window. */
async function begin(account: string, server = '1'): Promise<void> {
  await checkIn(account, server);
  dialog = await open<CreateRoleDlg>('CreateRoleDlg');
}
const the = (name: string) => part(dialog.node, name);
const told = (name: string) => textsOn(the(name)).join('');
const isOpen = () => LayerManager.instance.isOpened('CreateRoleDlg');
const nameBox = () => the('inputName').getComponent(EditBox)!;

/** Sends what is in the window, and waits for the answer. */
async function create(name: string): Promise<void> {
  asked = null;
  nameBox().string = name;
  // Listens before the click, so that a quick answer cannot go by unheard.
  const answer = next(EventType.RECEIVE_MSG);
  click(the('btnStart'));
  await answer;
  step();
}

test('names that the server refuses can be changed; the window stays until there is a role', async () => {
  await begin('a');
  await create('云中客');
  expect(isOpen()).toBe(false);
  expect([GlobalConfig.isFirstLogin, GlobalConfig.selectedRoleId]).toEqual([
    true,
    online.game.account('a').roles[0]!.id,
  ]);

  // A second player on the same server: 云中客 now belongs to account a, which gives the first
  // refusal below.
  NetClient.destroyInstance();
  startWindows({}, { files: () => null });
  await begin('b');
  for (const [name, refusal] of [
    ['云中客', '角色名称重复，请重新输入名称'],
    ['敏感词', '角色名称含有敏感字符'],
    ['云.客', '角色名称含有敏感字符'],
  ]) {
    await create(name!);
    expect(told('errorTipsNode')).toBe(refusal);
    expect(nameBox().string).toBe(name);
  }
  // The space is trimmed away and counts as no name, so the hint appears and nothing is sent.
  asked = null;
  nameBox().string = ' ';
  click(the('btnStart'));
  expect([told('errorTipsNode'), asked]).toEqual(['请输入角色名', null]);
  key(KeyCode.Esc);
  LayerManager.instance.closeDlgByESC();
  expect(isOpen()).toBe(true);
  // None that chance could give to the next one.
  await create('山间来客');
  expect(isOpen()).toBe(false);
});

test('who does nothing for ten seconds gets the role that is shown', async () => {
  await begin('c');
  expect(nameBox().string).toMatch(/^[一-鿿]{2,6}$/);
  // Half a second is left of the ten, which the label shows as 01; the next second takes the
  // countdown past its end.
  step(9.5);
  expect(told('txt_time')).toBe('01秒后进入游戏');
  const { curJob, curGender } = dialog;
  const name = nameBox().string;
  step(1);
  await until(() => asked);
  // Nothing was typed or pressed, so the request carries what was drawn on opening. strValue2 is
  // empty because this server asks for no invitation.
  expect(asked).toMatchObject({ strValue: name, intValue: curJob, intValue2: curGender, strValue2: '' });
  await until(() => !isOpen());
});

test('whoever chooses takes his time', async () => {
  await begin('e');
  step(9);
  // Presses the job that is not chosen. The touch stops the countdown with a second to go, and the
  // change of job must not start it again.
  click(the('jobToggle').children[dialog.curJob === 0 ? 1 : 0]!);
  expect(the('txt_time').active).toBe(false);
  type(nameBox(), '客');
  nameBox().blur();
  step(30);
  expect(asked).toBeNull();
});

test('a server that has been open for long asks who has invited the player', async () => {
  await begin('d', '901');
  // Where an invitation is asked for no countdown runs, since the player has a code to type.
  expect(the('txt_time').active).toBe(false);
  const code = the('inputCode').getComponent(EditBox)!;
  code.string = 'nope';
  await create('远方客');
  expect(told('errorTipsNode')).toBe('邀请码不正确，请检查');
  code.string = edition.invitationCode;
  await create('远方客');
  expect(isOpen()).toBe(false);
});

test('two presses make one role, and a silent server does not block the button', async () => {
  await begin('e');
  const session = online.session();
  session.silent = true;
  // Counts what arrives: one creation from the two presses, then the check for roles and the
  // second creation, three in all.
  const received = vi.spyOn(session, 'receive');
  click(the('btnStart'));
  click(the('btnStart'));
  await until(() => received.mock.calls.length);
  // Just past the five seconds of PATIENCE, after which the button works again.
  step(5.1);
  session.silent = false;
  await create('独行客');
  await until(() => !isOpen());
  // The second press asks first whether there is one already.
  expect(received).toHaveBeenCalledTimes(3);
  expect(online.game.account('e').roles).toHaveLength(1);
});

test('who does not hear that the character was created enters with it all the same', async () => {
  await begin('g');
  const { socket } = online.session();
  // The server creates the role, but its answer does not leave while send does nothing.
  const sent = vi.spyOn(socket, 'send').mockReturnValue();
  nameBox().string = '沉默客';
  click(the('btnStart'));
  await until(() => online.game.account('g').roles.length);
  sent.mockRestore();
  step(5.1);
  // This press makes no second role: the check finds the one that exists, and the window takes its
  // id.
  await create('沉默客');
  expect(isOpen()).toBe(false);
  const [role] = online.game.account('g').roles;
  expect([GlobalConfig.isFirstLogin, GlobalConfig.selectedRoleId]).toEqual([true, role!.id]);
});

test('a server that is silent twice counts as lost', async () => {
  await begin('h');
  online.session().silent = true;
  const lost = next(EventType.SOCKET_CONNECT_ERROR);
  click(the('btnStart'));
  step(5.1);
  expect(told('errorTipsNode')).toBe('服务器没有回应，请重试');
  click(the('btnStart'));
  // The second silence in a row reports the connection as closed, which raises the awaited event.
  step(5.1);
  await lost;
});

test('a lost connection leads back to the login', async () => {
  await begin('f');
  online.session().kill();
  await next(EventType.SOCKET_CONNECT_ERROR);
  await settle();
  const popup = sceneRoot.getChild('Canvas/TopPopup')!;
  expect(textsOn(popup)).toEqual(['提示', '您已断开链接，请重新连接', '重试']);
  const reload = vi.spyOn(host, 'reload').mockReturnValue();
  // Longer than the countdown: had the loss not stopped it, a role would have been asked for,
  // which the last line rules out.
  step(20);
  click(part(popup, 'btnOk'));
  expect(reload).toHaveBeenCalledOnce();
  expect(asked).toBeNull();
});
