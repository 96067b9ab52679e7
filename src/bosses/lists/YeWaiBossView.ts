/*
 * Lists the kinds of wild bosses, and for the chosen kind shows two models, the loot and the maps
 * where its bosses live. `refresh` settles the position and fills the list; the selection callback
 * then runs `#choose`, which draws the details and gets the maps from a recent answer or from the
 * server. Answers are kept outside the view, by `bosstype`, so they outlive a window that is
 * closed and opened again. A press on a map row travels there with the boss found for that map.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { DialogName } from '../../data/DialogName';
import { mapRow } from '../../data/mapRow';
import { GlobalData } from '../../data/player/GlobalData';
import { Label } from '../../engine';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { MsgId } from '../../net/proto/MsgId';
import { MapManager } from '../../play/MapManager';
import { closeOnLeaving } from '../../play/travel';
import { mapEntry } from '../../tasks/mapEntry';
import { BaseView } from '../../ui/BaseView';
import { fillCells } from '../../ui/cells';
import { ItemCell } from '../../ui/ItemCell';
import { List } from '../../ui/List';
import { MsgManager } from '../../ui/messages/MsgManager';
import { UIDressComp } from '../../world/dress/UIDressComp';
import { lootOf } from '../loot';
import { askList } from './askList';
import { type BossMap, BossMapRow, inOrder } from './maps';
import { isShown } from './shown';

type Kind = RowOf<'YWbossData'>;

/** Milliseconds for which an answer is good enough, in any window; what the server said of each kind. */
const FRESH = 5000;
/**
 * An entry is replaced by the next answer for its kind and never removed, so its age has to be
 * checked before use.
 */
const answers = new Map<number, { readonly time: number; readonly maps: readonly WildMap[] }>();

/** Whether the player has the level of its bosses. */
const isMatch = ({ monsterIds }: Kind) =>
  (ConfigManager.getData(DataFileName.MonsterData, monsterIds?.[0] ?? '')?.lv ?? 0) <=
  GlobalData.playerData.level;

interface WildMap extends BossMap {
  /** The first boss of the kind that lives there. */
  readonly bossId?: string | undefined;
}
export class WildMapRow extends BossMapRow {
  /** On the same map, too, he sees where he goes. */
  onGo(): void {
    // The rows come from `#choose`, which adds `bossId` to each map; the base row only knows the
    // plain map type.
    const { mapId, bossId } = this.dataSource as WildMap;
    const { npcId = '', transferId = '' } = mapRow(mapId) ?? {};
    const { isOpen, text } = mapEntry(mapId);
    // An npc in the map's row is tried first, whatever `mapEntry` says; a transfer is used only
    // without one, and only if the map is open.
    if (npcId) MapManager.getInstance().fly2Npc(npcId, mapId);
    else if (isOpen) MapManager.getInstance().flyByTransfer(transferId, { cmd: 'autofight', pars: bossId });
    else {
      // The refusal returns early, so the window stays and the player can pick another map.
      MsgManager.showErrorText(text);
      return;
    }
    // The window closes when the map is left, not at the press, since the journey may still be
    // refused.
    closeOnLeaving(DialogName.JzBossDlg);
  }
}

/** Bosses of the wild by their kind, and the maps on which they live. */
export class YeWaiBossView extends BaseView {
  readonly #ui = this.refs({
    list: List,
    txtName: Label,
    model: [UIDressComp],
    listMap: List,
    cell: [ItemCell],
  });
  /** Null until a kind was chosen. */
  #position: number | null = null;

  override onLoad(): void {
    super.onLoad();
    this.#ui.list.selectedCallBack = (_node, index, _last, kind) => {
      this.#position = index;
      this.#choose(kind);
    };
  }

  override refresh(params: { readonly subtab?: number | string } | null): void {
    // '2' and 2 both give position 2, and text that is no number gives 0. Without a subtab, or
    // with the number 0, the earlier choice stays.
    if (params?.subtab) this.#position = Number(params.subtab) || 0;
    const kinds = (ConfigManager.getAllData(DataFileName.YWbossData) ?? [])
      .filter((kind) => kind.amenu === 1 && isShown(kind))
      .sort((a, b) => a.bosstype - b.bosstype);
    // The last kind whose first boss is not above the player: with levels 40, 60 and 80 and a
    // player of 70 this is index 1. If all are above him `findLastIndex` gives -1, which becomes
    // 0. Later refreshes keep the position already set.
    this.#position ??= Math.max(kinds.findLastIndex(isMatch), 0);
    // The filter depends on the server's age and the player, so a position from elsewhere may lie
    // past the end.
    if (this.#position >= kinds.length) this.#position = 0;
    const { list } = this.#ui;
    list.setData(kinds.map((kind) => ({ ...kind, title: `[${kind.nameurl}] ${kind.level}` })));
    list.selectedId = this.#position;
  }

  #choose({ bosstype, monsterIds }: Kind): void {
    const monsters = (monsterIds ?? []).flatMap(
      (id) => ConfigManager.getData(DataFileName.MonsterData, id) ?? [],
    );
    // Ids without a monster row were dropped above. Of three monsters A, B and C the models show A
    // and C; with a single one the second model gets resource 0.
    const [first, ...others] = monsters;
    this.#ui.txtName.string = first?.name ?? '';
    this.#ui.model[0]!.changeRes(first?.resId ?? 0);
    this.#ui.model[1]!.changeRes(others.at(-1)?.resId ?? 0);

    fillCells(this.#ui.cell, lootOf(first?.rewards));

    const known = answers.get(bosstype);
    // The limit is inclusive: an answer 5000 ms old is still used, one of 5001 ms is asked for
    // again.
    if (known && SvrTimeUtils.clientTime - known.time <= FRESH) {
      // Stored unsorted and put in order at each use, because the player's level may have changed
      // which maps he sees.
      this.#ui.listMap.setData(inOrder(known.maps));
      return;
    }
    // Otherwise the maps of the kind chosen before would stand under the new name until the answer
    // comes.
    this.#ui.listMap.clear();
    askList(this, MsgId.C2S_884, { intValue: bosstype }, (list) => {
      const maps = list
        .map(({ strValue: mapId, intValue: count }) => {
          // Undefined if none of the kind's monsters is placed on this map; the map is listed all
          // the same.
          const bossId = monsters.find((monster) => monster.mapId === mapId)?.id;
          return { mapId, count, bossId };
        })
        .filter(({ mapId }) => mapRow(mapId)?.monsterTypes?.includes(bosstype));
      answers.set(bosstype, { time: SvrTimeUtils.clientTime, maps });
      // The player may have chosen another kind while waiting. The answer is stored in any case,
      // but drawn only if its kind is still selected.
      if (this.#ui.list.selectedData?.bosstype === bosstype) this.#ui.listMap.setData(inOrder(maps));
    });
  }
}
