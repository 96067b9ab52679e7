/** On the sandbox: whatever a character's steps have changed there is known here. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Session } from '../../sandbox/game';
import type { Sandbox } from '../../sandbox/server';
import { row, rows } from '../../sandbox/tables';
import type { Role } from '../../sandbox/world';
import { Bot } from '../../sandbox/world/Bot';
import { play, see, step } from '../../tests/client';
import { until } from '../../tests/network';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { step as pass } from '../engine/headless';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { type DotName, RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import {
  FaBaoManager,
  FeiJianManager,
  LingChongManager,
  type LookLine,
  WingManager,
  ZuJiManager,
  ZuoQiManager,
} from './looks/lines';

/** By the fields of the server's record. */
const lines = [
  [ZuoQiManager, 'zuoQiStar', 'zuoQiHuanHuaLv'],
  [WingManager, 'chibangStar', 'chibangHuanHuaLevel'],
  [ZuJiManager, 'zujiStar', 'zujiHuanHuaLevel'],
  [FaBaoManager, 'faBaoStar', 'faBaoHuanHuaLevel'],
  [LingChongManager, 'lingChongStar', 'lingChongHuanHuaLevel'],
  // Nobody sees a sword: what it looks like is not kept for the next login.
  [FeiJianManager, 'feijianStar', null],
] as const satisfies readonly [LookLine, string, string | null][];

const attributes = [
  NET_ATT.net_maxhp,
  NET_ATT.net_maxmp,
  NET_ATT.attr_MinAtk,
  NET_ATT.attr_MaxAtk,
  NET_ATT.attr_MaxDef,
  NET_ATT.attr_Hit,
  NET_ATT.attr_Dodge,
  NET_ATT.attr_renxing,
];

/**
 * No costs at all, whether null, undefined or an empty list, count as paid.
 */
const isPaid = ({ items }: Role, costs: readonly (readonly string[])[] | null | undefined) =>
  (costs ?? []).every(([id, count]) => items.count(id!) >= Number(count));

/**
 * Levels, stars and stocks of the ladders, compared number by number on both sides.
 */
const ladders = [
  NET_ATT.attr_xiulian_lv,
  NET_ATT.attr_ling_count,
  NET_ATT.attr_shengshou_star,
  NET_ATT.attr_shengshou_exp,
  NET_ATT.longmian_lv,
  NET_ATT.net_yuanshen_lv,
  NET_ATT.net_fenghao_lv,
  NET_ATT.neiGongLv,
  NET_ATT.zhuansheng_star,
  NET_ATT.net_zslevel,
];
/**
 * These names serve both as keys of RedPointId and as keys of what steps returns, so the two sides
 * can be compared directly.
 */
const dots = ['xiulian', 'yuanshen', 'fenghao', 'zhuansheng', 'neigong'] as const;

/** Whether the next step can be taken, by what the tables ask for. */
function steps(role: Role): Record<(typeof dots)[number], boolean> {
  // Works out the dots anew from the server's role and tables, without the client's managers, so
  // that a mistake there shows up as a difference.
  const { lv, zslv, zsStart, fenghaolv, yuanshenlv } = role.main;
  const has = (table: 'XiulianData' | 'FengHaoData' | 'NeiGongData', at: number) =>
    !!row(table, String(at + 1));
  const cultivation = role.get(NET_ATT.attr_xiulian_lv);
  const { needLq, needItem } = row('XiulianData', String(cultivation))!;
  // The rank's conditions stand in the row already reached, whereas those of yuanshen and
  // zhuansheng stand in the row to be reached, hence the + 1 below.
  const rank = row('FengHaoData', String(fenghaolv))!;
  const spirit = row('YuanShenData', String(yuanshenlv + 1));
  const life = row('ZhuanShengData', String(zsStart + 1));
  // Both kinds of money count together towards the rank's price.
  const money = role.get(NET_ATT.attr_money) + role.get(NET_ATT.attr_bind_money);
  const power = role.tasks.neiGongStar;
  // A ladder at its top has no next row and stays dark. Only neigong is lit without any cost, as
  // long as its star is 0.
  return {
    xiulian:
      has('XiulianData', cultivation) &&
      (needLq ? role.get(NET_ATT.attr_ling_count) >= needLq : isPaid(role, needItem)),
    yuanshen:
      !!spirit &&
      zslv >= spirit.needZsLevel! &&
      (spirit.openDays ?? 0) <= 2 &&
      isPaid(role, [spirit.singleItem1, spirit.singleItem2].filter(Boolean) as string[][]),
    fenghao:
      has('FengHaoData', fenghaolv) &&
      lv >= rank.needLv! &&
      money >= rank.needMoney! &&
      isPaid(
        role,
        rank.itemIds!.map((id, i) => [id, rank.itemCounts![i]!]),
      ),
    zhuansheng: !!life && lv >= life.needLv! && isPaid(role, life.needItem),
    neigong:
      !power || (has('NeiGongData', power) && isPaid(role, row('NeiGongData', String(power))!.needItem)),
  };
}

