/** Equipment that is bought back for credit, and diamonds for things. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { create } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { IdMsg, IntStr2Msg } from '#src/net/proto/messages';
import { thisWeek } from '../clock';
import type { Prepare, Replies, Session } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { perRole, type Role } from '../world';
import { everyMorning } from './events';
import { credit, redeem } from './recharge';

/** Rows of `ErrorData`. */
const FAILED = 1;
const GONE = 141;

/**
 * An unknown id is refused here, so the handlers can rely on having a row. The copy is there to
 * drop the null from the type of `equipId`.
 */
function offerOf(id: string) {
  const offer = row('HBRecycleData', id);
  if (!offer) throw new Refusal(FAILED);
  return { ...offer, equipId: offer.equipId! };
}

/** Claims are row ids; "row id#piece id" is a piece of a set. */
const claimsOf = ({ growth }: Role) => growth.hongBaoHuiShou.map(({ strValue }) => strValue);
const note = ({ growth }: Role, claim: string) =>
  growth.hongBaoHuiShou.push(create(IdMsg, { strValue: claim }));

/** Everybody hears how often the server has bought it. */
function tellAll({ game, role }: Session, id: string): void {
  // The count is kept with each role, also with those who are not online, and all of them get the
  // same entry object. It must be replaced, as here, and not changed in place.
  const isIt = ({ strValue }: IntStr2Msg) => strValue === id;
  const before = role.tasks.serverHuishou.find(isIt)?.intValue ?? 0;
  const entry = create(IntStr2Msg, { strValue: id, intValue: before + 1, strValue2: role.main.name });
  for (const { tasks, session } of [...game.accounts.values()].flatMap(({ roles }) => roles)) {
    tasks.serverHuishou = [...tasks.serverHuishou.filter((one) => !isIt(one)), entry];
    session?.push(MsgId.S2C_1523, entry);
  }
}

const exchanges = perRole(() => ({ week: thisWeek() }));
everyMorning((role) => {
  // Called every morning but does something just once a week: the count goes back to 0 when the
  // stored week is no longer the current one.
  if (exchanges(role).week === thisWeek()) return;
  exchanges(role).week = thisWeek();
  role.appearance.duiHuanCount = 0;
  role.session?.push(MsgId.S2C_1503, { intValue: 0 });
});

export default {
  1522: ({ strValue: id }, session) => {
    const { role } = session;
    const { type, equipId, selfcount, count, gold } = offerOf(id);
    const claims = claimsOf(role);
    const own = claims.filter((claim) => claim === id).length;
    // A second sale of a single piece passes both limits. With `selfcount` 1, a player who has
    // sold it once is let through while the double status is 1; afterwards `own` is 2 and he is
    // refused.
    const isSecond = type === 0 && own === 1 && role.get(NET_ATT.attr_hongbao_double_status) === 1;
    const bought = role.tasks.serverHuishou.find(({ strValue }) => strValue === id)?.intValue ?? 0;
    if (!isSecond && (own >= selfcount || bought >= count)) throw new Refusal(FAILED);
    if (type !== 0) {
      if (equipId.some((piece) => !claims.includes(`${id}#${piece}`))) throw new Refusal(GONE);
      // The pieces are struck out so that the next set has to be handed in from the start. The row
      // id itself stays, as it counts towards `selfcount`.
      role.growth.hongBaoHuiShou = role.growth.hongBaoHuiShou.filter(
        ({ strValue }) => !strValue.startsWith(`${id}#`),
      );
    }
    // Equipment is handed over here only for the first sale of a single piece. The pieces of a set
    // were taken by 1524, and a second sale asks for nothing.
    redeem(role, gold, type === 0 && !isSecond ? [[equipId[0]!]] : []);
    note(role, id);
    tellAll(session, id);
    return null;
  },

  /** All pieces of a set that the player has and has not handed in. */
  1524: ({ strValue: id }, { role }) => {
    const { type, equipId } = offerOf(id);
    const claims = claimsOf(role);
    const pieces = equipId.filter((piece) => !claims.includes(`${id}#${piece}`) && role.items.count(piece));
    if (type === 0 || !pieces.length) throw new Refusal(GONE);
    // Paid before noting: if the payment is refused, no piece is marked as handed in.
    role.pay(pieces.map((piece) => [piece, 1]));
    for (const piece of pieces) note(role, `${id}#${piece}`);
    return null;
  },

  1503: (_request, { role }) => {
    const number = (key: string) => Number(row('GlobalParsData', key)!.value);
    const [item, count] = row('GlobalParsData', 'linfuduihuanItem')!.value.split(',') as [string, string];
    if (role.appearance.duiHuanCount >= number('duiHuanCount')) throw new Refusal(FAILED);
    // The count rises after the trade, so a refused trade does not use up one of the week's
    // exchanges.
    role.trade([[[item, Number(count)]]], { gold: number('linfuduihuanGet') });
    return { intValue: ++role.appearance.duiHuanCount };
  },
} satisfies Replies;

/** Who has ever paid may recycle wherever he stands. */
export const prepare: Prepare = (role, level) => {
  if (level >= 50) credit(role, 600);
};
