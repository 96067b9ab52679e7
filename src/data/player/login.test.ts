/*
 * Checks how the login records become the player's data, and how later messages change it. Most
 * messages are encoded and decoded first, so that fields left out arrive as they would from the
 * server. The `login` helper replays the four records in order and returns the new player, on whom
 * the tests then call the handlers for titles, fashions and recycling. The last test covers other
 * players who come into view. Server time and two small tables are set again before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../../tests/tables';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { fillRoom } from '../../kit/rooms';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { decode, encode, type MessageClass, type Plain } from '../../net/message';
import * as pb from '../../net/proto/messages';
import { NET_ATT } from '../attr/NetAtt';
import { GlobalData } from './GlobalData';
import { NetDataManager } from './NetDataManager';

/** As it comes from the server. */
const received = <T>(type: MessageClass<T>, values: Plain<T>): T => decode(type, encode(type, values), 0)!;

interface Records {
  readonly growth?: Plain<pb.LoginRes2>;
  readonly lines?: Plain<pb.LoginRes3>;
  readonly tasks?: Plain<pb.LoginRes4>;
  readonly main?: Plain<pb.LoginRes1>;
}

/**
 * The player is read after `startLogin`, which puts a new one in place; one fetched earlier would
 * belong to the login before. The three smaller records go in ahead of the main one, and
 * `initMainData` comes last, once the player is filled.
 */
function login({ growth = {}, lines = {}, tasks = {}, main = {} }: Records) {
  GlobalData.startLogin();
  const player = GlobalData.playerData;
  player.preInit(received(pb.LoginRes2, growth));
  player.preInit1(received(pb.LoginRes3, lines));
  player.preInit2(received(pb.LoginRes4, tasks));
  // `main` is spread last and replaces whole fields: a test that gives its own `playerAttribute`
  // loses the default speeds rather than merging with them.
  const res = received(pb.LoginRes1, {
    id: 'r1',
    name: 's12.Alpha',
    serverId: '12',
    playerAttribute: { moveSpeed: 100, attackSpeed: 1 },
    ...main,
  });
  player.init(res);
  NetDataManager.initMainData(res);
  return player;
}

beforeEach(() => {
  SvrTimeUtils.svrCurTime = 10_500;
  tables({
    WingData: 'star | level | res\nint | int | string\n3 | 2 | 7002',
    ZuoQiData: 'star | level | res\nint | int | array,\n9 | 4 | 31,32',
  });
});

test('the four login records make the player', () => {
  // Keeps the expected complaint about `gold` out of the output and counts it.
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const player = login({
    growth: { hongBaoHuiShou: ['7#a', '7#b', '7#a', 'x', 'x'].map((strValue) => ({ strValue })) },
    lines: { chibangHuanHuaLevel: 2, zuoQiHuanHuaLv: 4, mingJieExp: 500 },
    tasks: { neiGongStar: 6 },
    main: {
      vocation: 2,
      lv: 61,
      money: '1000',
      bindMoney: '20',
      gold: 'many',
      death: 1,
      chengHaoWei: 3,
      playerAttribute: { moveSpeed: 150, maxMAttack: 88, curHp: 0 },
      hongBaoHuiShouTime: 90_000,
    },
  });

  // Exactly once also proves that no other field of the four records was complained about.
  expect(log).toHaveBeenCalledExactlyOnceWith('gold is no number: many');
  log.mockRestore();
  expect([player.preName, player.realName, GlobalData.selfName]).toEqual(['s12', 'Alpha', 'Alpha']);
  // 1000 and 20 of bound money make 1020, and the unreadable gold counts as 0.
  expect([player.level, player.allMoney, player.allGold, player.zhanli]).toEqual([61, 1020, 0, 88]);
  expect([player.titleSlotCount, player.mingJieExp]).toEqual([3, 500]);
  // `7#a` came twice but a set holds it once; `x`, which has no `#`, is counted instead and gives
  // 2.
  expect(player.recycleSelfTaoZhuang.get('7')).toEqual(new Set(['a', 'b']));
  expect(player.recycleSelfInfo.get('x')).toBe(2);

  const own = (id: number) => player.netData.getValue(id);
  expect(own(NET_ATT.net_speed)).toBe(1.5);
  expect(own(NET_ATT.net_hp)).toBe(0);
  expect(own(NET_ATT.net_dead)).toBe(true);
  expect(own(NET_ATT.attr_xiulian_lv)).toBe(1);
  expect(own(NET_ATT.neiGongLv)).toBe(6);
  // 90,000 ms on top of the server time of 10,500 make 100,500 ms, stored as 100 whole seconds.
  expect(own(NET_ATT.attr_hongbao_double_time)).toBe(100);
  // Level 2 from the second record finds the wing row with 7002, and level 4 the mount row, whose
  // pair is split into a lower and an upper part.
  expect(own(NET_ATT.net_wing_res)).toBe(7002);
  expect([own(NET_ATT.net_mount_down_res), own(NET_ATT.net_mount_up_res)]).toEqual([31, 32]);
  expect(own(NET_ATT.net_fabao_res)).toBe(0);
});

