/*
 * Shows one talent mark with its icon, tooltip and state, or hides it when there is no text.
 */
import { greenIf } from '../data/const/colours';
import { Label, Sprite } from '../engine';
import { BaseView } from '../ui/BaseView';
import { TipsComp } from '../ui/tips/TipsComp';
import { SkillManager } from './SkillManager';
import { TALENT_LEVELS } from './talents';

/** A talent of a skill: its tooltip tells what it does. */
export class TalentMark extends BaseView {
  readonly #ui = this.refs({ icon: Sprite, txt_status: Label });

  show(skillId: string, at: number, text: string, isOn: boolean): void {
    this.node.active = text !== '';
    // Set before the early return, so a hidden mark does not keep the previous skill's tooltip.
    this.getComponent(TipsComp)!.setData(text);
    if (!text) return;
    const { icon, txt_status } = this.#ui;
    // Places count from 0 but images from 1: place 0 of skill 10010 uses '10010_t1'.
    this.loadRemoteImg(SkillManager.getSkillIcon(`${skillId}_t${at + 1}`), icon);
    txt_status.string = isOn ? '已激活' : `${TALENT_LEVELS[at]}级激活`;
    txt_status.color = greenIf(isOn);
  }
}
