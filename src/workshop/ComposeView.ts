/*
 * Shows recipes in tabs and groups, with the materials, count and price of the chosen one, and
 * sends the request to make it. A redraw starts in `#draw`, which renews the lit recipes and the
 * groups; `#choose` then selects a recipe in the lists, and the selection callback leads to
 * `#show`, which fills the right side. `#recipe` is the current choice that these steps share.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { greenIf } from '../data/const/colours';
import { currencyItem } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label, Layout, Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType, type ItemChanges } from '../kit/EventType';
import { formatNum2 } from '../kit/numbers';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { GroupList } from '../ui/GroupList';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { MoneyConsume } from '../ui/MoneyConsume';
import { MsgManager } from '../ui/messages/MsgManager';
import { NumberStepper } from '../ui/NumberStepper';
import { PopManager } from '../ui/pop/PopManager';
import {
  composeItems,
  hasMaterials,
  hasMoney,
  litRecipes,
  mostOf,
  ownedOf,
  priceOf,
  type Recipe,
  type RecipeGroup,
  RecipeTree,
  recipeOf,
} from './composing';
import { showThing } from './showThing';

const NO_MONEY = '合成费用不足，无法合成';
/** Points between the materials; two stand at the ends of their line. */
const GAP = 35;
const GAP_OF_TWO = 245;

