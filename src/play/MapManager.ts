import { NET_ATT } from '../data/attr/NetAtt';
import { NetData } from '../data/attr/NetData';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { PK_RELATION } from '../data/const/combat';
import { MAP_SWITCH, ThingType } from '../data/const/ThingConst';
import { releaseUnused } from '../data/files/releaseUnused';
import { gameRelogin } from '../data/GameUtils.session';
import { currentMapRow, mapRow } from '../data/mapRow';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import type { TargetCmd } from '../data/player/records';
import { ItemManager } from '../items/ItemManager';
import { AutoReleasePool } from '../kit/AutoReleasePool';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { Singleton } from '../kit/Singleton';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { RequestValues } from '../net/MessageProto';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { AudioManager, SoundName } from '../settings/AudioManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { MainScene } from '../world/MainScene';
import { MapBgLayer } from '../world/map/MapBgLayer';
import { ThingManager } from '../world/things/ThingManager';
import { doAreaEvent } from './areas';
import { fighting } from './fighting';
import * as around from './MapManager.around';
import * as looks from './MapManager.looks';
import { fill } from './MapManager.records';
import * as relations from './MapManager.relations';
import { PickPetManager } from './PickPetManager';
import { PlayerControl } from './PlayerControl';

const PASSAGE_EFFECT = 409_001;
/** Type of a passage: what the server is asked for on its cell. */
const Passage = { leave: -1, use: 0, enter: 5 } as const;
/** Why a connection was closed. */
const closed: Readonly<Record<number, string>> = {
  2: '您已在其它地方登录',
  999: '转职成功，点击确定重新登录',
};

/** Steps that a player may have done on a slow line before the server hears of them. */
const UNHEARD = 5;

const control = () => PlayerControl.getInstance();
/** One journey, however often it is asked for before it begins. */
function depart<Id extends number>(id: Id, values: RequestValues<Id>, cmd: TargetCmd | null): void {
  const way = `${id} ${JSON.stringify(values)}`;
  if (!control().isDeparting(way, cmd)) NetClient.ask(id, values, () => {}, control().depart(cmd, way));
}
const cellKey = (mapId: string, x: number, y: number) => `${mapId}_${x}_${y}`;
function isRefused(reason: string | null, tellWhy: boolean): boolean {
  if (reason && tellWhy) MsgManager.showErrorText(reason);
  return reason !== null;
}
const rows = <Table extends DataFileName>(table: Table) => ConfigManager.getAllData(table) ?? [];

/**
 * The map on which the player stands: entering and leaving it, its rules, passages and people. The server decides:
 * a request only asks, and the map changes when the server says so. Who else is there, and who is friend or foe,
 * stands in files of their own.
 */
export class MapManager extends Singleton {
  mCurMapId = '';
  /** Empty before the second map. */
  mLastMapId = '';
  /** Of the map, by "map_x_y". */
  readonly transfers = new Map<string, RowOf<'MapTransferData'>>();
  mapConnDatas: Map<string, string[]> | null = null;

  /** Where the player stands: 0 before the first map, -1 right after a map change. */
  mCruAreaId = 0;
  /** The one that he has never left, as he has only come back on a new line. */
  #keptAreaId = -1;
  /** Players cannot fight each other there. */
  areaIsSafe = true;

  readonly getPkRelation = relations.getPkRelation;
  readonly whyNoFoe = relations.whyNoFoe;
  readonly getMonsterRelation = relations.getMonsterRelation;
  readonly updatePkRelation = relations.updatePkRelation;
  readonly updateAroundPKRelation = relations.updateAroundPKRelation;
  readonly getNearEnemy = relations.getNearEnemy;
  readonly getNearOpponent = relations.getNearOpponent;
  readonly isOpponent = relations.isOpponent;
  readonly isProtected = relations.isProtected;
  readonly removeThing = around.removeThing;
  readonly thingDie = around.thingDie;
  readonly updateThingModel = looks.updateThingModel;
  readonly updateHunHuanEffect = looks.updateHunHuanEffect;
  readonly showMapTitle = looks.showMapTitle;

