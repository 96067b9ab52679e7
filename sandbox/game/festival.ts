/** The spring festival: cards with something under each, and the beast of the new year, who comes every few minutes. */
import { MsgId } from '#src/net/proto/MsgId';
import { now, OPENED, today } from '../clock';
import type { Prepare, Replies } from '../game';
import { Refusal, succeeds } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { everySecond } from '../world/GameMap';
import { needToBe } from '../world/needs';
import { datedLeft, isOpen, isToken } from './activities';
import { OVER, sendDue } from './dues';
import { alsoOpen, everyMoment, whenOver } from './events';
import { doors, goHome } from './maps';

/** Rows of `ErrorData`. */
const [FAILED, NO_FLIPS, NOT_HERE] = [1, 3012, 3014];
const CARDS = 'yy_xcsl_fp';
/** Flips for every day. */
const DAILY = 3;

const flips = perRole(() => ({ begun: today(), turned: new Map<number, number>() }));
const flipsLeft = (role: Role) => {
  const { begun, turned } = flips(role);
  const cards = rows('ChunJieFanPaiData').length;
  return Math.min((today() - begun + 1) * DAILY, cards) - turned.size;
};

const hidden = (role: Role) => {
  const turned = [...flips(role).turned.values()];
  return rows('ChunJieFanPaiData').filter(({ id }) => !turned.includes(id));
};

function turn(role: Role, card: number): void {
  const prizes = hidden(role);
  const goods = prizes.map(({ items: [id, count] }) => [id!, Number(count)] as const);
  role.needRoom(goods, 1);
  const reward = role.map.world.pick(prizes);
  role.earn([reward.items]);
  flips(role).turned.set(card, reward.id);
}

/** Cards that he could still have turned over. Nobody takes the goods of the festival any more. */
whenOver((role, activity) => {
  if (activity !== CARDS) return;
  const { turned } = flips(role);
  for (const { id: card } of rows('ChunJieFanPaiData')) {
    const rewards = hidden(role).filter(({ items: [id] }) => !isToken(id!));
    if (turned.has(card) || flipsLeft(role) <= 0 || !rewards.length) continue;
    const reward = role.map.world.pick(rewards);
    turned.set(card, reward.id);
    sendDue(role, '福牌翻翻乐', [reward.items]);
  }
});

const NIAN = 'yy_xcsl_nianshou';
/** The page from which players go to him. */
const PAGE = 'yy_xcsl_ns';
const MAP = '6501';
/** Rows of `MsgData`. */
const [COMES, LEAVES] = [7, 34];
/** Whom he lets come near; nobody else is called. */
const FIT = { needZSLv: 15 };
const MINUTE = 60_000;
/** Milliseconds: from one visit to the next, and how long it lasts. The first begins with the server. */
const [PERIOD, VISIT] = [12 * MINUTE, 8 * MINUTE];
/** In which players can still pick up what he has left. */
const FAREWELL = 10_000;
const visitLeft = () => Math.min(VISIT - ((now() - OPENED) % PERIOD), datedLeft(PAGE));

alsoOpen(() => [[NIAN, visitLeft()]]);
/** Whether he was there when the player heard of him last. */
const heard = perRole(() => ({ isThere: true }));
everyMoment((role) => {
  const isThere = visitLeft() > 0;
  const isNews = isThere && !heard(role).isThere;
  if (isNews && succeeds(() => needToBe(role, FIT))) role.session?.push(MsgId.S2C_103, { id: COMES });
  heard(role).isThere = isThere;
});

doors.set(MAP, (role) => {
  needToBe(role, FIT);
  if (visitLeft() <= 0) throw new Refusal(NOT_HERE);
});

const figures = ({ map }: Role) => {
  const boss = map.lairs[0]?.boss;
  return {
    strValue: String(Math.max(visitLeft(), 0)),
    strValue2: boss?.row.id ?? '',
    strValue3: boss && String(boss.isDead ? -1 : boss.hp),
  };
};
everySecond.set('ChunJieNianShouTrack', (map) => {
  const lair = map.lairs[0]!;
  if (visitLeft() > 0) lair.call();
  else if (!lair.isAbsent) {
    const end = lair.isAwake ? '年兽已经退去' : '年兽已被击败';
    map.push(MsgId.S2C_103, { id: LEAVES, strs: [map.row.name, end, `${FAREWELL / 1000}`] });
    lair.banish();
  }
  for (const role of [...map.guests]) {
    role.session?.push(MsgId.S2C_2233, figures(role));
    if (visitLeft() <= -FAREWELL) goHome(role);
  }
});

export default {
  2236: (_, { role }) => ({
    count: flipsLeft(role),
    list: [...flips(role).turned].map(([intValue, intValue2]) => ({ intValue, intValue2 })),
  }),
  2237: ({ intValue: card }, { role }) => {
    if (!isOpen(role, CARDS)) throw new Refusal(OVER);
    if (!row('ChunJieFanPaiData', String(card)) || flips(role).turned.has(card)) throw new Refusal(FAILED);
    if (flipsLeft(role) <= 0) throw new Refusal(NO_FLIPS);
    turn(role, card);
    return { intValue: card, intValue2: flips(role).turned.get(card)! };
  },
  2233: (_, { role }) => figures(role),
} satisfies Replies;

export const prepare: Prepare = (role, level) => {
  if (level < 50) return;
  Object.assign(flips(role), {
    begun: today() - 2,
    turned: new Map([
      [2, 4],
      [9, 1],
    ]),
  });
};