/** What the server says of the character, in the words of the client. */
function there(role: Role) {
  // Builds one entry for each line, in the order of the list; here() must give the same keys in
  // the same order.
  const looks = lines.map(([{ line }, star, worn]) => {
    const at = role.appearance[star];
    const level = worn && role.appearance[worn];
    // The res of a row may be one value or a list; flat makes a list of numbers of either.
    const look = [rows(line.table).find((one) => one.level === level)?.res].flat().map(Number);
    // The next row decides whether there is a step and whether its day has come, while the cost is
    // read from the current row.
    const next = row(line.table, String(at + 1));
    return {
      star: at,
      level,
      // Pets are actors of their own.
      look: worn && line.looks.length ? look : [],
      dot:
        next !== undefined &&
        !('openday' in next && next.openday! > 2) &&
        isPaid(role, row(line.table, String(at))!.needItem),
    };
  });
  // Pairs of place and level. Both sides sort them in the same default way, so the order of
  // arrival doesn't matter.
  const body = role.main.yiJinFaSuiList.map(({ intValue, intValue2 }) => [intValue, intValue2]).sort();
  return {
    looks,
    body,
    dots: steps(role),
    attributes: [...attributes, ...ladders].map((id) => role.get(id)),
  };
}

/**
 * The same picture as there(), taken from the client's player data, managers and red dots.
 */
function here() {
  const { netData, yiJinFaSuiList } = GlobalData.playerData;
  const isLit = (dot: DotName) => RedPointManager.getInstance().isLit(RedPointId[dot]);
  const looks = lines.map(([manager, , worn]) => ({
    star: manager.star,
    level: worn && manager.wornLevel,
    look: worn ? manager.line.looks.map((id) => netData.getNumber(id)) : [],
    dot: isLit(manager.line.dot),
  }));
  // The manager stores a level even after a failed first try, so a place may stand at 0 in the
  // client's map. Such places are left out.
  return {
    looks,
    body: [...yiJinFaSuiList].filter(([, level]) => level).sort(),
    dots: Object.fromEntries(dots.map((dot) => [dot, isLit(dot)])),
    attributes: [...attributes, ...ladders].map((id) => netData.getNumber(id)),
  };
}

let sandbox: Sandbox;
/**
 * Both tests share this character and sandbox, so the second one starts from what the first has
 * left.
 */
let role: Role;
beforeAll(async () => {
  ({ sandbox, role } = await play('lv80'));
});
afterAll(() => sandbox.close());

test('others see a new look at once', async () => {
  const other = [...role.map.actors.values()].find((actor) => actor instanceof Bot)!;
  // The world takes a step first, then the test waits until the client knows the other actor.
  sandbox.game.world.step();
  await until(() => see(other.id), step);
  for (const id of ['251403', '251601']) other.give(id, 500);
  other.appearance.zuoQiStar = 15;
  // Calls the server's handler directly, with a session that holds nothing but the bot's role. The
  // bot thus rises without a client, and the player's own client must learn of the new look.
  sandbox.game.replies[MsgId.C2S_2197]!(null as never, { role: other } as Partial<Session> as Session);
  await until(() => see(other.id)!.getAttValue(NET_ATT.net_mount_down) === 1404, step);
});

