/** Clothes, weapons and titles that are worn to be seen, and how they grow. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { create } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { Int2Str2Msg, IntStrMsg, Str2Msg } from '#src/net/proto/messages';
import { now } from '../clock';
import { reply } from '../codec';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { witness } from '../world/deeds';
import { type Guild, guildOf, placings, type Titles } from '../world/Guild';
import { everyMoment } from './events';
import { limitNeed } from './worth';

/** A row of `ErrorData`. */
const FAILED = 1;
const FOR_EVER = '-1';
const WEEK = 7 * 24 * 3_600_000;

const stepOf = (id: string, level: number) =>
  rows('FashionQiangHuaData').find((step) => step.id === id && step.level === level);
const growthOf = ({ growth }: Role, id: string) =>
  growth.yichuStrength.find(({ strValue }) => strValue === id);

/** What is somebody's own begins to grow at once. */
function begin(role: Role, id: string): void {
  if (stepOf(id, 1) && !growthOf(role, id)) {
    const entry = create(IntStrMsg, { strValue: id, intValue: 1 });
    role.growth.yichuStrength.push(entry);
    role.session?.push(MsgId.S2C_2591, entry);
  }
  role.strengthen();
}

const endOf = (time: string) => (Number(time) > 0 ? Number(time) : Number.POSITIVE_INFINITY);
/** Whether that right brings nothing new: a longer one replaces a shorter one. */
const covers = (own: { readonly strValue2: string } | undefined, end: string) =>
  own !== undefined && endOf(own.strValue2) >= endOf(end);

/** False when it has the title already, for as long. */
export function addTitle(role: Role, title: string, end = FOR_EVER): boolean {
  const own = role.main.chengHao.find(({ strValue }) => strValue === title);
  if (covers(own, end)) return false;
  const entry = own ?? create(Int2Str2Msg, { strValue: title, intValue2: -1 });
  entry.strValue2 = end;
  if (!own) role.main.chengHao.push(entry);
  role.session?.push(MsgId.S2C_671, {
    id: role.id,
    title,
    time: end,
    status: entry.intValue,
    slot: entry.intValue2,
  });
  begin(role, title);
  return true;
}

/** Those that guilds win. */
const ofGuilds = new Set<Titles>();
/** Whoever belongs to a guild has what it has won, and nobody else. */
function adorn(role: Role): void {
  const guild = guildOf(role);
  for (const titles of ofGuilds) {
    const own = guild?.won.has(titles) ? titles[role === guild.leader ? 0 : 1] : null;
    for (const title of titles) if (title !== own) dropTitle(role, title);
    if (own) addTitle(role, own);
  }
}
placings.push(adorn);

/** The titles of a leader and of his people go from one guild to another. */
export function handOn(titles: Titles, from: Guild | null, to: Guild): void {
  ofGuilds.add(titles);
  from?.house.won.delete(titles);
  to.won.add(titles);
  for (const role of new Set([...(from?.house.members ?? []), ...to.members])) adorn(role);
}

export function dropTitle(role: Role, title: string): void {
  const entry = role.main.chengHao.find(({ strValue }) => strValue === title);
  if (!entry) return;
  if (entry.intValue === 1) wearTitle(role, title, false, -1);
  role.main.chengHao = role.main.chengHao.filter((one) => one !== entry);
  role.session?.push(MsgId.S2C_674, { strValue: title });
  role.strengthen();
}

export function addFashion(role: Role, id: string, end = FOR_EVER): boolean {
  const own = role.main.shizhuangs.find(({ strValue }) => strValue === id);
  if (covers(own, end)) return false;
  const entry = own ?? create(Str2Msg, { strValue: id });
  entry.strValue2 = end;
  if (!own) role.main.shizhuangs.push(entry);
  role.session?.push(MsgId.S2C_863, entry);
  begin(role, id);
  return true;
}

/** Whether the look that an item brings is its own for ever; null where it brings none. */
export function ownsLook(role: Role, item: string): boolean | null {
  const { useAttr, useAttrPars } = row('ItemData', item) ?? {};
  const { chengHao, shizhuangs } = role.main;
  const own = { M_TianJiaChengHao: chengHao, M_TianJiaShiZhuang: shizhuangs }[useAttr?.[0] ?? ''];
  const isIt = ({ strValue }: { readonly strValue: string }) => strValue === useAttrPars?.[0];
  return own ? covers(own.find(isIt), FOR_EVER) : null;
}
limitNeed((role, item) => {
  const owns = ownsLook(role, item);
  return owns === null ? undefined : Number(!owns);
});

function dropFashion(role: Role, id: string): void {
  role.main.shizhuangs = role.main.shizhuangs.filter(({ strValue }) => strValue !== id);
  for (const worn of [NET_ATT.net_fashion_cloth, NET_ATT.net_fashion_weapon])
    if (role.get(worn) === Number(id)) role.set(worn, '');
  role.session?.push(MsgId.S2C_863, { strValue: id, strValue2: '0' });
  role.strengthen();
}

