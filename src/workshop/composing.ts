/** Recipes: what they ask of the player, and which of them he sees. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { COST_MONEY_TYPE } from '../data/const/money';
import { GameUtils } from '../data/GameUtils';
import { equipRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';

export type Recipe = RowOf<'ComposeData'>;

const recipes = () => ConfigManager.getAllData(DataFileName.ComposeData) ?? [];
export const recipeOf = (id: string): Recipe | null => ConfigManager.getData(DataFileName.ComposeData, id);

// ---- what they ask ----

/** Of the equipment in that place; null when there is none. */
function levelIn(container: number, slot: number): number | null {
  const worn = ItemManager.getItemInfo(slot, container);
  return (worn && equipRow(worn.id)?.itemLv) ?? null;
}

const me = () => GlobalData.playerData;
const tests: Readonly<Record<string, (...pars: number[]) => boolean>> = {
  openday: (day) => SvrTimeUtils.getOpenServerDay() >= day!,
  openlv: (level) => me().level >= level!,
  openzslv: (level) => me().zsLevel >= level!,
  job: (job) => me().job === job,
  equiplv: (container, slot, level) => (levelIn(container!, slot!) ?? -1) >= level!,
};

const suitsPlayer = ({ conditions, params }: Recipe): boolean =>
  !params || (conditions ?? []).every((name, i) => tests[name]?.(...(params[i] ?? []).map(Number)) ?? true);

/** Of a material, also where it is worn. */
export function ownedOf(id: string, { equipIndex }: Recipe): number {
  const containers = (equipIndex ?? []).filter((container) => container !== -1);
  const counts = containers.map((container) => ItemManager.getAllItemCountById(id, container));
  return counts.reduce((sum, count) => sum + count, ItemManager.getAllItemCountById(id));
}

/** What so many cost; players may have a discount of whole percents on all ingots. */
export function priceOf({ needMoney, consumeType }: Recipe, units: number): number {
  const share = consumeType === COST_MONEY_TYPE.MONEY_ALL ? me().getNetNumber(NET_ATT.hechengXH) : 0;
  // 0.29 times 100 is less than 29.
  const percent = Math.floor(Math.round(share * 1e4) / 100);
  return (Number(needMoney) * units * (100 - percent)) / 100;
}

export const hasMaterials = (recipe: Recipe, units: number): boolean =>
  (recipe.item1 ?? []).every(([id, count]) => ownedOf(id!, recipe) >= Number(count) * units);
export const hasMoney = (recipe: Recipe, units: number): boolean =>
  !(Number(recipe.needMoney) > 0) || GameUtils.checkMoneyEnough(recipe.consumeType, priceOf(recipe, units));

/** How many the player could make. */
export function mostOf(recipe: Recipe): number {
  const limits = (recipe.item1 ?? []).map(([id, count]) => ownedOf(id!, recipe) / Number(count));
  if (Number(recipe.needMoney) > 0)
    limits.push(GameUtils.getOwnerMoney(recipe.consumeType) / priceOf(recipe, 1));
  return Math.floor(Math.min(...limits));
}

/** Nothing as good is worn in the product's place. */
function isBetter({ id, targetIndex }: Recipe): boolean {
  const [container, slot] = targetIndex ?? [];
  if (container === undefined || !ItemManager.getItemInfo(slot!, container)) return true;
  const [worn, made] = [levelIn(container, slot!), equipRow(id)?.itemLv];
  return worn !== null && !!made && worn < made;
}

export const checkComposability = (recipe: Recipe): boolean =>
  recipe.isShow === 1 &&
  suitsPlayer(recipe) &&
  hasMoney(recipe, 1) &&
  hasMaterials(recipe, 1) &&
  isBetter(recipe);

/** A red dot says that it can be made. */
const isLit = (recipe: Recipe) => !!recipe.isNotice && checkComposability(recipe);
export const litRecipes = (): Recipe[] => recipes().filter(isLit);
export const canCompose = (): boolean => recipes().some(isLit);

/** Whatever recipes use or make. */
export const composeItems = (): string[] =>
  recipes().flatMap(({ id, item1 }) => [id, ...(item1 ?? []).map(([material]) => material!)]);

// ---- what is listed ----

export interface RecipeGroup {
  readonly sortIndex: number;
  readonly title: string;
  readonly groups: readonly {
    readonly subSortIndex: number;
    readonly title: string;
    readonly rows: Recipe[];
  }[];
}

/** The recipes of a page. What it has listed once stays. */
export class RecipeTree {
  readonly #listed = new Set<string>();
  /** The levels of equipment that closed recipes: they stay closed while its place is empty. */
  readonly #closedBy = new Map<string, number>();

  build(): RecipeGroup[] {
    const shown = recipes().filter((recipe) => {
      if (recipe.isShow !== 1 || !recipe.sortIndex || !recipe.subSortIndex) return false;
      const isOpen = suitsPlayer(recipe) && !this.#isClosed(recipe);
      if (isOpen) this.#listed.add(recipe.id);
      return this.#listed.has(recipe.id);
    });
    return grouped(shown, 'sortIndex').map(([sortIndex, group]) => ({
      sortIndex,
      title: group[0]!.typeName,
      groups: grouped(group, 'subSortIndex').map(([subSortIndex, rows]) => ({
        subSortIndex,
        title: rows[0]!.typeName2,
        rows: rows.sort((a, b) => a.index - b.index),
      })),
    }));
  }

  /** Better equipment is worn; only recipes with conditions are asked. */
  #isClosed({ id, conditions, params, closeEquipLv }: Recipe): boolean {
    if (!conditions || !params || !closeEquipLv) return false;
    const [container, slot, most] = closeEquipLv as [number, number, number];
    const level = levelIn(container, slot);
    if (level !== null && level > most) this.#closedBy.set(id, level);
    return (level ?? this.#closedBy.get(id) ?? 0) > most;
  }
}

/** In rising order of the column. */
export function grouped<Row, Column extends keyof Row>(
  rows: readonly Row[],
  column: Column,
): [number, Row[]][] {
  const groups = new Map<number, Row[]>();
  for (const row of rows) {
    const key = Number(row[column]);
    const group = groups.get(key);
    if (group) group.push(row);
    else groups.set(key, [row]);
  }
  return [...groups].sort(([a], [b]) => a - b);
}
