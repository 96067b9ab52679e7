import { ItemAction, ItemConst } from '../data/const/items';
import { CellType } from '../data/const/quickBar';
import { SKILL_GUOGUANZHANJIANG, SKILL_WUSHENG } from '../data/const/skills';
import { GlobalData } from '../data/player/GlobalData';
import { EventType, type ItemChanges } from '../kit/EventType';
import { MyComponent } from '../ui/MyComponent';
import { QuickBarManager } from './QuickBarManager';

/** First slot and number of slots. */
type Range = readonly [from: number, count: number];
const SHARED = [SKILL_WUSHENG, SKILL_GUOGUANZHANJIANG];

/** Puts new skills, and the potion that heals best, on the quick bar as long as there is room. */
export class QuickSlots extends MyComponent {
  skills: Range = [0, 0];
  items: Range = [0, 0];
  /** Two skills that take turns have one place together. */
  share = false;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.GET_NEW_SKILL, this.#learnt);
    this.hear(EventType.ITEM_CHANGE, this.#got);
  }

  #learnt(skillId: string): void {
    const id = Number(skillId);
    const same = this.share && SHARED.includes(id) ? SHARED : [id];
    if (same.some((one) => QuickBarManager.getQuickIndexById(one) >= 0)) return;
    this.#add(this.skills, CellType.SKILL_CELL, String(id));
  }

  #got(changes?: ItemChanges): void {
    const id = ItemConst.QUICK_ITEM4;
    // Who has taken it off the bar does not want it back with every use.
    const isNew = changes?.[id]?.action === ItemAction.item_change_add;
    if (isNew && QuickBarManager.getQuickIndexById(id) < 0) this.#add(this.items, CellType.ITEM_CELL, id);
  }

  #add([from, count]: Range, type: CellType, id: string): void {
    const { quickBarList } = GlobalData.playerData;
    for (let index = from; index < from + count; index++) {
      if (quickBarList[index]) continue;
      QuickBarManager.put(index, { type, id });
      return;
    }
  }
}