test('after two hundred steps, some refused and some answered late, both sides agree', async () => {
  const session = role.session!;

  let seed = 7;
  // A fixed seed makes the same draws in each run. The first draw is 7 * 16807 = 117649, which for
  // ten acts picks index 9, the one that sets the bound money. The products stay far below 2^53
  // and are therefore exact.
  const random = (count: number) => {
    seed = (seed * 16807) % 2147483647;
    return seed % count;
  };
  const late: Uint8Array[] = [];
  // Bound to the session because it is called on its own later, when held frames are let through.
  const send = session.send.bind(session);
  // From here on the server's frames pile up in order, and the client keeps acting on old
  // knowledge until they are released.
  session.send = (frame) => void late.push(frame);

  // The requests that are sent without any content.
  const body = [
    MsgId.C2S_651,
    MsgId.C2S_675,
    MsgId.C2S_1501,
    MsgId.C2S_2161,
    MsgId.C2S_2325,
    MsgId.C2S_2502,
  ] as const;
  const costs = ['251405', '251409', '251611', '251613', '251621', '251623', '330101', '243001'];
  // Several acts reach past what is valid on purpose: places run from 1 to 11 although there are
  // ten, counts may be 0, and a look may be one level above the line's own. The server has to
  // refuse these, and the client must not be misled by them.
  const acts = [
    () => NetClient.sendMsg(body[random(body.length)]!),
    () => NetClient.sendMsg(MsgId.C2S_1502, { intValue: role.main.yuanshenlv + random(3) }),
    () => NetClient.sendMsg(MsgId.C2S_2261, { intValue: 1 + random(11) }),
    () =>
      NetClient.sendMsg(MsgId.C2S_2503, { strValue: '370101', intValue: random(2), intValue2: random(4) }),
    () => {
      const [{ line }] = lines[random(lines.length)]!;
      NetClient.sendMsg(line.rise, line.option ? { intValue: random(2) } : null);
    },
    () => {
      const [manager] = lines[random(lines.length)]!;
      NetClient.sendMsg(manager.line.wear, { intValue: random(manager.level + 2) });
    },
    () => {
      const [manager] = lines[random(lines.length)]!;
      // A row without items, or with fewer than the drawn index, gives no material, and the act
      // does nothing.
      const material = manager.getCfgByStar(manager.star)?.needItem?.[random(2)]?.[0];
      if (!material) return;
      const held = role.items.count(material);
      // Takes away the whole stock or adds 40, so that steps become payable and unpayable in turn.
      // The second draw happens only when something is held.
      if (held && random(2)) role.take(material, held);
      else role.give(material, 40);
    },
    () => {
      const cost = costs[random(costs.length)]!;
      const held = role.items.count(cost);
      if (held) role.take(cost, held);
      else role.give(cost, 30);
    },
    () => role.set(NET_ATT.attr_ling_count, random(2000)),
    () => role.set(NET_ATT.attr_bind_money, random(400_000)),
  ];
  for (let i = 1; i <= 200; i++) {
    acts[random(acts.length)]!();
    // Eight acts go by between two comparisons, which makes 25 comparisons in all.
    if (i % 8) continue;
    let isAnswered = false;
    // Answers keep their order: what was asked before has been answered by then.
    NetClient.ask(MsgId.C2S_318, null, () => (isAnswered = true));
    await until(
      () => isAnswered,
      () => {
        // Lets one to five of the oldest frames through at a time, so the client passes through
        // many half-informed states before it has caught up.
        for (const frame of late.splice(0, 1 + random(5))) send(frame);
        step();
      },
    );
    pass(0.2);
    pass(0.2);
    // Only now must both sides agree; in between they may differ, as answers are still held back.
    expect(here()).toEqual(there(role));
  }
  // Makes sure that no line is still at star 0, where agreement would say little about rising.
  expect(lines.map(([manager]) => manager.star).every((star) => star > 0)).toBe(true);
  // Gives the session its own way of sending back before the sandbox is closed.
  session.send = send;
});
