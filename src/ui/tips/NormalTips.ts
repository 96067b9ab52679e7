/*
 * Fills the plain tooltip. A bare value is shown as text, while a record may name one of the
 * player's own values, which is then read from the player's data and put into a language text at
 * that moment. A record can also limit the width.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { RichText } from '../../engine';
import { format } from '../../kit/format';
import { BaseView } from '../BaseView';
import { SysOpenManager } from '../opening/SysOpenManager';

interface TextTips {
  /** Markup, or "money", "gold" or "exp" for what the player has of it. */
  readonly content?: string;
  readonly maxWidth?: number;
}

const own: Readonly<Record<string, () => string>> = {
  money() {
    const { money, bindMoney } = GlobalData.playerData;
    return format(LanguageConst.tips_money, money, bindMoney);
  },
  gold() {
    const { gold, bindGold } = GlobalData.playerData;
    const { tips_gold, tips_gold1 } = LanguageConst;
    return format(SysOpenManager.isOpenRecharge() ? tips_gold : tips_gold1, gold, bindGold);
  },
  exp() {
    const { level } = GlobalData.playerData;
    const row = ConfigManager.getData(DataFileName.PlayerLvData, String(level));
    // No row for the level, or a row without exp, counts as the highest level.
    if (!row?.exp) return '已满级';
    return format(
      LanguageConst.exp_tips,
      row.lv,
      GlobalData.playerData.getNetNumber(NET_ATT.attr_exp),
      row.exp,
    );
  },
};

/** The plain tooltip: a text. Its prefab grows with it. */
export class NormalTips extends BaseView<string | TextTips> {
  readonly #ui = this.refs({ txtRich: RichText });

  override updateByDataSource(): void {
    const data = this.dataSource!;
    const { content = '', maxWidth } = typeof data === 'object' ? data : { content: String(data) };
    const { txtRich } = this.#ui;
    // The limit holds for the scaled node: 260 at a scale of 0.5 gives 520 here. Without a limit
    // it is 0.
    txtRich.maxWidth = maxWidth ? maxWidth / txtRich.node.scaleX : 0;
    // A bare string "money" stays text, since only a record's content is looked up. hasOwn keeps
    // inherited names such as toString out.
    txtRich.string = typeof data === 'object' && Object.hasOwn(own, content) ? own[content]!() : content;
  }
}
