import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { BUFFTAG } from '../data/const/combat';
import { EffectConst } from '../data/const/EffectConst';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { BufferMsg, UpdateBuffResp } from '../net/proto/messages';
import type { Buff } from '../world/things/Buff';
import type { Thing } from '../world/things/Thing';
import { ThingManager } from '../world/things/ThingManager';
import { SkillControl } from './SkillControl';

/** What a buff forbids is counted: its bearer can do it again when all such buffs have gone. */
const COUNTERS: readonly (readonly [slot: BUFFTAG, counter: NET_ATT])[] = [
  [BUFFTAG.MOVE, NET_ATT.disable_move],
  [BUFFTAG.ATTACK, NET_ATT.disable_attack],
  [BUFFTAG.FLY, NET_ATT.disable_fly],
  [BUFFTAG.YINCANG, NET_ATT.disable_show],
  [BUFFTAG.FREEZE, NET_ATT.disable_render],
  [BUFFTAG.SKILL, NET_ATT.disable_skill],
];
const PARALYSED = 1;
const PETRIFIED = 2;

const BERSERK = { name: 'kbzl_effect', effect: 45_023, depth: 150 } as const;
const DEPTH = 101;
/** The height for which the effects are drawn: on whoever is taller they are larger. */
const PERSON = 150;

const slot = ({ model }: Buff, tag: BUFFTAG): number => model?.pars?.[tag] ?? 0;
/** While it lasts, the second skill stands in for the first. */
const skillsOf = ({ model }: Buff) => {
  const [first, second] = model?.skill ?? [];
  return first === undefined || second === undefined ? null : ([first, second] as const);
};
const isBerserk = ({ model }: Buff) =>
  model !== null && model.id === ConfigManager.getGlobalPars('kuangBaoZhiLiBuff');

/** Stuns, shields, poison and the like of all actors around. The server ends them. */
export class BuffManager {
  static updateBuff({ bearId, buffers }: UpdateBuffResp): void {
    const thing = ThingManager.instance.getThing(bearId);
    if (!thing) return;
    const changes = buffers.map((buff) => BuffManager._updateBuff(thing, buff));
    if (changes.includes(true)) BuffManager.dealThingColor(thing);
  }

  /** All that the thing has. What it had before is undone: it may only be told of anew. */
  static initBuff(thingId: string, buffs: readonly BufferMsg[]): void {
    const thing = ThingManager.instance.getThing(thingId);
    if (!thing) return;
    const before = [...thing.buffData.values()];
    for (const buff of before) BuffManager.#undo(thing, buff);
    thing.buffData.clear();
    const changes = buffs.map((buff) => BuffManager._updateBuff(thing, buff));
    if (before.length || changes.includes(true)) BuffManager.dealThingColor(thing);
  }

  static resetSelfBuffs(news: UpdateBuffResp | null = null): void {
    const own = ThingManager.instance.getThing(GlobalData.selfId);
    if (!own) return;
    for (const buff of [...own.buffData.values()]) BuffManager._removeBuff(own, buff);
    BuffManager.dealThingColor(own);
    if (news) BuffManager.initBuff(news.bearId, news.buffers);
  }

  static hasBuff(thingId: string, uuid: string): boolean {
    return ThingManager.instance.getThing(thingId)?.buffData.has(uuid) ?? false;
  }
  static checkBuffByTemplateId(thingId: string, templateId: string): boolean {
    const buffs = ThingManager.instance.getThing(thingId)?.buffData.values() ?? [];
    return [...buffs].some(({ model }) => model?.id === String(templateId));
  }
  static readonly getBuffByTemplateId = BuffManager.checkBuffByTemplateId;

  /** What players see of them; whoever bears one sees more. */
  static getShownBuffs(thingId: string): Buff[] {
    const thing = ThingManager.instance.getThing(thingId);
    const isShown = ({ model }: Buff) => model?.showToOther === 1 || (thing!.isSelf && model?.needShow === 1);
    return thing ? [...thing.buffData.values()].filter(isShown) : [];
  }

  /** True when the thing may need another colour. */
  static _updateBuff(thing: Thing, news: BufferMsg): boolean {
    const { uuid, templateId, layer, counter, lastTime, cd } = news;
    const known = thing.buffData.get(uuid);
    if (layer < 1) return known !== undefined && BuffManager._removeBuff(thing, known);
    const now = SvrTimeUtils.clientTime;
    const buff: Buff = {
      uuid,
      count: layer,
      counter,
      lastTime,
      lock: cd,
      model: ConfigManager.getData(DataFileName.BuffData, templateId),
      addTime: now,
      buffEnd: now + lastTime,
      lockEnd: now + cd,
    };
    thing.buffData.set(uuid, buff);
    if (known?.model === buff.model) return false;
    // Some come under fixed names: another one may take the place of the first.
    const hadColour = known !== undefined && BuffManager.#undo(thing, known);
    return BuffManager.#apply(thing, buff) || hadColour;
  }

