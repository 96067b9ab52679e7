/** Letters of the system, with what they bring. Those that bring something stay until it was taken. */
import { FAKE_ITEM } from '#src/data/const/items';
import { COST_MONEY_TYPE } from '#src/data/const/money';
import { MsgId } from '#src/net/proto/MsgId';
import { now } from '../clock';
import type { Replies } from '../game';
import { Refusal, succeeds } from '../Refusal';
import { newId, perDay, perRole, type Role } from '../world';

/** Rows of `ErrorData`. */
const [FAILED, NOTHING] = [1, 315];
const { MONEY_ALL, GOLD_ALL } = COST_MONEY_TYPE;
const HOUR = 3_600_000;

interface Letter {
  readonly id: string;
  /** A row of `MailTitleAndBody`, like the first part of the text. */
  readonly title: string;
  readonly msg: string;
  readonly time: number;
  readonly money: number;
  readonly gold: number;
  readonly items: readonly (readonly [id: string, count: number])[];
  isRead: boolean;
  isTaken: boolean;
}
type Gifts = Partial<Pick<Letter, 'money' | 'gold' | 'items'>>;

const box = perRole((role) => {
  const letters: Letter[] = [];
  letters.push(letter('welcome', [role.main.name.slice(3)], { money: 5000, items: [['210001', 10]] }));
  return letters;
});

/** These part the values of a letter, and players may have them in a name. */
const wide = { ',': '，', '#': '＃' } as Record<string, string>;
const whole = (value: string | number) => String(value).replace(/[,#]/g, (sign) => wide[sign]!);

function letter(key: string, values: readonly (string | number)[], gifts: Gifts = {}, hoursAgo = 0): Letter {
  const { money = 0, gold = 0, items = [] } = gifts;
  const msg = [`${key}_body`, ...values.map((value, i) => `${i + 1}#${whole(value)}`)].join(',');
  const isTaken = !money && !gold && !items.length;
  const time = now() - hoursAgo * HOUR;
  return { id: newId(), title: key, msg, time, money, gold, items, isRead: false, isTaken };
}

/** Older ones go, unless they still hold something. */
const MOST = 100;
/** The latest first. */
export function send(role: Role, key: string, values: readonly (string | number)[], gifts?: Gifts): void {
  const letters = box(role);
  letters.unshift(letter(key, values, gifts));
  const oldest = letters.findLastIndex(({ isTaken }) => isTaken);
  if (letters.length > MOST && oldest >= 0) letters.splice(oldest, 1);
  if (role.session) tellCount(role);
  else missed.add(role);
}
const tellCount = (role: Role) =>
  role.session?.push(MsgId.S2C_406, { intValue: box(role).filter(({ isRead }) => !isRead).length });

/** Who has got letters while nobody played. */
const missed = new WeakSet<Role>();
export function presence(role: Role, isHere: boolean): void {
  if (isHere && missed.delete(role)) tellCount(role);
}

export type Prize = readonly [key: string, values: readonly (string | number)[], gifts: Gifts];
/** So often a day each event brings something: they begin anew every few minutes. */
const PRIZES = 3;
const won = perDay(() => new Map<string, number>());
/** The prizes of an event, which its players know by that name. False when somebody has had enough of them today. */
export function award(role: Role, event: string, ...letters: readonly Prize[]): boolean {
  const count = (won(role).get(event) ?? 0) + 1;
  won(role).set(event, count);
  if (count <= PRIZES) for (const letter of letters) send(role, ...letter);
  else if (count === PRIZES + 1) send(role, 'enough', [event, PRIZES]);
  return count <= PRIZES;
}

function take(role: Role, letter: Letter): void {
  const { money, gold, items } = letter;
  role.earn([...items, [FAKE_ITEM.MONEY, money], [FAKE_ITEM.GOLD, gold]]);
  letter.isTaken = letter.isRead = true;
}

function open(role: Role, id: string): Letter {
  const found = box(role).find((one) => one.id === id);
  if (!found) throw new Refusal(FAILED);
  return found;
}

export default {
  404: (_request, { role }) => ({
    count: box(role).length,
    list: box(role).map(({ id, title, time, isRead, isTaken }) => ({
      id,
      title,
      time,
      status: isRead ? 1 : 0,
      isHaveAttach: isTaken ? 0 : 1,
    })),
  }),

  405: ({ strValue: id }, { role }) => {
    const mail = open(role, id);
    mail.isRead = true;
    const { title, msg, money, gold, items, isTaken } = mail;
    return {
      id,
      title,
      msg,
      isHaveAttach: isTaken ? 0 : 1,
      resList: [
        { intValue: MONEY_ALL, intValue2: money },
        { intValue: GOLD_ALL, intValue2: gold },
      ],
      itemList: items.map(([item, count]) => ({ id: item, count, isBinded: 1 })),
    };
  },

  403: ({ strValue: id }, { role }) => {
    const mail = open(role, id);
    if (mail.isTaken) throw new Refusal(NOTHING);
    take(role, mail);
    return null;
  },

  /** All that find room in the bag. */
  401: (_request, { role }) => {
    const waiting = box(role).filter(({ isTaken }) => !isTaken);
    if (!waiting.length) throw new Refusal(NOTHING);
    const left = waiting.filter((mail) => !succeeds(() => take(role, mail)));
    // The player reads why.
    if (left[0]) take(role, left[0]);
    return null;
  },

  402: (_request, { role }) => {
    const kept = box(role).filter(({ isRead, isTaken }) => !isRead || !isTaken);
    box(role).splice(0, Number.POSITIVE_INFINITY, ...kept);
    return null;
  },
} satisfies Replies;

export function prepare(role: Role, level: number): void {
  if (level < 30) return;
  box(role).unshift(
    letter(
      'rank',
      [7],
      {
        gold: 300,
        items: [
          ['330001', 5],
          ['221501', 1],
        ],
      },
      2,
    ),
    letter(
      'refund',
      ['2101'],
      {
        money: 20_000,
        gold: 50,
        items: [
          ['E2001', 1],
          ['243001', 20],
        ],
      },
      9,
    ),
    letter('notice', [], {}, 26),
  );
}
