/*
 * Lists the skills of the player's job and shows the chosen one in detail: its present level, the
 * next one, its talents and what the next level needs. `listed` brings table groups and learnt
 * records into one shape, with lv -1 for a skill not learnt, and the list rows, the detail side
 * and `needOf` branch on that number. A skill event or a refresh rebuilds the list first, then the
 * chosen row is drawn again from the new data.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { SKILL_GUOGUANZHANJIANG, SKILL_TYPE_DESC } from '../data/const/skills';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { itemRow } from '../data/itemRows';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, Node, ProgressBar, RichText, ScrollView } from '../engine';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { BaseView } from '../ui/BaseView';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { HtmlUtils } from '../ui/markup/HtmlUtils';
import { onRichLink } from '../ui/markup/richLink';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { type ShownSkill, SkillCell } from './SkillCell';
import { SkillManager } from './SkillManager';
import { TalentMark } from './TalentMark';
import { TALENT_LEVELS, talentsOf } from './talents';

type SkillRow = RowOf<'SkillData'>;
const ACTIVE = 0;
const [GREEN, NAME_OF_PRACTICE, NAME_OF_ITEM] = ['#00ff00', 'spendShuLianDu', 'spendItem'];
const isLearnt = ({ lv }: ShownSkill) => lv >= 0;

/** The parameter of one of the costs of the next level. */
function costOf({ lvUpCost, lvUpCostPars }: SkillRow, kind: string): readonly string[] | null {
  // Costs and parameters are matched by position: with 'spendShuLianDu' second in `lvUpCost`, its
  // parameter is the second of `lvUpCostPars`. A single value and a list both come back as an
  // array; a kind that is not among the costs gives null.
  const at = lvUpCost?.indexOf(kind) ?? -1;
  return at < 0 ? null : [lvUpCostPars?.[at]].flat();
}

function listed(): ShownSkill[] {
  const today = SvrTimeUtils.getOpenServerDay();
  // Groups hold the lowest level first, so `items[0]` decides the opening day. A null `openDay` is
  // not greater than today, so such a skill is listed.
  return SkillManager.getSkillData()
    .filter(({ id, items }) => Number(id) !== SKILL_GUOGUANZHANJIANG && !(items[0]!.openDay > today))
    .map(({ id, items }) => {
      const learnt = SkillManager.getSkill(id);
      // A learnt skill is copied, so a later change of its record reaches the list only through a
      // redraw. One not learnt borrows the row of its lowest level and gets lv -1, which
      // `isLearnt` tests.
      return learnt ? { ...learnt } : { id: `${id}000`, lv: -1, exp: 0, model: items[0]! };
    })
    .sort((a, b) => a.model.pos! - b.model.pos!);
}

/** All skills of the player's job, and what the chosen one does now and on its next level. */
export class SkillView extends BaseView {
  readonly #ui = this.refs({
    skillList: List,
    emblem: SkillCell,
    txtName: Label,
    currNode: LevelPart,
    nextNode: LevelPart,
    maxNode: Node,
    telentNode: Node,
    talent: [TalentMark],
    txt_updesc: RichText,
  });

  override onLoad(): void {
    super.onLoad();
    const { skillList, txt_updesc } = this.#ui;
    // Rows are told apart by base id, because the key in `id` changes with each new level.
    skillList.keyOf = ({ model }: ShownSkill) => model.id;
    skillList.selectedCallBack = (_row, _index, _previous, skill: ShownSkill) => this.#show(skill);
    txt_updesc.onLink = onRichLink;
    for (const event of [
      EventType.SKILL_CHANGE,
      EventType.SKILL_EXP_CHANGE,
      EventType.SKILL_ADD_OR_REMOVE,
    ] as const) {
      // New experience, a new level and a lost skill all lead to the same full redraw.
      this.hear(event, this.#redraw);
    }
    const scroll = skillList.getComponent(ScrollView)!;
    this.hear(EventType.SCROLL_DISABLE, () => {
      scroll.vertical = false;
    });
    this.hear(EventType.SCROLL_ENABLE, () => {
      scroll.vertical = true;
    });
  }

  override refresh(): void {
    // The rows must be in place before the first one can be chosen.
    this.#redraw();
    this.#ui.skillList.selectedId = 0;
  }

  #redraw(): void {
    const { skillList } = this.#ui;
    skillList.setData(listed());
    // The records were rebuilt, so the chosen skill is shown again to bring its level, talents and
    // needs up to date.
    if (skillList.selectedData) this.#show(skillList.selectedData);
  }

  #show(skill: ShownSkill): void {
    const { emblem, txtName, currNode, nextNode, maxNode, telentNode, talent, txt_updesc } = this.#ui;
    const { model, lv } = skill;
    const isHighest = lv >= model.maxLv;
    emblem.init(skill, isLearnt(skill) && model.type === ACTIVE);
    txtName.string = model.name;
    currNode.show(isLearnt(skill) ? model : null);
    // For lv -1 this asks for level 1, for lv 3 for level 4. At the highest level null hides the
    // part and `maxNode` takes its place.
    nextNode.show(isHighest ? null : SkillManager.getSkillCfgByLv(model.id, Math.max(lv, 0) + 1));
    maxNode.active = isHighest;
    txt_updesc.string = needOf(skill);

    // The text '无' in `desc1` counts as having no talents, just like an empty one.
    const talents = model.desc1 && model.desc1 !== '无' ? talentsOf(model) : [];
    telentNode.active = talents.length > 0;
    talent.forEach((mark, i) => {
      // Each mark stands for a fixed place in `TALENT_LEVELS`, so a talent is looked up by `at`,
      // not by its order in the list. A place without a talent gets an empty text, and the mark
      // hides itself.
      const found = talents.find(({ at }) => at === i);
      mark.show(model.id, i, found?.text ?? '', lv >= TALENT_LEVELS[i]!);
    });
  }
}

