import { type AddressInfo, createServer } from 'node:net';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { monsterPath, movement } from '../../sandbox/codec';
import type { Replies } from '../../sandbox/game';
import { sendAcross } from '../../sandbox/game/crossing';
import { Refusal } from '../../sandbox/Refusal';
import { until } from '../../tests/network';
import { checkIn, goOnline, login, next, type Online, pass } from '../../tests/online';
import type { Actor } from '../data/attr/Actor';
import { NET_ATT } from '../data/attr/NetAtt';
import { ENTER_GAME_CONTAINERS } from '../data/const/items';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { Button, errors, host, Node } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { type EventKey, EventType } from '../kit/EventType';
import { fillRoom, rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { PlatformManager } from '../platform/PlatformManager';
import { type Mover, walkAlong } from './movement';
import { CloseReason, NetClient } from './NetClient';
import { registerHandlers } from './netFun';
import { MsgId } from './proto/MsgId';
import { SocketManager } from './SocketManager';
import { mustWait } from './underWay';
import { WaitingRequests } from './WaitingRequests';

let online: Online;
/** What happened, in order. */
let journal: string[] = [];
const events = EventCenter.instance;

beforeAll(async () => {
  errors.throwing = true;
  online = await goOnline();
  fillRoom('world', {
    doEnterMap: (mapId, x, y) => {
      journal.push(`map ${mapId} ${x},${y}`);
      GlobalData.playerData.curMapId = mapId;
      GlobalConfig.IS_IN_GAME = true;
    },
  });
  fillRoom('messages', { showErrorByCode: (code, values) => journal.push(`error ${code} ${values ?? ''}`) });
  registerHandlers({ 318: (code) => journal.push(`handler ${code}`) });
});
afterAll(() => online.close());

beforeEach(() => {
  journal = [];
  GlobalConfig.IS_IN_GAME = false;
  online.onSend = () => {};
});
afterEach(() => {
  NetClient.destroyInstance();
  events.targetOff(journal);
  PlatformManager.pid = 'mmo';
  vi.restoreAllMocks();
});

function note(event: EventKey, line = String(event)): void {
  events.on(event, () => journal.push(line), journal);
}

describe('login', () => {
  test('a newcomer creates a character and enters the game with it', async () => {
    expect(await checkIn('new')).toEqual([]);
    online.onSend = (id, values) => journal.push(`${id} ${values ? Object.values(values)[0] : ''}`.trim());
    events.on(EventType.RECEIVE_MSG, (id) => journal.push(`got ${id}`), journal);
    note(EventType.INIT_MANAGER);
    note(EventType.ENTER_GAME);
    await login('new', '甲');
    const containers = ENTER_GAME_CONTAINERS.map((container) => `310 ${container}`);
    expect(containers).toHaveLength(20);
    // biome-ignore format: what came together
    expect(journal).toEqual([
      '1 new', 'got 1', '13 0', 'got 13', `2 ${GlobalData.selfId}`, 'got 3', 'got 4', 'got 5',
      'INIT_MANAGER', 'map 1001 50,50', ...containers, '2206', 'ENTER_GAME', 'got 2',
      ...containers.map(() => 'got 310'),
      'got 2206',
    ]);
    expect(GlobalData.selfName).toBe('甲');
    expect(GlobalData.getPlayerValue(NET_ATT.net_hp)).toBe(online.session().role.maxHp);
    const { selfId } = GlobalData;
    expect(await checkIn('new')).toEqual([selfId]);
  });

  test('the next character finds nothing of the one before', async () => {
    const state = () => ({
      record: { ...GlobalData.playerData },
      attributes: Object.values(NET_ATT).map((id) => GlobalData.getPlayerValue(id)),
    });
    await login('plain');
    // What the server begins with a character's first day stands in its records from now on.
    await login('plain');
    const before = state();
    await login('rich');
    const { main, growth, appearance } = online.session().role;
    main.chengHao.push({ strValue: 'title', strValue2: '', intValue: 1, intValue2: 0 });
    main.shizhuangs.push({ strValue: 'dress', strValue2: '0' });
    main.bpId = 'guild';
    growth.tujianInfo.push({ id: 'card', lv: 3, slv: 2 });
    growth.hongBaoHuiShou.push({ strValue: '7', intValue: 0 });
    appearance.chibangStar = 9;
    await login('rich');
    expect(GlobalData.playerData).toMatchObject({ hasGuild: true, wingStar: 9 });
    expect(GlobalData.playerData.tuJianData.size).toBe(1);
    await login('plain');
    expect(state()).toEqual(before);
  });

  test('who is sent on while his first map loads gets to where the server has him', async () => {
    await login('sent');
    GlobalData.player = {} as Actor;
    GlobalConfig.IS_IN_GAME = false;
    online.session().push(MsgId.S2C_188, { mapId: '1002', x: 7, y: 8 });
    await until(() => journal.at(-1) === 'map 1002 7,8');
  });

  test('a refusal leaves the record alone and is told', async () => {
    await checkIn('refused');
    const record = GlobalData.playerData;
    NetClient.sendMsg(MsgId.C2S_2, { strValue: 'nobody' });
    expect(await next(EventType.LOGIN_INIT_RESP)).toEqual([-1, null]);
    expect(GlobalData.playerData).toBe(record);
  });

  test('the log names no account, token, address or character', async () => {
    const lines: unknown[] = [];
    for (const way of ['log', 'error'] as const) {
      vi.spyOn(console, way).mockImplementation((...values) => void lines.push(...values));
    }
    host.platform.debug = true;
    await login('secret1', 'secret2');
    pass(3.1);
    await until(() => SvrTimeUtils.pingTime >= 0);
    host.platform.debug = false;
    const log = JSON.stringify(lines);
    expect(log).toContain('发送报文：');
    expect(log).not.toMatch(/secret|token|127\.0/);
  });
});

describe('answers', () => {
  test('error text, then callback, then handler or event, then the receipt', async () => {
    await login('order');
    const refuse = () => {
      throw new Refusal(-5, { errorNum: 77, param: ['甲'] });
    };
    Object.assign(online.game.replies, { 318: () => ({}), 17: () => ({}), 111: refuse });
    const push = (line: string) => journal.push(line);
    events.on(MsgId.S2C_318, () => push('event'), journal);
    events.on(
      MsgId.S2C_17,
      (code, reply, error) => push(`event ${code} ${reply?.list.length} ${error}`),
      journal,
    );
    events.on(
      MsgId.S2C_111,
      (code, reply, error) => push(`event ${code} ${reply} ${error?.errorNum}`),
      journal,
    );
    events.on(EventType.RECEIVE_MSG, (id) => push(`got ${id}`), journal);
    journal.length = 0;

    online.session().pushError(MsgId.S2C_17, 5);
    await until(() => journal.includes('got 17'));
    NetClient.sendMsgCallBack(
      MsgId.C2S_318,
      null,
      (word, reply, code) => push(`${word} ${!!reply} ${code}`),
      'a',
    );
    NetClient.sendMsgCallBack(MsgId.C2S_17, null, (reply, code) => push(`b ${reply?.list.length} ${code}`));
    NetClient.sendMsg(MsgId.C2S_17);
    NetClient.sendMsgCallBack(MsgId.C2S_111, {}, (reply, code) => push(`c ${reply} ${code}`));
    await until(() => journal.length >= 15);
    // biome-ignore format: a line for each answer
    expect(journal).toEqual([
      'error 5 ', 'event 5 undefined null', 'got 17',
      'a true 0', 'handler 0', 'got 318',
      'b 0 0', 'event 0 0 null', 'got 17',
      'event 0 0 null', 'got 17',
      'error 77 甲', 'c null -5', 'event -5 null 77', 'got 111',
    ]);
  });

  test('serials fit their field and pass over those that are still out', () => {
    const waiting = new WaitingRequests();
    const first = () => {};
    expect([waiting.add(1, first), waiting.add(1, first)]).toEqual([101, 102]);
    waiting.take(2, 101);
    waiting.take(1, 101);
    let last = 0;
    for (let i = 103; i <= 65_535; i++) {
      last = waiting.add(1, () => {});
      waiting.take(1, last);
    }
    expect(last).toBe(65_535);
    expect([waiting.add(1, () => {}), waiting.add(1, () => {})]).toEqual([101, 103]);
    expect(waiting.take(1, 102)).toBe(first);
  });

  test('a mistake on their way stops neither what follows nor the next ones', async () => {
    await login('clumsy');
    const fail = () => {
      throw new Error('oh');
    };
    const told = vi.spyOn(errors, 'log').mockReturnValue();
    errors.throwing = false;
    vi.spyOn(rooms.messages, 'showErrorByCode').mockImplementation(fail);
    vi.spyOn(rooms.world, 'getMover').mockReturnValue({ notifyWalk: fail } as unknown as Mover);
    const { socket } = online.session();
    socket.send(movement(184, '甲', { dir: 2, x: 3, y: 4, mode: 0 }));
    online.session().pushError(MsgId.S2C_17, 5);
    expect(await next(MsgId.C2S_17)).toEqual([5, null, null]);
    expect(told).toHaveBeenCalledTimes(2);
    errors.throwing = true;
  });

  test('movements go to the actor and no further', async () => {
    await login('mover');
    const order =
      (name: string) =>
      (...values: number[]) =>
        journal.push(`${name} ${values}`);
    const orders = [
      'notifyWalk',
      'notifyRun',
      'notifyStopMove',
      'recorrectPos',
      'cancleMoving',
      'addWalkPath',
    ];
    const mover = Object.fromEntries([...orders, 'doWalk'].map((name) => [name, order(name)]));
    const actors: Record<string, object> = { 甲: { type: 101 }, pet: { type: 111 }, wolf: { type: 102 } };
    fillRoom('world', {
      getMover: (id) => actors[id] && ({ logicX: 3, logicY: 4, ...actors[id], ...mover } as unknown as Mover),
    });
    const { socket } = online.session();
    const step = { dir: 2, x: 3, y: 4 };
    journal.length = 0;
    for (const [actor, id, mode] of [
      ['甲', 184, 0],
      ['甲', 184, 1],
      ['甲', 184, 2],
      ['甲', 185],
      ['nobody', 184, 0],
      ['pet', 218, 0],
    ] as const) {
      socket.send(movement(id, actor, { ...step, mode }));
    }
    // There is no such direction: it goes where it is told to, to the right.
    socket.send(movement(184, '甲', { dir: 9, x: 5, y: 4, mode: 0 }));
    socket.send(movement(218, 'pet', { dir: 0, x: 3, y: 9, mode: 2 }));
    socket.send(
      monsterPath('wolf', [
        [5, 5],
        [7, 3],
        [7, 9],
      ]),
    );
    await until(() => journal.includes('doWalk '));
    const far = 2_000_000_000;
    walkAlong(mover as unknown as Mover, [step, { x: far, y: 4 }]);
    expect(journal).toEqual([
      'notifyWalk 2,3,4',
      'notifyRun 2,3,4',
      'notifyStopMove 3,4',
      'recorrectPos 2,3,4',
      'notifyWalk 2,5,4',
      'notifyStopMove 3,9',
      'cancleMoving ',
      'notifyStopMove 5,5',
      'addWalkPath 1,2',
      'addWalkPath 4,6',
      'doWalk ',
    ]);
  });
});

describe('connection', () => {
  test('the heartbeat tells how long an answer takes', async () => {
    await login('ping');
    const sent: number[] = [];
    online.onSend = (id) => sent.push(id);
    SvrTimeUtils.pingTime = -1;
    pass(3.1);
    await until(() => SvrTimeUtils.pingTime >= 0);
    pass(6);
    expect(sent).toEqual([MsgId.C2S_6, MsgId.C2S_6, MsgId.C2S_6]);
  });

  test('also on a line so slow that the next one leaves before', async () => {
    await login('slow');
    const refuse = () => {
      throw new Refusal(1);
    };
    vi.spyOn(online.game.replies as Required<Replies>, MsgId.C2S_6)
      .mockReturnValueOnce({ intValue: 0 })
      .mockImplementation(refuse);
    SvrTimeUtils.pingTime = -1;
    pass(6.1);
    await until(() => SvrTimeUtils.pingTime >= 0);
  });

  test('a line that stands but is silent counts as lost after 30 seconds of play', async () => {
    await login('deaf');
    const session = online.session();
    const beat = async () => {
      pass(27);
      await until(() => session.silent || SvrTimeUtils.pingTime >= 0);
    };
    SvrTimeUtils.pingTime = -1;
    await beat();
    session.silent = true;
    await beat();
    expect(NetClient.socketIsConnect()).toBe(true);
    const ended = next(EventType.SOCKET_CONNECT_ERROR);
    pass(6.1);
    expect(await ended).toEqual([CloseReason.lost]);
    // While a role is being created, for instance.
    await checkIn('deaf');
    GlobalConfig.IS_IN_GAME = false;
    online.session().silent = true;
    pass(60);
    expect(NetClient.socketIsConnect()).toBe(true);
  });

  test('while the server is silent nobody pays a second time: it may still do all it was asked', async () => {
    await login('frozen');
    online.session().silent = true;
    const button = new Node('buy').addComponent(Button);
    const values = { intValue: 1 };
    NetClient.ask(MsgId.C2S_310, values, () => {}, button);
    NetClient.sendOnce(MsgId.C2S_310, values, () => {});
    pass(20);
    expect([button.resting, mustWait(MsgId.C2S_310, values)]).toEqual([true, true]);
    online.session().silent = false;
    pass(3);
    await until(
      () => !button.resting,
      () => pass(0.1),
    );
    expect(mustWait(MsgId.C2S_310, values)).toBe(false);
  });

  test('two windows that ask for the same before its answer has come pay once, and both hear of it', async () => {
    await login('hasty');
    const sent: number[] = [];
    online.onSend = (id) => sent.push(id);
    const told = vi.fn();
    const press = () =>
      NetClient.ask(MsgId.C2S_310, { intValue: 1 }, told, new Node('buy').addComponent(Button));
    press();
    press();
    await until(() => told.mock.calls.length === 2);
    expect(sent).toEqual([MsgId.C2S_310]);
    press();
    expect(sent).toHaveLength(2);
  });

  test('logged in elsewhere ends it with reason 2', async () => {
    await login('twice');
    const ended = next(EventType.SOCKET_CONNECT_ERROR);
    const elsewhere = online.session();
    elsewhere.pushError(MsgId.S2C_7, 0);
    elsewhere.pushError(MsgId.S2C_7, 1);
    expect(await ended).toEqual([CloseReason.loggedInElsewhere]);
    expect(NetClient.socketIsConnect()).toBe(false);
    expect(TimeManager.count).toBe(0);
  });

  test('a lost line ends it with reason 0, an address that is none too', async () => {
    await login('lost');
    online.session().kill();
    expect(await next(EventType.SOCKET_CONNECT_ERROR)).toEqual([CloseReason.lost]);
    vi.spyOn(console, 'error').mockReturnValue();
    for (const address of ['127.0.0.1:1', '']) {
      NetClient.getInstance().connect(address);
      expect(await next(EventType.SOCKET_CONNECT_ERROR)).toEqual([CloseReason.lost]);
    }
  });

  test('a server that never answers ends it with reason 3', async () => {
    const mute = createServer().listen(0, '127.0.0.1');
    await until(() => mute.listening);
    const { port } = mute.address() as AddressInfo;
    NetClient.getInstance().connect(`127.0.0.1:${port}`);
    const ended = next(EventType.SOCKET_CONNECT_ERROR);
    pass(4.9);
    expect(TimeManager.count).toBe(1);
    pass(0.2);
    expect(await ended).toEqual([CloseReason.timeOut]);
    mute.close();
  });
});

describe('maps of several servers', () => {
  const across = () => {
    const { port } = new URL(online.url);
    sendAcross(online.session(), '127.0.0.1', Number(port));
  };

  test('are visited over a second connection, which takes all but local requests', async () => {
    await login('visitor');
    const home = online.session();
    SocketManager.instance.regesitKuaFuMsgIds('13;;17');
    home.role.main.mapId = '2001';
    journal = [];
    across();
    await until(() => journal.includes('map 2001 50,50'));
    expect(NetClient.isKuaFu()).toBe(true);
    const there = online.session();
    expect(there).not.toBe(home);

    const received: string[] = [];
    vi.spyOn(home, 'receive').mockImplementation((frame) => void received.push(`home ${frame[4]}`));
    vi.spyOn(there, 'receive').mockImplementation((frame) => void received.push(`there ${frame[4]}`));
    NetClient.sendMsg(MsgId.C2S_17);
    NetClient.sendMsg(MsgId.C2S_11, {});
    SocketManager.instance.sendBinaryMsg(MsgId.C2S_184, '2001', 0, 1, 1, 0);
    pass(3.1);
    await until(() => received.length === 5);
    expect(received.sort()).toEqual(['home 17', 'home 6', 'there 11', 'there 184', 'there 6']);

    home.push(MsgId.S2C_34);
    await until(() => !NetClient.isKuaFu());
    expect(NetClient.socketIsConnect()).toBe(true);
  });

  test('keep no requests when they do not let the player in', async () => {
    await login('forgotten');
    const answer = vi.spyOn(online.game.replies as Required<Replies>, MsgId.C2S_33).mockReturnValue();
    across();
    await until(() => answer.mock.calls.length);
    pass(4.8);
    expect(NetClient.isKuaFu()).toBe(true);
    pass(0.3);
    expect(NetClient.isKuaFu()).toBe(false);
    expect(NetClient.socketIsConnect()).toBe(true);
  });

  test.each(['cannot be reached', 'do not answer'])('%s at login: the player is told', async (fault) => {
    await login(fault, fault.split(' ')[0]);
    const answer = vi.spyOn(online.game.replies as Required<Replies>, MsgId.C2S_33).mockReturnValue();
    const port = fault === 'do not answer' ? Number(new URL(online.url).port) : 1;
    const { id, main } = online.session().role;
    Object.assign(main, { crossStatus: 1, address: '127.0.0.1', port });
    await checkIn(fault);
    journal = [];
    const ended = next(EventType.SOCKET_CONNECT_ERROR);
    NetClient.sendMsg(MsgId.C2S_2, { strValue: id });
    if (port > 1) await until(() => answer.mock.calls.length);
    pass(5.1);
    expect(await ended).toEqual([CloseReason.lost]);
    expect(journal).toEqual([]);
    expect(NetClient.isKuaFu()).toBe(false);
  });
});

describe('a mini game', () => {
  beforeEach(() => {
    PlatformManager.pid = 'minitest';
    // The last test may have tried just now.
    pass(3);
    GlobalConfig.enterBGTimestamp = GlobalConfig.enterFGTimestamp = Date.now();
  });

  test('mends a lost connection by itself and goes on fighting', async () => {
    await login('mini');
    const wolf = {} as Actor;
    fillRoom('world', { getThing: (id) => (id === 'wolf' ? wolf : null) });
    fillRoom('control', {
      doThingClick: (thing) => journal.push(thing === wolf ? 'wolf' : '?'),
      startAutoFight: () => journal.push('fight'),
    });
    Object.assign(GlobalData.playerData, { isAutoFighting: true, targetId: 'wolf' });
    note(EventType.SOCKET_CONNECT_ERROR);
    journal.length = 0;
    online.session().kill();
    await until(() => !NetClient.socketIsConnect());
    pass(0.1);
    await until(() => journal.includes('fight'));
    expect(journal).toEqual(['map 1001 50,50', 'wolf', 'fight']);
  });

  test('does so after the return from the background when no heartbeat is answered', async () => {
    await login('asleep');
    online.session().silent = true;
    NetClient.getInstance().doBackGroundChanged(true);
    NetClient.getInstance().doBackGroundChanged(false);
    journal.length = 0;
    pass(3.2);
    await until(() => journal.includes('map 1001 50,50'));
    expect(NetClient.socketIsConnect()).toBe(true);
  });

  test('waits between tries, and gives up when the time is over', async () => {
    await login('again');
    const { ip } = PlatformManager;
    PlatformManager.ip = '127.0.0.1:1';
    const ended = vi.spyOn(NetClient.getInstance(), 'onSocketConnectClosed');
    const opened = vi.spyOn(host, 'socket');
    online.session().kill();
    await until(() => ended.mock.calls.length === 1);
    pass(0.1);
    await until(() => ended.mock.calls.length === 2);
    pass(2.8);
    expect(opened).toHaveBeenCalledTimes(1);
    pass(0.2);
    expect(opened).toHaveBeenCalledTimes(2);
    GlobalConfig.enterFGTimestamp -= 120_000;
    expect(await next(EventType.SOCKET_CONNECT_ERROR)).toEqual([CloseReason.lost]);
    PlatformManager.ip = ip;
  });

  test('asks again when the server does not answer the return', async () => {
    await login('patient');
    const answer = vi.spyOn(online.game.replies as Required<Replies>, MsgId.C2S_15).mockReturnValueOnce();
    journal.length = 0;
    online.session().kill();
    await until(() => !NetClient.socketIsConnect());
    pass(0.1);
    await until(() => answer.mock.calls.length);
    pass(9.8);
    expect(NetClient.socketIsConnect()).toBe(true);
    pass(0.4);
    await until(() => journal.includes('map 1001 50,50'));
    pass(20);
    expect(NetClient.socketIsConnect()).toBe(true);
  });

  test('stays when the second try succeeds', async () => {
    await login('second');
    const answer = vi.spyOn(online.game.replies as Required<Replies>, MsgId.C2S_15);
    answer.mockImplementationOnce((_request, { socket }) => void setTimeout(() => socket.close()));
    const ended = vi.spyOn(NetClient.getInstance(), 'onSocketConnectClosed');
    online.session().kill();
    await until(() => ended.mock.calls.length === 1);
    pass(0.1);
    await until(() => ended.mock.calls.length === 2);
    journal.length = 0;
    pass(3.1);
    await until(() => journal.includes('map 1001 50,50'));
    pass(12);
    expect(ended).toHaveBeenCalledTimes(2);
  });

  test('waits, too, when the server refuses the return and hangs up', async () => {
    await login('unwanted');
    vi.spyOn(online.game.replies as Required<Replies>, MsgId.C2S_15).mockImplementation(
      (_request, { socket }) => {
        setTimeout(() => socket.close());
        throw new Refusal(-1);
      },
    );
    const ended = vi.spyOn(NetClient.getInstance(), 'onSocketConnectClosed');
    const opened = vi.spyOn(host, 'socket');
    note(EventType.SOCKET_CONNECT_ERROR);
    journal.length = 0;
    online.session().kill();
    await until(() => ended.mock.calls.length === 1);
    pass(0.1);
    await until(() => ended.mock.calls.length === 2);
    expect(journal).toEqual(['SOCKET_CONNECT_ERROR']);
    pass(0.1);
    expect(opened).toHaveBeenCalledTimes(1);
  });

  test('goes back to the login when no character is in the game', async () => {
    await checkIn('mini');
    online.session().kill();
    expect(await next(EventType.SOCKET_CONNECT_ERROR)).toEqual([CloseReason.lost]);
  });
});
