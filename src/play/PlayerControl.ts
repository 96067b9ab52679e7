import { NET_ATT } from '../data/attr/NetAtt';
import { AUTO_STATE, PK_RELATION } from '../data/const/combat';
import { Const } from '../data/const/jobs';
import type { ActionType } from '../data/const/ThingConst';
import { AUTOMOVE_TYPE, ThingType } from '../data/const/ThingConst';
import { DialogName } from '../data/DialogName';
import { releaseUnused } from '../data/files/releaseUnused';
import { TextureCache } from '../data/files/TextureCache';
import { currentMapRow, mapRow } from '../data/mapRow';
import { G_DANGER_HP } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import type { TargetCmd } from '../data/player/records';
import { isValid, type Node, type Point } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { Singleton } from '../kit/Singleton';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { MsgId } from '../net/proto/MsgId';
import { CmdUtils } from '../ui/CmdUtils';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { MapBgLayer } from '../world/map/MapBgLayer';
import type { ThingBase } from '../world/things/ThingBase';
import { ThingManager } from '../world/things/ThingManager';
import type { ThingPlayer } from '../world/things/ThingPlayer';
import { checkPosCanAttack, findAttackPos, findAttackPosReverse } from './attackCells';
import { fighting } from './fighting';
import { leaveAlone } from './leftAlone';
import { MapControl } from './MapControl';
import { MapManager } from './MapManager';
import { PickManager } from './PickManager';
import { searchCrossMapPath } from './searchCrossMapPath';
import { endTrial } from './trial';

/** Seconds. */
const TICK = 0.1;
// Milliseconds
const RELEASE_INTERVAL = 600_000;
const IDLE_TIME = 60_000;
/** So long he waits to be taken away before he asks again. */
const PATIENCE = 3000;

/** Requests for another map. */
const TRAVEL: readonly number[] = [MsgId.C2S_187, MsgId.C2S_190, MsgId.C2S_191, MsgId.C2S_193];

/** Where the character walks by itself. */
interface Goal extends Readonly<Point> {
  readonly mapId: string;
  readonly flag: AUTOMOVE_TYPE;
  /** Given by the caller: a way there without walking. */
  readonly transferId: string | null;
  /** It waits for the end of an action, walks there, or is still to cross other maps. */
  readonly stage: 'waits' | 'walks' | 'crosses';
}

/** He has asked to be taken elsewhere. Until the server does so he goes on with what he does. */
interface Journey {
  /** Run on arrival. */
  cmd: TargetCmd | null;
  /** What the server was asked for. */
  readonly way: string;
  readonly askedAt: number;
  /** The window in which he has asked. */
  window: string;
}

const NOWHERE: Readonly<Point> = { x: -1, y: -1 };

const publish = (state: AUTO_STATE, ...more: unknown[]) =>
  EventCenter.instance.emit(EventType.GUAJI_XUNLU, state, ...more);

/** Turns what the player wants into what the own character does by itself. */
export class PlayerControl extends Singleton {
  /** Gathering is under way; or it was asked for, and the server has not answered yet. */
  isCollecting = false;
  isReqCollect = false;

  #goal: Goal | null = null;
  #journey: Journey | null = null;
  /** How long the character has stood idle is counted from here; the action tells that it did something else. */
  #idleSince = 0;
  #idleAction = -1;
  #releasedAt = 0;
  #timerId = 0;
  /** Of the own actor, whose events lead from step to step. */
  #node: Node | null = null;

  /** The cell to which the character walks by itself; (-1, -1) for none. */
  get autoMovePos(): Readonly<Point> {
    return this.#goal ?? NOWHERE;
  }

  /** A walk was asked for while the character was busy; it begins when the action ends. */
  get needAutoMove(): boolean {
    return this.#goal?.stage === 'waits';
  }

