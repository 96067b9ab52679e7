/*
 * Fills the settings page for automatic fighting with a choice of soul level and a list of skills
 * to switch on or off. The list comes from the player's own skills; each row reads its state from
 * SkillControl and writes changes through SetManager, after which the automatic queue is built
 * anew. The reason why souls are not captured is a separate text that depends on the sponsor rank.
 */
import { DEFAULT_SKILL, SKILL_TUJIANSHEHUN } from '../data/const/skills';
import { GlobalData } from '../data/player/GlobalData';
import type { SkillRecord } from '../data/player/records';
import { hasRank, SponsorRank } from '../data/player/sponsors';
import { Label, Toggle } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';
import { SetManager } from '../settings/SetManager';
import { SettingsPage } from '../settings/SettingsPage';
import { UserConfigConst } from '../settings/UserConfigConst';
import { DropDown } from '../ui/DropDown';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { SkillCell } from './SkillCell';
import { SkillControl } from './SkillControl';

/** Of monsters whose souls are captured: the least level, and how it is called. */
const soulLevels = [0, 275, 375, 475, 575];
const PASSIVE = 1;
/** Where the skill window keeps those that nobody casts by himself. */
const APART = 9;

/** What is hidden, and what automatic fighting casts. */
export class CombatView extends SettingsPage {
  readonly #ui = this.refs({ skillList: List, soulLevel: DropDown });

  override onLoad(): void {
    super.onLoad();
    const { skillList, soulLevel } = this.#ui;
    soulLevel.options = soulLevels.map((level) => (level ? `${level}级以上` : '全部'));
    // A stored level that is not among the choices gives -1, which is raised to 0, the entry for
    // all monsters. A stored 375 selects entry 2.
    soulLevel.selected = Math.max(
      soulLevels.indexOf(SetManager.getConfigVal(UserConfigConst.autoSheHunLv, 0)),
      0,
    );
    // The level itself is stored, not its place in the list: entry 2 is saved as 375.
    soulLevel.onSelect = (i) => SetManager.setConfig(UserConfigConst.autoSheHunLv, soulLevels[i]!);
    skillList.setData(castable());
  }
}

/** A skill that automatic fighting may cast or not. */
export class AutoSkillRow extends ListItem<SkillRecord> {
  readonly #ui = this.refs({ cell: SkillCell, label: Label, toggle: Toggle });

  override updateByDataSource(): void {
    const { cell, label, toggle } = this.#ui;
    const skill = this.dataSource!;
    cell.init(skill, false);
    label.string = skill.model.name;
    toggle.setChecked(SkillControl.chosenSkills().includes(Number(skill.model.id)), false);
  }

  onCheck({ isChecked }: Toggle): void {
    const id = Number(this.dataSource!.model.id);
    // The id is taken out first in either case, so checking a skill twice cannot list it twice.
    const others = SkillControl.chosenSkills().filter((other) => other !== id);
    SetManager.setConfig(UserConfigConst.autoSkills, isChecked ? [...others, id] : others);
    // Any change of a row sets this to 1, unchecking included. Both settings are stored before the
    // queue is rebuilt.
    SetManager.setConfig(UserConfigConst.autoUseSkills, 1);
    SkillControl.initAutoQueue();
  }
}

/**
 * Leaves out passive skills, those with a previd, those kept apart, the usual attack of the job
 * and the soul capture skill. Higher pro comes first, and equal ones follow their pos; a missing
 * value counts as 0.
 */
function castable(): SkillRecord[] {
  const { skillInfo, job } = GlobalData.playerData;
  // Ids in the skill table are strings, so the numeric constant is converted, or it would never
  // match.
  const own = [DEFAULT_SKILL[job], String(SKILL_TUJIANSHEHUN)];
  return [...skillInfo.values()]
    .filter((skill) => skill !== null)
    .filter(({ model }) => {
      const { id, type, pos, previd } = model;
      return type !== PASSIVE && !previd && pos !== APART && !own.includes(id);
    })
    .sort(({ model: a }, { model: b }) => (b.pro ?? 0) - (a.pro ?? 0) || (a.pos ?? 0) - (b.pos ?? 0));
}

/** Why souls are not captured by themselves; empty for who has the privilege. */
export function whyNoSouls(): string {
  if (hasRank(SponsorRank.king)) return '';
  return `激活${PlatformManager.isKavoRenGame() ? '战帝' : '王者'}特权开启自动摄魂`;
}
