/*
 * Shows the guild's skills with the player's levels and lets him raise the selected one. The
 * server sends ids and levels, which #levels keeps, and #show joins them with the configured
 * skills. Selecting a row leads through the list's callback to #showSkill, which sets the step
 * reached beside the one after it. An upgrade changes a single entry of #levels and then goes the
 * same way again.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { greenIf } from '../data/const/colours';
import { SERVER_DOWN_TYPE } from '../data/const/scenes';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label, Node, RichText, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { paint } from '../ui/markup/HtmlUtils';
import { attributesOf } from './AttributeLine';
import { GuildManager } from './GuildManager';

type SkillStep = RowOf<'FamilySkillCfg'>;
/**
 * The first step gives the skill's id, name and picture; the level picks the step from which costs
 * and attributes are read.
 */
interface Skill {
  readonly first: SkillStep;
  readonly level: number;
}

const NO_CAP = 100;
const pictureOf = (icon: string) => GameUtils.getDownSeverImgUrl(SERVER_DOWN_TYPE.BANGHUI_IMG, icon);
/**
 * Level 0 is looked up like any other, and callers must be ready to find no row.
 */
const stepOf = ({ first, level }: Skill) => ConfigManager.getFamilySkillByIdAndLv(first.id, level);

export class GuildSkillRow extends ListItem<Skill> {
  readonly #ui = this.refs({
    guildupjn: Sprite,
    txt_name: Label,
    addAtt: Label,
    txt_lv: Label,
    mask: Node,
    txtStatus: Label,
  });

  override updateByDataSource(): void {
    const skill = this.dataSource!;
    const ui = this.#ui;
    const guildLevel = GuildManager.level;
    // Taken from the step already reached. Without a row it is 0, and the skill counts as open.
    const needed = stepOf(skill)?.needLv ?? 0;
    // A guild level without a row has 100 as its cap, so level 3 is written as 3/100.
    const cap = ConfigManager.getData(DataFileName.GuildData, String(guildLevel))?.skilllv ?? NO_CAP;
    this.loadRemoteImg(pictureOf(skill.first.icon), ui.guildupjn);
    ui.txt_name.string = skill.first.name;
    // Just the attribute's name is shown, so the player's level plays no part here.
    ui.addAtt.string = attributesOf(skill.first)[0]?.name ?? '';
    ui.txt_lv.string = `${skill.level}/${cap}`;
    ui.mask.active = guildLevel < needed;
    ui.txtStatus.string = `帮会${needed}级开启`;
  }
}

/** What members learn for what they have given. */
export class GuildSkillsViewUI extends BaseView {
  readonly #ui = this.refs({
    list_hskill: List,
    rightNode: Node,
    img_skill_curicon: Sprite,
    txt_skill_curlv: Label,
    list_attrcur: List,
    list_attrnext: List,
    img_ymj: Node,
    downNode: Node,
    txt_needcount: RichText,
    btn_up: Button,
  });
  readonly #levels = new Map<string, number>();

  override onLoad(): void {
    const { list_hskill: list, rightNode } = this.#ui;
    // Hidden until #showSkill has something to put there.
    rightNode.active = false;
    list.keyOf = ({ first }: Skill) => first.id;
    list.selectedCallBack = () => this.#showSkill();
    this.watch([NET_ATT.attr_family_gongxian], this.#showCost);
    this.hear(EventType.FAMILY_LV_CHANGE, this.#show);
  }

  override refresh(): void {
    this.#ui.rightNode.active = false;
    // No selection, so that #show picks the first row once the levels have arrived.
    this.#ui.list_hskill.selectedId = -1;
    this.ask(MsgId.C2S_588, null, ({ list }) => {
      // A skill that the answer does not name falls back to level 0 in #show.
      this.#levels.clear();
      for (const { strValue: id, intValue: level } of list) this.#levels.set(id, level);
      this.#show();
    });
  }

  #show(): void {
    const { list_hskill: list } = this.#ui;
    const skills = ConfigManager.getFamilyAllSkill().map((first): Skill => {
      // The map's keys are the strings of the server; a numeric id would not be found without
      // String().
      return { first, level: this.#levels.get(String(first.id)) ?? 0 };
    });
    list.setData(skills);
    if (!skills.length) return;
    // A selection made before is kept. The list then has to report it again, or the right side
    // would go on showing the old level.
    if (list.selectedId < 0) list.selectedId = 0;
    else list.notifySingleSelect();
  }

  #showSkill(): void {
    const skill = this.#ui.list_hskill.selectedData as Skill | null;
    if (!skill) return;
    const ui = this.#ui;
    const now = stepOf(skill);
    // At level 3 this asks for step 4; null means that the skill is at its top.
    const next = stepOf({ ...skill, level: skill.level + 1 });
    ui.rightNode.active = true;
    ui.txt_skill_curlv.string = `${skill.first.name}lv.${skill.level}`;
    this.loadRemoteImg(pictureOf(skill.first.icon), ui.img_skill_curicon);
    ui.list_attrcur.setData(attributesOf(now));
    // At the top both lists show the same attributes.
    ui.list_attrnext.setData(attributesOf(next ?? now));
    // Compared with null exactly: undefined would count as a further step and leave downNode
    // visible.
    ui.img_ymj.active = next === null;
    ui.downNode.active = next !== null;
    // The cost depends on the step as well as on the share, so a new selection repaints it too.
    this.#showCost();
  }

  /** Just enough counts as too little. */
  #showCost(): void {
    const skill = this.#ui.list_hskill.selectedData as Skill | null;
    const cost = skill && stepOf(skill)?.costContribute;
    // The watch on the share calls this as well, perhaps before anything is selected. A step
    // without a cost leaves the text as it was.
    if (!cost) return;
    const share = GlobalData.playerData.getNetNumber(NET_ATT.attr_family_gongxian);
    this.#ui.txt_needcount.string = `${paint(greenIf(share > cost), share)}/${paint('#ffffff', cost)}`;
  }

  onUpLvBtn(): void {
    const skill = this.#ui.list_hskill.selectedData as Skill | null;
    if (!skill) return;
    const risen = ({ strValue: id, intValue: level }: { strValue: string; intValue: number }) => {
      // The answer carries the level reached; nothing is counted up here.
      this.#levels.set(id, level);
      this.#show();
    };
    this.ask(MsgId.C2S_589, { strValue: String(skill.first.id) }, risen, this.#ui.btn_up);
  }
}
