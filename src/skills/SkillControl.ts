import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { PK_RELATION } from '../data/const/combat';
import { DEFAULT_SKILL, SKILL_TUJIANSHEHUN } from '../data/const/skills';
import { type DIR, ThingType } from '../data/const/ThingConst';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import type { SkillRecord } from '../data/player/records';
import type { Point } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { AIManager } from '../play/AIManager';
import { checkPosCanAttack, findAttackPos, findAttackPosReverse } from '../play/attackCells';
import { MapManager } from '../play/MapManager';
import { PlayerControl } from '../play/PlayerControl';
import { AudioManager } from '../settings/AudioManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { MsgManager } from '../ui/messages/MsgManager';
import { ThingUtils } from '../world/map/ThingUtils';
import type { ThingBase } from '../world/things/ThingBase';
import { ThingManager } from '../world/things/ThingManager';
import type { ThingPlayer } from '../world/things/ThingPlayer';
import * as gathering from './SkillControl.gathering';
import * as results from './SkillControl.results';
import * as targets from './SkillControl.targets';
import { SkillManager } from './SkillManager';

type SkillRow = RowOf<'SkillData'>;

/** `targetRule` of a skill. */
const Aim = { self: 0, target: 1, pointer: 3, targetOrPointer: 4 } as const;
const SUMMONING = [13_080, 13_180];
const SUMMONED = 888;
/** Milliseconds for which a skill that could not be cast is tried again: longer than any pause between two casts. */
const PATIENCE = 1000;
/** Of souls that can be captured: percent of the monster's life, and life. */
const WEAK = { percent: 20, life: 20_000_000 } as const;

const me = (): ThingPlayer | null => ThingManager.instance.playerThing;
const selected = () => ThingManager.instance.getThingBase(GlobalData.playerData.targetId);

/** A cast that the server has neither shown nor refused. */
interface Sent {
  readonly record: SkillRecord;
  readonly cdEndTime: number;
}

/** Whether, where and at whom the own character casts; what follows stands in files of their own. */
export class SkillControl {
  /** What is cast when no skill is named. */
  static defaultSkillId = 0;
  // Milliseconds between two casts, at the normal attack speed and at the present one
  static defaultPublicSkillCd = 850;
  static publicSkillCd = 850;
  static lastUseSkillTime = 0;
  /** Has its turn as soon as it can be cast; 0 for none. */
  static lastClickSkill = 0;
  /** Skills for a limited time have taken the place of the player's own. */
  static skillLock = false;
  /** What automatic fighting casts, in this order. */
  static autoUseQueue: number[] = [];
  /** What buffs grant: it comes first. */
  static skill2Queue: number[] = [];

  static #clickTime = 0;
  /** It has made room for the next cast already. */
  static #hasSteppedBack = false;
  static #sent: Sent[] = [];

  static readonly checkPosCanAttack = checkPosCanAttack;
  static readonly findAttackPos = findAttackPos;
  static readonly findAttackPosReverse = findAttackPosReverse;
  static readonly findDirAttackPos = targets.findDirAttackPos;
  static readonly getRangeTarget = targets.getRangeTarget;
  static readonly checkTargetCanAttack = targets.checkTargetCanAttack;

  static readonly useSkillRespose = results.useSkillRespose;
  static readonly playSkillAction = results.playSkillAction;
  static readonly playSkillEffect = results.playSkillEffect;
  static readonly playHitBack = results.playHitBack;
  static readonly playBloodText = results.playBloodText;
  static readonly playFanShangText = results.playFanShangText;
  static readonly breakSkillRespose = results.breakSkillRespose;
  static readonly try2Counterattack = results.try2Counterattack;

  static readonly isCollectThing = gathering.isCollectThing;
  static readonly checkDoCollect = gathering.checkDoCollect;
  static readonly directDoCollect = gathering.directDoCollect;
  static readonly collectFinish = gathering.collectFinish;
  static readonly breakCollect = gathering.breakCollect;
  static readonly playCollectAction = gathering.playCollectAction;

