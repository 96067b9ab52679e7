/** Gems in the sockets of worn equipment. */
import { ItemIndex } from '#src/data/const/items';
import { create } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { type GemInfo, GemInfoList } from '#src/net/proto/messages';
import type { Replies } from '../game';
import { Refusal, succeeds } from '../Refusal';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { strengthenBy } from '../world/strength';
import { needSystem } from './systems';

// Rows of `ErrorData`.
const [FAILED, GONE] = [1, 141];
const [HIGHEST, NOT_THERE, SAME_KIND, NONE_TO_SET, NONE_TO_UPGRADE, NO_SOCKET] = [
  68401, 68403, 68404, 68405, 68406, 68410,
];

const { renhun: weidu, packge } = ItemIndex;
/**
 * Index of the last socket. It cannot be bought with 685; `changed` opens it.
 */
const LAST = 3;

/**
 * Hands out the live entries of the player's growth, so whatever a caller writes into a socket
 * stays there. When there is no entry yet, it makes one with ten places of four sockets each; a
 * place outside of these is refused.
 */
function socketsOf({ growth }: Role, place: number): GemInfo[] {
  let entry = growth.gemInfos.find((list) => list.weidu === weidu);
  if (!entry) {
    const gemInfo = [0, 1, 2, LAST].map((kongwei) => ({ kongwei }));
    const gemInfos = Array.from({ length: 10 }, (_, buwei) => ({ buwei, gemInfo }));
    entry = create(GemInfoList, { weidu, gemInfos });
    growth.gemInfos.push(entry);
  }
  const sockets = entry.gemInfos[place]?.gemInfo;
  if (!sockets) throw new Refusal(FAILED);
  return sockets;
}

const gemOf = (id: string) => rows('GemData').find(({ gemId }) => gemId === id);
/**
 * The key is made of type and level: a gem of type 2 and level 3 leads to the row `2_4`. Without
 * such a row the gem is at its highest level.
 */
const nextOf = ({ gemType, gemLv }: { readonly gemType: number; readonly gemLv: number }) =>
  row('GemData', `${gemType}_${gemLv + 1}`);

function openSocket(role: Role, place: number, socket: number): GemInfo {
  needSystem(role, 'so_baoshi');
  const found = socketsOf(role, place)[socket];
  if (!found?.isOpen) throw new Refusal(FAILED);
  return found;
}

/** After a change: the last socket may open by itself. */
function changed(role: Role, place: number): void {
  // Whoever fills, empties or upgrades a socket has to come through here, or the player's strength
  // would still be that of the old gems.
  role.strengthen();
  const sockets = socketsOf(role, place);
  const sum = sockets.reduce((total, { itemId }) => total + (gemOf(itemId)?.gemLv ?? 0), 0);
  // Levels 3, 2 and 4 make 9, which is enough for a `totalLevel` of 9 but not of 10. Nothing
  // closes the socket again when the sum falls later.
  if (sockets[LAST]!.isOpen || sum < row('GemCellData', String(place))!.totalLevel) return;
  sockets[LAST]!.isOpen = 1;
  role.session?.push(MsgId.S2C_685, { intValue: weidu, intValue2: place, intValue3: LAST });
}

/** Why the gem does not go there; 0 when it does. */
function obstacle(role: Role, place: number, socket: number, id: string): number {
  const gem = gemOf(id);
  if (!gem?.gemPlace?.includes(socket)) return NOT_THERE;
  // No two sockets of a place may hold gems of the same type. The socket in question is left out,
  // so a gem can be replaced by another of its own type.
  const others = socketsOf(role, place).filter((_, i) => i !== socket);
  return others.some(({ itemId }) => gemOf(itemId)?.gemType === gem.gemType) ? SAME_KIND : 0;
}

/** Pays for the next level of a gem; false when its owner is short of something. */
function upgrade(role: Role, socket: GemInfo): void {
  const gem = gemOf(socket.itemId);
  // `next` is missing both for a socket without a known gem and for a gem of the highest level;
  // `gem` tells the two refusals apart.
  const next = gem && nextOf(gem);
  if (!next) throw new Refusal(gem ? HIGHEST : FAILED);
  // `needItem` and `count` are parallel lists: the number at an index belongs to the item at the
  // same index. The payment comes before the change, so if it is refused the socket keeps its gem.
  role.pay(
    (gem.needItem ?? []).map((id, i) => [id, Number(gem.count![i])] as const),
    { money: gem.needMoney ?? 0 },
  );
  socket.itemId = next.gemId;
}

const told = (place: number, kongwei: number, { itemId }: GemInfo) => ({
  buwei: place,
  kongwei,
  itemId,
  isOpen: 1,
});

