/*
 * Lists bosses grouped by name and, for the chosen one, the maps where it stands, its return time
 * and its rewards. In bounded lists the path runs from refresh through the chosen tab to two
 * requests, first the pins and then the bosses; other lists ask for the bosses straight away. Both
 * ways meet in #fill, which builds the groups, and end in #show. Answers are compared with
 * #subType, so that a slow one cannot overwrite a tab chosen later.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { greenIf } from '../../data/const/colours';
import { DialogName } from '../../data/DialogName';
import { Label, Node, Toggle } from '../../engine';
import { MsgId } from '../../net/proto/MsgId';
import type { OpenBossPanelResp } from '../../net/proto/messages';
import { MapManager } from '../../play/MapManager';
import { closeOnLeaving, travel } from '../../play/travel';
import { BaseView } from '../../ui/BaseView';
import { fillCells } from '../../ui/cells';
import { ItemCell } from '../../ui/ItemCell';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { UIDressComp } from '../../world/dress/UIDressComp';
import { askList } from './askList';
import { arrange, awake, type Group, groupsOf, LISTS } from './groups';
import { State } from './lairs';
import { type BossMap, BossMapRow, inOrder } from './maps';
import { isShown } from './shown';

type SubTab = RowOf<'XiyouBossShowData'>;
/** The tab of bosses that grow with every one that falls; their maps are entered at once. */
const GROWING = 6;
/**
 * The subtype asked for by lists that have no tabs.
 */
const ONLY = 1;

export class BossGroupRow extends ListItem<Group> {
  readonly #ui = this.refs({ txtName: Label, txtLv: Label, txtLeft: Label, pin: Node });

  override updateByDataSource(): void {
    const group = this.dataSource!;
    const { txtName, txtLv, txtLeft, pin } = this.#ui;
    // Whether the list is bounded changes how awake() counts, and the row learns it from the view
    // above; outside such a view it counts as unbounded.
    const left = awake(group, !!this.node.findAbove(BossGroupsView)?.list.isBounded);
    txtName.string = group.row.bossName;
    txtLv.string = `(${group.lv}级)`;
    txtLeft.string = `剩余:${left}只`;
    txtLeft.color = greenIf(left > 0);
    pin.active = group.isTop;
  }
}

/**
 * A map with the number of its awake bosses; spawn is the first spawn found there, and go()
 * travels to that one.
 */
interface GroupMap extends BossMap {
  readonly spawn: RowOf<'TJBossData'>;
}
/** Leads to the boss and closes the window of the lists. */
export class GroupMapRow extends BossMapRow {
  onGo(): void {
    this.node.findAbove(BossGroupsView)?.go(this.dataSource as GroupMap);
  }
}

