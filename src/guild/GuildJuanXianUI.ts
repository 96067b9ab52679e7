/*
 * Fills one column per currency from the donations table, then asks the server for the gifts still
 * allowed, the log and the ranking of donors. Opening the window and each FAMILY_INFO event lead
 * to the same two requests, so what a donation has changed shows once the guild's new funds are
 * announced. The order of KINDS holds it together: table row, label index and button index are the
 * same position, and a press sends the kind found there.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { greenIf } from '../data/const/colours';
import { COST_MONEY_TYPE } from '../data/const/money';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, RichText } from '../engine';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { formatNum } from '../kit/numbers';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { Int2StrMsg, Str2Msg } from '../net/proto/messages';
import { pause } from '../net/rest';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { paint } from '../ui/markup/HtmlUtils';
import { richName } from '../ui/markup/richName';
import { RankMark } from '../ui/RankMark';
import { currencyName } from './diary';
import { GuildManager } from './GuildManager';

/** In the order of the table's rows. */
const KINDS = [COST_MONEY_TYPE.MONEY_ALL, COST_MONEY_TYPE.GOLD_ALL] as const;

/**
 * The name goes through richName because the entry ends up in a RichText, which reads markup.
 */
const logLine = ({ strValue: name, intValue: amount, intValue2: kind }: Int2StrMsg) =>
  format(
    LanguageConst.bangpai_txt1,
    paint('#FFFFFF', richName(name)),
    paint('#FFFC00', `${amount}${currencyName(kind)}`),
    '',
  );

/**
 * The place is not part of the message: #ask adds it once the donors are sorted.
 */
export class DonorRow extends ListItem<Str2Msg & { readonly place: number }> {
  readonly #ui = this.refs({ rankNum: RankMark, name: Label, gongxian: Label });

  override updateByDataSource(): void {
    const { place, strValue: name, strValue2: share } = this.dataSource!;
    this.#ui.rankNum.value = place;
    this.#ui.name.string = GameUtils.getRealName(name);
    this.#ui.gongxian.string = share;
  }
}

/** Money for the guild's funds, and what the others have given. */
export class GuildJuanXianUI extends BaseDialog {
  readonly #ui = this.refs({
    txt_guildZiJin: Label,
    txt_nowGongxian: Label,
    juan: [Label],
    txt_gongxian: [Label],
    txt_ziJin: [Label],
    txt_num: [RichText],
    btnDonate: [Button],
    listjuanxian: RichText,
    listRank: List,
  });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.FAMILY_INFO, this.#ask);
    // The player's own contribution is an attribute and can change without news of the guild;
    // redrawing the two figures then needs no request.
    this.watch([NET_ATT.attr_family_gongxian], this.#showFunds);
  }

  override refresh(): void {
    const ui = this.#ui;
    // Row i fills the i-th label of each array and takes its currency from KINDS[i], so a third
    // row would have no currency.
    ConfigManager.getGameFamilydonations().forEach(({ count, contribute, money, everyCount }, i) => {
      ui.juan[i]!.string = `${formatNum(count)}${currencyName(KINDS[i]!)}`;
      ui.txt_gongxian[i]!.string = `+${contribute}`;
      ui.txt_ziJin[i]!.string = `+${money}`;
      // Stands here until the answer to C2S_584 puts the number that is left in its place.
      ui.txt_num[i]!.string = String(everyCount);
    });
    this.#ask();
  }

  #showFunds(): void {
    // Until the guild's info has arrived there is no money field, and 0 is shown.
    this.#ui.txt_guildZiJin.string = GuildManager.getGuildInfo().money ?? 0;
    this.#ui.txt_nowGongxian.string = GlobalData.playerData.getNetNumber(NET_ATT.attr_family_gongxian);
  }

  #ask(): void {
    const { txt_num, listjuanxian, listRank } = this.#ui;
    this.#showFunds();
    this.ask(MsgId.C2S_584, null, ({ count, list }) => {
      for (const { intValue: kind, intValue2: left } of count) {
        // Only the first kind is compared; whatever else comes lands in the second label.
        txt_num[kind === KINDS[0] ? 0 : 1]!.string = paint(greenIf(left > 0), left);
      }
      listjuanxian.string = list.map(logLine).join('<br/>');
    });
    this.ask(MsgId.C2S_585, null, ({ list }) => {
      // The shares are text and must be compared as numbers: as text, 90 would stand above 1000.
      const donors = list.sort((a, b) => Number(b.strValue2) - Number(a.strValue2));
      listRank.setData(donors.map((donor, i) => ({ ...donor, place: i + 1 })));
    });
  }

  /** Nothing answers but the guild's new funds: a double click gives once. */
  onDonate(_event: unknown, index: number): void {
    pause(this.#ui.btnDonate[index]!);
    // Only the currency is sent, no amount: index 1 gives GOLD_ALL.
    NetClient.sendMsg(MsgId.C2S_556, { intValue: KINDS[index] });
  }
}
