/*
 * Fills the tooltip of a skill from its data source. The level picks a table row, and that row
 * supplies the name, type, cool-down, description and talents. The cell gets a record built on the
 * spot with no experience, so the player's own progress does not enter here.
 */
import { COLOR_CONST } from '../data/const/colours';
import { SKILL_TYPE_DESC } from '../data/const/skills';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, Node } from '../engine';
import { SectionRow } from '../items/tips/SectionRow';
import { BaseView } from '../ui/BaseView';
import { paint } from '../ui/markup/HtmlUtils';
import { SkillCell } from './SkillCell';
import { SkillManager } from './SkillManager';
import { TALENT_LEVELS, talentsOf } from './talents';

interface Described {
  /** Base id, or with a `model` the key of a level. */
  readonly id: string | number;
  readonly lv: number;
  readonly model?: { readonly id: string };
}

export class SkillTips extends BaseView<Described> {
  readonly #ui = this.refs({
    cell: SkillCell,
    txtName: Label,
    txtType: Label,
    txtLv: Label,
    txtTime: Label,
    sections: Node,
  });

  override updateByDataSource(): void {
    const { id, lv, model } = this.dataSource!;
    const level = Math.max(lv, 0);
    // Level and row can differ: lv -1 gives level 0 but the row of level 1, so a skill not yet
    // learnt is described by its first level. With a model, `id` is a key, so the base id comes
    // from the model.
    const row = SkillManager.getSkillCfgByLv(model?.id ?? id, Math.max(level, 1));
    if (!row) return;
    const { cell, txtName, txtType, txtLv, txtTime, sections } = this.#ui;
    cell.init({ id: row.id, lv: level, exp: 0, model: row }, false);
    txtName.string = row.name;
    txtType.string = SKILL_TYPE_DESC[row.type] ?? '';
    txtLv.string = level >= row.maxLv ? '已满级' : level ? `${level}级` : '未学习';
    txtTime.string = `${(row.cd ?? 0) / 1000}${LanguageConst.time_section}`;
    // Green marks the talents whose required level is reached; `at` is the index into
    // `TALENT_LEVELS`.
    const talents = talentsOf(row).map(({ text, at }) =>
      paint(level >= TALENT_LEVELS[at]! ? COLOR_CONST.GREEN : COLOR_CONST.WHITE, text),
    );
    SectionRow.fill(sections, [
      { title: '[技能说明]', text: row.desc },
      ...(row.desc1 ? [{ title: '[天赋效果]', text: talents.join('<br/>') }] : []),
    ]);
  }
}