test('another character finds nothing of the one before', () => {
  const first = login({
    growth: {
      tujianInfo: [{ id: 'card', lv: 3 }],
      strengInfo: [{ weidu: 15, lvs: [1] }],
      hongBaoHuiShou: [{ strValue: 'x' }],
    },
    tasks: { serverHuishou: [{ strValue: 'x', intValue: 1 }] },
    main: {
      chengHao: [{ strValue: 'ch1', intValue: 1 }],
      shizhuangs: [{ strValue: 'fashion', strValue2: '0' }],
      bpId: 'guild',
      money: '5',
    },
  });
  first.targetId = 'boss';
  // Makes sure the first character really had something to leave behind; otherwise the empty
  // results below would prove nothing.
  expect([first.titleList.size, first.fashionMap.size, first.hasGuild]).toEqual([1, 1, true]);

  const second = login({ main: { id: 'r2', name: 's12.Beta' } });
  // The same character again, this time after a login that brought almost nothing. If the two are
  // equal, nothing of the first character has leaked into the second.
  const fresh = login({ main: { id: 'r2', name: 's12.Beta' } });
  expect(second).not.toBe(first);
  expect({ ...second, netData: null }).toEqual({ ...fresh, netData: null });
  expect([second.hasGuild, second.money, second.getNetString(NET_ATT.net_title)]).toEqual([false, 0, '']);
  expect([second.titleList.size, second.tuJianData.size, second.recycleInfo.size, second.targetId]).toEqual([
    0,
    0,
    0,
    null,
  ]);
});

test('a slot holds one title', () => {
  const player = login({
    main: {
      chengHao: [
        { strValue: 'a', intValue: 1, intValue2: 1 },
        { strValue: 'b', strValue2: '5000' },
      ],
    },
  });
  // The arguments are the title, whether it is worn, and the slot.
  const wear = (strValue2: string, intValue: number, intValue2: number) =>
    player.setTitleStatus(received(pb.Int2Str2Msg, { strValue2, intValue, intValue2 }));
  const shown = () => player.getNetString(NET_ATT.net_title);
  // Slots are joined by commas, so an empty slot 0 and `a` in slot 1 give `,a`.
  expect(shown()).toBe(',a');

  // Slot 1 is taken, so `b` pushes `a` out, which stays in the list unworn with index -1.
  wear('b', 1, 1);
  expect(shown()).toBe(',b');
  expect(player.getTitle('a')).toEqual({ id: 'a', status: 0, index: -1, invaildTime: -1 });
  expect(player.getTitle('b')).toEqual({ id: 'b', status: 1, index: 1, invaildTime: 5000 });
  // Neither a repeated message nor a title the player does not own changes what is shown.
  wear('b', 1, 1);
  wear('unknown', 1, 1);
  expect(shown()).toBe(',b');

  player.getNewTitle(received(pb.GetNewTitle, { title: 'c', status: 1, slot: 0 }));
  expect(shown()).toBe('c,b');
  // With so large a slot number `c` vanishes from slot 0, and the text does not grow to reach it.
  wear('c', 1, 2 ** 30);
  expect(shown()).toBe(',b');
  player.delTitle({ strValue: 'a' });
  player.delTitle({ strValue: 'b' });
  // `c` is still owned though not shown, hence a size of 1.
  expect([shown(), player.titleList.size]).toEqual(['', 1]);
});