/** What a level of the skill does. Some name another value in place of the cool-down. */
export class LevelPart extends BaseView {
  readonly #ui = this.refs({ lbCd: Label, txtCd: Label, txtDesc: RichText });

  show(row: SkillRow | null): void {
    this.node.active = row !== null;
    if (!row) return;
    const { lbCd, txtCd, txtDesc } = this.#ui;
    const cd = ['冷却', `${(row.cd ?? 0) / 1000}${LanguageConst.time_section}`];
    // With `desctxt1` set, caption and value come from the pair in `desctxt2`, and a missing pair
    // leaves both empty. Otherwise the cool-down is shown in seconds: 1500 gives 1.5, null gives
    // 0.
    const [caption = '', value = ''] = row.desctxt1 ? (row.desctxt2 ?? []) : cd;
    lbCd.string = caption;
    txtCd.string = value;
    txtDesc.string = HtmlUtils.setHtmlTextColor(row.desctxt1 || row.desc, '#fff5e4');
  }
}

/** What the next level needs. */
function needOf({ model, lv, exp }: ShownSkill): string {
  // The order of the cases matters: not learnt, highest level, no cost, link, and last the item. A
  // link thus wins over the cost, both for learning a skill and for raising it.
  const { link, linkPars, lvUpCost, lvUpCostPars, maxLv } = model;
  const linkText = link && HtmlUtils.addLinkHtml(link, linkPars, GREEN);
  if (lv < 0) {
    // Practice is no item: such a skill comes with the player's level.
    const first = lvUpCost?.[0] === NAME_OF_PRACTICE ? [] : [lvUpCostPars?.[0]].flat();
    if (linkText || first[0] === undefined) return linkText;
    // The parts of the first cost are joined into one argument for the text: 123 and 2 become
    // '123~2'.
    return HtmlUtils.setHtmlTextColor(GameUtils.parseText('激活需要goodsName{p{0}}', [first.join('~')]));
  }
  if (lv >= maxLv) return HtmlUtils.setHtmlTextColor('技能已满级', GREEN);
  if (!lvUpCost) return '';
  if (linkText) return linkText;
  const item = costOf(model, NAME_OF_ITEM)?.[0];
  // The item is named only once there is enough practice: with 80 of 100 the text stays empty. A
  // skill without a practice cost needs 0 and passes at once.
  if (!item || exp < Number(costOf(model, NAME_OF_PRACTICE)?.[0] ?? 0)) return '';
  const name = itemRow(item)?.name ?? item;
  // An item without a row in `ComposeData` is named in plain text; one that has a row becomes a
  // link that opens the compose dialog on it.
  if (!ConfigManager.getData(DataFileName.ComposeData, item)) return format(LanguageConst.role_skill_2, name);
  const command = ['open', DialogName.ComposeDlg, `tab=0&itemId=${item}`];
  return `${HtmlUtils.setHtmlTextColor('升级需要')}${HtmlUtils.addLinkHtml(name, command, GREEN)}`;
}

export class SkillListItem extends ListItem<ShownSkill> {
  readonly #ui = this.refs({
    cell: SkillCell,
    txtName: Label,
    txtType: Label,
    txtStatus: Node,
    imgFlag: Node,
    lvNode: Node,
    txtLv: Label,
    progress: ProgressBar,
    txtPro: Label,
  });

  override updateByDataSource(): void {
    const skill = this.dataSource!;
    const { model, lv, exp } = skill;
    const { cell, txtName, txtType, txtStatus, imgFlag, lvNode, txtLv, progress, txtPro } = this.#ui;
    const isThere = isLearnt(skill);
    cell.init(skill, isThere && model.type === ACTIVE);
    txtName.string = model.name;
    txtType.string = SKILL_TYPE_DESC[model.type] ?? '';
    txtStatus.active = !isThere;
    lvNode.active = isThere;
    txtLv.string = `${lv}级`;
    const isSold = model.linkPars?.[1] === DialogName.ShouChongDlg && SysOpenManager.isOpenRecharge();
    // The flag needs three things: the skill is not learnt, it has a link, and that link leads to
    // `ShouChongDlg` while recharging is open.
    imgFlag.active = !isThere && !!model.link && isSold;
    const need = Number(costOf(model, NAME_OF_PRACTICE)?.[0] ?? 0);
    // Experience 50 of 200 fills a quarter of the bar. Without a practice cost `need` is 0, so the
    // bar is set full rather than dividing by zero.
    progress.progress = need ? exp / need : 1;
    txtPro.string = need ? `${exp}/${need}` : '100/100';
  }
}
