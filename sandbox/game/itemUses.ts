/** What items do when they are used, by the name in their row. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import type { ItemMsg } from '#src/net/proto/messages';
import { Refusal, succeeds } from '../Refusal';
import { row, rows } from '../tables';
import type { Goods, Role } from '../world';
import { showCast } from '../world/blows';
import { guildOf } from '../world/Guild';
import type { Widening } from '../world/Role';
import { addHours } from './hangup';
import { travel } from './maps';
import { announce, inform, isOnline } from './people';
import { redeem } from './recharge';
import { handOut } from './redPackets';
import { learnNext, levelsAhead } from './skills';
import { call } from './summons';
import { addFashion, addTitle, show } from './wardrobe';
import { limitNeed } from './worth';

/** What the thing itself is given for, and what it costs besides. */
interface Contents {
  readonly goods: Goods;
  readonly price?: Goods;
}
type Use = (role: Role, pars: readonly string[], count: number, choice: string) => Contents | void;

const FAILED = 1;
const ALL_OPEN = 155;
const WHOLE = 158;
const HAS_IT = 144;
const HIGHEST = 68401;
const NO_GUILD = 325;
const CANNOT_FLY = 401;
const NOBODY_THERE = 339;
const ALONE = 341;
const CITY = '1002';
/** The skill that looks like them. */
const FIREWORKS = 11_030_001;
/** Rows of `MsgData`. */
const [CALL, LONGER, CALLED] = [8, 77, 97];
/** Steps that a random journey leads away at most. */
const FAR = 40;

/** "210001,10" */
const pair = (text: string): [string, number] => {
  const [id, count] = text.split(',');
  return [id!, Number(count ?? 1)];
};
const times = (items: readonly string[], count: number) =>
  items.map(pair).map(([id, one]) => [id, one * count] as const);

/** So much, or so many percent of the whole where that is more. */
const refill =
  (now: NET_ATT, most: NET_ATT, name: string): Use =>
  (role, [amount, percent = 0], count) => {
    const whole = role.get(most);
    if (role.get(now) >= whole) throw new Refusal(-1, { errorNum: WHOLE, param: [name] });
    const gain = Math.max(Number(amount), Math.round((whole * Number(percent)) / 100)) * count;
    role.set(now, Math.min(whole, role.get(now) + gain));
  };

const heal = refill(NET_ATT.net_hp, NET_ATT.net_maxhp, '生命');