/** Makes things by recipes, which stand in groups under tabs. */
export class ComposeView extends BaseView<string | null> {
  readonly #ui = this.refs({
    tabs: List,
    recipes: GroupList,
    rightNode: Node,
    lineNode: Node,
    itemCellLayout: Layout,
    material: [ItemCell],
    composeTarget: ItemCell,
    txtTarget: Label,
    NumberStepper,
    MoneyConsume,
    composeBtn: Button,
  });
  readonly #tree = new RecipeTree();
  #groups: readonly RecipeGroup[] = [];
  #lit: ReadonlySet<Recipe> = new Set();
  #recipe: Recipe | null = null;
  /** For which count and price stand there. */
  #shown: Recipe | null = null;
  readonly #materials = new Set(composeItems());

  override onLoad(): void {
    super.onLoad();
    const { tabs, recipes, rightNode, NumberStepper: stepper } = this.#ui;
    rightNode.active = this.#recipe !== null;
    tabs.keyOf = (group: { sortIndex: number }) => group.sortIndex;
    tabs.selectedCallBack = (_node, index) => {
      const group = this.#groups[index]!;
      // `#choose` sets `#recipe` before it selects the tab, so a selection made by code stops
      // here. Without this check it would open the first group and lose the recipe just chosen.
      if (group.sortIndex !== this.#recipe?.sortIndex) this.#openGroup(group.groups[0]!.rows);
    };
    recipes.renderCallback = (node, recipe: Recipe) => {
      node.getChild('txt', Label)!.string = ItemManager.getItemName(recipe.id);
      node.getChild('redpoint')!.active = this.#lit.has(recipe);
    };
    recipes.onOpen = (group) => this.#openGroup(this.#tabOf(this.#recipe)!.groups[group]!.rows);
    recipes.onSelect = (recipe: Recipe) => this.#show(recipe);
    stepper.resgiterCallBack(this.#showPrice, this);
    this.hear(EventType.ITEM_CHANGE, this.#itemsChanged);
    this.watch([NET_ATT.attr_money, NET_ATT.attr_bind_money, NET_ATT.attr_gold, NET_ATT.attr_bind_gold], () =>
      this.#draw(),
    );
  }

  /** With the id of a product, or one for each job: "E1001:E1002". */
  override refresh(ids: string | null): void {
    // For "E1001:E1002" job 1 takes E1002. A single id is taken whatever the job.
    const wanted = ids?.split(':') ?? [];
    const asked = recipeOf(wanted[wanted.length > 1 ? GlobalData.playerData.job : 0] ?? '');
    const [lit] = litRecipes();
    if (!asked && lit) this.#draw(lit, true);
    else this.#draw(asked ?? this.#recipe);
  }

  #itemsChanged(changes?: ItemChanges): void {
    // Without a list of changes anything may have changed, so the view is drawn anew; otherwise
    // only when a recipe material is among them.
    if (!changes || Object.keys(changes).some((id) => this.#materials.has(id))) this.#draw();
  }

  /** `first`: the first of its group that can be made. */
  #draw(recipe = this.#recipe, first = false): void {
    // The lit set and the groups come first, since the list callbacks below read both.
    this.#lit = new Set(litRecipes());
    this.#groups = this.#tree.build();
    const isLit = (rows: readonly Recipe[]) => rows.some((row) => this.#lit.has(row));
    this.#ui.tabs.setData(
      this.#groups.map(({ sortIndex, title, groups }) => ({
        sortIndex,
        title,
        lit: groups.some(({ rows }) => isLit(rows)),
      })),
    );
    // A recipe whose tab or group is gone falls back to the first one, and then that group chooses
    // its own recipe.
    const tab = this.#tabOf(recipe) ?? this.#groups[0];
    const group = tab?.groups.find(({ rows }) => recipe && rows.includes(recipe)) ?? tab?.groups[0];
    if (!group) return;
    if (first || !recipe || !group.rows.includes(recipe)) this.#openGroup(group.rows);
    else this.#choose(recipe);
  }

  #tabOf(recipe: Recipe | null): RecipeGroup | undefined {
    return this.#groups.find(({ sortIndex }) => sortIndex === recipe?.sortIndex);
  }

  #openGroup(rows: readonly Recipe[]): void {
    // Prefers the first lit recipe, else the first of all; the group must not be empty.
    this.#choose(rows.find((row) => this.#lit.has(row)) ?? rows[0]!);
  }

  #choose(recipe: Recipe): void {
    const { tabs, recipes } = this.#ui;
    this.#recipe = recipe;
    const tab = this.#tabOf(recipe)!;
    tabs.selectedId = this.#groups.indexOf(tab);
    recipes.setData(
      tab.groups.map((group) => ({ ...group, lit: group.rows.some((row) => this.#lit.has(row)) })),
    );
    const group = tab.groups.findIndex(({ rows }) => rows.includes(recipe));
    recipes.select(group, tab.groups[group]!.rows.indexOf(recipe));
  }

  #show(recipe: Recipe): void {
    const { rightNode, lineNode, itemCellLayout, material, composeTarget, txtTarget } = this.#ui;
    const { NumberStepper: stepper, MoneyConsume: cost } = this.#ui;
    const isSame = recipe === this.#shown;
    this.#recipe = recipe;
    this.#shown = recipe;
    rightNode.active = true;
    const needs = recipe.item1 ?? [];
    lineNode.children.forEach((line, i) => {
      // Line i belongs to i + 1 materials: with three of them only the line at index 2 is visible.
      line.active = i === needs.length - 1;
    });
    itemCellLayout.spacingX = needs.length === 2 ? GAP_OF_TWO : GAP;
    material.forEach((cell, i) => {
      const [id, count] = needs[i] ?? [];
      cell.node.active = id !== undefined;
      if (!id) return;
      const [owned, needed] = [ownedOf(id, recipe), Number(count)];
      showThing(cell, id);
      const colour = greenIf(owned >= needed);
      cell.setCount(`${formatNum2(owned)}/${formatNum2(needed)}`, colour);
    });
    showThing(composeTarget, recipe.id);
    txtTarget.string = ItemManager.getItemName(recipe.id);
    txtTarget.color = ItemManager.getItemColor(recipe.id);

    const most = mostOf(recipe);
    // While nothing has changed the player may be typing.
    if (!isSame || most !== stepper.maxValue) {
      // When the possible number changes for the same recipe, the chosen count is kept as far as
      // it goes: 8 becomes 5 if only 5 can still be made. Another recipe starts afresh.
      const units = isSame ? Math.min(stepper.value, most) : 0;
      // The least is 1, or 0 when nothing can be made, so that it never exceeds the most.
      stepper.init(most, Math.min(most, 1));
      if (units > 1) stepper.setText(units);
    }
    cost.node.active = Number(recipe.needMoney) > 0;
    cost.init(0, recipe.consumeType);
    this.#showPrice();
  }

  #showPrice(): void {
    const { NumberStepper: stepper, MoneyConsume: cost } = this.#ui;
    // Shows the price of one unit even when the count is 0.
    if (cost.node.active) cost.setNeedMoney(Math.ceil(priceOf(this.#recipe!, Math.max(stepper.value, 1))));
  }

  onCompose(): void {
    const { NumberStepper: stepper, composeBtn } = this.#ui;
    const { value: count } = stepper;
    // A count of 0 is checked as 1, since zero units would need nothing and the lack of materials
    // could go unnoticed.
    const refusal = this.#refusal(this.#recipe, Math.max(count, 1));
    if (refusal) {
      MsgManager.showErrorText(refusal);
      // Only a lack of money opens the help for the currency that the recipe costs.
      if (refusal === NO_MONEY) PopManager.showHelp(currencyItem(this.#recipe!.consumeType));
    } else this.ask(MsgId.C2S_317, { targetId: this.#recipe!.id, count, isBinded: 1 }, () => {}, composeBtn);
  }

  /**
   * Returns the text of the first obstacle, or null if there is none. Materials are checked before
   * money, so the money text, which `onCompose` compares, appears only when the materials suffice.
   */
  #refusal(recipe: Recipe | null, units: number): string | null {
    if (!recipe) return '合成模板不存在';
    if (!hasMaterials(recipe, units)) return '合成材料不足，无法合成';
    return hasMoney(recipe, units) ? null : NO_MONEY;
  }
}
