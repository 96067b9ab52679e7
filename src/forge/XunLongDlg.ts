/*
 * Draws the dragon pieces that are worn, with the name of the main one, their summed attributes
 * and the level of the suit. refresh starts the dragon's animation and draws once; later changes
 * of items only draw again. Each drawing reads the worn pieces anew, and sumOf merges their
 * attributes into one row per attribute.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ItemIndex } from '../data/const/items';
import { equipRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { fillWorn, type WornPlaces, wornIn } from '../items/wornCells';
import { EventType } from '../kit/EventType';
import { numAddFns } from '../kit/numbers';
import type { ItemMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { UIEffectComp } from '../ui/UIEffectComp';

const { xunlongEquipIndex: container } = ItemIndex;
const PIECES = 10;
const ATTRIBUTES = 7;
/**
 * Each slot has the cell of the same number, 0 to 9.
 */
const PLACES: WornPlaces = {
  container,
  cells: Object.fromEntries(Array.from({ length: PIECES }, (_, slot) => [slot, slot])),
};
/** The piece that gives its name. */
const MAIN = 9;
const HIGHEST = 100;
const DRAGON = 500344;

export class SumRow extends ListItem<readonly [name: string, value: string]> {
  readonly #ui = this.refs({ txtName: Label, txtValue: Label });

  override updateByDataSource(): void {
    const [name, value] = this.dataSource!;
    this.#ui.txtName.string = name;
    this.#ui.txtValue.string = value;
  }
}

/** The dragon's ten pieces: what they give, and what they do together. */
export class XunLongDlg extends BaseDialog {
  readonly #ui = this.refs({
    equipBox: Node,
    dragon: UIEffectComp,
    txtName: Label,
    sums: List,
    txtEffect: RichText,
    txtLevel: Label,
  });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.#draw);
  }

  override refresh(): void {
    // Kept out of #draw, so that a change of items does not start the animation again.
    this.#ui.dragon.play(DRAGON, 0, -1);
    this.#draw();
  }

  #draw(): void {
    const { equipBox, txtName, sums, txtEffect, txtLevel } = this.#ui;
    fillWorn(this.node, equipBox, PLACES, null);
    // Empty places are dropped, so the length is the number of pieces worn.
    const worn = wornIn(container, null).filter((item): item is ItemMsg => !!item);
    const main = ItemManager.getItemInfo(MAIN, container);
    txtName.string = main ? ItemManager.getItemName(main.id) : '';
    const levels = worn.map(({ id }) => Number(equipRow(id)?.itemLv ?? 0));
    // The weakest piece decides, and a missing one makes it 0: nine pieces of level 80 and one of
    // 60 give 60, while ten of 120 give 100.
    const level = worn.length < PIECES ? 0 : Math.min(...levels, HIGHEST);
    const suit = ConfigManager.getData(DataFileName.EquipSuitData, `${container}_${level}`);
    txtLevel.string = level ? `${level}级` : '';
    // With || an empty description falls back to this text too, not just a missing row.
    txtEffect.string = suit?.desc || '攻击时有一定几率打出最高<color=#00FF00>10倍</color>幽冥伤害';
    sums.setData(sumOf(worn));
  }
}

/** In the order in which the pieces list their attributes: what comes first in one of them comes first. */
function sumOf(worn: readonly ItemMsg[]): (readonly [name: string, value: string])[] {
  const { job } = GlobalData.playerData;
  const sums = new Map<string, { readonly at: number; readonly values: readonly number[] }>();
  for (const { id } of worn) {
    const row = equipRow(id);
    // With mainAttr_0 and mainAttr_2 filled this is [0, 2], and their positions are 0 and 1.
    const keys = Array.from({ length: ATTRIBUTES }, (_, i) => i).filter((i) => row?.[`mainAttr_${i}`]);
    for (const [at, i] of keys.entries()) {
      const key = row![`mainAttr_${i}`]!;
      if (!MagicManager.isShowMagicId(key)) continue;
      const more = [MagicManager.parseAttValue(row![`mainAttr_${i}Pars`] ?? 0, job)].flat();
      const known = sums.get(key);
      // A value may have several parts, which are added one by one: [10, 20] and [5, 5] make [15,
      // 25].
      const values = more.map((value, k) => numAddFns(value, known?.values[k] ?? 0));
      sums.set(key, { at: known?.at ?? at, values });
    }
  }
  // Equal positions keep the order in which the attributes were first met, as the sort is stable.
  return [...sums]
    .sort(([, a], [, b]) => a.at - b.at)
    .map(([key, { values }]) =>
      MagicManager.getMagicAttrTxt(key, values.join(','), job, false, { split: true }),
    );
}