export const uses: Readonly<Record<string, Use>> = {
  M_AddHp: heal,
  M_AddMp: refill(NET_ATT.net_mp, NET_ATT.net_maxmp, '魔法'),
  /** A share of the life, in percent, every second for so many seconds. */
  M_AddHpSlowly(role, [percent, seconds]) {
    const share = (role.get(NET_ATT.net_maxhp) * Number(percent)) / 100;
    for (let i = 1; i <= Number(seconds); i++) {
      role.map.world.after(1000 * i, () => {
        if (!role.isDead) succeeds(() => heal(role, [String(Math.ceil(share))], 1, ''));
      });
    }
  },
  /** So much, or so many percent of the present level where that is more. */
  M_AddExp(role, [amount, percent = 0], count) {
    const share = ((row('PlayerLvData', String(role.main.lv))?.exp ?? 0) * Number(percent)) / 100;
    return { goods: { exp: Math.max(Number(amount), Math.round(share)) * count } };
  },

  /** Everything in it. */
  M_LiBao: (_role, items, count) => ({ goods: times(items, count) }),
  /** One of what is in it: "name:210001,10:210002,5". */
  M_ZiXuanXiang(_role, [choices], count, choice) {
    const chosen = choices!.split(':').slice(1)[choice === '' ? -1 : Number(choice)];
    if (!chosen) throw new Refusal(FAILED);
    return { goods: times([chosen], count) };
  },
  /** What is in it has its price: the currency and the amount, then the items. */
  M_TianJiaSpendItem(_role, [currency, price, ...items], count) {
    const cost = { [currency === 'spendGold' ? 'gold' : 'money']: Number(price) * count };
    return { goods: times(items, count), price: cost };
  },
  /** So many yuan. */
  M_ChongZhi: (role, [amount], count) => redeem(role, 100 * Number(amount) * count),

  /** More cells of the bag or the storage: its container and how many. */
  M_KuoChong(role, [container, cells], count) {
    const closed = role.closedSlots(Number(container) as Widening);
    if (closed <= 0) throw new Refusal(ALL_OPEN);
    role.widen(Number(container) as Widening, Math.min(Number(cells) * count, closed));
  },

  /** Hours for which he fights on without his player. */
  M_YunGuaJi(role, [hours], count) {
    addHours(role, Number(hours) * count);
    inform(role, LONGER, String(Number(hours) * count));
  },

  M_SuiJiChuanSong: (role) => travel(role, role.map.id, role.map.near(role, FAR)),
  M_HuiCheng: (role) => travel(role, CITY),
  /** To the leader of the guild, or to another member, where one may fly. */
  M_HuiBang(role) {
    const guild = guildOf(role);
    if (!guild) throw new Refusal(NO_GUILD);
    if (role.map.row.canFlyOut === 0) throw new Refusal(CANNOT_FLY);
    const isThere = ({ map, id }: Role) => map?.row.canFlyIn === 1 && map.actors.has(id);
    const mate = [guild.leader, ...guild.members].find((one) => one !== role && isThere(one));
    if (!mate) throw new Refusal(NOBODY_THERE);
    travel(role, mate.map.id, mate.map.near(mate, 2));
  },
  /** So many diamonds for the guild, in as many portions as his player has chosen. */
  M_FamliyLIBAOXG: (role, [diamonds], _count, portions) => handOut(role, Number(portions), Number(diamonds)),
  M_ZhaoJi(role) {
    const guild = guildOf(role);
    if (!guild) throw new Refusal(NO_GUILD);
    if (!guild.members.some((other) => other !== role && isOnline(other))) throw new Refusal(ALONE);
    call(role, guild.members);
    role.session?.push(MsgId.S2C_103, { id: CALLED });
  },

  /** Everybody is told where he is. */
  M_ChuanYin(role) {
    const { map, main, x, y } = role;
    announce(map.world, CALL, main.name, map.id, map.id, `${x}~${y}`);
  },
  /** Everybody near sees it. */
  M_YanHua: (role) => showCast(role, { skillId: FIREWORKS, dir: role.dir, targetX: role.x, targetY: role.y }),

  M_AddSkill(role, [index]) {
    const skill = taught(role, index);
    if (!skill) throw new Refusal(FAILED);
    if (!learnNext(role, skill.id)) throw new Refusal(HIGHEST);
  },
  M_TianJiaChengHao(role, [title]) {
    if (!addTitle(role, title!)) throw new Refusal(HAS_IT);
    show(role, title!);
  },
  M_TianJiaShiZhuang(role, [fashion]) {
    if (!addFashion(role, fashion!)) throw new Refusal(HAS_IT);
    show(role, fashion!);
  },
};

/** The skill of its job that a book teaches. */
const taught = ({ main: { vocation } }: Role, index?: string) =>
  rows('SkillData').find(({ proIndex }) => Number(proIndex?.[0]) === vocation && proIndex?.[1] === index);

limitNeed((role, id) => {
  const { useAttr, useAttrPars } = row('ItemData', id) ?? {};
  const [first, second] = useAttrPars ?? [];
  if (useAttr?.[0] === 'M_KuoChong')
    return Math.ceil(role.closedSlots(Number(first) as Widening) / Number(second));
  if (useAttr?.[0] === 'M_AddExp' && !row('PlayerLvData', String(role.main.lv))?.exp) return 0;
  if (useAttr?.[0] === 'M_AddSkill') return levelsAhead(role, taught(role, first)?.id ?? '');
});

/** So many of a stack, for what is in them or for what they do. */
export function useItem(role: Role, item: ItemMsg, count: number, choice: string): void {
  const { useAttr, useAttrPars } = row('ItemData', item.id)!;
  const use = uses[useAttr?.[0] ?? ''];
  if (!use) throw new Refusal(FAILED);
  const { goods = [], price = [] } = use(role, useAttrPars ?? [], count, choice) ?? {};
  role.trade([[[item, count]], price], goods);
}
