/** What the server tells of casts: who does what, whom it hits, and what that does to him. */
import { NET_ATT } from '../data/attr/NetAtt';
import type { RowOf } from '../data/config/rows';
import { Attack_Result, PK_RELATION } from '../data/const/combat';
import { EFFECT_TYPE } from '../data/const/EffectConst';
import { SKILL_TUJIANSHEHUN } from '../data/const/skills';
import { ActionType, ThingType } from '../data/const/ThingConst';
import { DialogName } from '../data/DialogName';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import type { ReleaseSkillResp, Str3Msg, Actor as Struck } from '../net/proto/messages';
import { MapManager } from '../play/MapManager';
import { PlayerControl } from '../play/PlayerControl';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { LayerManager } from '../ui/LayerManager';
import { SkillMapEffect, SkillMapLineEffect } from '../world/effects/SkillMapEffect';
import { SkillSelfEffect } from '../world/effects/SkillSelfEffect';
import { Blood_Font, BloodComp } from '../world/numbers/BloodComp';
import type { Thing } from '../world/things/Thing';
import { ThingManager } from '../world/things/ThingManager';
import { SkillControl } from './SkillControl';
import { SkillManager } from './SkillManager';

type SkillRow = RowOf<'SkillData'>;

/** Milliseconds */
const ACTION_TIME = 300;
/**
 * Milliseconds, as are the times below.
 */
const PUSH_TIME = 320;
const FLINCH_TIME = 260;
const DEATH_AFTER_PUSH = 150;
const FIRST_NUMBER = 100;
const NEXT_NUMBER = 200;

/** A blow that takes this share of the player's life shakes his screen. */
const HARD = 0.08;

/**
 * The server sends this in place of a value that the blow did not touch.
 */
const UNCHANGED = -1;
/**
 * Kinds of `disp`: thrown back by the blow, or carried along with the action of the skill itself.
 */
const Push = { back: 3, along: 4 } as const;
/** Of an effect: on the chosen target, else where the cast goes. */
const ON_TARGET = -2;

const { gongji, diaoxue, zhanshen, baoji, zhiming, xixue, attackword, qiege, neigong } = Blood_Font;
const events = EventCenter.instance;
/**
 * Looked up at each call, not once when the module loads.
 */
const things = () => ThingManager.instance;
const showsEffects = () => !SetManager.isOn(UserConfigConst.blockSkillEffect);
const isOwned = (thing: Thing | null) =>
  thing !== null && thing.getData().getString(NET_ATT.net_owner_id) === GlobalData.selfId;

/** Whose numbers the player sees, and in which colours. */
interface Sides {
  readonly casterIsSelf: boolean;
  readonly casterIsOwned: boolean;
  readonly targetIsSelf: boolean;
  readonly targetIsOwned: boolean;
}

/** Traps and lasting harm only bring results. */
const isCast = ({ source }: ReleaseSkillResp) => source === 0 || source === 4;

/**
 * Shows the cast first, then goes through the actors: hit effect, push, miss or damage, and death
 * last. Results of traps and lasting harm skip the casting and hit effects but still change life.
 */
export function useSkillRespose(cast: ReleaseSkillResp): void {
  // It may have left the player's sight: whom it hits is hurt all the same.
  const caster = things().getThing(cast.id);
  const casterIsSelf = cast.id === GlobalData.selfId;
  const casterIsOwned = isOwned(caster);
  const row = SkillManager.getSkillConfig(cast.skillId);
  // The setting that hides skill effects spares the player's own casts and those of his helpers in
  // this check; playSkillEffect asks for the setting once more.
  const isShown = casterIsSelf || casterIsOwned || showsEffects();
  const isNew = isCast(cast);
  if (casterIsSelf && isNew) SkillControl.castShown(String(cast.skillId));
  if (row && caster) showCast(cast, row, caster, isShown);

  for (const struck of cast.actors) {
    const thing = things().getThing(struck.id);
    if (!thing) continue;
    // Needs a fresh cast as well as status 1, so later ticks of lasting harm neither replay the
    // hit effect nor provoke a counterattack.
    const wasHit = struck.status === 1 && isNew;
    if (isShown && wasHit && thing !== caster) {
      playSkillEffect(row?.hitEffect ?? null, thing, 0, cast.targetX, cast.targetY);
    }
    push(struck, thing, row);
    const targetIsSelf = thing.isSelf;
    const sides = { casterIsSelf, casterIsOwned, targetIsSelf, targetIsOwned: isOwned(thing) };
    if (struck.attackResult === Attack_Result.MISS) {
      // A miss is shown when exactly one side is the player himself. It then skips damage and
      // death altogether.
      if (casterIsSelf !== targetIsSelf) playBloodText(struck, 0, thing, sides, 0, caster);
      continue;
    }
    const strikesBack = wasHit && targetIsSelf && caster?.type === ThingType.THING_USER;
    if (strikesBack && GlobalData.playerData.isAutoFighting) try2Counterattack(caster);
    // Life is written before thingDie runs, so the last number is asked for before the death.
    hurt(struck, thing, sides, caster);
    if (struck.death !== 1) continue;
    // In seconds: a victim that is pushed dies 0.15 s later, which leaves part of the push to be
    // seen; any other dies at once.
    const delay = struck.disp > 0 ? DEATH_AFTER_PUSH / 1000 : 0;
    MapManager.getInstance().thingDie(struck.id, cast.id, delay);
  }
}

