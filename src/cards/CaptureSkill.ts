/*
 * Fills a small panel with one skill's cell, name, level, cooldown and description. `show` takes
 * the skill's id from the collection's constants, then the player's level, then the configuration
 * of that level, and draws nothing when there is none.
 */
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, RichText } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';
import { SkillCell } from '../skills/SkillCell';
import { SkillManager } from '../skills/SkillManager';
import { BaseView } from '../ui/BaseView';
import { TuJianManager as collection } from './TuJianManager';

/** The skill that captures souls. */
export class CaptureSkill extends BaseView {
  readonly #ui = this.refs({
    cell: SkillCell,
    txtSkill: Label,
    txtLevel: Label,
    txtCd: Label,
    txtDesc: RichText,
  });

  show(): void {
    const id = collection.constant('tuoshiSkillidPrefix');
    // A player without the skill sees it at level 1, so it can be presented before it is learned.
    const level = SkillManager.getSkill(id)?.lv ?? 1;
    const model = SkillManager.getSkillCfgByLv(id, level);
    if (!model) return;
    const { cell, txtSkill, txtLevel, txtCd, txtDesc } = this.#ui;
    cell.init({ id, lv: level, exp: 0, model }, false);
    txtSkill.string = model.name;
    txtLevel.string = `${level}级`;
    // `cd` counts milliseconds: 12000 reads 12秒.
    txtCd.string = `冷却时间：${model.cd / 1000}秒`;
    const { tujianshehun_desc, tujianshehun_desc_sy } = LanguageConst;
    txtDesc.string = PlatformManager.isKavoRenGame() ? tujianshehun_desc_sy : tujianshehun_desc;
  }
}
