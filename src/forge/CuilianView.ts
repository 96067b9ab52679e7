/*
 * Adds to the common page a row of skills that the chosen place learns at fixed levels. CraftView
 * calls drawChosen on each drawing of a page with places, and here every LearntSkill cell gets one
 * configured row or is hidden. What is learnt is worked out from the level each time, not stored.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { COLOR_CONST } from '../data/const/colours';
import { Label, Sprite } from '../engine';
import { SkillManager } from '../skills/SkillManager';
import { BaseView } from '../ui/BaseView';
import { TipsComp } from '../ui/tips/TipsComp';
import { TIPS_TYPE } from '../ui/tips/tipsTypes';
import type { Level } from './Craft';
import { CraftView } from './CraftView';

/** What a place learns at a level of its own. */
export class LearntSkill extends BaseView {
  readonly #ui = this.refs({ icon: Sprite, txtLv: Label });

  show(picture: string, text: string, level: number, isLearnt: boolean): void {
    const { icon, txtLv } = this.#ui;
    this.loadRemoteImg(SkillManager.getSkillIcon(picture), icon);
    icon.grey = !isLearnt;
    txtLv.string = `${level}级`;
    txtLv.color = isLearnt ? COLOR_CONST.GREEN : COLOR_CONST.GRAY;
    // The cell's own node must carry a TipsComp; without one this throws.
    this.getComponent(TipsComp)!.setData({ content: text }, TIPS_TYPE.NORMAL_TIPS);
  }
}

/** Accessories, which learn skills on the way. */
export class CuilianView extends CraftView {
  readonly #ui = this.refs({ skill: [LearntSkill] });

  protected override drawChosen(now: Level | null, next: Level | null): void {
    super.drawChosen(now, next);
    const { tools, chosen } = this;
    const level = tools.levelOf(chosen);
    const rows = ConfigManager.getCuilianDatasByPlace(chosen, tools.rules.container);
    this.#ui.skill.forEach((cell, i) => {
      const row = rows[i];
      cell.node.active = !!row;
      // The row's own level already counts: a skill of level 10 is grey at 9 and learnt at 10.
      if (row) cell.show(row.skillIcon, row.skilldesc, row.level, level >= row.level);
    });
  }
}
