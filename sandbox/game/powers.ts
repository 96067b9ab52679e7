/** What worn things and inner power do in a fight by themselves, as their texts promise it. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { row, rows } from '../tables';
import { DRAGON } from '../tables/EquipsData.forge';
import { PLAN } from '../tables/EquipsData.plan';
import { perRole, Role } from '../world';
import { afterBlow, forceBy, heal, SHIELD } from '../world/blows';
import { witness } from '../world/deeds';
import type { Fighter } from '../world/Fighter';
import { Monster } from '../world/Monster';
import { strengthenBy } from '../world/strength';
import { levelsOf } from './forge';

const { renhun, lunhuiEquipIndex, peishiEquip, lunhuiPeiShiEquipIndex, xunlongEquipIndex } = ItemIndex;
/** Of the plan's pieces. */
const PLAN_PLACE = ItemIndex.hunhuanIndex;
const [SWORD, SHELL, STAFF, AXE] = PLAN as [string, string, string, string];
const wears = (role: Role, id: string) => role.items.in(PLAN_PLACE).some((item) => item.id === id);
const wearsPlan = (role: Role) => PLAN.every((id) => wears(role, id));

const isLucky = (role: Role, percent: number) => percent > 0 && role.map.world.random(100) < percent;

/** Of the whole dragon's armour, by its lowest piece; below 0 there is none. */
function dragonOf({ items }: Role): number {
  const levels = items.in(xunlongEquipIndex).map(({ id }) => Number(row('EquipsData', id)!.itemLv));
  if (levels.length < DRAGON.names.length) return -1;
  return DRAGON.tiers.findLastIndex(({ itemLv }) => itemLv <= Math.min(...levels));
}

/** Of ten places that have awakened as far, and of the plan's sword: how often a blow counts twice. */
const doubled = (role: Role) =>
  [renhun, lunhuiEquipIndex].reduce(
    (sum, container) => sum + Math.min(...levelsOf(role, 'awakenInfo', container).slice(0, 10)) / 100,
    wears(role, SWORD) ? 0.1 : 0,
  );
strengthenBy(function* (role) {
  yield [['beiGongRate'], [String(doubled(role))]];
  if (wearsPlan(role))
    yield [
      ['attackRate', 'reductionHarmRate'],
      ['.1', '.1'],
    ];
});

/** How many times as hard he strikes now. */
function fury(role: Role, target: Fighter): number {
  let times = isLucky(role, 100 * role.get(NET_ATT.attr_beigong)) ? 2 : 1;
  const dragon = dragonOf(role);
  if (dragon >= 0 && isLucky(role, 4 + 2 * dragon)) times *= 2 + role.map.world.random(5 + dragon);
  if (wears(role, AXE) && target instanceof Monster && target.isBoss) times *= 1.1;
  return times;
}

/** What inner power takes off a player's blow, as long as there is some. */
function absorb(role: Role, damage: number): number {
  const share = damage * role.get(NET_ATT.mpJianShangLimit);
  const absorbed = Math.round(Math.min(share, role.get(NET_ATT.mpJianShangRate), role.power));
  role.power -= absorbed;
  return damage - absorbed;
}

forceBy((damage, by, target) => {
  const dark = by instanceof Role ? by.get(NET_ATT.youMingAttack) : 0;
  const guard = target instanceof Role ? target.get(NET_ATT.youMingDefense) : 0;
  let felt = damage + Math.max(0, dark - guard);
  if (by instanceof Role) felt *= fury(by, target);
  return by instanceof Role && target instanceof Role ? absorb(target, felt) : felt;
});

/** How often accessories that were tempered far enough heal whoever is struck, in percent. */
function healing(role: Role): number {
  let chance = 0;
  for (const container of [peishiEquip, lunhuiPeiShiEquipIndex]) {
    const levels = levelsOf(role, 'cuilianInfo', container);
    for (const { currentIndexY: place } of role.items.in(container)) {
      const steps = rows('EquipCuiLianSkillData').filter(
        ({ weiDu, type, level }) => weiDu === container && type === place && level <= (levels[place] ?? 0),
      );
      chance += 2 * steps.length;
    }
  }
  return chance;
}

/** What clothes and weapons do that are worn to be seen, by `FakeSkillData`: in so many blows of a hundred. */
const [CLOUDS, FROSTY, SELDOM] = ['9001', '9002', 5];
const FROST = '45103';
function shows(role: Role, skill: string): boolean {
  const worn = [NET_ATT.net_fashion_cloth, NET_ATT.net_fashion_weapon].map((id) => String(role.get(id)));
  return worn.some((id) => row('FashionData', id)?.skillAttrPars?.includes(skill));
}

afterBlow((target, by) => {
  if (target instanceof Role && shows(target, CLOUDS) && isLucky(target, SELDOM)) target.bear(SHIELD, 3);
  if (by instanceof Role && shows(by, FROSTY) && isLucky(by, SELDOM)) target.bear(FROST, 1);
});

/** When the shell has protected him last. */
const shelter = perRole(() => ({ from: Number.NEGATIVE_INFINITY }));
const PAUSE = 30_000;

afterBlow((role) => {
  if (!(role instanceof Role)) return;
  // The blow itself is told first.
  if (isLucky(role, healing(role)))
    role.map.world.after(200, () => role.isDead || heal(role, role.maxHp / 20));
  const { now } = role.map.world;
  if (role.hp > 0.3 * role.maxHp || !wears(role, SHELL) || now < shelter(role).from + PAUSE) return;
  shelter(role).from = now;
  role.bear(SHIELD, 3);
});

witness((role, deed, id) => {
  if (deed === 'kill' && wears(role, STAFF) && row('MonsterData', id)?.mainType !== 1) role.refill();
});
