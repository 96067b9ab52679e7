/*
 * Takes donations of diamonds and shows ten places, the player's own sums and the steps that bring
 * attributes. Every JuanxianInfo goes through #draw, whether asked for or sent by the server. Its
 * ranks are merged into #donors and do not replace them, so refresh has to empty that array before
 * it asks. An answered donation calls refresh, so that ranks and sums come from the server and are
 * not reckoned here.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { COLOR_CONST } from '../data/const/colours';
import { GameUtils } from '../data/GameUtils';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, EditBox, Label, RichText } from '../engine';
import { format } from '../kit/format';
import { MsgId } from '../net/proto/MsgId';
import type { JuanxianInfo } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { RankMark } from '../ui/RankMark';

/**
 * Both the number of rows and the last rank that counts as being on the list.
 */
const PLACES = 10;
/** The highest number that a message can carry. */
const MOST = 0x7fff_ffff;
/** Labels of smaller steps are as wide as those of larger ones. */
const WIDE = 10_000;
/**
 * For places 1 to 3, then for all the others.
 */
const [FIRST, SECOND, THIRD, OTHER] = ['#ff0000', '#ff9f00', '#ff00ff', '#fff5e4'];

type Gift = Pick<RowOf<'JuanXianRankData'>, 'magic' | 'magicPars'>;
/**
 * magic and magicPars belong together by index: the second key takes the second parameter. A
 * missing parameter becomes an empty text, and a gift without magic gives an empty line.
 */
const attributesOf = ({ magic, magicPars }: Gift): string =>
  (magic ?? [])
    .map((key, i) => MagicManager.getMagicAttrTxt(key, magicPars?.[i] ?? '', undefined, true))
    .join('，')
    .trim();

interface Place {
  readonly place: number;
  /**
   * Null for a place that nobody has taken; the row is shown all the same.
   */
  readonly donor: JuanxianInfo['ranks'][number] | null;
}

export class DonorRow extends ListItem<Place> {
  readonly #ui = this.refs({ rank: RankMark, txtName: Label, txtGold: Label, txtGift: Label });

  override updateByDataSource(): void {
    const { place, donor } = this.dataSource!;
    const { rank, txtName, txtGold, txtGift } = this.#ui;
    // Found by position and not by a key: place 1 reads the first row, so the table has to stand
    // in the order of the places.
    const gift = ConfigManager.getAllData(DataFileName.JuanXianRankData)?.[place - 1];
    rank.value = place;
    txtName.string = donor ? GameUtils.getRealName(donor.name) : '虚位以待';
    // Place 4 looks up index 3, finds nothing and takes the colour of the rest.
    txtName.color = [FIRST, SECOND, THIRD][place - 1] ?? OTHER!;
    txtGold.string = donor?.gold ?? 0;
    txtGift.string = gift ? attributesOf(gift) : '';
  }
}

/** Diamonds for the siege of the city: they bring a place among the donors, and attributes for good. */
export class QingyuemenjuanxianDlg extends BaseDialog {
  readonly #ui = this.refs({
    list: List,
    txtOwn: Label,
    txtPeriod: RichText,
    txtRank: Label,
    txtTotal: Label,
    txtSteps: RichText,
    box: EditBox,
    btnUpgrade: Button,
  });
  /**
   * Indexed by rank less one, and kept between messages. It may have holes where no donor of that
   * rank has been named.
   */
  readonly #donors: JuanxianInfo['ranks'] = [];

  override onLoad(): void {
    super.onLoad();
    this.hearReply(MsgId.S2C_2231, this.#draw);
  }
  override refresh(): void {
    // A new period may have fewer donors.
    this.#donors.length = 0;
    this.ask(MsgId.C2S_2231, null, this.#draw);
  }

  #draw({ ranks, gold, currGold, total, rank }: JuanxianInfo): void {
    const { list, txtOwn, txtPeriod, txtRank, txtTotal, txtSteps } = this.#ui;
    // Rank 3 lands at index 2. Ranks that the message leaves out keep the donor they had.
    for (const donor of ranks) this.#donors[donor.rank - 1] = donor;
    // Always builds ten rows; a hole in #donors or an index past its end becomes null and shows as
    // a vacant place.
    list.setData(
      Array.from({ length: PLACES }, (_, i): Place => ({ place: i + 1, donor: this.#donors[i] ?? null })),
    );
    // A rank of 0 or 11 is 未上榜, off the list.
    const isRanked = rank >= 1 && rank <= PLACES;
    txtOwn.string = `${gold}钻石`;
    txtPeriod.string = format(
      LanguageConst.juanxianrank_txt1,
      currGold,
      ConfigManager.getGlobalInt('juanXianRankGold'),
    );
    txtRank.string = isRanked ? rank : '未上榜';
    txtRank.color = isRanked ? COLOR_CONST.GREEN : COLOR_CONST.DEFAULT1;
    txtTotal.string = total;
    txtSteps.string = (ConfigManager.getAllData(DataFileName.JuanXianRankAttrData) ?? [])
      .map((step) => {
        const { juanxianrank_magictxt2: reached, juanxianrank_magictxt3: open } = LanguageConst;
        // A step of 5000 gets two spaces in front of its label, one of 10000 none.
        const label = `${step.gold < WIDE ? '  ' : ''}累计${step.gold}`;
        // Measured by gold, the same sum that txtOwn shows, and not by currGold. A step that is
        // met exactly counts as reached: with 500 given, the step of 500 takes the first text and
        // one of 501 the other.
        return format(step.gold > gold ? open : reached, label, attributesOf(step));
      })
      .join('<br/>');
  }

  onRules(): void {
    PopManager.showRule(LanguageConst.juanxianrank_desc, LanguageConst.tjlianhua_title_1);
  }

  onDonate(): void {
    const least = ConfigManager.getGlobalInt('juanXianMinGold');
    // Text such as "abc" becomes NaN and "1.5" is no whole number; both fail isInteger and end in
    // the error message. The bounds themselves, least and MOST, are allowed.
    const amount = Number(this.#ui.box.string);
    if (Number.isInteger(amount) && amount >= least && amount <= MOST) {
      // refresh waits for the answer, so that the new table already counts this donation.
      this.ask(MsgId.C2S_2232, { intValue: amount }, () => this.refresh(), this.#ui.btnUpgrade);
    } else MsgManager.showErrorText(`每次最少捐献${least}钻石`);
  }
}
