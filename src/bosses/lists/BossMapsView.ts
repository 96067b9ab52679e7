/*
 * The common frame for views that list maps, the bosses living on the chosen map, and the loot of
 * the chosen boss. Refreshing selects a map, #choose checks whether it may be entered and asks for
 * its bosses, and the first boss is selected in turn, which draws him through #show. Subclasses
 * supply the type of the rows, the request and the way entries become lairs. The last accepted map
 * is kept in #position and chosen again at the next refresh.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { greenIf } from '../../data/const/colours';
import { Label } from '../../engine';
import { mapEntry } from '../../tasks/mapEntry';
import { BaseView } from '../../ui/BaseView';
import { fillCells } from '../../ui/cells';
import { ItemCell } from '../../ui/ItemCell';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { MsgManager } from '../../ui/messages/MsgManager';
import { UIDressComp } from '../../world/dress/UIDressComp';
import { lootOf } from '../loot';
import { askList } from './askList';
import { LairRow } from './LairRow';
import type { Entry, Lair } from './lairs';

type BossMap = RowOf<'BossgroupData'>;

export class LairMapRow extends ListItem<BossMap> {
  readonly #ui = this.refs({ txtName: Label, txtEntry: Label });

  override updateByDataSource(): void {
    const { bossName, mapId } = this.dataSource!;
    const { isOpen, text } = mapEntry(mapId);
    this.#ui.txtName.string = bossName;
    this.#ui.txtEntry.string = text;
    this.#ui.txtEntry.color = greenIf(isOpen);
  }
}

/**
 * Adds the level to what LairRow draws; the base must run too, or the rest of the row stays
 * unfilled.
 */
export class LevelLairRow extends LairRow {
  readonly #ui = this.refs({ txtLv: Label });

  override updateByDataSource(): void {
    super.updateByDataSource();
    this.#ui.txtLv.string = `${this.dataSource!.lv}级`;
  }
}

/** Maps of bosses: who lives there, when he is back and what he leaves. */
export abstract class BossMapsView extends BaseView {
  readonly #ui = this.refs({
    listMap: List,
    list: List,
    model: UIDressComp,
    txtName: Label,
    cell: [ItemCell],
  });
  /**
   * Changes when a map is accepted, not when one is refused, so there is a place to return to.
   */
  #position = 0;

  /** `tabType` of its rows. */
  protected abstract readonly type: number;
  /** Tells how the bosses of a map are. */
  protected abstract readonly request: 2076 | 2501;
  /**
   * Turns the answer of the server into rows; an empty result is allowed and clears the panel.
   */
  protected abstract lairsOf(list: readonly Entry[]): Lair[];
  /** Whether maps can be looked at that the player may not enter. */
  protected readonly isShowcase: boolean = false;
  /**
   * Called for an accepted map before its bosses are asked for; subclasses may use it to show more
   * of the map.
   */
  protected onMap(_map: BossMap): void {}

  override onLoad(): void {
    super.onLoad();
    const { listMap, list } = this.#ui;
    listMap.selectedCallBack = (_node, index, _last, map) => this.#choose(index, map);
    list.selectedCallBack = (_node, _index, _last, lair) => this.#show(lair);
  }

  override refresh(_params: unknown): void {
    // Copied because sort works in place and would otherwise reorder the array that the manager
    // hands out.
    const maps = [...(ConfigManager.getGameBossGroupByType(this.type) as BossMap[])];
    this.#ui.listMap.setData(maps.sort((a, b) => a.id - b.id));
    this.#ui.listMap.selectedId = this.#position;
  }

  /**
   * Null while no map is selected, which is why the answer in #choose reads it with care.
   */
  protected get map(): BossMap | null {
    return this.#ui.listMap.selectedData;
  }
  protected get lair(): Lair | null {
    return this.#ui.list.selectedData;
  }

  /**
   * A closed map is refused with the reason from mapEntry, unless the view is a showcase. No
   * request is sent then.
   */
  #choose(index: number, map: BossMap): void {
    const { isOpen, text } = mapEntry(map.mapId);
    if (!isOpen && !this.isShowcase) {
      MsgManager.showErrorText(text);
      // Puts the selection back on the last accepted map. When the refused map is that very place,
      // as the first one can be at the start, it is not selected again, since it would be refused
      // once more.
      if (index !== this.#position) this.#ui.listMap.selectedId = this.#position;
      return;
    }
    this.#position = index;
    this.onMap(map);
    askList(this, this.request, { strValue: map.mapId }, (list) => {
      // The player may have moved on while the request ran; bosses of another map must not land in
      // this list.
      if (this.map?.mapId !== map.mapId) return;
      const lairs = this.lairsOf(list);
      this.#ui.list.setData(lairs);
      this.#ui.list.selectedId = 0;
      // An empty list has no boss to select, so the former one is cleared by hand.
      if (!lairs.length) this.#show(null);
    });
  }

  /**
   * Without a lair, or without a row for its monster, the figure gets 0; the name comes from the
   * lair and not from the monster's row.
   */
  #show(lair: Lair | null): void {
    const monster = lair && ConfigManager.getData(DataFileName.MonsterData, lair.id);
    const { model, txtName, cell } = this.#ui;
    model.changeRes(monster?.resId ?? 0);
    txtName.string = lair?.name ?? '';
    fillCells(cell, lootOf(monster?.rewards));
  }
}