  /** The player's job and skills are known. */
  static init(): void {
    SkillControl.skillLock = false;
    SkillControl.skill2Queue = [];
    SkillControl.#sent = [];
    SkillControl.forgetSkill();
    SkillControl.setPublicSkill();
    SkillControl.initAutoQueue();
  }

  /** Without an id the job's own attack. */
  static setPublicSkill(id = 0): void {
    SkillControl.defaultSkillId = id || Number(DEFAULT_SKILL[GlobalData.playerData.job]);
    if (!id) SkillControl.setPublicSkillCd(SkillControl.defaultPublicSkillCd);
  }
  static setPublicSkillCd(ms: number): void {
    SkillControl.defaultPublicSkillCd = ms;
    SkillControl.updatePublicSkillCd();
  }
  /** After a change of the attack speed. */
  static updatePublicSkillCd(): void {
    SkillControl.publicSkillCd = SkillControl.defaultPublicSkillCd / attackSpeed();
  }
  static isPublicCding(): boolean {
    return SvrTimeUtils.clientTime - SkillControl.lastUseSkillTime < SkillControl.publicSkillCd;
  }

  // ---- casting ----

  /** True when it was cast, or when the character makes its way to where it can be. 0 is the default attack. */
  static useSkill(id = 0, showErr = false, manual = false): boolean {
    const player = me();
    const data = GlobalData.playerData;
    if (!player || player.isDead() || !player.canAttack()) return false;
    if (selected()?.type === ThingType.THING_COLLECT) return false;
    const skillId = id || SkillControl.defaultSkillId;
    if (skillId !== SkillControl.defaultSkillId && !player.canUseMagic()) {
      if (showErr) MsgManager.showErrorText('当前状态下不能使用技能');
      return false;
    }
    const record = SkillManager.getSkill(skillId);
    if (!record || record.cdEndTime > SvrTimeUtils.clientTime) return false;
    const row = record.model;
    if (row.waitPCD === 1 && skillId !== SKILL_TUJIANSHEHUN && SkillControl.isPublicCding()) return false;

    if (manual && row.targetRule === Aim.target && !data.targetId) SkillControl.selectNearestTarget(true);
    const chosen = selected();
    // Who has just spoken to somebody does not run back to him to strike the air.
    let target = chosen?.type === ThingType.THING_NPC ? null : chosen;
    // Whom he heals or captures, the player has chosen with care.
    const strikes = row.targetRule !== Aim.self && skillId !== SKILL_TUJIANSHEHUN;
    if (manual && strikes && target && SkillControl.checkCanAttack(target.id))
      target = SkillControl.#reachable(target, row.distance);
    if (row.needTarget === 1 && !target) {
      if (showErr) MsgManager.showError(chosen ? 'e_skill28' : 'e_skill27');
      return false;
    }
    const isLed = player.isFollowMousing() || GlobalConfig.rockTouched;
    if (target) {
      if (SkillControl.#stepsBack(row, target)) return SkillControl.#approach(skillId, -1);
      const isFar = !checkPosCanAttack(target.logicX, target.logicY, row.distance);
      if (row.targetRule !== Aim.self && isFar) {
        const isOnItsWay = player.isMoving && data.moveToNearAttack === row.distance;
        if (isOnItsWay || isLed) return false;
        return SkillControl.#approach(skillId, row.distance);
      }
      // Whoever is being led elsewhere does not stay to strike again.
      if (row.isEnterAutoAttack === 1 && !isLed) data.attackTargetId = data.targetId;
    }
    player.stopForCast();
    data.moveToNearAttack = 0;
    SkillControl.#hasSteppedBack = false;
    SkillControl.lastUseSkillTime = SvrTimeUtils.clientTime;
    SkillControl.doUseSkill(row, target);
    if (row.breakSkill === 1) data.attackTargetId = null;
    return true;
  }

  /** A press strikes whom one can reach: the chosen one, or else another enemy who stands there. */
  static #reachable(chosen: ThingBase, range: number): ThingBase {
    const isNear = (thing: ThingBase) => checkPosCanAttack(thing.logicX, thing.logicY, range);
    const other = isNear(chosen) ? null : MapManager.getInstance().getNearEnemy(ThingType.THING_NONE);
    if (!other || other === chosen || !isNear(other)) return chosen;
    PlayerControl.getInstance().doThingClick(other, false);
    return other;
  }

