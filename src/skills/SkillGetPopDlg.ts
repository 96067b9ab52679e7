/*
 * Shows level 1 of one fixed skill in a cell beside a running effect, taking the row from the
 * skill table and not from what the player has learnt.
 */
import { SKILL_XINGCHENGBIAN } from '../data/const/skills';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from '../ui/BaseDialog';
import { UIEffectComp } from '../ui/UIEffectComp';
import { SkillCell } from './SkillCell';
import { SkillManager } from './SkillManager';

/** A great skill is there for a while. */
export class SkillGetPopDlg extends BaseDialog {
  readonly #ui = this.refs({ nodeeffect: UIEffectComp, cell: SkillCell });

  override refresh(): void {
    const { nodeeffect, cell } = this.#ui;
    nodeeffect.effectId = 500096;
    nodeeffect.startPlay(-1);
    const model = SkillManager.getSkillCfgByLv(SKILL_XINGCHENGBIAN, 1);
    // Without a table row the cell is left untouched, though the effect has already started.
    if (model) cell.init({ id: model.id, lv: 1, exp: 0, model }, !PlatformManager.isMobileGame);
  }
}