/** What was lent goes back. */
everyMoment((role) => {
  const { chengHao, shizhuangs } = role.main;
  const isOver = ({ strValue2 }: { readonly strValue2: string }) => endOf(strValue2) <= now();
  for (const { strValue } of chengHao.filter(isOver)) dropTitle(role, strValue);
  for (const { strValue } of shizhuangs.filter(isOver)) dropFashion(role, strValue);
});

/** In a slot; whatever was there is taken off, and `isOn` says whether it takes that place. */
function wearTitle(role: Role, id: string, isOn: boolean, slot: number): Int2Str2Msg {
  const { chengHao: titles, chengHaoWei } = role.main;
  const title = titles.find(({ strValue }) => strValue === id);
  const isSlot = Number.isInteger(slot) && slot >= 0 && slot < Math.max(chengHaoWei, 1);
  if (!title || (isOn && !isSlot)) throw new Refusal(FAILED);
  const before = titles.filter((one) => one.intValue === 1 && (one === title || one.intValue2 === slot));
  for (const one of before) {
    role.tell(reply(MsgId.S2C_673, { strValue: role.id, strValue2: one.strValue, intValue2: one.intValue2 }));
    Object.assign(one, { intValue: 0, intValue2: -1 });
  }
  if (isOn) {
    Object.assign(title, { intValue: 1, intValue2: slot });
    role.tell(reply(MsgId.S2C_673, { strValue: role.id, strValue2: id, intValue: 1, intValue2: slot }));
  }
  return title;
}

/** The first title, and the first clothes and weapon of their kind, are worn at once. */
export function show(role: Role, id: string): void {
  if (row('FashionData', id)) {
    const worn = row('FashionData', id)!.type ? NET_ATT.net_fashion_weapon : NET_ATT.net_fashion_cloth;
    if (!role.get(worn)) role.set(worn, id);
  } else if (!role.main.chengHao.some(({ intValue }) => intValue === 1)) {
    const { intValue, intValue2 } = wearTitle(role, id, true, 0);
    role.session?.push(MsgId.S2C_672, { strValue2: id, intValue, intValue2 });
  }
}

/** For so many monsters. */
const [HUNTER, PREY] = ['1002', 1000];
const killed = perRole(() => ({ count: 0 }));
witness((role, deed) => {
  if (deed !== 'kill' || !role.session || ++killed(role).count !== PREY) return;
  if (addTitle(role, HUNTER)) show(role, HUNTER);
});

export default {
  /** Both kinds at once; an empty id takes off. */
  861: ({ usedShiZhuangId, usedHuanWuId }, { role }) => {
    for (const [type, id] of [usedShiZhuangId, usedHuanWuId].entries()) {
      const isOwned = role.main.shizhuangs.some(({ strValue }) => strValue === id);
      if (id && (!isOwned || row('FashionData', id)?.type !== type)) throw new Refusal(FAILED);
    }
    role.setAll([
      [NET_ATT.net_fashion_cloth, usedShiZhuangId],
      [NET_ATT.net_fashion_weapon, usedHuanWuId],
    ]);
    return { usedShiZhuangId, usedHuanWuId };
  },

  672: ({ strValue: id, intValue: act, intValue2: slot }, { role }) => {
    const title = wearTitle(role, id, act === 1, slot);
    return { strValue2: id, intValue: title.intValue, intValue2: title.intValue2 };
  },

  /** The skills of a fashion grow with it. */
  862: ({ strValue: id }, { role }) => ({
    items: (row('FashionData', id)?.skillAttrPars ?? []).map((skill) => ({
      strValue: skill,
      intValue: growthOf(role, id)?.intValue ?? 0,
    })),
  }),

  2591: ({ strValue: id }, { role }) => {
    const entry = growthOf(role, id);
    const cost = entry && stepOf(id, entry.intValue)?.needItems;
    if (!entry || !cost || !stepOf(id, entry.intValue + 1)) throw new Refusal(FAILED);
    role.pay([cost]);
    entry.intValue++;
    role.strengthen();
    return { strValue: id, intValue: entry.intValue };
  },
} satisfies Replies;

/** From level 30 on a character has some of each kind, one of it for a week. */
export function prepare(role: Role, level: number): void {
  if (level < 30) return;
  for (const title of ['1001', '1002']) addTitle(role, title);
  Object.assign(role.main.chengHao.find(({ strValue }) => strValue === '1001')!, {
    intValue: 1,
    intValue2: 0,
  });
  addFashion(role, '2001');
  addFashion(role, '3002', String(now() + WEEK));
  role.give('251408', 30);
}