test('fashions come, change and go; a broken end changes nothing', () => {
  const player = login({ main: { shizhuangs: [{ strValue: 'f1', strValue2: '0' }] } });
  const change = (strValue: string, strValue2: string) => player.fashionChange({ strValue, strValue2 });
  change('f2', '9000');
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The end cannot be read as a number: one error is logged and `f1` keeps its end of 0.
  change('f1', 'soon');
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
  expect([...player.fashionMap.values()].map((f) => f.invaildTime)).toEqual([0, 9000]);
  // At login `0` meant no end; sent as a change for a fashion already held, it takes the fashion
  // away.
  change('f1', '0');
  expect([player.getFashion('f1'), player.getFashion('f2')?.id]).toEqual([null, 'f2']);
});

test('who handed something in hears of it, and hostile guilds reach the guild', () => {
  let guilds: readonly string[] = [];
  // Has to be in place before the login, since that is when the guilds are passed on.
  fillRoom('social', { setPkGuilds: (ids) => void (guilds = ids) });
  const heard: string[] = [];
  // `heard` both collects the ids and serves as the listener's owner, so `targetOff` can remove it
  // by that key and later tests are not listened to.
  EventCenter.instance.on(EventType.HONGBAO_RECYCLE_EQUIP, (id) => heard.push(id), heard);
  const player = login({ tasks: { serverHuishou: [{ strValue: '0' }] }, main: { diDui: ['g1'] } });
  expect(guilds).toEqual(['g1']);

  for (const [strValue, strValue2] of [
    ['1', 's12.Alpha'],
    ['2', 's12.Beta'],
  ] as const) {
    player.onRefreshRecycleInfo(received(pb.IntStr2Msg, { strValue, strValue2, intValue: 4 }));
  }
  EventCenter.instance.targetOff(heard);
  // Both entries are stored, but only the one bearing the player's own full name raises the event.
  expect(heard).toEqual(['1']);
  expect(player.recycleInfo.get('2')).toEqual({ count: 4, playerName: 's12.Beta' });
});

test('a player who comes into view', () => {
  login({});
  const see = (values: Plain<pb.PlayerMsg>) =>
    NetDataManager.createByEyeUser(received(pb.PlayerMsg, { moveSpeed: 100, ...values }));

  const woman = see({ name: 'hf_s5.Kay', titleList: [{ strValue: 'T', intValue: 1, intValue2: 1 }] });
  // The `hf_` in front is dropped, while the server prefix stays.
  expect(woman.getString(NET_ATT.net_name)).toBe('s5.Kay');
  expect(woman.getString(NET_ATT.net_title)).toBe(',T');
  // Without a `sex` the clothes default to 1001; with 1, as below, to 1101.
  expect([woman.getNumber(NET_ATT.net_cloth_res), woman.getNumber(NET_ATT.net_weapon_res)]).toEqual([
    1001, 0,
  ]);
  // Any of eight directions will do, so the test does not depend on which one is chosen.
  expect([0, 1, 2, 3, 4, 5, 6, 7]).toContain(woman.getValue(NET_ATT.net_dir));

  // A `death` of 2 does not count as dead, unlike the 1 in the first test. The title lacks the
  // worn status, so its slot stays empty and leaves a bare comma, whereas no titles at all give an
  // empty text.
  const man = see({ sex: 1, death: 2, titleList: [{ strValue: 'T', intValue2: 1 }] });
  expect([man.getNumber(NET_ATT.net_cloth_res), man.getValue(NET_ATT.net_dead)]).toEqual([1101, false]);
  expect([man.getValue(NET_ATT.net_title), see({}).getValue(NET_ATT.net_title)]).toEqual([',', '']);
});
