/**
 * Login, server choice and notices. Any account may log in; these are turned away: "frozen", "stranger", "crowd" and
 * "broken".
 */
import { randomUUID } from 'node:crypto';
import { VERSION } from '../content';
import type { Routes } from '../http';

/** `ServerStatus` of the client. */
const CLOSED = 0;
const NEW = 1;
const OLD = 2;

const LAST = 53;
const TEST_SERVERS = [901, 902];
const names: Record<number, string> = {
  1: '1服 云起',
  2: '2服 听涛',
  [LAST - 1]: `${LAST - 1}服 维护中`,
  [LAST]: `${LAST}服 新芽`,
  901: '测试一',
  902: '测试二',
};

const refusals = new Map([
  ['', { code: 2 }],
  ['frozen', { code: 1 }],
  ['stranger', { code: 2 }],
  ['crowd', { code: 22 }],
  ['broken', { code: 9, result: { message: '登录服务正在维护' } }],
]);

/** The servers where an account has played, the last one first. */
const visited = new Map<string, number[]>();
/** What the client asked to keep for an account. */
const kept = new Map<string, string>();

const notices = [
  { type: 1, title: '开服公告', text: '<color=#ffcc00>新服“新芽”现已开启</color>，欢迎各位侠士前来。' },
  { type: 2, title: '更新说明', text: '本次更新修复了若干问题，并调整了部分地图的怪物分布。' },
];

export default {
  'GET /gateway/:pid/login.htm': ({ params, query, place }) => {
    // A ByteDance host only gives a code, which tells the operator who plays: here it is the account itself.
    const account = query.get(params.pid === 'gowu' ? 'token' : 'accountid') ?? '';
    const refusal = refusals.get(account);
    if (refusal) return refusal;
    const result = {
      ...server(visited.get(account)?.[0] ?? LAST, place),
      code: randomUUID(),
      accountId: account,
      clientExt: `dataver=${VERSION}`,
      clientExt2: encodeURIComponent(kept.get(account) ?? ''),
      nver: 1,
    };
    return { code: 0, result };
  },

  'GET /gateway/common/queryServerInfo.htm': ({ query, place }) => {
    const index = Number(query.get('index'));
    const known = (index >= 1 && index <= LAST) || TEST_SERVERS.includes(index);
    return known
      ? { code: 0, result: server(index, place) }
      : { code: 9, result: { index, message: '没有这个服务器' } };
  },

  'GET /gateway/common/openServerList.htm': ({ query }) => ({
    code: 0,
    result: {
      max: LAST,
      newServer: LAST,
      extr: TEST_SERVERS.join(','),
      history: (visited.get(query.get('accountid') ?? '') ?? []).join(','),
      serverNames: names,
    },
  }),

  'GET /gateway/server/updateServer.htm': ({ query }) => {
    const account = query.get('accountid') ?? '';
    const index = Number(query.get('serverids'));
    const others = (visited.get(account) ?? []).filter((other) => other !== index);
    visited.set(account, [index, ...others].slice(0, 9));
    return { code: 0 };
  },

  'GET /gateway/server/saveOrUpdate.htm': ({ query }) => {
    kept.set(query.get('key') ?? '', query.get('val') ?? '');
    return { code: 0 };
  },

  // Not JSON: this is how the operator's editors write them.
  'GET /sc-api/gameclient/getNoticeInfo': () =>
    `{${notices.map(({ type, title, text }) => `{type = ${type}, title = "${title}", text = "${text}"}`)}}`,

  // For the developer login. Only those with status 1 are listed.
  'GET /subres/remote_res/server.txt': ({ place }) => [
    { name: '本机沙盒', ip: place, id: '1', status: 1 },
    { name: '本机沙盒二区', ip: place, id: '2', status: 1 },
    { name: '已关闭', ip: place, id: '3', status: 0 },
  ],
} satisfies Routes;

function server(index: number, place: string) {
  const status = index === LAST - 1 ? CLOSED : index === LAST ? NEW : OLD;
  return {
    index,
    id: String(index),
    name: names[index] ?? `${index}服`,
    status,
    // Nobody answers at a closed one.
    ip: status === CLOSED ? '127.0.0.1:1' : place,
    serverTime: Date.now(),
  };
}
