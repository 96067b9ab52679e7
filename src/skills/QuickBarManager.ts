import { ItemConst } from '../data/const/items';
import { CellType, QUICK_KEY } from '../data/const/quickBar';
import { DEFAULT_SKILL, SKILL_XINGCHENGBIAN } from '../data/const/skills';
import { GlobalData } from '../data/player/GlobalData';
import type { QuickBarEntry } from '../data/player/records';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { SetManager } from '../settings/SetManager';
import { SkillControl } from './SkillControl';
import { SkillManager } from './SkillManager';

const { ITEM_CELL, SKILL_CELL } = CellType;
const PASSIVE = 1;
/** Slots with keys, and all; those for fingers are more. */
const [KEYS, ALL] = [QUICK_KEY.length, 14];
/** From here on the slots for fingers hold items. */
const ITEMS = 9;

/** What lies in a slot, or shall. */
export type QuickThing = Pick<QuickBarEntry, 'type' | 'id'>;

/** Items of a bar that has none. */
export const USUAL_ITEMS: readonly QuickBarEntry[] = [
  ItemConst.RandomItemId,
  ItemConst.GoHomeItemId,
  ItemConst.QUICK_ITEM3,
].map((id, i) => ({ index: ITEMS + i, type: ITEM_CELL, id }));

const slots = () => GlobalData.playerData.quickBarList;
export const usualAttack = () => DEFAULT_SKILL[GlobalData.playerData.job]!;

/** The skills and items that are one press away. The server gets the whole bar after every change. */
export class QuickBarManager {
  /** From the login's record. What the character has not learnt stays out, but for the skill that comes and goes. */
  static initQuickBarList(): void {
    const { playerDataPre, id: self } = GlobalData.playerData;
    const stored = (playerDataPre?.quickBarList ?? [])
      .filter(({ strValue }) => strValue)
      .map(({ intValue, intValue2, strValue }) => ({
        index: intValue2,
        type: intValue as CellType,
        id: strValue,
      }));
    const hasItems = stored.some(({ type }) => type === ITEM_CELL);
    const list = Array.from({ length: KEYS }, (): QuickBarEntry | null => null);
    GlobalData.playerData.quickBarList = list;
    for (const entry of hasItems ? stored : [...stored, ...USUAL_ITEMS]) {
      const { index, type, id } = entry;
      const isKnown = type === ITEM_CELL || Number(id) === SKILL_XINGCHENGBIAN || SkillManager.getSkill(id);
      if (index >= 0 && index < ALL && !list[index] && isKnown) list[index] = entry;
    }

    let isNew = !hasItems;
    const add = (id: string) => {
      if (QuickBarManager.getQuickIndexById(id) >= 0) return;
      const index = Array.from(list).findIndex((entry) => !entry);
      if (index < 0) return;
      list[index] = { index, type: SKILL_CELL, id };
      isNew = true;
    };
    add(usualAttack());
    const changedJob = `${self}isZhuanzhi`;
    if (SetManager.isOn(changedJob)) {
      for (const id of castable()) add(id);
      SetManager.setConfig(changedJob, 0);
      SetManager.save();
    }
    if (isNew) QuickBarManager.saveQuickBarData();
  }

  static saveQuickBarData(): void {
    const list = Array.from(slots(), (entry, intValue2) =>
      entry
        ? { intValue: entry.type, intValue2, strValue: entry.original ?? entry.id }
        : { intValue: -1, intValue2 },
    );
    NetClient.sendMsg(MsgId.C2S_316, { list });
  }

  /** Without an id the slot is emptied. */
  static saveQuickBarCellData(index: number, id: string | null, type: CellType, save = true): void {
    slots()[index] = id ? { index, type, id } : null;
    if (save) QuickBarManager.saveQuickBarData();
  }

  /** Whatever it is, it lies in one slot only. */
  static put(index: number, { type, id }: QuickThing): void {
    const before = QuickBarManager.getQuickIndexById(id);
    if (before === index) return;
    if (before >= 0) {
      EventCenter.instance.emit(EventType.QUICK_CELL_REMOVE, id);
      slots()[before] = null;
    }
    QuickBarManager.saveQuickBarCellData(index, id, type);
    tell(type);
  }

  static swap(from: number, to: number): void {
    const list = slots();
    const [a, b] = [list[from], list[to]];
    list[to] = a ? { ...a, index: to } : null;
    list[from] = b ? { ...b, index: from } : null;
    QuickBarManager.saveQuickBarData();
    for (const type of new Set([a?.type, b?.type])) if (type) tell(type);
  }

  /** Fills these slots anew: with the things in their order, and then with nothing. */
  static fill(from: number, count: number, things: readonly QuickThing[]): void {
    const list = slots();
    const ids = things.slice(0, count).map(({ id }) => id);
    for (const [i, entry] of list.entries()) if (entry && ids.includes(entry.id)) list[i] = null;
    for (let i = 0; i < count; i++) {
      const thing = things[i];
      list[from + i] = thing ? { index: from + i, type: thing.type, id: thing.id } : null;
    }
    QuickBarManager.saveQuickBarData();
    for (const type of [SKILL_CELL, ITEM_CELL]) tell(type);
  }

  static clear(index: number): void {
    const type = slots()[index]?.type;
    if (!type) return;
    QuickBarManager.saveQuickBarCellData(index, null, type);
    tell(type);
  }

  static getQuickItemByIndex(index: number): QuickBarEntry | null {
    return slots()[index] ?? null;
  }
  /** Of the slots for fingers: all before it, for the same kind of thing, are taken. */
  static isNext(index: number): boolean {
    for (let i = index < ITEMS ? 0 : ITEMS; i < index; i++) if (!slots()[i]) return false;
    return true;
  }
  /** -1 for what is not on the bar. */
  static getQuickIndexById(id: string | number): number {
    return slots().findIndex((entry) => entry?.id === String(id));
  }

  /** Skills for a limited time take the first keys for themselves. */
  static getQuickBarDataByKeyCode(keyCode: number): QuickBarEntry | null {
    const index = QUICK_KEY.findIndex((key) => key.keyCode === keyCode);
    const limited = SkillControl.skillLock ? SkillManager.getLimitSkills()[index] : null;
    if (limited) return { index, type: SKILL_CELL, id: limited.model.id };
    return index < 0 ? null : QuickBarManager.getQuickItemByIndex(index);
  }

  /** While a buff lasts, another skill stands in for one; the server never hears of it. */
  static standIn({ skillId, skill2Id }: { readonly skillId: number; readonly skill2Id: number }): void {
    const entry = slots()[QuickBarManager.getQuickIndexById(skillId)];
    if (entry?.type !== SKILL_CELL) return;
    const original = entry.original ?? entry.id;
    entry.id = String(skill2Id);
    entry.original = original === entry.id ? undefined : original;
  }
}

const tell = (type: CellType) =>
  EventCenter.instance.emit(type === SKILL_CELL ? EventType.QUICK_SKILL_CHANGE : EventType.QUICK_ITEM_CHANGE);

/** What a new job brings onto the bar. */
function castable(): string[] {
  return [...GlobalData.playerData.skillInfo.values()]
    .flatMap((skill) => skill?.model ?? [])
    .filter(({ id, pos, type }) => pos !== null && type !== PASSIVE && !DEFAULT_SKILL.includes(id))
    .map(({ id }) => id)
    .sort((a, b) => Number(a) - Number(b));
}