  /** Who fights by himself may keep his distance. What keeps up with him is struck where he stands. */
  static #stepsBack({ distance }: SkillRow, { type, logicX, logicY }: ThingBase): boolean {
    if (SkillControl.#hasSteppedBack || distance <= 1 || !GlobalData.playerData.isAutoFighting) return false;
    const isNear = type === ThingType.THING_MONSTER && checkPosCanAttack(logicX, logicY, 1);
    if (!isNear || SetManager.getConfigVal(UserConfigConst.autoMove, 0) !== 1) return false;
    SkillControl.#hasSteppedBack = true;
    return true;
  }

  /** So many cells before the target it will cast the skill; below 0 it steps back. */
  static #approach(skillId: number, range: number): true {
    const data = GlobalData.playerData;
    const { defaultSkillId, lastClickSkill } = SkillControl;
    const isOnItsWay = data.moveToNearAttack > 0 && lastClickSkill > 0 && lastClickSkill !== defaultSkillId;
    // It goes there to do something better.
    if (skillId === defaultSkillId && isOnItsWay) return true;
    data.moveToNearAttack = range;
    SkillControl.#remember(skillId);
    me()?.quickDoNextAction(true);
    return true;
  }

  /** Souls can be captured of some monsters, and only when they are weak. */
  static checkCanUse(row: SkillRow, target: ThingBase | null, silent = false): boolean {
    if (Number(row.id) !== SKILL_TUJIANSHEHUN) return true;
    const data = target?.type === ThingType.THING_MONSTER ? target.getData() : null;
    const kind = data?.getString(NET_ATT.net_template_id) ?? '';
    const refuse = (error: string) => {
      if (!silent) MsgManager.showError(error);
      return false;
    };
    if (!data || !ConfigManager.getData(DataFileName.MonsterData, kind)?.isshehun) return refuse('e_tujian5');
    const life = data.getNumber(NET_ATT.net_hp);
    const isWeak = life <= (data.getNumber(NET_ATT.net_maxhp) * WEAK.percent) / 100 && life <= WEAK.life;
    return isWeak || refuse('e_tujian4');
  }

  /** Shows the cast at once, and tells the server. */
  static doUseSkill(row: SkillRow, target: ThingBase | null, appendMain = false): void {
    const player = me();
    if (!player || !SkillControl.checkCanUse(row, target)) return;
    const here = player.getLogicPos();
    const { cell, dir } = aim(row, target, player);
    const release = row.releaseRule === 1 ? cell : here;
    player.notifyTurnDir(dir);

    const withMain = appendMain || (row.targetRule !== Aim.self && row.targetRule !== Aim.pointer);
    const hit = targets.getRangeTarget(target, row.mainAttrScope, row.mainAttrScopePars, release, withMain);
    const record = SkillManager.getSkill(row.id)!;
    NetClient.sendMsg(MsgId.C2S_371, {
      skillId: record.id,
      mapId: GlobalData.playerData.curMapId,
      attackSpeed: 100 * attackSpeed(),
      dir,
      selfX: here.x,
      selfY: here.y,
      releaseX: release.x,
      releaseY: release.y,
      targetX: cell.x,
      targetY: cell.y,
      ...(target && { targetId: target.id }),
      targetList: hit.map(({ id }) => id),
    });
    if (row.cd > 0) SkillManager.setCd(record, row.cd, row.pCD / attackSpeed());
    SkillControl.#sent.push({ record, cdEndTime: record.cdEndTime });

    const sound = row.sound?.[GlobalData.playerData.gender];
    // The usual attack is heard every second.
    if (sound) AudioManager.playSound(sound, true, row.cd > 0 ? 1 : 0.94 + 0.12 * Math.random());
    results.playSkillAction(player, row.action, cell.x, cell.y);
    results.playSkillEffect(row.selfEffect, player, dir, cell.x, cell.y, true);
  }

  /** The server has shown a cast of ours. */
  static castShown(key: string): void {
    const at = SkillControl.#sent.findIndex(({ record }) => record.id === key);
    SkillControl.#sent.splice(0, at + 1);
  }
  /** It has refused one, and answers in turn: the skill can be cast again. */
  static castRefused(): void {
    const cast = SkillControl.#sent.shift();
    if (cast && cast.cdEndTime > 0 && cast.record.cdEndTime === cast.cdEndTime) {
      SkillManager.setCd(cast.record, 0, 0);
    }
  }

  // ---- the skill that waits for its turn ----

  static #remember(id: number): void {
    SkillControl.lastClickSkill = id;
    SkillControl.#clickTime = SvrTimeUtils.clientTime;
  }
  static forgetSkill(): void {
    SkillControl.lastClickSkill = 0;
  }

  /** Casts it, if there is one. Whoever pressed a key long ago does not expect anything any more. */
  static #useRemembered(manual = false): boolean {
    const isOld = SvrTimeUtils.clientTime - SkillControl.#clickTime > PATIENCE;
    if (isOld && !GlobalData.playerData.moveToNearAttack) SkillControl.forgetSkill();
    const { lastClickSkill } = SkillControl;
    if (!lastClickSkill || !SkillControl.useSkill(lastClickSkill, false, manual)) return false;
    if (!GlobalData.playerData.moveToNearAttack) SkillControl.forgetSkill();
    return true;
  }

  static useDefaultSkill(): boolean {
    return SkillControl.#useRemembered() || SkillControl.useSkill();
  }

  /** What the player has pressed a moment too early has its turn, also while he walks. */
  static usePressedSkill(): boolean {
    const success = SkillControl.#useRemembered(true);
    if (success) PlayerControl.getInstance().clearMoveState();
    return success;
  }

  /** The player wants it now; what cannot be at once is tried again for a while. */
  static manaulUseSkill(id = 0, checkLock = true): boolean {
    gathering.breakCollect();
    if (checkLock && SkillControl.skillLock) return false;
    const skillId = id || SkillControl.defaultSkillId;
    // Whoever goes on pressing the usual attack still wants the skill that waits.
    if (skillId === SkillControl.defaultSkillId && SkillControl.usePressedSkill()) return true;
    const success = SkillControl.useSkill(skillId, true, true);
    if (success) PlayerControl.getInstance().clearMoveState();
    else if (skillId !== SkillControl.defaultSkillId || !SkillControl.lastClickSkill) {
      SkillControl.#remember(skillId);
    }
    return success;
  }

  // ---- automatic fighting ----

  /** What automatic fighting may cast: the player's choice, else what is usual for his job. */
  static chosenSkills(): number[] {
    const usual = ConfigManager.getGlobalPars(`autoPlaySkill${GlobalData.playerData.job}`) ?? '';
    const chosen = SetManager.getConfigVal(UserConfigConst.autoSkills, []).map(Number);
    const isChosen = SetManager.getConfigVal(UserConfigConst.autoUseSkills, 0) === 1;
    // After a change of the job nothing of the choice is left. To choose none is a choice.
    const isUseful = !chosen.length || chosen.some((id) => SkillManager.getSkill(id));
    return isChosen && isUseful ? chosen : usual.split(';').filter(Boolean).map(Number);
  }

  static initAutoQueue(): void {
    const limited = SkillManager.getLimitSkills().map(({ model }) => Number(model.id));
    SkillControl.autoUseQueue = limited.length ? limited : SkillControl.chosenSkills();
  }

  /** The next one that is ready goes to the end of the queue; 0 when none is. */
  static getAutoUseSkillId(): number {
    if (!me()?.canUseMagic()) return 0;
    const granted = SkillControl.skill2Queue.shift();
    if (granted) return granted;
    const now = SvrTimeUtils.clientTime;
    const hasHelper = SkillControl.haveZhaoHuanWu();
    const { autoUseQueue } = SkillControl;
    const at = autoUseQueue.findIndex((id) => {
      const record = SkillManager.getSkill(id);
      return record !== null && record.cdEndTime <= now && !(hasHelper && SUMMONING.includes(id));
    });
    if (at < 0) return 0;
    const [id] = autoUseQueue.splice(at, 1);
    autoUseQueue.push(id!);
    return id!;
  }

  static startAutoCastSkill(): void {
    if (SkillControl.isPublicCding()) return;
    AIManager.leaveHopeless();
    const target = SkillControl.selectNearestTarget(false);
    if (!target) {
      if (me()?.isIdle) AIManager.doRandomWalk();
      return;
    }
    if (target.id !== GlobalData.playerData.targetId) AIManager.turnTo(target);
    if (!SkillControl.#useRemembered()) SkillControl.useSkill(SkillControl.getAutoUseSkillId());
  }

  /** At the end, or in place of the first one. */
  static addSkill2AutoQueue(id: number, append: boolean): void {
    if (append) SkillControl.skill2Queue.push(id);
    else SkillControl.skill2Queue[0] = id;
  }
  static removeSkill2AutoQueue(id: number): void {
    const at = SkillControl.skill2Queue.indexOf(id);
    if (at >= 0) SkillControl.skill2Queue.splice(at, 1);
  }

  // ---- at whom ----

  /**
   * An enemy that is chosen already, else the nearest monster, else an opponent in a battle; with `onlyNew` nobody new when
   * anything is chosen.
   */
  static selectNearestTarget(onlyNew: boolean): ThingBase | null {
    const map = MapManager.getInstance();
    if (!onlyNew) {
      const chosen = selected();
      if (chosen && SkillControl.checkCanAttack(chosen.id) && !map.isProtected(chosen)) return chosen;
      return map.getNearEnemy() ?? map.getNearOpponent();
    }
    if (selected()) return null;
    const nearest = map.getNearEnemy(ThingType.THING_NONE);
    if (nearest) PlayerControl.getInstance().doThingClick(nearest, false);
    return nearest;
  }

  static checkCanAttack(id: string | null): boolean {
    const thing = ThingManager.instance.getThingBase(id);
    return thing !== null && targets.checkTargetCanAttack(thing, true, PK_RELATION.ENEMY);
  }

  static haveZhaoHuanWu(): boolean {
    return ThingManager.instance.getThingByType(ThingType.THING_MONSTER).some((monster) => {
      const data = monster.getData();
      const isHelper = data.getNumber(NET_ATT.net_monster_type) === SUMMONED;
      return isHelper && data.getString(NET_ATT.net_owner_id) === GlobalData.selfId;
    });
  }
}

