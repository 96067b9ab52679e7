import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { EffectConst } from '../data/const/EffectConst';
import { MsgType } from '../data/const/messages';
import {
  DEFAULT_SKILL,
  SKILL_GUOGUANZHANJIANG,
  SKILL_WUSHENG,
  SKILL_XINGCHENGBIAN,
} from '../data/const/skills';
import { DialogName } from '../data/DialogName';
import { DownLoadUtils, IMG_URL_TYPE } from '../data/files/DownLoadUtils';
import { GlobalData } from '../data/player/GlobalData';
import type { SkillRecord } from '../data/player/records';
import { getSkillCfgByJob } from '../data/skillRows';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { AddSkillResp, IntStrMsg, ResetCD, SkillMsg } from '../net/proto/messages';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';

type SkillRow = RowOf<'SkillData'>;
type Id = number | string;

interface SkillGroup {
  readonly id: string;
  readonly name: string;
  /** The lowest level first. */
  readonly items: SkillRow[];
}

const FOR_ALL_JOBS = 3;
const PASSIVE = 1;
const FIRST_LEVEL = '001';
/** `ResetCD`: every skill is ready again. */
const ALL = 2;

const events = EventCenter.instance;
const rows = () => ConfigManager.getAllData(DataFileName.SkillData) ?? [];
const held = (): SkillRecord[] =>
  [...GlobalData.playerData.skillInfo.values()].filter((record) => record !== null);
const suitsJob = ({ vocation }: SkillRow) =>
  vocation === FOR_ALL_JOBS || vocation === GlobalData.playerData.job;
const isOnQuickBar = (...skills: number[]) =>
  GlobalData.playerData.quickBarList.some((entry) => entry && skills.includes(Number(entry.id)));

/** The skills that the player has learnt. A skill's key is its base id and its level in three digits. */
export class SkillManager {
  // ---- the table ----

  static getSkillConfig(key: Id): SkillRow | null {
    return ConfigManager.getData(DataFileName.SkillData, String(key));
  }
  static getSkillCfgByLv(id: Id, level: number): SkillRow | null {
    return rows().findLast((row) => row.id === String(id) && row.lv === level) ?? null;
  }
  static readonly getSkillCfgByJob = getSkillCfgByJob;

  /** What the skill window lists for the player's job. */
  static getSkillData(): SkillGroup[] {
    const groups = new Map<string, SkillGroup>();
    for (const row of rows()) {
      if (row.pos === null || !suitsJob(row)) continue;
      const group = groups.get(row.id);
      if (group) group.items.push(row);
      else groups.set(row.id, { id: row.id, name: row.name, items: [row] });
    }
    for (const { items } of groups.values()) items.sort((a, b) => a.lv - b.lv);
    return [...groups.values()].sort((a, b) => a.items[0]!.pos! - b.items[0]!.pos!);
  }

  static getSkillIcon(image: string): string {
    return DownLoadUtils.getImgUrl(image || 'default_c', '.png', IMG_URL_TYPE.SKILL_ICON);
  }
  /** Of a base id or a key; `round` is the form for fingers. */
  static getRealSkillIcon(id: Id, round = false): string {
    const row = SkillManager.getSkillConfig(id) ?? SkillManager.getSkillConfig(id + FIRST_LEVEL);
    if (!row?.skillImg) return round ? 'default_c' : 'default';
    return row.skillImg + (round ? 't' : 'f');
  }

  // ---- what the player has ----

  /** By base id. */
  static getSkill(id: Id): SkillRecord | null {
    return GlobalData.playerData.skillInfo.get(String(id)) ?? null;
  }
  static readonly getSkillByReaid = SkillManager.getSkill;

  /** Those that the player has for some time only, in the order of their ids: so they lie under the keys. */
  static getLimitSkills(): SkillRecord[] {
    return held()
      .filter(({ invaildTime }) => invaildTime !== null)
      .sort((a, b) => Number(a.model.id) - Number(b.model.id));
  }