/** Bosses by their name: where each of them stands, when he comes back and what he leaves. */
export class BossGroupsView extends BaseView {
  /**
   * Decides which entry of LISTS applies, and with it the tabs, the pins and the way a map is
   * entered.
   */
  kind: keyof typeof LISTS = 'underworld';
  readonly #ui = this.refs({
    tabs: List,
    list: List,
    model: UIDressComp,
    txtName: Label,
    txtTime: Label,
    banner: Node,
    txtBanner: Label,
    btnPin: Toggle,
    listMap: List,
    cell: [ItemCell],
  });
  /** The tab that an opener has asked for last. */
  #tab = 0;
  /** The place of the boss that he has asked for, once. */
  #wanted: number | null = null;
  /**
   * Starts at ONLY so that the answer for a list without tabs passes the check in #ask, though no
   * tab was chosen.
   */
  #subType = ONLY;
  #groups: Group[] = [];
  /**
   * The answer to the last request about pins; kept because groupsOf needs it when the bosses
   * arrive later.
   */
  #pins: readonly number[] = [];

  get list() {
    return LISTS[this.kind];
  }

  override onLoad(): void {
    super.onLoad();
    const { tabs, list } = this.#ui;
    tabs.selectedCallBack = (_node, _index, _last, { subType }) => this.#choose(subType);
    list.selectedCallBack = (_node, _index, _last, group) => this.#show(group);
  }

  /** Each showing asks anew. */
  override refresh(params: { readonly subtab?: number | string; readonly index?: number } | null): void {
    // Unbounded lists have neither tabs nor pins, so the first of the two requests is left out.
    if (!this.list.isBounded) {
      this.#ask(ONLY);
      return;
    }
    // An opener without a subtab leaves the tab of before in place.
    if (params?.subtab) {
      this.#tab = Number(params.subtab) || 0;
      this.#wanted = params.index === undefined ? null : Number(params.index);
    }
    const tabs = (ConfigManager.getAllData(DataFileName.XiyouBossShowData) ?? [])
      .filter((row: SubTab) => row.tabType === this.list.type && isShown(row))
      .sort((a, b) => a.subType - b.subType);
    // Rows can be hidden by isShown, so a remembered place may lie beyond the end: place 4 of 3
    // tabs becomes 0.
    if (this.#tab >= tabs.length) this.#tab = 0;
    this.#ui.tabs.setData(tabs.map((row) => ({ ...row, title: row.subName })));
    // Selecting is what starts the requests, through the callback set in onLoad.
    this.#ui.tabs.selectedId = this.#tab;
  }

  /** What was kept at the top comes first; an answer counts while its tab is chosen. */
  #choose(subType: number): void {
    // Must be stored before asking, since both answers are measured against it.
    this.#subType = subType;
    askList(this, MsgId.C2S_898, { intValue: subType }, (list) => {
      if (subType !== this.#subType) return;
      this.#pins = list;
      // The bosses are asked for after the pins have come, because the groups are arranged by them
      // when they are built.
      this.#ask(subType);
    });
  }

  #ask(subType: number): void {
    const { type } = this.list;
    askList(this, MsgId.C2S_883, { intValue: type, intValue2: subType }, (list, reply) => {
      // Checked a second time, as the tab may have changed during this request too.
      if (subType === this.#subType) this.#fill(list, reply?.guishuCount);
    });
  }

  #fill(list: OpenBossPanelResp['list'], level = 0): void {
    // Growing bosses have a level of at least 1, so a missing or zero level counts as 1; elsewhere
    // 0 is passed on.
    const mapLevel = this.#isGrowing ? level || 1 : 0;
    this.#groups = groupsOf(list, this.list, this.#pins, mapLevel);
    const wanted = this.#groups.findIndex(({ index }) => index === this.#wanted);
    // Cleared after one use, or later answers would jump back to the boss the opener asked for. If
    // he was not found, -1 becomes 0 and the first group is chosen.
    this.#wanted = null;
    this.#list(Math.max(wanted, 0));
  }
  get #isGrowing(): boolean {
    return this.kind === 'rare' && this.#subType === GROWING;
  }

  #list(selected: number): void {
    const { list } = this.#ui;
    list.setData(this.#groups);
    list.selectedId = selected;
    if (selected >= 0) list.scrollTo(selected);
    // With no groups there is no row to select, so the details of the former boss are cleared by
    // hand.
    if (!this.#groups.length) this.#show(null);
  }

  /**
   * Null empties the whole panel: no figure, no texts, no maps and no rewards.
   */
  #show(group: Group | null): void {
    const { model, txtName, txtTime, banner, txtBanner, btnPin, listMap, cell } = this.#ui;
    const { isBounded } = this.list;
    model.changeRes(group?.monster?.resId ?? 0);
    txtName.string = group?.row.bossName ?? '';
    txtTime.string = group ? `复活时间${isBounded ? '：' : ''}${group.openTime}分钟` : '';
    banner.active = isBounded && !!group?.row.headText;
    txtBanner.string = group?.row.headText ?? '';
    btnPin.node.active = isBounded && !!group;
    btnPin.setChecked(!!group?.isTop);
    // Gathers the spawns by map. Three spawns on one map, two of them awake, give one row with
    // count 2 and the first spawn's row; a map where all rest stays in the list with count 0.
    const maps = new Map<string, GroupMap>();
    for (const { mapId, state, row } of group?.spawns ?? []) {
      const { count, spawn } = maps.get(mapId) ?? { count: 0, spawn: row };
      maps.set(mapId, { mapId, count: count + (state === State.awake ? 1 : 0), spawn });
    }
    listMap.setData(inOrder([...maps.values()], isBounded));
    fillCells(cell, group?.rewards ?? []);
  }

  /** The answer says which groups are kept at the top now. */
  onPin(): void {
    const { list, btnPin } = this.#ui;
    const group: Group | null = list.selectedData;
    // The toggle goes on showing the known state; it changes when the answer has come and the list
    // is drawn again.
    btnPin.setChecked(!!group?.isTop);
    if (!group) return;
    const subType = this.#subType;
    askList(this, MsgId.C2S_897, { intValue: subType, intValue2: group.row.id }, (pins) => {
      // Pins belong to a subtype, so an answer for a tab that has been left is dropped.
      if (subType !== this.#subType) return;
      this.#pins = pins;
      arrange(this.#groups, this.#pins);
      this.#list(list.selectedId);
    });
  }

  /**
   * Secret and growing bosses are reached by entering the map itself. For the others the spawn
   * tells the way, and the fight starts by itself on arrival with its monConfig.
   */
  go({ mapId, spawn }: GroupMap): void {
    if (this.kind === 'secret' || this.#isGrowing) MapManager.getInstance().enterMap(mapId);
    else travel(spawn.transfer, spawn.mapId, { cmd: 'autofight', pars: spawn.monConfig });
    // The window that holds this view differs by kind, so the one to close is named here.
    closeOnLeaving(this.kind === 'secret' ? DialogName.BaoShiTaDlg : DialogName.JzBossDlg);
  }
}
