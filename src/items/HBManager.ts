import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType, type ItemChanges } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { MsgId } from '../net/proto/MsgId';
import { getAllItemCountById } from './store';

export type HBRow = RowOf<'HBRecycleData'>;
/** Single pieces; the other rows are sets. */
const SINGLE = 0;

const me = () => GlobalData.playerData;
const rowOf = (id: string) => ConfigManager.getData(DataFileName.HBRecycleData, id);

/** How often the player has claimed a row. */
const ownClaims = ({ id }: HBRow) => me().recycleSelfInfo.get(id) ?? 0;
const serverClaims = ({ id }: HBRow) => me().recycleInfo.get(id)?.count ?? 0;

/** The pieces of a row that the player has not handed in. */
const openPieces = ({ id, equipId }: HBRow) =>
  (equipId ?? []).filter((piece) => !me().recycleSelfTaoZhuang.get(id)?.has(piece));

const checkDoubleRight = () => me().getNetNumber(NET_ATT.attr_hongbao_double_status) === 1;
const checkRecyclable = (row: HBRow) => ownClaims(row) < row.selfcount && serverClaims(row) < row.count;
/** Single pieces count twice for who has bought the right to it. */
const checkSecondRecyclable = (row: HBRow) =>
  row.type === SINGLE && checkDoubleRight() && ownClaims(row) === 1;

let events: EventProxy | null = null;

/** Equipment that the game buys back for real credit: what the player can claim now. */
export const HBManager = {
  /** Ids of the rows that can be claimed. */
  HBRecyclable: new Set<string>(),
  /** By piece the rows that still want it. */
  HBEquipsId: new Map<string, Set<string>>(),
  /** By type the kinds (`type1`) of which something can be claimed. */
  HBRcyclableTypes: new Map<number, Set<number>>(),

  ownClaims,
  serverClaims,
  openPieces,
  checkDoubleRight,
  checkRecyclable,
  checkSecondRecyclable,

  /** When the game begins, on a new day and with the double right. */
  init(): void {
    events ??= listen();
    HBManager.HBRecyclable.clear();
    HBManager.HBEquipsId.clear();
    const today = SvrTimeUtils.getOpenServerDay();
    for (const row of ConfigManager.getAllData(DataFileName.HBRecycleData) ?? []) {
      if (row.openDay && row.openDay < today) continue;
      if (checkRecyclable(row)) for (const piece of openPieces(row)) want(piece, row.id);
      if (isClaimable(row)) HBManager.HBRecyclable.add(row.id);
    }
    tell();
  },

  /** The next character has claims of its own. */
  destroy(): void {
    events?.removeAllEventListeners();
    events = null;
    HBManager.HBRecyclable.clear();
    HBManager.HBEquipsId.clear();
    HBManager.HBRcyclableTypes.clear();
  },

  /** Seconds for which the double right is on offer. */
  getHBDoubleRightLeftTime: (): number =>
    me().getNetNumber(NET_ATT.attr_hongbao_double_time) - Math.floor(SvrTimeUtils.svrCurTime / 1000),

  checkIsHBEquip: (equipId: string): boolean => HBManager.HBEquipsId.has(equipId),
  isHBEquip: (changes: Readonly<Record<string, unknown>>): boolean =>
    Object.keys(changes).some(HBManager.checkIsHBEquip),
  getHBRecycleStatus: (rowId: string): boolean => HBManager.HBRecyclable.has(rowId),
  getHBRecycleType: (type: number): ReadonlySet<number> | undefined => HBManager.HBRcyclableTypes.get(type),

  /** Looks at one row again. */
  updateRecycleById(rowId: string): void {
    evaluate(rowId);
    tell(rowId);
  },

  /** The server has taken these pieces for a set. */
  handedIn({ id }: HBRow, pieces: readonly string[]): void {
    const { recycleSelfTaoZhuang } = me();
    recycleSelfTaoZhuang.set(id, new Set([...(recycleSelfTaoZhuang.get(id) ?? []), ...pieces]));
    removeHBEquipId(id, pieces);
    HBManager.updateRecycleById(id);
  },
  /** The server has paid for a row. */
  claimed(row: HBRow): void {
    me().recycleSelfInfo.set(row.id, ownClaims(row) + 1);
    me().recycleSelfTaoZhuang.delete(row.id);
    if (!checkRecyclable(row)) removeHBEquipId(row.id, row.equipId ?? []);
    HBManager.updateRecycleById(row.id);
  },
};

function listen(): EventProxy {
  const proxy = EventProxy.create(null);
  proxy.addReply(MsgId.S2C_1523, (reply) => me().onRefreshRecycleInfo(reply));
  proxy.addEvent(EventType.HONGBAO_RECYCLE_EQUIP, HBManager.updateRecycleById);
  proxy.addEvent(EventType.ITEM_CHANGE, itemsChanged);
  proxy.addEvent(EventType.DAY_UPDATE, HBManager.init);
  proxy.addAttributes([NET_ATT.attr_hongbao_double_status], HBManager.init);
  return proxy;
}

function itemsChanged(changes?: ItemChanges): void {
  if (!changes) {
    HBManager.init();
    return;
  }
  const rows = new Set(Object.keys(changes).flatMap((id) => [...(HBManager.HBEquipsId.get(id) ?? [])]));
  if (!rows.size) return;
  for (const id of rows) evaluate(id);
  tell();
}

const isClaimable = (row: HBRow) =>
  checkRecyclable(row)
    ? openPieces(row).some((id) => getAllItemCountById(id) > 0)
    : checkSecondRecyclable(row);

function evaluate(rowId: string): void {
  const row = rowOf(rowId);
  if (row && isClaimable(row)) HBManager.HBRecyclable.add(rowId);
  else HBManager.HBRecyclable.delete(rowId);
}

function want(piece: string, rowId: string): void {
  const rows = HBManager.HBEquipsId.get(piece);
  if (rows) rows.add(rowId);
  else HBManager.HBEquipsId.set(piece, new Set([rowId]));
}

function removeHBEquipId(rowId: string, pieces: readonly string[]): void {
  for (const piece of pieces) {
    const rows = HBManager.HBEquipsId.get(piece);
    rows?.delete(rowId);
    if (rows && !rows.size) HBManager.HBEquipsId.delete(piece);
  }
}

/** What can be claimed has changed: of one row, or of several. */
function tell(rowId?: string): void {
  const types = HBManager.HBRcyclableTypes;
  types.clear();
  for (const id of HBManager.HBRecyclable) {
    const { type, type1 } = rowOf(id)!;
    types.set(type, (types.get(type) ?? new Set()).add(type1));
  }
  EventCenter.instance.emit(EventType.REDDOT_HBR_CHANGE, rowId);
}