  /** The login names skills by key or by base id. */
  static initSkill(skills: readonly SkillMsg[]): void {
    const now = SvrTimeUtils.clientTime;
    for (const { id, currentExp, time, lefttime } of skills) {
      const key = SkillManager.getSkillConfig(id) ? id : id + FIRST_LEVEL;
      const model = SkillManager.getSkillConfig(key);
      if (!model) continue;
      GlobalData.playerData.skillInfo.set(model.id, {
        id: key,
        lv: model.lv,
        exp: currentExp,
        model,
        cdEndTime: time > 0 ? now + 1000 * time : 0,
        invaildTime: lefttime ? now + lefttime : null,
      });
    }
  }

  /** After a lost line: what was learnt meanwhile is told now. */
  static renewSkills(skills: readonly SkillMsg[]): void {
    const { skillInfo } = GlobalData.playerData;
    const before = new Map(skillInfo);
    skillInfo.clear();
    SkillManager.initSkill(skills);
    for (const { id, model } of held()) {
      if (before.get(model.id)?.id !== id && suitsJob(model)) SkillManager.getANewSkill(model);
    }
    events.emit(EventType.SKILL_ADD_OR_REMOVE);
  }

  static updateSkillCd({ type, list, time }: ResetCD): void {
    const isReset = type === ALL;
    const records = isReset ? held() : list.map((id) => SkillManager.getSkill(Number(id)));
    for (const record of records) {
      if (record) SkillManager.setCd(record, isReset ? 0 : time, isReset ? 0 : record.model.pCD);
    }
  }

  /** Ready in so many milliseconds; the other skills show the public cool-down. */
  static setCd(record: SkillRecord, ms: number, publicMs: number): void {
    record.cdEndTime = ms > 0 ? SvrTimeUtils.clientTime + ms : 0;
    events.emit(EventType.SKILL_CDSHOW, Number(record.model.id), publicMs);
  }

  static updateSkillExp({ strValue: key, intValue: exp }: IntStrMsg): void {
    const record = SkillManager.getSkill(key.slice(0, -3));
    if (!record) return;
    record.exp = exp;
    events.emit(EventType.SKILL_EXP_CHANGE);
  }

  /** Type 0: learnt, also as the next level of a known one; status 1: for some time only. */
  static onAddOrRemoveSkill(change: AddSkillResp): void {
    const { id, type, status, lefttime } = change;
    const key = String(id);
    const model = SkillManager.getSkillConfig(key);
    if (!model) return;
    const { skillInfo } = GlobalData.playerData;
    if (type === 0) {
      const end = status === 1 && lefttime !== -1 ? SvrTimeUtils.getSvrTime() + lefttime : null;
      skillInfo.set(model.id, { id: key, lv: model.lv, exp: 0, model, cdEndTime: 0, invaildTime: end });
      if (!suitsJob(model)) return;
      SkillManager.getANewSkill(model);
    } else if (skillInfo.get(model.id)?.id === key) skillInfo.set(model.id, null);
    events.emit(EventType.SKILL_ADD_OR_REMOVE);
  }

  /** Tells the player of it. */
  static getANewSkill({ id, lv, name, pos, type }: SkillRow): void {
    if (pos === null || type === PASSIVE || DEFAULT_SKILL.includes(id)) return;
    const skill = Number(id);
    if (skill === SKILL_GUOGUANZHANJIANG) return;
    // These two take turns on the bar.
    const isKnown = skill === SKILL_WUSHENG && isOnQuickBar(SKILL_WUSHENG, SKILL_GUOGUANZHANJIANG);
    const text = lv > 1 ? `恭喜您技能${name}升级了` : `获得新技能：${name}`;
    if (skill === SKILL_XINGCHENGBIAN) {
      if (!isOnQuickBar(skill)) LayerManager.instance.showDlg(DialogName.SkillGetPopDlg);
    } else if (!isKnown) MsgManager.showMsg(text, MsgType.CENTER_BOTTOM);
    if (lv === 1) GlobalData.player?.addEffect('skill', EffectConst.NEW_SKILL, 101, 1);
    events.emit(EventType.GET_NEW_SKILL, id);
  }
}