  get mapCurCfg(): RowOf<'MapData'> | null {
    return currentMapRow();
  }

  override _init(): void {
    const events = EventCenter.instance;
    events.on(EventType.LOGIC_STATE_CHANGE, this.onAreaChange, this);
    events.on(EventType.PKMODE_CHANGE, relations.updateAroundPKRelation, this);
    events.on(EventType.SET_CHANGE, looks.handleThingBodyShow, this);
    events.on(EventType.MAP_LOADED, this.onMapChanged, this);
    events.on(EventType.SOCKET_CONNECT_ERROR, this.onSocketClose, this);
    events.on(EventType.GAME_ENTER_BG_CHANGE, this.onBackGroundChanged, this);
  }

  override destroy(): void {
    EventCenter.instance.targetOff(this);
  }

  // ---- a new map ----

  /** The server says that the player is on this map now. */
  doEnterMap(mapId: string, x: number, y: number): void {
    MyLog.log('enter map', mapId, x, y);
    control().clearTarget();
    const row = mapRow(mapId);
    if (!row) MyLog.error('no such map in the table:', mapId);
    this.mLastMapId = this.mCurMapId;
    const { logicX = x, logicY = y } = ThingManager.instance.playerThing ?? {};
    // After a lost line he stands where he stood, but for the steps of which the server had not heard.
    const steps = Math.max(Math.abs(x - logicX), Math.abs(y - logicY));
    const isMoved = mapId !== this.mLastMapId || steps > UNHEARD;
    if (this.mLastMapId && isMoved) AudioManager.playSound(SoundName.Transfer);
    this.mCurMapId = mapId;
    GlobalData.playerData.curMapId = mapId;
    this.#keptAreaId = isMoved ? -1 : this.mCruAreaId;
    if (this.mLastMapId && isMoved && this.mCruAreaId > 0)
      doAreaEvent(this.mLastMapId, this.mCruAreaId, false);
    this.mCruAreaId = -1;
    PickPetManager.removePickPet();

    MainScene.instance?.changeMap(mapId, row?.resId || mapId, x, y);
    EventCenter.instance.emit(EventType.MAP_WILL_CHANGE, mapId, this.mLastMapId);
    AutoReleasePool.getInstance().clear();
    releaseUnused();

    if (mapId !== this.mLastMapId) this.#furnish();
    fighting.breakCollect();
    control().stopAutoFight();
    ThingManager.instance.playerThing?.removeEffect('levelup');
  }

