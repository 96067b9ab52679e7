/*
 * Shows an item that grants a fashion by dressing a player model in it. The fashion's row comes
 * from what the item grants, or else from a lookup by item id, and its `type` decides which part
 * of the model changes and which text is used. The row's attributes and skills then go through
 * `describeGrant` into the description, and the buttons are set at the end.
 */
import { MagicManager } from '../../data/attr/MagicManager';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { GameUtils } from '../../data/GameUtils';
import { plainId } from '../../data/itemRows';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, RichText, Sprite } from '../../engine';
import { MyLog } from '../../kit/MyLog';
import { paint } from '../../ui/markup/HtmlUtils';
import { UserModelComp } from '../../world/dress/UserModelComp';
import { ItemManager } from '../ItemManager';
import { describeGrant, grantedBy } from './granted';
import { PanelWithButtons } from './PanelWithButtons';

const CLOTHES = 0;

/** Clothes or the looks of a weapon, seen on the player himself. */
export class FashionTips extends PanelWithButtons {
  readonly #ui = this.refs({
    glow: Sprite,
    txtName: Label,
    playerNode: UserModelComp,
    txtDesc: RichText,
  });

  override updateByDataSource(): void {
    const item = this.dataSource!;
    const id = grantedBy(item, 'M_TianJiaShiZhuang');
    // `FashionData` is read by the fashion's own id, while the fallback goes by the id of the
    // item, without its "_".
    const fashion = id
      ? ConfigManager.getData(DataFileName.FashionData, id)
      : ConfigManager.getFashionDataByItemId(plainId(item.id));
    if (!fashion) {
      MyLog.error('未取到时装配置', item.id);
      return;
    }
    const { glow, txtName, playerNode, txtDesc } = this.#ui;
    const { type, showName: name, magicAttr: keys, magicAttrPars: values, desc } = fashion;
    const res = GameUtils.getFashionShowId(fashion.id);
    txtName.string = name;
    txtName.color = ItemManager.getItemColor(item.id);
    glow.color = txtName.color;
    // For clothes `weaponId` is set to -1; for the looks of a weapon `clothId` is not passed at
    // all.
    playerNode.changeRes({
      ...(type === CLOTHES ? { clothId: res, weaponId: -1 } : { weaponId: res }),
      wingId: 0,
      fabaoId: 0,
      hunhuanLv: 0,
      zqHuanhuaLv: 0,
    });
    const text = type === CLOTHES ? LanguageConst.fashion_tips_1 : LanguageConst.fashion_tips_2;
    // An empty skill text is passed on unpainted, so it stays empty instead of becoming markup
    // around nothing.
    txtDesc.string = describeGrant(item, {
      text,
      name,
      kind: '时装',
      keys,
      values,
      desc,
      skills: skillsOf(fashion).map((skill) => skill && paint('#00edf0', skill)),
    });
    this.showButtons();
  }
}

const skillsOf = ({ skillAttr, skillAttrPars }: RowOf<'FashionData'>): string[] =>
  (skillAttr ?? []).map((name, i) => {
    // Name and parameter share an index; with two names and one parameter, the second name gets an
    // empty text.
    const par = skillAttrPars?.[i] ?? '';
    // Here the parameter is the id of a `FakeSkillData` row, whose `desc` is the text.
    if (name === 'addFakeSkill') return ConfigManager.getData(DataFileName.FakeSkillData, par)?.desc ?? '';
    return MagicManager.getMagicAttrTxt(name, par, undefined, false, { join: '：' });
  });
