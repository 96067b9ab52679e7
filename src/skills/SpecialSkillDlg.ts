/*
 * Lays out the skills held for a limited time, one button for each quick key, and casts them by
 * click or key press. A refresh rebuilds the entries from the skill records; the key and cool-down
 * handlers then work on those entries. The masks are started from the stored end time on a refresh
 * and by `coolDown` when a skill is cast.
 */
import { QUICK_KEY } from '../data/const/quickBar';
import type { SkillRecord } from '../data/player/records';
import { Button, clone, Handler, Label, Node } from '../engine';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from '../ui/BaseDialog';
import { CdMask } from '../ui/CdMask';
import { coolDown } from './coolDown';
import { SkillCell } from './SkillCell';
import { SkillControl } from './SkillControl';
import { SkillManager } from './SkillManager';

interface Entry {
  readonly skill: SkillRecord;
  readonly node: Node;
  readonly keyCode: number;
}

const SIZE = 70;
const cast = ({ skill }: Entry) => SkillControl.manaulUseSkill(Number(skill.model.id), false);

/** The skills that an event gives for a limited time; the player's own rest meanwhile. */
export class SpecialSkillDlg extends BaseDialog {
  override canEsc = false;
  readonly #ui = this.refs({ skillNode: Node, item: Node });
  #entries: Entry[] = [];

  override onLoad(): void {
    super.onLoad();
    // This node is just the pattern for the clones, which are switched on one by one in `refresh`.
    this.#ui.item.active = false;
    this.hear(EventType.SKILL_CDSHOW, this.#cool);
    this.hear(EventType.KEY_DOWN, (code) => {
      for (const entry of this.#entries) if (entry.keyCode === code) cast(entry);
    });
  }

  override refresh(): void {
    const { skillNode, item } = this.#ui;
    // The old clones go first, or a second refresh would leave them beside the new ones.
    for (const { node } of this.#entries) node.destroy();
    // Skills beyond the number of keys are dropped, so `QUICK_KEY[i]` exists for each one kept.
    const skills = SkillManager.getLimitSkills().slice(0, QUICK_KEY.length);
    this.#entries = skills.map((skill, i) => {
      const { keyCode, keyName } = QUICK_KEY[i]!;
      const node = clone(item);
      const entry = { skill, node, keyCode };
      node.parent = skillNode;
      node.active = true;
      const key = node.getChild('txt_code', Label)!;
      key.string = keyName;
      key.node.active = !PlatformManager.isMobileGame;
      node.getChild('cell', SkillCell)!.init(skill, false);
      const mask = node.getChild('CdMask', CdMask)!;
      mask.init(SIZE, SIZE, false);
      // A skill may already be cooling: with 3000 ms left of 10000 the mask resumes there. An end
      // time of 0 gives a negative rest and no mask.
      const left = skill.cdEndTime - SvrTimeUtils.clientTime;
      if (left > 0) mask.runCd(left, skill.model.cd);
      node.getComponent(Button)!.click = new Handler(this, () => cast(entry));
      return entry;
    });
  }

  #cool(skillId: number, publicMs = 0): void {
    for (const { skill, node } of this.#entries) {
      coolDown(node.getChild('CdMask', CdMask)!, skill, skillId, publicMs);
    }
  }
}
