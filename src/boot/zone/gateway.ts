/** What the operator's gateway answers, and how it is read. */
import { PlatformManager } from '../../platform/PlatformManager';

/** Closed for maintenance, opened lately, long open, not open yet. */
export const ServerStatus = { Weihu: 0, New: 1, Old: 2, NoOpen: 3 } as const;

export interface ServerRecord {
  /** The number that players know it by. */
  readonly index: number;
  readonly id: string;
  /** Where its game server answers. */
  readonly ip: string;
  readonly name?: string;
  readonly status?: number;
  /** Takes the place of the token. */
  readonly code?: string;
  readonly accountId?: string;
  /** The version of the tables. */
  readonly clientExt?: string;
  /** The advertisement that brought the player. */
  readonly clientExt2?: string;
  /** "1" while the portal reviews the game. */
  readonly clientExt3?: string;
  readonly serverTime?: number;
  /** Version of the notices. */
  readonly nver?: number;
  readonly message?: string;
}

/** Some gateways write texts that look like numbers as numbers. */
export function readServer(record: ServerRecord): ServerRecord {
  const texts = Object.entries(record).map(([name, value]) => [
    name,
    typeof value === 'number' && !numbers.has(name) ? String(value) : value,
  ]);
  return Object.fromEntries(texts);
}
const numbers: ReadonlySet<string> = new Set([
  'index',
  'status',
  'serverTime',
  'nver',
] satisfies (keyof ServerRecord)[]);

export interface ServerList {
  /** The highest number of a regular server. */
  readonly max: number;
  readonly newServer: number;
  /** Numbers of test servers, and of those where the player was last, the latest first: "12,9". */
  readonly extr?: string;
  readonly history?: string;
  readonly serverNames?: Readonly<Record<string, string>>;
}

export interface ServerGroup {
  readonly name: string;
  /** In the order in which they are listed. */
  readonly list: readonly number[];
}

export interface Notice {
  readonly type: number;
  readonly title: string;
  readonly text: string;
}

const GROUP = 20;
/** So many of the last servers are offered again. */
const HISTORY = 2;

/** The newest first; test servers before all others. */
export function serverGroups({ max, extr }: ServerList): ServerGroup[] {
  const groups: ServerGroup[] = [];
  for (let start = 1; start <= max; start += GROUP) {
    const end = Math.min(start + GROUP - 1, max);
    const list = Array.from({ length: end - start + 1 }, (_, i) => end - i);
    groups.unshift({ name: `${ofHall()}${start}-${end}服`, list });
  }
  if (extr) groups.unshift({ name: `${ofHall()}测试服`, list: extr.split(',').map(Number) });
  return groups;
}

export function lastServers({ history }: ServerList): number[] {
  return (history ?? '').split(',', HISTORY).filter(Boolean).map(Number);
}

/** The name of a server that has none in the lists. */
export function numberedName(index: number): string {
  return index > 10_000 && index <= 20_000 ? `${index}服` : `${ofHall()}${index}服`;
}

const ofHall = () => (PlatformManager.isQQgame() ? '青岳' : '');

/** "3", or "dataver=3@x=1"; undefined when nothing is said of the tables. */
export function dataVersion(text: string): string | undefined {
  if (text.includes('?') || text === '/') return undefined;
  return text.includes('=') || text.includes('@') ? readPairs(text).get('dataver') : text;
}

/** "a=1@b=2"; a value may hold "=", as the ids of clicks do. */
export function readPairs(text: string): Map<string, string> {
  return new Map(
    text.split('@').flatMap((part) => {
      const [key, value] = part.split(/=(.*)/s);
      return value === undefined ? [] : [[key!, value]];
    }),
  );
}

/** The notices in the form in which the operator's editors write them. */
export function readNotices(text: string | undefined): readonly Notice[] {
  if (!text?.includes('title')) return [alone('暂无公告通知')];
  const json = text
    .replaceAll('{{', '[{')
    .replaceAll('}}', '}]')
    .replace(/\b(title|text|type) =/g, '"$1": ')
    .replace(/[\r\n]+/g, '');
  try {
    const notices: unknown = JSON.parse(json);
    if (Array.isArray(notices) && notices.length) return notices;
  } catch {
    // Somebody made a mistake: players can read it all the same.
  }
  return [alone(text)];
}

const alone = (text: string): Notice => ({ type: 4, title: '公告通知', text });
