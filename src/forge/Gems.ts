import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { ItemIndex } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import type { Button } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { create } from '../net/message';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import {
  type GemInfo,
  GemInfoList,
  type GemInfos,
  type Int3IdMsg,
  type ItemMsg,
} from '../net/proto/messages';

export type Gem = RowOf<'GemData'>;

const { renhun: weidu } = ItemIndex;
const PLACES = Array.from({ length: 10 }, (_, place) => place);
/** The last socket opens by itself when the others hold enough. */
export const LAST_SOCKET = 3;
/** This kind goes into the last socket. */
export const ALL_PURPOSE = 10;

let known: { readonly rows: unknown; readonly byItem: ReadonlyMap<string, Gem> } | null = null;
/** Asked for each thing in the bag. */
function gemOf(id: string): Gem | null {
  const rows = ConfigManager.getAllData(DataFileName.GemData);
  if (known?.rows !== rows) known = { rows, byItem: new Map(rows?.map((gem) => [gem.gemId, gem])) };
  return known!.byItem.get(id) ?? null;
}
const gemsInBag = () => ItemManager.getRealItems().flatMap(({ id }) => gemOf(id) ?? []);
const nextOf = ({ gemType, gemLv }: Gem): Gem | null =>
  ConfigManager.getGemDataByTypeAndLv(gemType, gemLv + 1);
const changed = (place: number, set?: number) => EventCenter.instance.emit(EventType.GEMS_CHANGE, place, set);

/** Gems in the sockets of worn equipment. They belong to the place, whatever is worn there. */
export const Gems = {
  gemOf,
  nextOf,

  /** The record's own sockets of a place, four of them. */
  socketsOf(place: number): GemInfo[] {
    const { baoshiList } = GlobalData.playerData;
    let entry = baoshiList.find((list) => list.weidu === weidu);
    if (!entry) {
      const gemInfo = [0, 1, 2, LAST_SOCKET].map((kongwei) => ({ kongwei }));
      entry = create(GemInfoList, { weidu, gemInfos: PLACES.map((buwei) => ({ buwei, gemInfo })) });
      baoshiList.push(entry);
    }
    return entry.gemInfos[place]?.gemInfo ?? [];
  },
  gemsIn: (place: number): Gem[] =>
    Gems.socketsOf(place).flatMap(({ isOpen, itemId }) => (isOpen && gemOf(itemId)) || []),
  /** What all gems of a place have together, ordinary and all-purpose ones apart. */
  levelsOf(place: number): readonly [ordinary: number, allPurpose: number] {
    const sum = (isMeant: (gem: Gem) => boolean) =>
      Gems.gemsIn(place)
        .filter(isMeant)
        .reduce((total, { gemLv }) => total + gemLv, 0);
    return [sum(({ gemType }) => gemType !== ALL_PURPOSE), sum(({ gemType }) => gemType === ALL_PURPOSE)];
  },

  cells: (place: number) => ConfigManager.getData(DataFileName.GemCellData, String(place)),
  /** What opens a socket; null while the one before it is closed, and for the last one. */
  priceOf(place: number, socket: number): readonly [id: string, count: number] | null {
    if (socket === LAST_SOCKET || (socket > 0 && !Gems.socketsOf(place)[socket - 1]?.isOpen)) return null;
    const [id, count] = Gems.cells(place)?.[`costItemId${socket}`] ?? [];
    return id ? [id, Number(count)] : null;
  },

  // ---- what the player could do ----

  /** The best one of its kind in the bag that is better than it. */
  betterThan({ gemType, gemLv }: Gem): ItemMsg | null {
    const better = ItemManager.getRealItems().filter(({ id }) => {
      const gem = gemOf(id);
      return gem?.gemType === gemType && gem.gemLv > gemLv;
    });
    return better.sort((a, b) => gemOf(b.id)!.gemLv - gemOf(a.id)!.gemLv)[0] ?? null;
  },
  canUpgrade(gem: Gem): boolean {
    return (
      nextOf(gem) !== null &&
      GlobalData.playerData.allMoney >= (gem.needMoney ?? 0) &&
      (gem.needItem ?? []).every((id, i) => ItemManager.checkItemEnough(id, Number(gem.count?.[i])))
    );
  },
  /** The empty sockets of a place that would take the gem; a place takes one of each kind. */
  socketsFor(place: number, { gemType, gemPlace }: Gem): number[] {
    if (Gems.gemsIn(place).some((gem) => gem.gemType === gemType)) return [];
    return Gems.socketsOf(place).flatMap(({ isOpen, itemId }, i) =>
      isOpen && !itemId && gemPlace?.includes(i) ? i : [],
    );
  },
  /** Which sockets of a place have something to do. */
  readySockets(place: number, carried = gemsInBag()): boolean[] {
    const takers = new Set(carried.flatMap((gem) => Gems.socketsFor(place, gem)));
    return Gems.socketsOf(place).map(({ isOpen, itemId }, i) => {
      if (!isOpen) {
        const price = Gems.priceOf(place, i);
        return !!price && ItemManager.checkItemEnough(...price);
      }
      const gem = gemOf(itemId);
      return gem ? !!Gems.betterThan(gem) || Gems.canUpgrade(gem) : takers.has(i);
    });
  },
  /** By place, whether there is something to do. */
  get ready(): boolean[] {
    const carried = gemsInBag();
    return PLACES.map((place) => Gems.readySockets(place, carried).includes(true));
  },

  // ---- asking: each answer changes the place that was asked for ----

  open(place: number, socket: number, button: Button): void {
    NetClient.ask(MsgId.C2S_685, at(place, socket), () => {}, button);
  },
  /** Every answer, and also without one having been asked for: the last socket opens by itself. */
  opened({ intValue2: place, intValue3: socket }: Int3IdMsg): void {
    const found = Gems.socketsOf(place)[socket];
    if (found) found.isOpen = 1;
    changed(place);
  },
  /** In place of the one that is there. */
  set(place: number, socket: number, { id: itemId, currentIndexY: index }: ItemMsg, button: Button): void {
    NetClient.ask(MsgId.C2S_686, { itemId, index, weidu, buwei: place, kongwei: socket }, filled, button);
  },
  remove(place: number, socket: number, button: Button): void {
    const emptied = ({ intValue2, intValue3 }: Int3IdMsg) => {
      const found = Gems.socketsOf(intValue2)[intValue3];
      if (found) found.itemId = '';
      changed(intValue2);
    };
    NetClient.ask(MsgId.C2S_687, at(place, socket), emptied, button);
  },
  upgrade(place: number, socket: number, button: Button): void {
    NetClient.ask(MsgId.C2S_690, at(place, socket), filled, button);
  },
  /** All of a place at once: 688 fills its sockets, 689 upgrades its gems. */
  all(id: 688 | 689, place: number, button: Button): void {
    const replaced = ({ buwei, gemInfo }: GemInfos) => {
      Gems.socketsOf(buwei).splice(0, gemInfo.length, ...gemInfo);
      changed(buwei);
    };
    NetClient.ask(id, { intValue: weidu, intValue2: place }, replaced, button);
  },
};

const at = (place: number, socket: number) => ({ intValue: weidu, intValue2: place, intValue3: socket });

function filled({ buwei, kongwei, itemId }: GemInfo): void {
  const found = Gems.socketsOf(buwei)[kongwei];
  if (found) found.itemId = itemId;
  changed(buwei, kongwei);
}
