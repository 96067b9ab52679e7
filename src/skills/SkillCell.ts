import type { SkillRecord } from '../data/player/records';
import { Sprite } from '../engine';
import { BaseView } from '../ui/BaseView';
import { DragBase, DragGroup } from '../ui/DragBase';
import { TipsComp } from '../ui/tips/TipsComp';
import { SkillManager } from './SkillManager';

/** A skill of the player's, or with level -1 one that he may learn. */
export type ShownSkill = Pick<SkillRecord, 'id' | 'lv' | 'exp' | 'model'>;

/** What can be dragged onto the quick bar: its picture also follows the pointer. */
export abstract class IconCell<Data> extends DragBase<Data> {
  protected readonly cell = this.refs({ icon: Sprite });

  override onLoad(): void {
    // Before the base shows it.
    this.node.on('drag-began', () => {
      this.dragSpriteFrame = this.cell.icon.frame;
    });
    super.onLoad();
  }

  /** An empty path clears it. */
  protected showPicture(path: string): void {
    const { icon } = this.cell;
    const pictures = this.getComponent(BaseView) ?? this.node.addComponent(BaseView);
    icon.node.active = path !== '';
    if (path) pictures.loadRemoteImg(path, icon);
    else pictures.loadTextureEnd('', null, icon, null);
  }
}

/** A skill that tells of itself. */
export class SkillCell extends IconCell<ShownSkill> {
  override dragGroup: DragGroup = DragGroup.Skill;

  init(skill: ShownSkill | null, draggable = true): void {
    this._dataSource = skill;
    this.isDragAble = skill !== null && draggable;
    const tips = this.getComponent(TipsComp)!;
    if (!skill) {
      tips.unRegisterTips();
      this.showPicture('');
      return;
    }
    const { id } = skill.model;
    tips.setData({ id, lv: Math.max(skill.lv, 0) });
    this.showPicture(SkillManager.getSkillIcon(SkillManager.getRealSkillIcon(id)));
  }
}