/** Without a sensible speed a pause would have no end. */
const attackSpeed = (): number => Math.max(GlobalData.playerData.attackSpeed, 0) || 1;

/** The cell at which a skill is aimed, and the direction of the cast. */
function aim(row: SkillRow, target: ThingBase | null, player: ThingPlayer): { cell: Point; dir: DIR } {
  const here = player.getLogicPos();
  const dirTo = ({ x, y }: Point) =>
    x === here.x && y === here.y ? player.dir : ThingUtils.getLogicPosDir(here.x, here.y, x, y);
  if (row.targetRule === Aim.self) return { cell: here, dir: player.dir };
  if (row.targetRule === Aim.pointer || (row.targetRule === Aim.targetOrPointer && !target)) {
    const dir = dirTo(pointedCell(target) ?? here);
    return { cell: targets.findDirAttackPos(here, dir, row.distance, true), dir };
  }
  const cell = target?.getLogicPos() ?? targets.findDirAttackPos(here, player.dir, row.distance);
  return { cell, dir: dirTo(cell) };
}

/** Fingers leave no pointer behind: there the chosen target shows the direction, else the character's own face. */
function pointedCell(target: ThingBase | null): Point | null {
  if (PlatformManager.isMobileGame) return target?.getLogicPos() ?? null;
  const { x, y } = GlobalConfig.mouseScenePos;
  return ThingUtils.pixesPos2LogicPos(x, y);
}

/** Skills for a limited time have gone, and the event that gave them may not tell of it. */
export function checkLock(): void {
  if (!SkillControl.skillLock || SkillManager.getLimitSkills().length) return;
  EventCenter.instance.emit(EventType.SKILL_LOCKBYVALUE, []);
  SkillControl.initAutoQueue();
}
