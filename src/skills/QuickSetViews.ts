import { ConfigManager } from '../data/config/ConfigManager';
import { CellType } from '../data/const/quickBar';
import { DEFAULT_SKILL } from '../data/const/skills';
import { itemRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { Label, type Node } from '../engine';
import { BaseView } from '../ui/BaseView';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { QuickBarManager, type QuickThing, USUAL_ITEMS, usualAttack } from './QuickBarManager';
import { SetCell } from './SetCell';
import { SkillCell } from './SkillCell';
import { SkillManager } from './SkillManager';

const ACTIVE = 0;
/** Before the potions that the player's automatic fight drinks. */
const ITEMS = ['220601', '220501', '210001', '210002', '210003', '210004', '210005', '220701'];
/** The slots that each page fills; before them lies the usual attack. */
export const SKILL_SLOTS = { from: 1, count: 8 } as const;
export const ITEM_SLOTS = { from: 9, count: 5 } as const;

/** For fingers: what can lie on the quick bar is dragged from a list into its slots. */
abstract class QuickSetView extends BaseView {
  readonly #ui = this.refs({ list: List });
  protected abstract things(): QuickThing[];
  protected abstract nameOf(id: string): string;
  /** From which slot, how many, and what lies there until the player puts something else. */
  protected abstract usual(): Parameters<typeof QuickBarManager.fill>;

  override onLoad(): void {
    super.onLoad();
    const { list } = this.#ui;
    list.renderCallback = (row: Node, _index, thing: QuickThing) => {
      row.getChild('cell', SetCell)!.init(thing);
      row.getChild('txtName', Label)!.string = this.nameOf(thing.id);
    };
    list.setData(this.things());
  }

  onReset(): void {
    QuickBarManager.fill(...this.usual());
    MsgManager.showSuccess('已恢复默认');
  }
}

export class SkillSetView extends QuickSetView {
  readonly #own = this.refs({ defaultIcon: SkillCell });

  override onLoad(): void {
    super.onLoad();
    this.#own.defaultIcon.init(SkillManager.getSkill(usualAttack()), false);
  }

  protected override things(): QuickThing[] {
    return [...GlobalData.playerData.skillInfo.values()]
      .flatMap((skill) => skill?.model ?? [])
      .filter(
        ({ id, type, previd, pos }) =>
          type === ACTIVE && !previd && pos !== null && !DEFAULT_SKILL.includes(id),
      )
      .sort((a, b) => a.pos! - b.pos!)
      .map(({ id }) => ({ type: CellType.SKILL_CELL, id }));
  }
  protected override nameOf(id: string): string {
    return SkillManager.getSkill(id)?.model.name ?? '';
  }

  protected override usual(): Parameters<typeof QuickBarManager.fill> {
    // The bar may have been arranged with the mouse, and the usual attack lie anywhere.
    const usual = { type: CellType.SKILL_CELL, id: usualAttack() };
    return [0, 1 + SKILL_SLOTS.count, [usual, ...this.things()]];
  }
}

export class ItemSetView extends QuickSetView {
  protected override things(): QuickThing[] {
    const potions = ConfigManager.getGlobalPars('hpItem0')?.split(';') ?? [];
    const ids = new Set([...ITEMS, ...potions]);
    return [...ids].filter(itemRow).map((id) => ({ type: CellType.ITEM_CELL, id }));
  }
  protected override nameOf(id: string): string {
    return itemRow(id)?.name ?? '';
  }

  protected override usual(): Parameters<typeof QuickBarManager.fill> {
    return [ITEM_SLOTS.from, ITEM_SLOTS.count, USUAL_ITEMS];
  }
}
