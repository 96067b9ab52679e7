/*
 * Draws the skill or item that lies in one slot of the quick bar and acts on presses and drops.
 * updateData copies the slot's entry from QuickBarManager into dataSource, and the count,
 * cooldown, glow and use methods all work from that copy. Changes to the bar or to the skills run
 * updateData again, while cooldown and item events refresh just their own part. Drops and removals
 * go to QuickBarManager. `index` has to be set before onLoad, which looks up the key and the entry
 * by it.
 */
import { CellType, QUICK_KEY } from '../data/const/quickBar';
import { SKILL_TUJIANSHEHUN } from '../data/const/skills';
import { DialogName } from '../data/DialogName';
import { isEquipment, itemIcon } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import type { QuickBarEntry } from '../data/player/records';
import { Button, Label, Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { CDManager } from '../kit/CDManager';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { PlatformManager } from '../platform/PlatformManager';
import { CdMask } from '../ui/CdMask';
import { type DragBase, DragGroup } from '../ui/DragBase';
import { LayerManager } from '../ui/LayerManager';
import { PopManager } from '../ui/pop/PopManager';
import { TipsComp } from '../ui/tips/TipsComp';
import { TIPS_TYPE, TOUCH_TYPE } from '../ui/tips/tipsTypes';
import { UIEffectComp } from '../ui/UIEffectComp';
import { UiUtils } from '../ui/UiUtils';
import { coolDown } from './coolDown';
import { QuickBarManager } from './QuickBarManager';
import { IconCell } from './SkillCell';
import { SkillControl } from './SkillControl';
import { SkillManager } from './SkillManager';

const { ITEM_CELL, SKILL_CELL } = CellType;
/** The share of the cell that an item's picture takes; those of skills fill it. */
const ITEM_SIZE = 0.72;
const READY = 500325;
/**
 * Opacity out of 255, so about half.
 */
const FAINT = 130;
/** Seconds between the blows of a finger that stays on the usual attack. */
const STRIKE = 0.4;
/** Milliseconds: whoever fights presses hard, and the tooltip takes as long. */
const LONG_PRESS = 1000;
/** Milliseconds after a blow of his own in which a thumb on an empty place has missed a skill. */
const IN_FIGHT = 3000;

/** A slot of the quick bar: shows what lies there, and uses it at a press. */
export class QuickCell extends IconCell<QuickBarEntry> {
  index = -1;
  /** What may come here while it is empty. */
  cellType: CellType = ITEM_CELL;
  readonly #ui = this.refs({
    add: Node,
    cdMask: CdMask,
    txt_num: Label,
    sh_effect: UIEffectComp,
  });

  override onLoad(): void {
    this.dragGroup = DragGroup.HotKey;
    super.onLoad();
    const { isMobileGame } = PlatformManager;
    const name = this.node.getChild('txt_key', Label);
    if (name) {
      const { keyCode, keyName } = QUICK_KEY[this.index]!;
      name.string = keyName;
      this.hear(EventType.KEY_DOWN, (code) => {
        // The key press is only shown here; this handler does not call use.
        if (code === keyCode) this.getComponent(Button)?.showPress();
      });
    }
    this.#ui.cdMask.reset();
    this.hear(EventType.SKILL_CDSHOW, this.refreshCd);
    this.hear(EventType.ITEM_CD, this.refreshItemCd);
    this.hear(EventType.ITEM_CHANGE, (changes) => {
      const { dataSource: entry } = this;
      // Without `changes` the count is taken anew; with them only if this item's id is among the
      // keys.
      if (entry?.type === ITEM_CELL && (!changes || entry.id in changes)) this.refreshItemCount();
    });
    for (const event of [
      EventType.QUICK_SKILL_CHANGE,
      EventType.QUICK_ITEM_CHANGE,
      EventType.SKILL_ADD_OR_REMOVE,
      EventType.EVENT_SKILL2_CHANGE,
    ] as const) {
      this.hear(event, this.updateData);
    }
    this.hear(EventType.TUJIAN_SHEHUN_CANUSE, this.#glow);
    // A finger that rests on it wants to know what it is; on the usual attack, to strike at once and on.
    const strikesOn = isMobileGame && this.index === 0;
    // On mobile, slot 0 gives up its long-press tooltip, because holding it repeats the blow.
    this.getComponent(TipsComp)!.touchType = strikesOn ? TOUCH_TYPE.no : TOUCH_TYPE.longPress;
    if (strikesOn) {
      this.node.on('touchstart', () => {
        this.use();
        // The first blow is the direct call above, the timer brings the later ones. Both touchend
        // and touchcancel must stop it, or it would go on after the finger has left.
        this.schedule(this.use, STRIKE);
      });
      for (const end of ['touchend', 'touchcancel']) this.node.on(end, () => this.unschedule(this.use));
    } else {
      const ignore = isMobileGame ? () => {} : null;
      UiUtils.onAddEvent(this.node, () => this.use(), null, ignore, LONG_PRESS);
    }
    this.updateData();
  }

  /** Shows what lies in its slot now. */
  updateData(): void {
    const entry = QuickBarManager.getQuickItemByIndex(this.index);
    const { isMobileGame } = PlatformManager;
    const { add, cdMask, txt_num } = this.#ui;
    const before = this.dataSource;
    // A copy, so that `before` keeps its old id even if the bar's own record is changed in place;
    // the comparison of ids below relies on that.
    this._dataSource = entry && { ...entry };
    this.isDragAble = entry !== null && !isMobileGame;
    add.active = !entry && isMobileGame;
    // The world behind counts more than places in which nothing lies: one of them is enough to fill them.
    this.node.opacity = add.active ? FAINT : 255;
    // On this platform an empty skill cell is hidden on every device. Otherwise only mobile hides
    // cells, and leaves an empty one visible when isNext picks it out; elsewhere `active` is left
    // as it is.
    if (PlatformManager.isKavoRenGame() && this.cellType === SKILL_CELL) this.node.active = entry !== null;
    else if (isMobileGame) this.node.active = entry !== null || QuickBarManager.isNext(this.index);
    // Many events lead here without touching this slot. The running mask and the glow are reset
    // only when the slot is empty or holds another id, so an unrelated change does not interrupt
    // them.
    if (!entry || entry.id !== before?.id) {
      cdMask.reset();
      this.#glow(false);
    }
    // A skill writes no count, so the number of an item that lay here before has to go.
    txt_num.string = '';
    const tips = this.getComponent(TipsComp)!;
    const { icon } = this.cell;
    icon.grey = false;
    if (!entry) {
      tips.unRegisterTips();
      this.showPicture('');
      return;
    }
    const { type, id } = entry;
    // In a cell 100 wide an item is drawn 72 wide and a skill 100.
    const size = this.node.width * (type === ITEM_CELL ? ITEM_SIZE : 1);
    icon.node.setSize(size, size);
    if (type === ITEM_CELL) {
      tips.setData({ id }, TIPS_TYPE.ITEM_TIPS);
      this.showPicture(itemIcon(id));
      this.refreshItemCount();
      return;
    }
    const skill = SkillManager.getSkill(id);
    tips.setData({ id, lv: skill?.lv ?? 0 }, TIPS_TYPE.SKILL_TIPS);
    this.showPicture(SkillManager.getSkillIcon(SkillManager.getRealSkillIcon(id, isMobileGame)));
    icon.grey = !skill;
    // The mask takes the time left and the full length. With cdEndTime 12000 and a clock at 9500
    // it starts with 2500 left. An unknown skill counts as ending at 0, so nothing is left and
    // `skill!` is not reached.
    const left = (skill?.cdEndTime ?? 0) - SvrTimeUtils.clientTime;
    if (left > 0) cdMask.runCd(left, skill!.model.cd);
  }

  /**
   * Needs an item in dataSource; both callers check that first. At zero the icon turns grey and no
   * cooldown is started.
   */
  refreshItemCount(): void {
    const { id } = this.dataSource!;
    const count = ItemManager.getAllItemCountById(id);
    this.#ui.txt_num.string = String(count);
    this.cell.icon.grey = count === 0;
    if (count > 0) this.refreshItemCd(id);
  }

  refreshCd(skillId: number, publicMs = 0): void {
    const entry = this.dataSource;
    // Becomes false for an empty slot or an item, so those ignore skill cooldowns.
    const skill = entry?.type === SKILL_CELL && SkillManager.getSkill(entry.id);
    if (skill) coolDown(this.#ui.cdMask, skill, skillId, publicMs);
  }

  /** `group` is the one that has just begun to cool down. */
  refreshItemCd(usedId: string, group?: string): void {
    const entry = this.dataSource;
    if (entry?.type !== ITEM_CELL || isEquipment(entry.id)) return;
    const row = ItemManager.getItemConfigById(entry.id);
    // Items with the same `useCD` cool down together; one without it cools down under its own id.
    const own = row?.useCD || entry.id;
    // Called without a group, as refreshItemCount does, it goes straight on to the time left.
    // Otherwise the group must be this item's own, or the used item this very one: with own group
    // g, a use of another item in g counts, one in h does not.
    if (!row?.useCDPars || (group !== undefined && group !== own && usedId !== entry.id)) return;
    const left = CDManager.getLeftTime(own);
    if (left > 0) this.#ui.cdMask.runCd(left, row.useCDPars);
  }

  showOrHideEffect(shown: boolean, effectId = 0): void {
    const { sh_effect } = this.#ui;
    sh_effect.effectId = shown ? effectId : 0;
    sh_effect.node.active = shown;
    if (shown) sh_effect.startPlay(-1);
    else sh_effect.stopPlay();
  }

  /** Its skill can catch the soul of a monster that is near. */
  #glow(canUse: boolean): void {
    // An empty slot gives NaN, which equals nothing, so the glow stays off there.
    const skill =
      Number(this.dataSource?.id) === SKILL_TUJIANSHEHUN && SkillManager.getSkill(SKILL_TUJIANSHEHUN);
    this.showOrHideEffect(canUse && !!skill && skill.cdEndTime <= SvrTimeUtils.clientTime, READY);
  }

  /**
   * An empty place opens the skill dialog, on page 1 for skill cells and 2 for the others, but
   * only on mobile and outside a fight. Equipment does nothing, and an item of which none is left
   * brings up its help instead of being used.
   */
  use(): void {
    const entry = this.dataSource;
    if (!entry) {
      const page = this.cellType === SKILL_CELL ? 1 : 2;
      if (PlatformManager.isMobileGame && !isFighting())
        LayerManager.instance.showDlg(DialogName.SkillDlg, page);
    } else if (entry.type === SKILL_CELL) SkillControl.manaulUseSkill(Number(entry.id));
    else if (isEquipment(entry.id)) return;
    else if (ItemManager.getAllItemCountById(entry.id) > 0) ItemManager.try2UseItemById(entry.id);
    else PopManager.showHelp(entry.id);
  }

  override onItemDrop(source: DragBase): void {
    const thing = source.dataSource;
    if (!thing || SkillControl.skillLock || PlatformManager.isMobileGame) return;
    super.onItemDrop(source);
    // Between two slots the entries change places, so neither is lost. From the skill or bag lists
    // the entry is only put here, and equipment from the bag is refused.
    if (source instanceof QuickCell) QuickBarManager.swap(source.index, this.index);
    else if (source.dragGroup === DragGroup.Skill) {
      QuickBarManager.put(this.index, { type: SKILL_CELL, id: thing.model.id });
    } else if (source.dragGroup === DragGroup.Bag && thing.id && !isEquipment(thing.id)) {
      QuickBarManager.put(this.index, { type: ITEM_CELL, id: thing.id });
    }
  }
  override onItemDelete(): void {
    if (!SkillControl.skillLock) QuickBarManager.clear(this.index);
  }
}

/**
 * With the last skill at 10000, a press at 12500 still counts as fighting and one at 13000 no
 * longer does. Automatic fighting never counts, since those casts do not come from the player's
 * thumb.
 */
const isFighting = () =>
  !GlobalData.playerData.isAutoFighting && SvrTimeUtils.clientTime - SkillControl.lastUseSkillTime < IN_FIGHT;