/** The player's own casts were shown when he cast them. */
function showCast(cast: ReleaseSkillResp, row: SkillRow, caster: Thing, isShown: boolean): void {
  const { id, dir, targetX: x, targetY: y } = cast;
  if (id === GlobalData.selfId) {
    const record = SkillManager.getSkill(row.id);
    // This one skill of the player's starts its cooldown only at the server's answer, and only if
    // he still has it.
    if (Number(row.id) === SKILL_TUJIANSHEHUN && record) SkillManager.setCd(record, row.cd, row.pCD);
  } else if (isCast(cast)) {
    caster.notifyTurnDir(dir);
    // Read after the turn, so that the effect uses the direction the caster has taken up by then.
    const { dir: towards } = caster;
    playSkillAction(caster, row.action, x, y);
    if (isShown) playSkillEffect(row.selfEffect, caster, towards, x, y);
  }
}

function push({ disp, dispX, dispY }: Struck, thing: Thing, row: SkillRow | null): void {
  // A throw needs only the cell; being carried along needs the skill's row for its action and
  // effect, and is left out without one.
  if (disp === Push.back) playHitBack(thing, dispX, dispY);
  else if (disp === Push.along && row) {
    playSkillAction(thing, row.action, dispX, dispY);
    playSkillEffect(row.selfEffect, thing, thing.dir, dispX, dispY);
  }
}

/** Life and inner power as they are now, and the numbers of what has changed. */
function hurt(struck: Struck, thing: Thing, sides: Sides, caster: Thing | null): void {
  const { curHp, neili } = struck;
  const data = thing.getData();
  // One true side is enough: the player or a helper of his struck or was struck. Fights among
  // others change the values but float no numbers.
  const isShown = Object.values(sides).includes(true);
  const float = (font: Blood_Font, text: string, delay: number) => {
    if (isShown) BloodComp.playBlood(thing, font, text, delay, caster);
  };

  if (neili !== UNCHANGED) {
    // Must be taken before the new value is written, or the difference would be zero. From 100 to
    // 70 it floats as `n-30`.
    const gain = neili - data.getNumber(NET_ATT.net_mp);
    thing.setAttValue(NET_ATT.net_mp, neili);
    if (gain) float(neigong, `n${gain}`, FIRST_NUMBER);
  }
  if (curHp === UNCHANGED) return;
  // The same order holds here: negative for a loss, positive for healing.
  const change = curHp - data.getNumber(NET_ATT.net_hp);
  thing.setAttValue(NET_ATT.net_hp, curHp);

  const { fuMoHp, qiege: cut, mzhp, ddqg, youMing, mieShiZhan } = struck;
  // These shares are already contained in `change`. With life from 1000 to 700, cut 50 and ddqg
  // 30, special is 80 and 220 is left for the main number.
  const special = fuMoHp + cut + mzhp + ddqg + youMing + mieShiZhan;
  // Ends before the events below, so a blow without any effect on life does not count as an
  // injury.
  if (!change && !special) return;
  let delay = FIRST_NUMBER;
  // Amounts come positive and are drawn negative: 50 with sign q gives `q-50`. Each number drawn
  // pushes the next one back by `wait`, and an amount of zero takes up no time.
  const part = (amount: number, font: Blood_Font, sign: string, wait = NEXT_NUMBER) => {
    if (amount <= 0) return;
    float(font, `${sign}${-amount}`, delay);
    delay += wait;
  };
  const { targetIsSelf } = sides;
  part(cut, targetIsSelf ? diaoxue : qiege, targetIsSelf ? '' : 'q');
  part(ddqg, qiege, 'd');
  if (targetIsSelf) {
    // With no wait, both numbers and the main one after them rise at the same moment.
    part(youMing, diaoxue, 'm', 0);
    part(mieShiZhan, diaoxue, 'm', 0);
  } else {
    part(youMing, qiege, 'y');
    part(mieShiZhan, qiege, 'm');
  }
  // Continues the example above: cut at 100 ms, ddqg at 300, and the plain -220 at 500. If the
  // shares make up the whole loss, this is 0 and no main number follows.
  const plain = change + special;
  if (isShown && plain) playBloodText(struck, plain, thing, sides, delay, caster);

  // Only for a real loss that was survived; a pushed victim keeps the movement of the push
  // instead.
  if (change < 0 && curHp > 0 && struck.disp === 0) flinch(thing);
  if (targetIsSelf) {
    // With 5000 as the highest life, a loss of 400 or more shakes the screen.
    if (-change >= HARD * data.getNumber(NET_ATT.net_maxhp)) events.emit(EventType.SHAKE_SCREEN, 0, 3);
    // Whoever has life again needs no dialog for reviving, so a result that finds him alive closes
    // it.
    if (!thing.isDead()) LayerManager.instance.closeDlg(DialogName.ReliveDlg);
    events.emit(EventType.SELF_INJURY, change, caster);
    if (caster?.type === ThingType.THING_USER) events.emit(EventType.PLAYER_ATTACK_SELF, caster);
  }
  // Sent for the chosen target only, with its new life and not the loss.
  if (thing.id === GlobalData.playerData.targetId) events.emit(EventType.THING_INJURY, thing.id, curHp);
}