  /** The own actor is there. */
  init(): void {
    this.destroy();
    this.isCollecting = this.isReqCollect = false;
    this.#goal = this.#journey = null;
    this.#idleAction = -1;
    this.#releasedAt = SvrTimeUtils.clientTime;
    this.#timerId = TimeManager.doLoop(() => this.onFrame(), TICK);
    EventCenter.instance.on(EventType.NPC_LEAVE_VISUAL, this.onNpcLeaveVisual, this);
    EventCenter.instance.on(EventType.GUAJI_XUNLU, remember, this);
    EventCenter.instance.on(EventType.MAP_WILL_CHANGE, this.#onMapLeft, this);
    for (const id of TRAVEL) EventCenter.instance.on(id, this.#onTravelAnswer, this);
    this.#node = me()?.node ?? null;
    this.#node?.on(EventType.AUTOMOVE_END, this.onAutoMoveEnd, this);
    this.#node?.on(EventType.PLAYER_ACTIONEND, this.onActionEnd, this);
  }

  /** He has his hands full, also until the server lets him begin. */
  get isGathering(): boolean {
    return this.isCollecting || this.isReqCollect;
  }

  override destroy(): void {
    TimeManager.clearTimer(this.#timerId);
    EventCenter.instance.targetOff(this);
    if (isValid(this.#node)) this.#node.targetOff(this);
  }

  // ---- step by step ----

  onFrame(): void {
    const player = me();
    if (!player) return;
    const { moveToNearAttack, isAutoFighting } = GlobalData.playerData;
    // An approach goes on when an action ends.
    if (moveToNearAttack <= 0 && (isAutoFighting || !fighting.usePressedSkill()) && stands(player))
      this.preCheckUseSkill();
    const isDue = SvrTimeUtils.clientTime - this.#releasedAt > RELEASE_INTERVAL;
    if (isDue || TextureCache.getInstance().isCrowded) {
      this.#releasedAt = SvrTimeUtils.clientTime;
      releaseUnused();
    }
    MapControl.instance.checkTouchCollect();
  }

  onActionEnd(ended: ActionType): void {
    const player = me();
    if (!player) return;
    const { moveToNearAttack, level } = GlobalData.playerData;
    if (moveToNearAttack > 0) this.preCheckUseSkill();
    if (this.#goal?.stage === 'waits') this.#setOut(this.#goal);
    // A blow has ended the walk, or no way leads on.
    else if (this.#goal?.stage === 'walks' && !player.isAutoMoving) this.clearMoveState();

    if (player.actionType !== this.#idleAction) {
      this.#idleAction = ended;
      this.#idleSince = SvrTimeUtils.clientTime;
    }
    if (!stands(player) || SvrTimeUtils.clientTime - this.#idleSince <= IDLE_TIME) return;
    this.#idleAction = -1;
    // Whoever has fled with his last breath does not go back before he is well.
    if (level <= Const.STAND_AUTO_TASK_LV && player.life > G_DANGER_HP) rooms.tasks.remind();
  }

  /** One step of what leads to a blow: towards the target or away from it, else loot, else the next skill. */
  preCheckUseSkill(): void {
    if (this.isGathering) return;
    const { targetId, attackTargetId, isAutoFighting, moveToNearAttack } = GlobalData.playerData;
    const target = ThingManager.instance.getThingBase(targetId);
    if (moveToNearAttack && target) {
      this.#approach(target, moveToNearAttack);
      return;
    }
    // Whoever has become a friend, or never was an enemy, is not struck again.
    const hasEnemy = fighting.checkCanAttack(isAutoFighting ? targetId : attackTargetId);
    const gathers = isAutoFighting || fighting.waitsForLoot();
    if (!hasEnemy && gathers && PickManager.doAutoPickup()) return;
    if (!isAutoFighting) {
      if (hasEnemy) fighting.useDefaultSkill();
      return;
    }
    if (target?.type === ThingType.THING_COLLECT || (!hasEnemy && fighting.hunt())) return;
    fighting.startAutoCastSkill();
  }

  #approach(target: ThingBase, range: number): void {
    const data = GlobalData.playerData;
    if (target.type === ThingType.THING_COLLECT) {
      // What takes its time is gathered from beside it, the rest by standing on it.
      const isQuick = target.getAttValue(NET_ATT.net_collecttime) === 0;
      const isBeside = !isQuick && checkPosCanAttack(target.logicX, target.logicY, 1);
      if (fighting.checkDoCollect(target.id) || isBeside) data.moveToNearAttack = 0;
      else this.#stepNearer(target, isQuick ? target.getLogicPos() : findAttackPos(target.id, 1));
    } else if (range < 0) {
      data.moveToNearAttack = 0;
      stepTo(findAttackPosReverse(target.id, range));
    } else if (checkPosCanAttack(target.logicX, target.logicY, range)) {
      data.moveToNearAttack = 0;
      fighting.useDefaultSkill();
    } else this.#stepNearer(target, findAttackPos(target.id, range));
  }

  /** Whoever stands and could go, but does not, has found no way. */
  #stepNearer({ id }: ThingBase, cell: Point | null): void {
    if (stepTo(cell) || !stands(me()) || !me()?.canMove()) return;
    leaveAlone(id);
    this.clearTarget();
  }

  // ---- walking by itself ----

  /** Walks to a cell of any map; the command is run on arrival. */
  static startAutoMoveToMap(
    mapId: string,
    x: number,
    y: number,
    flag: AUTOMOVE_TYPE = AUTOMOVE_TYPE.default,
    cmd: TargetCmd | null = null,
    transferId: string | null = null,
    showState = true,
    breakAction = true,
  ): void {
    const control = PlayerControl.getInstance();
    const player = me();
    if (!player?.canMove()) return;
    const { curMapId } = GlobalData.playerData;
    if (mapId !== curMapId && !searchCrossMapPath(curMapId, mapId).length) {
      control.autoFindPathFailed(mapId, x, y, transferId, cmd);
      return;
    }
    const goal = control.#goal;
    const isSame = goal?.x === x && goal.y === y && goal.mapId === mapId && goal.flag === flag;
    if (player.isMoving && isSame) {
      GlobalData.playerData.targetCmd = cmd;
      return;
    }
    control.stopMoveAndFight(breakAction);
    control.startAutoMove(mapId, x, y, flag, cmd, transferId, showState);
  }

  startAutoMove(
    mapId: string,
    x: number,
    y: number,
    flag: AUTOMOVE_TYPE = AUTOMOVE_TYPE.default,
    cmd: TargetCmd | null = null,
    transferId: string | null = null,
    showState = true,
  ): void {
    fighting.breakCollect();
    const player = me();
    if (!player?.canMove()) return;
    GlobalData.playerData.targetCmd = cmd;
    this.#goal = { mapId, x, y, flag, transferId, stage: 'waits' };
    if (showState) publish(AUTO_STATE.autoMove, transferId, cmd);
    else publish(AUTO_STATE.autoMoveEnd);
    if (stands(player)) this.#setOut(this.#goal);
  }

  #setOut(goal: Goal): void {
    const { mapId, x, y, flag, transferId } = goal;
    const { curMapId } = GlobalData.playerData;
    // On a map that is still loading the way begins with its arrival.
    const isLoading = MapBgLayer.instance !== null && !MapBgLayer.instance.isLoaded;
    const isHere = mapId === curMapId && !isLoading;
    this.#goal = { ...goal, stage: isHere ? 'walks' : 'crosses' };
    if (isLoading) return;
    if (isHere) {
      this.#walk(x, y, flag === AUTOMOVE_TYPE.default ? AUTOMOVE_TYPE.move_to_pos : flag);
      return;
    }
    const next = searchCrossMapPath(curMapId, mapId).at(-1);
    const passage = next && MapManager.getInstance().getMapTeleport(curMapId, next);
    // Standing on its cell takes the player to the next map.
    if (passage) this.#walk(passage.currX, passage.currY, AUTOMOVE_TYPE.move_to_pos);
    else {
      this.#goal = null;
      if (!this.autoFindPathFailed(mapId, x, y, transferId)) this.clearMoveState();
    }
  }

  #walk(x: number, y: number, flag: AUTOMOVE_TYPE): void {
    if (!me()?.startAutoMove2Pos(x, y, flag) && stands(me())) this.clearMoveState();
  }

  /** No passages lead to the map: the player flies there, where that is allowed. */
  autoFindPathFailed(
    mapId: string,
    x: number,
    y: number,
    transferId: string | null = null,
    targetCmd = GlobalData.playerData.targetCmd,
  ): boolean {
    const target = mapRow(mapId);
    const isOpen = target !== null && (target.canFlyIn ?? 1) === 1;
    const viaCaller = transferId && (targetCmd?.cmd === 'monster' || targetCmd?.cmd === 'npc');
    const way = viaCaller ? transferId : target?.transferId;
    if (currentMapRow()?.canFlyOut === 1 && isOpen && way) {
      const cmd = targetCmd ?? { cmd: 'goto', pars: [mapId, x, y] };
      return MapManager.getInstance().flyByTransfer(way, cmd);
    }
    MsgManager.showErrorText('当前地图无法寻路');
    return false;
  }

  onAutoMoveEnd(x: number, y: number, flag: AUTOMOVE_TYPE): void {
    // It has only stopped following the pointer, and is to go elsewhere already.
    if (flag === AUTOMOVE_TYPE.touch_to_pos && this.needAutoMove) return;
    const data = GlobalData.playerData;
    if (flag === AUTOMOVE_TYPE.move_to_pos && PickManager.arriveAtItem()) return;
    const cmd = data.targetCmd;
    const goal = this.#goal;
    if (!data.isAutoFighting && MapManager.getInstance().checkTransfer(x, y)) {
      // Behind the passage the way goes on, whatever others do there.
      if (goal?.stage === 'crosses') this.#journey = null;
      else this.#endWalk();
      return;
    }
    this.stopAutoMove();
    const firstHere = (kind: ThingType) => ThingManager.instance.getThingAtPos(x, y, kind)[0];
    if (flag === AUTOMOVE_TYPE.touch_to_pos) {
      const drop = firstHere(ThingType.THING_ITEM);
      if (drop) PickManager.sendPickUpItem(drop.id);
    } else if (flag === AUTOMOVE_TYPE.move_to_npc) {
      const npc = firstHere(ThingType.THING_NPC);
      if (npc) rooms.tasks.checkNpcTask(npc.id, cmd);
    } else if (cmd) CmdUtils.doCmdOption(cmd);
  }

  /** A passage that is closed to the player ends his way, unless he goes elsewhere already. */
  #onTravelAnswer(code: number): void {
    if (code !== 0 && !this.needAutoMove && !me()?.isAutoMoving) this.clearMoveState();
  }

  /** He asks to be taken elsewhere, and does this there. The answer calls it off if he may not. */
  depart(cmd: TargetCmd | null, way = ''): () => void {
    const journey = { cmd, way, askedAt: SvrTimeUtils.clientTime, window: '' };
    this.#journey = journey;
    return () => {
      if (this.#journey === journey) this.#journey = null;
    };
  }
  /** Whether he has asked for this way already and not gone yet, as by a double click: then it only changes what he does there. */
  isDeparting(way: string, cmd: TargetCmd | null): boolean {
    if (!this.isLeaving || this.#journey!.way !== way) return false;
    this.#journey!.cmd = cmd;
    return true;
  }
  get isLeaving(): boolean {
    return this.#journey !== null && SvrTimeUtils.clientTime - this.#journey.askedAt < PATIENCE;
  }
  /** The window in which he has just asked for it closes when he goes, and stays if he may not. */
  closeOnLeaving(window: string): void {
    if (this.#journey) this.#journey.window = window;
  }

  /** A way to a cell of that map ends with it, and so does an order to fight there. */
  #onMapLeft(mapId: string, lastMapId: string): void {
    const data = GlobalData.playerData;
    const journey = this.#journey;
    this.#journey = null;
    if (journey) {
      this.stopMoveAndFight();
      data.targetCmd = journey.cmd;
      if (journey.window) LayerManager.instance.closeDlg(journey.window);
    } else if (this.#goal?.mapId === lastMapId) {
      this.#endWalk();
      if (mapId !== lastMapId && data.targetCmd?.cmd === 'autofight') data.targetCmd = null;
    }
  }

  /** A map is there: whoever was on his way to or through it sets out now. */
  begin(): void {
    if (this.#goal?.stage === 'crosses') this.#setOut(this.#goal);
  }

  /** After every map but the first of a login. */
  mapChanged(): void {
    const isCrossing = this.#goal?.stage === 'crosses';
    this.begin();
    this.#idleAction = -1;
    this.#releasedAt = SvrTimeUtils.clientTime;
    const data = GlobalData.playerData;
    if (me()?.isMoving) {
      publish(AUTO_STATE.crossMove);
      return;
    }
    const cmd = data.targetCmd;
    // No passages lead on: it flies, and the command waits for its arrival.
    if (cmd && isCrossing && !this.#goal) return;
    data.targetCmd = null;
    if (cmd) CmdUtils.doCmdOption(cmd);
    else if (currentMapRow()?.isAuto === 1) this.startAutoFight();
  }

  /** The command that would go on with the present walk. */
  getAutoMoveCmd(): TargetCmd | null {
    if (!GlobalData.playerData.isAutoMoving || !this.#goal) return null;
    const { mapId, x, y } = this.#goal;
    return { cmd: 'goto', pars: [mapId, x, y] };
  }

  /** The same for all that he does by himself: also to fight, and the way to what a task asks for. */
  getAutoCmd(): TargetCmd | null {
    const { isAutoFighting, preyId, isAutoMoving, targetCmd } = GlobalData.playerData;
    if (isAutoFighting) return preyId ? { cmd: 'monster', pars: preyId } : { cmd: 'autofight' };
    return isAutoMoving && leadsToTask(targetCmd) ? targetCmd : this.getAutoMoveCmd();
  }

  // ---- choosing ----

  /** The player chose an actor. */
  doThingClick(thing: ThingBase, attack = true): void {
    const data = GlobalData.playerData;
    const { id, type } = thing;
    endTrial();
    if (data.targetId && data.targetId !== id) this.clearTarget();
    thing.doMouseClick();
    const { x, y } = thing.getLogicPos();
    if (type === ThingType.THING_NPC) {
      data.targetId = id;
      PlayerControl.startAutoMoveToMap(data.curMapId, x, y, AUTOMOVE_TYPE.move_to_npc);
      return;
    }
    if (type === ThingType.THING_ITEM) {
      this.stopMoveAndFight();
      PickManager.list.targetItemId = id;
      this.startAutoMove(data.curMapId, x, y, AUTOMOVE_TYPE.move_to_pos, null, null, false);
      return;
    }
    data.targetId = id;
    const relation = thing.getAttValue(NET_ATT.net_pk_relation);
    const isFighter =
      type === ThingType.THING_USER ||
      (type === ThingType.THING_MONSTER && Number(thing.getAttValue(NET_ATT.net_monster_type, 1)) >= 1);
    showTarget(isFighter ? id : null);
    if (type === ThingType.THING_COLLECT && relation === PK_RELATION.COLLECT) {
      this.stopAutoMove();
      if (fighting.checkDoCollect(id)) return;
      data.moveToNearAttack = 1;
      me()?.quickDoNextAction();
    }
    if (!attack || relation !== PK_RELATION.ENEMY) return;
    fighting.breakCollect();
    // When the skill is not ready yet, the end of a walk would make him forget the enemy.
    this.clearMoveState();
    if (!fighting.useDefaultSkill() && me()?.canAttack()) data.attackTargetId = id;
  }

  onNpcLeaveVisual(id: string): void {
    if (id === GlobalData.playerData.targetId) this.clearTarget();
  }

  // ---- switching and clearing ----

  startAutoFight(showErr = true): void {
    const data = GlobalData.playerData;
    if (data.isAutoFighting) return;
    if (MapManager.getInstance().canAutoFight()) {
      PickManager.list.clearPickState();
      data.isAutoFighting = true;
      publish(AUTO_STATE.autoFight);
    } else if (showErr) MsgManager.showErrorText('当前地图不允许自动挂机');
  }

  stopAutoFight(): void {
    const data = GlobalData.playerData;
    if (data.isAutoFighting) {
      data.isAutoFighting = false;
      data.preyId = '';
      publish(AUTO_STATE.autoFightEnd);
    }
    this.clearAttackState();
    this.clearPickState();
  }

  stopAutoMove(): void {
    this.clearAttackState();
    this.clearMoveState();
    this.clearPickState();
  }

  /** `breakAction`: also gathering. */
  stopMoveAndFight(breakAction = true): void {
    this.stopAutoFight();
    this.stopAutoMove();
    if (breakAction) fighting.breakCollect();
  }

  /** The walk is over, and with it what it was for. */
  clearMoveState(): void {
    GlobalData.playerData.targetCmd = null;
    this.#endWalk();
  }

  /** Only the walk: on the next map its command is run. */
  #endWalk(): void {
    this.#goal = null;
    this.#idleAction = -1;
    GlobalData.playerData.isAutoMoving = false;
    me()?.cancelMoving();
    publish(AUTO_STATE.autoMoveEnd);
  }

  clearAttackState(): void {
    const data = GlobalData.playerData;
    this.#idleAction = -1;
    fighting.forgetSkill();
    data.attackTargetId = null;
    data.moveToNearAttack = 0;
  }

  clearPickState(): void {
    PickManager.list.clear();
  }

  /**
   * The player has died, by that kind of monster. He forgets whom he fought and where he went; only the way to a task
   * goes on by itself, unless it leads to the one that struck him down.
   */
  die(killer: string): void {
    const data = GlobalData.playerData;
    const goesOn = leadsToTask(data.targetCmd) && String(data.targetCmd?.pars) !== killer;
    this.clearTarget();
    this.clearAttackState();
    if (!goesOn) this.clearMoveState();
    if (killer && data.preyId === killer) this.stopAutoFight();
  }

  clearTarget(): void {
    const data = GlobalData.playerData;
    ThingManager.instance.getThingBase(data.targetId)?.doSelected(false);
    data.targetId = data.attackTargetId = null;
    data.moveToNearAttack = 0;
    showTarget(null);
  }
}

const me = (): ThingPlayer | null => ThingManager.instance.playerThing;

/** These find their way from wherever he is. */
const leadsToTask = (cmd: TargetCmd | null): boolean =>
  ['npc', 'monster', 'collect'].includes(cmd?.cmd ?? '');

/** The panel of the chosen player or monster; a world without windows has none. */
function showTarget(id: string | null): void {
  const windows: LayerManager | null = LayerManager.instance;
  if (id) windows?.showDlg(DialogName.TargetHeadDlg, id);
  else windows?.closeDlg(DialogName.TargetHeadDlg);
}

const stands = (player: ThingPlayer | null): boolean => player?.isIdle ?? false;

/** Also of what others publish. */
function remember(state: AUTO_STATE): void {
  const data = GlobalData.playerData;
  data.autoState = state;
  if (state === AUTO_STATE.autoMove) data.isAutoMoving = true;
}

const stepTo = (cell: Point | null): boolean =>
  cell !== null && (me()?.autoMoveOneStep(cell.x, cell.y) ?? false);
