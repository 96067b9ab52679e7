/** What worn things and inner power do in a fight by themselves, as their texts promise it. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { row, rows } from '../tables';
import { DRAGON } from '../tables/EquipsData.forge';
import { PLAN } from '../tables/EquipsData.plan';
import { perRole, Role } from '../world';
import { witness } from '../world/deeds';
import type { Fighter } from '../world/Fighter';
import { Monster } from '../world/Monster';
import { strengthenBy } from '../world/strength';
import { afterBlow, forceBy, heal, SHIELD } from './blows';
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

/** How many times as hard he strikes now. */
function fury(role: Role, target: Fighter): number {
  let times = 1;
  // Ten places that have awakened as far.
  for (const container of [renhun, lunhuiEquipIndex])
    if (isLucky(role, Math.min(...levelsOf(role, 'awakenInfo', container).slice(0, 10)))) times *= 2;
  const dragon = dragonOf(role);
  if (dragon >= 0 && isLucky(role, 4 + 2 * dragon)) times *= 2 + role.map.world.random(5 + dragon);
  if (wears(role, SWORD) && isLucky(role, 10)) times *= 2;
  if (wears(role, AXE) && target instanceof Monster && target.isBoss) times *= 1.1;
  return times;
}

/** What inner power takes off a player's blow: so many percent by its layer, and so much at most. */
const SHARES = [10, 12, 14, 16, 20];
const MOST = 300;
function absorbed(role: Role, damage: number): number {
  const layer = Math.ceil(role.get(NET_ATT.neiGongLv) / 10);
  return layer && Math.min((damage * SHARES[layer - 1]!) / 100, MOST * layer);
}

forceBy((damage, by, target) => {
  const dark = by instanceof Role ? by.get(NET_ATT.youMingAttack) : 0;
  const guard = target instanceof Role ? target.get(NET_ATT.youMingDefense) : 0;
  let felt = damage + Math.max(0, dark - guard);
  if (by instanceof Role) felt *= fury(by, target);
  if (!(target instanceof Role)) return felt;
  if (wearsPlan(target)) felt *= 0.9;
  return by instanceof Role ? felt - absorbed(target, felt) : felt;
});
strengthenBy((role) => (wearsPlan(role) ? [[['attackRate'], ['.1']]] : []));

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

/** When the shell has protected him last. */
const shelter = perRole(() => ({ from: Number.NEGATIVE_INFINITY }));
const PAUSE = 30_000;

afterBlow((role) => {
  if (!(role instanceof Role)) return;
  // The blow itself is told first.
  if (isLucky(role, healing(role))) role.map.after(200, () => role.isDead || heal(role, role.maxHp / 20));
  const { now } = role.map.world;
  if (role.hp > 0.3 * role.maxHp || !wears(role, SHELL) || now < shelter(role).from + PAUSE) return;
  shelter(role).from = now;
  role.bear(SHIELD, 3);
});

witness((role, deed, id) => {
  if (deed === 'kill' && wears(role, STAFF) && row('MonsterData', id)?.mainType !== 1) role.refill();
});