/** A monster that only stands there shows that it was hit, unless it is stone. */
function flinch(thing: Thing): void {
  // Checked together with isIdle, so that a monster in the middle of a step or a blow is not
  // interrupted.
  const isStone = thing.getData().getNumber(NET_ATT.disable_render) > 0;
  if (thing.type !== ThingType.THING_MONSTER || !thing.isIdle || isStone) return;
  thing.notifyUseSkill(ActionType.INJURY, thing.logicX, thing.logicY, FLINCH_TIME);
}

/** The number of a blow; letters are drawn as the words of its font. */
export function playBloodText(
  { attackResult }: Pick<Struck, 'attackResult'>,
  value: number,
  thing: Thing,
  sides: Sides,
  delay: number,
  caster: Thing | null,
): void {
  if (GlobalConfig.isInBackground) return;
  // A null result becomes an empty list, which leaves `font` undefined and ends the call below.
  const [font, sign] = numberOf(attackResult as Attack_Result, value, sides) ?? [];
  if (!font) return;
  // A miss shows only its letter. Elsewhere the value brings its own minus: `b` with -220 gives
  // `b-220`, while healing by 50 takes its plus from the sign and gives `+50`.
  const text = attackResult === Attack_Result.MISS ? sign! : `${sign}${value}`;
  BloodComp.playBlood(thing, font, text, delay, caster);
}

/** Font and what stands before the value; null when nothing is shown. */
function numberOf(result: Attack_Result, value: number, sides: Sides): [Blood_Font, string] | null {
  // Harm to the player or his helper comes before the colour of a helper that strikes. Used only
  // for losses from ordinary and critical blows; the other results have fixed fonts.
  const isHurt = sides.targetIsSelf || sides.targetIsOwned;
  const byHelper: [Blood_Font, string] | null = isHurt
    ? [diaoxue, '']
    : sides.casterIsOwned
      ? [zhanshen, '']
      : null;
  switch (result) {
    case Attack_Result.MISS:
      return [attackword, sides.casterIsSelf ? 'w' : 's'];
    case Attack_Result.SUCCESS:
    case Attack_Result.CRIT:
      // A gain under an ordinary result is healing, whoever caused it.
      if (value > 0) return [xixue, '+'];
      if (value === 0) return null;
      return byHelper ?? (result === Attack_Result.CRIT ? [baoji, 'b'] : [gongji, '']);
    case Attack_Result.LUCKY:
      return [zhanshen, 'x'];
    case Attack_Result.ZHUOYUE:
      return [zhiming, 'z'];
    case Attack_Result.MIANYI:
      return [attackword, 'y'];
    case Attack_Result.XIXUE:
      return value > 0 ? [xixue, 'x+'] : null;
    case Attack_Result.YAZHI:
      return [sides.targetIsSelf ? diaoxue : gongji, 'y'];
    case Attack_Result.FANSHANG:
      return [diaoxue, 'f'];
    case Attack_Result.Attack_BSYJ:
      return [zhiming, 'b'];
    default:
      return null;
  }
}