  /** Rules, passages, effects and people of a map that is not the one before. */
  #furnish(): void {
    const map = MapBgLayer.instance;
    const { mCurMapId: mapId } = this;
    const own = ThingManager.instance.playerThing;
    if (own && [this.mLastMapId, mapId].some((id) => mapRow(id)?.shield?.length)) {
      this.updateThingModel(own.getData());
      this.updateHunHuanEffect(own);
    }
    map?.setSwitch(MAP_SWITCH.player_block, 0);
    this.transfers.clear();
    for (const passage of rows(DataFileName.MapTransferData)) {
      if (passage.mapId !== mapId) continue;
      map?.addMapEffect(passage.currX, passage.currY, PASSAGE_EFFECT);
      this.transfers.set(cellKey(mapId, passage.currX, passage.currY), passage);
    }
    for (const { mapId: where, effPos, effectId } of rows(DataFileName.MapEffectsData)) {
      if (where === mapId && effPos && effPos.length >= 2) {
        map?.addMapEffect(Number(effPos[0]), Number(effPos[1]), effectId);
      }
    }
    if (own?.getData().getString(NET_ATT.net_map_title)) this.showMapTitle('', '');
    own?.setAttValue(NET_ATT.map_show_title, looks.showsMapTitles() ? 1 : 0);
    own?.updateAttValue(NET_ATT.net_name, own.getData().getString(NET_ATT.net_name));
    this.addNpc();
  }

  /** The map is there, and the player on it. */
  onMapChanged(): void {
    EventCenter.instance.emit(EventType.MAP_ENTER, this.mCurMapId, this.mLastMapId);
    if (!GlobalConfig.IS_IN_GAME) {
      GlobalConfig.IS_IN_GAME = true;
      control().begin();
      return;
    }
    ItemManager.checkItemUseByType(2);
    control().mapChanged();
  }

  /** The player stands in this area now. */
  onAreaChange(areaId: number, isPk: boolean): void {
    const { mCurMapId: mapId, mCruAreaId: before } = this;
    if (areaId === before) return;
    MyLog.log('area change', mapId, areaId);
    NetClient.sendMsg(MsgId.C2S_192, { intValue: areaId, strValue: mapId });
    doAreaEvent(mapId, before, false);
    if (areaId !== this.#keptAreaId) doAreaEvent(mapId, areaId, true);
    this.#keptAreaId = -1;
    this.mCruAreaId = areaId;
    this.areaIsSafe = !isPk;
    EventCenter.instance.emit(EventType.AREA_CHANGE, isPk);
  }

  addNpc(): void {
    for (const npc of rows(DataFileName.Npc)) {
      if (npc.mapId !== GlobalData.playerData.curMapId || !this.checkShowNpc(npc)) continue;
      const data = fill(new NetData(), [
        [NET_ATT.net_type, ThingType.THING_NPC],
        [NET_ATT.net_id, npc.id],
        [NET_ATT.net_x, npc.initX],
        [NET_ATT.net_y, npc.initY],
        [NET_ATT.net_dir, npc.dir ?? 0],
        [NET_ATT.net_cloth, npc.resId],
        [NET_ATT.net_name, npc.name],
        [NET_ATT.net_title, npc.title],
        [NET_ATT.net_pk_relation, PK_RELATION.FRIEND],
      ]);
      ThingManager.instance.addThing(npc.id, data);
    }
  }

  /** Some come only some days after the server opened. */
  checkShowNpc({ npcShowRule, npcShowRulePar }: RowOf<'NpcData'>): boolean {
    return Number(npcShowRule) !== 1 || SvrTimeUtils.getOpenServerDay() >= Number(npcShowRulePar);
  }

  // ---- requests; the command is run once the player has arrived. A refusal leaves all as it was ----

  enterMap(mapId: string, cmd: TargetCmd | null = null): void {
    depart(MsgId.C2S_190, { strValue: mapId }, cmd);
  }

  /** What was done there is handed in, unless the player goes elsewhere. */
  leaveMap(mapId: string, cmd: TargetCmd | null = rooms.tasks.getWayOn()): void {
    depart(MsgId.C2S_191, { strValue: mapId }, cmd);
  }

  /** False when the player may not fly now. */
  flyByTransfer(transferId: string, cmd: TargetCmd | null = null, showError = true): boolean {
    return this.#fly(this.canFlyOut(), transferId, cmd, showError);
  }

  /** The same under the map's other rule. */
  flyByTransfer2(transferId: string, cmd: TargetCmd | null = null, showError = true): boolean {
    return this.#fly(this.canFly(), transferId, cmd, showError);
  }

  #fly(refusal: string | null, transferId: string, cmd: TargetCmd | null, showError: boolean): boolean {
    if (isRefused(refusal, showError)) return false;
    depart(MsgId.C2S_187, { strValue: transferId, strValue2: this.mCurMapId }, cmd);
    return true;
  }

  fly2Npc(npcId: string, extra: unknown = null, showError = true): boolean {
    const npc = ConfigManager.getData(DataFileName.Npc, npcId);
    const cmd = { cmd: 'npc', pars: npcId, parsEx: extra };
    return npc !== null && this.flyByTransfer(npc.transferId, cmd, showError);
  }

  flyByMapId(mapId: string, cmd: TargetCmd | null = null, showError = true): void {
    const row = mapRow(mapId);
    if (row?.transferId) this.flyByTransfer(row.transferId, cmd, showError);
    else if (row?.npcId) this.fly2Npc(row.npcId, mapId, showError);
  }

  /** Uses a passage of the map. */
  sendMapTran(transferId: string): void {
    NetClient.sendMsg(MsgId.C2S_193, { strValue: this.mCurMapId, strValue2: transferId });
  }

  /** Takes the passage on a cell; false when there is none. */
  checkTransfer(x: number, y: number): boolean {
    const passage = this.transfers.get(cellKey(GlobalData.playerData.curMapId, x, y));
    if (passage?.type === Passage.leave) this.leaveMap(this.mCurMapId);
    else if (passage?.type === Passage.use) this.sendMapTran(passage.id);
    else if (passage?.type === Passage.enter) this.enterMap(passage.targetId);
    return passage !== undefined;
  }

  // ---- rules ----

  /** Why the player may not fly now, or null. */
  canFly(): string | null {
    return this.#mayFly('canfly');
  }
  canFlyOut(): string | null {
    return this.#mayFly('canFlyOut');
  }

  #mayFly(rule: 'canfly' | 'canFlyOut'): string | null {
    if (ThingManager.instance.playerThing?.isDead()) return '当前状态不允许传送';
    return this.mapCurCfg && this.mapCurCfg[rule] !== 0 ? null : '当前地图不允许传送';
  }

  canAutoFight(): boolean {
    return this.mapCurCfg?.nohangup !== 1;
  }

  /** It is a dungeon. */
  isFuBen(): boolean {
    return this.mapCurCfg?.isSpecial === 1;
  }

  // ---- from map to map ----

  /** Where the passages of a map lead to. */
  getMapConnectData(mapId: string): readonly string[] | undefined {
    if (!this.mapConnDatas) {
      this.mapConnDatas = new Map();
      for (const { mapId: from, targetId } of rows(DataFileName.MapTransferData)) {
        const targets = this.mapConnDatas.get(from);
        if (targets) targets.push(targetId);
        else this.mapConnDatas.set(from, [targetId]);
      }
    }
    return this.mapConnDatas.get(mapId);
  }

  getMapTeleport(fromMapId: string, toMapId: string): RowOf<'MapTransferData'> | null {
    const passages = rows(DataFileName.MapTransferData);
    return passages.find(({ mapId, targetId }) => mapId === fromMapId && targetId === toMapId) ?? null;
  }

  /** The plan that suits the player's soul ring. */
  getShowXuanBingData(): RowOf<'GameBaFuJiHuaData'> | null {
    const level = GlobalData.playerData.getNetNumber(NET_ATT.attr_hunhuan_lv);
    const suits = ({ index, showTuiSongLv }: RowOf<'GameBaFuJiHuaData'>) =>
      index === 1 ? level > 0 && level <= showTuiSongLv : level === showTuiSongLv;
    return rows(DataFileName.GameBaFuJiHuaData).filter(suits).at(-1) ?? null;
  }

  // ---- the connection ----

  onSocketClose(reason: number): void {
    control().stopMoveAndFight();
    const text = closed[reason] ?? '网络连接已断开，请重新尝试连接';
    const back = () => {
      MyLog.log('relogin after a lost connection', reason);
      gameRelogin();
    };
    PopManager.showTopPopupView(text, back, null, { okStr: '确定', btnNum: 1 });
  }

  onBackGroundChanged(inBackground: boolean): void {
    if (GlobalConfig.IS_IN_GAME) NetClient.getInstance().doBackGroundChanged(inBackground);
  }
}