  /** True when the thing may need another colour. */
  static _removeBuff(thing: Thing, buff: Buff): boolean {
    if (!thing.buffData.delete(buff.uuid)) return false;
    const effect = buff.model?.removeEffect;
    if (effect) thing.addBodyEffect(`removebuff${buff.uuid}`, effect, DEPTH, 1);
    return BuffManager.#undo(thing, buff);
  }

  static #apply(thing: Thing, buff: Buff): boolean {
    if (isBerserk(buff)) thing.addBodyEffect(BERSERK.name, BERSERK.effect, BERSERK.depth);
    const hasColour = BuffManager.dealBuffEffect(thing, buff, true);
    BuffManager.#swapSkill(thing, buff, true);
    return hasColour;
  }
  static #undo(thing: Thing, buff: Buff): boolean {
    if (isBerserk(buff)) thing.removeEffect(BERSERK.name);
    BuffManager.#swapSkill(thing, buff, false);
    return BuffManager.dealBuffEffect(thing, buff, false);
  }

  static #swapSkill(thing: Thing, buff: Buff, isNew: boolean): void {
    if (!skillsOf(buff)) return;
    if (thing.isSelf) BuffManager.#lendSkill(buff, isNew);
    thing.setPositionEffect(isNew);
  }

  static #lendSkill(buff: Buff, isNew: boolean): void {
    const [first, second] = skillsOf(buff)!;
    if (isNew) SkillControl.addSkill2AutoQueue(second, true);
    else SkillControl.removeSkill2AutoQueue(second);
    const [skillId, skill2Id] = isNew ? [first, second] : [second, first];
    EventCenter.instance.emit(EventType.EVENT_SKILL2_CHANGE, { skillId, skill2Id });
  }

  /** The login tells of the player's buffs before he has his skills and his quick bar. */
  static lendSkills(): void {
    for (const buff of ThingManager.instance.playerThing?.buffData.values() ?? []) {
      if (skillsOf(buff)) BuffManager.#lendSkill(buff, true);
    }
  }

  /** True when the buff has a colour. */
  static dealBuffEffect(thing: Thing, buff: Buff, add: boolean): boolean {
    const data = thing.getData();
    for (const [tag, counter] of COUNTERS) {
      if (slot(buff, tag) > 0) thing.setAttValue(counter, data.getNumber(counter) + (add ? 1 : -1));
    }
    const effect = slot(buff, BUFFTAG.EFFECT);
    if (effect > 0 && add) BuffManager.checkAddBuffEffect(thing, buff.model!.id, effect, DEPTH);
    else if (effect > 0) thing.removeEffect(buff.model!.id);
    return slot(buff, BUFFTAG.COLOR) > 0;
  }

  /** Whoever is transformed has another shape, which most effects would not fit. */
  static checkAddBuffEffect(thing: Thing, name: string, effect: number, depth: number): void {
    const isWhirl = effect === EffectConst.XUAN_FENGZHAN;
    if (!isWhirl && thing.getData().getNumber(NET_ATT.net_transform_res) > 0) return;
    thing.removeEffect(name);
    if (isWhirl) thing.addEffect(name, effect, depth);
    else {
      const shown = thing.addBodyEffect(name, effect, depth);
      if (shown) shown.node.scale = Math.max(1, thing.getModelHeight() / PERSON);
    }
  }

  /** Of several colours the most important one is seen. */
  static dealThingColor(thing: Thing): void {
    let [colour, highest] = [0, 0];
    for (const buff of thing.buffData.values()) {
      const level = buff.model?.showlv ?? 0;
      if (slot(buff, BUFFTAG.COLOR) <= 0 || level <= highest) continue;
      [colour, highest] = [slot(buff, BUFFTAG.COLOR), level];
    }
    const { maBiSpriteMaterial, shiHuaSpriteMaterial } = GlobalData;
    const material =
      colour === PARALYSED ? maBiSpriteMaterial : colour === PETRIFIED ? shiHuaSpriteMaterial : null;
    thing.setMaterial(material);
    thing.setColors(colour > PETRIFIED ? `#${colour.toString(16).padStart(6, '0')}` : '');
  }
}