/** The damage that a blow brought back on whoever struck. */
export function playFanShangText({ strValue2: id, strValue3: amount }: Str3Msg): void {
  // The thing may have left the player's sight by now; then nothing is drawn.
  const thing = things().getThing(id);
  if (thing) BloodComp.playBlood(thing, diaoxue, `f-${amount}`);
}

/** Towards a cell, or onto it. */
export function playSkillAction(thing: Thing, action: readonly number[] | null, x: number, y: number): void {
  if (!action?.length) return;
  const [type, time, start, end, leaps] = action;
  // A time that is missing or 0 falls back to 300 ms.
  const length = time || ACTION_TIME;
  // The player's own action may not outlast the shared cooldown, or the next cast could come while
  // it still runs. An action of 600 under a shared cooldown of 500 is played in 500.
  const ms = thing.isSelf ? Math.min(length, SkillControl.publicSkillCd) : length;
  thing.notifyUseSkill(type!, x, y, ms, start, end, leaps);
}

/** Each entry: kind, effect, then what its kind of effect takes. */
export function playSkillEffect(
  list: readonly (readonly number[])[] | null,
  thing: Thing,
  dir: number,
  x: number,
  y: number,
  ownCast = false,
): void {
  // Nothing is drawn in the background, so effects do not pile up there.
  if (!list || !showsEffects() || GlobalConfig.isInBackground) return;
  for (const [kind, effect = 0, delay, time, depth, place] of list) {
    // Only the player's own cast knows his chosen target. Without one in sight, or for anybody
    // else's cast, the same entry falls through to the map branch and plays at x, y.
    const target = ownCast && kind === ON_TARGET ? things().getThing(GlobalData.playerData.targetId) : null;
    if (target || kind === EFFECT_TYPE.Thing_Owner) {
      SkillSelfEffect.play((target ?? thing).id, effect, dir, delay, time, depth, place);
    } else if (kind === EFFECT_TYPE.Map_Pos || kind === ON_TARGET) {
      // A `place` of 1 puts the effect under the thing itself and not at the cell aimed at.
      const cell = place === 1 ? thing.getLogicPos() : { x, y };
      SkillMapEffect.play(effect, dir, cell.x, cell.y, delay, time, depth);
    } else if (kind === EFFECT_TYPE.Map_Line) {
      SkillMapLineEffect.play(effect, dir, x, y, delay, time, depth, place);
    } else if (kind === EFFECT_TYPE.Map_8_Line) {
      // Sends one line in each of the eight directions, whatever `dir` says.
      for (let way = 0; way < 8; way++) {
        SkillMapLineEffect.play(effect, way, x, y, delay, time, depth, place);
      }
    } else if (kind === EFFECT_TYPE.Shake && ownCast) {
      // For this kind the second and third numbers are the arguments of the shake, not an effect
      // and its delay. Other people's casts do not shake the player's screen from here.
      events.emit(EventType.SHAKE_SCREEN, effect, delay ?? 0);
    }
  }
}

/**
 * Takes the cell where the push ends; the thing keeps its standing pose on the way.
 */
export function playHitBack(thing: Thing, x: number, y: number): void {
  thing.notifyHitBack(ActionType.Stand, x, y, PUSH_TIME);
}

/** The server has broken off what an actor was casting or gathering; the player's own client knows before. */
export function breakSkillRespose(id: string): void {
  // An actor that is no longer in sight is passed over.
  if (id !== GlobalData.selfId) things().getThing(id)?.doStand();
}

/** Another player has struck the one who fights by himself. Who gathers has his hands full. */
export function try2Counterattack(attacker: Thing): void {
  const control = PlayerControl.getInstance();
  const chosen = things().getThingBase(GlobalData.playerData.targetId);
  // A player already chosen is fought to the end, so several attackers cannot make the target jump
  // back and forth.
  if (chosen?.type === ThingType.THING_USER || control.isCollecting) return;
  if (attacker.getAttValue(NET_ATT.net_pk_relation) !== PK_RELATION.ENEMY) return;
  // The attacker must be chosen before useSkill is called. Movement is cleared only if that call
  // succeeds, so otherwise the character keeps on its way.
  control.doThingClick(attacker);
  if (SkillControl.useSkill()) control.clearMoveState();
}