export default {
  685: ({ intValue2: place, intValue3: socket }, { role }) => {
    needSystem(role, 'so_baoshi');
    const sockets = socketsOf(role, place);
    const found = sockets[socket];
    // The first three sockets are opened in order: 1 needs 0, and 2 needs 1. Refusing here also
    // keeps the price below from being looked up for a socket that has none to pay.
    if (!found || found.isOpen || socket === LAST || (socket > 0 && !sockets[socket - 1]!.isOpen))
      throw new Refusal(FAILED);
    role.pay([row('GemCellData', String(place))![`costItemId${socket}`] as [string, string]]);
    found.isOpen = 1;
    return { intValue: weidu, intValue2: place, intValue3: socket };
  },

  /** What is there already comes back into the bag. */
  686: ({ itemId, index, buwei, kongwei }, { role }) => {
    const socket = openSocket(role, buwei, kongwei);
    const item = role.items.at(packge, index);
    // The client names both the slot and the gem; if the bag has changed meanwhile, the slot may
    // hold something else, and that must not be set.
    if (item?.id !== itemId) throw new Refusal(GONE);
    const reason = obstacle(role, buwei, kongwei, itemId);
    if (reason) throw new Refusal(reason);
    // The new gem goes and the old one comes back in a single trade, after all checks of the
    // socket.
    role.trade([[[itemId, 1]]], socket.itemId ? [[socket.itemId, 1]] : []);
    role.growBy(itemId);
    socket.itemId = itemId;
    changed(role, buwei);
    return told(buwei, kongwei, socket);
  },

  687: ({ intValue2: place, intValue3: kongwei }, { role }) => {
    const socket = openSocket(role, place, kongwei);
    if (!socket.itemId) throw new Refusal(FAILED);
    // Given before the socket is emptied: if the bag refuses it, the gem is still in its place.
    role.earn([[socket.itemId]]);
    socket.itemId = '';
    changed(role, place);
    return { intValue: weidu, intValue2: place, intValue3: kongwei };
  },

  /** The best gem of the bag into each empty socket. */
  688: ({ intValue2: place }, { role }) => {
    const isFree = ({ isOpen, itemId }: GemInfo) => isOpen && !itemId;
    if (!socketsOf(role, place).some(isFree)) throw new Refusal(NO_SOCKET);
    let count = 0;
    for (const [i, socket] of socketsOf(role, place).entries()) {
      if (!isFree(socket)) continue;
      // Asked anew for each socket, because a gem set in an earlier round bars its type from the
      // later ones. The highest level wins, and among equals the one that comes first in the bag.
      const fitting = role.items.in(packge).filter(({ id }) => gemOf(id) && !obstacle(role, place, i, id));
      const [best] = fitting.sort((a, b) => gemOf(b.id)!.gemLv - gemOf(a.id)!.gemLv);
      if (!best) continue;
      const { id } = best;
      role.take(id);
      role.growBy(id);
      socket.itemId = id;
      count++;
    }
    if (!count) throw new Refusal(NONE_TO_SET);
    changed(role, place);
    return { buwei: place, gemInfo: socketsOf(role, place) };
  },

  /** Each gem once, as long as there is enough for it. */
  689: ({ intValue2: place }, { role }) => {
    // The filter does the work itself: it tries `upgrade` on each socket once and keeps those that
    // went well. A refusal, as for an empty socket or too little money, does not stop the others.
    const upgraded = socketsOf(role, place).filter((socket) => succeeds(() => upgrade(role, socket)));
    if (!upgraded.length) throw new Refusal(NONE_TO_UPGRADE);
    changed(role, place);
    return { buwei: place, gemInfo: socketsOf(role, place) };
  },

  690: ({ intValue2: place, intValue3: kongwei }, { role }) => {
    const socket = openSocket(role, place, kongwei);
    upgrade(role, socket);
    changed(role, place);
    return told(place, kongwei, socket);
  },
} satisfies Replies;

strengthenBy(function* ({ growth }) {
  // Goes through the sockets of all entries, and yields one pair of bonuses for each that holds a
  // known gem.
  for (const { gemInfos } of growth.gemInfos) {
    for (const { itemId } of gemInfos.flatMap(({ gemInfo }) => gemInfo)) {
      const gem = itemId ? gemOf(itemId) : null;
      if (gem) yield [gem.magics, gem.magicsPars];
    }
  }
});

/** What the sockets of the first places hold; a blank for an empty one. */
const SET = ['261003 262003 263003 264001', '261002 262003 263002', '262002 ', '261001'];

export function prepare(role: Role, level: number): void {
  if (level < 30) return;
  for (const [place, gems] of SET.entries()) {
    // The position in the text is the number of the socket. The blank at the end of the third text
    // splits into two parts, so socket 1 is open there but empty; the fourth text opens socket 0
    // alone.
    for (const [i, itemId] of gems.split(' ').entries())
      Object.assign(socketsOf(role, place)[i]!, { isOpen: 1, itemId });
  }
  role.give('244001', 30);
  if (level >= 90) for (const id of ['263001', '262003', '263003', '261004']) role.give(id, 3);
  role.strengthen();
  role.refill();
}
