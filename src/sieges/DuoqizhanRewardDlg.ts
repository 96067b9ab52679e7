/*
 * Shows two lists of the flag battle under two tabs: the guilds by score with their prizes, and
 * the scores at which the player himself is rewarded. Choosing a tab shows its panel and asks the
 * server, whose reply fills the list. After a claim the tab is asked for again, so the state of a
 * row comes from the server and is not altered here.
 */
import { ACTIVE_STATUS } from '../data/const/systems';
import { GameUtils } from '../data/GameUtils';
import { Label, Node } from '../engine';
import { MsgId } from '../net/proto/MsgId';
import type { DuoQiZhanRankDetails, DuoQiZhanRankMsgMap } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { sentItems } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { RankMark } from '../ui/RankMark';
import type { Reward } from '../ui/RewardRow';
import { Tab } from '../ui/Tab';

const [RANKING, TARGETS] = [0, 1];

/** The first one counts. */
const prizeOf = ({ items }: DuoQiZhanRankDetails) => sentItems(items.slice(0, 1));

interface RankedGuild {
  readonly place: number;
  readonly guild: DuoQiZhanRankDetails;
}

export class RankedGuildRow extends ListItem<RankedGuild> {
  readonly #ui = this.refs({ rank: RankMark, txtName: Label, txtScore: Label, cell: ItemCell });

  override updateByDataSource(): void {
    const { place, guild } = this.dataSource!;
    const { rank, txtName, txtScore, cell } = this.#ui;
    // At most one item comes back. For a place without a prize it is undefined, and the cell is
    // hidden instead of being filled.
    const [item] = prizeOf(guild);
    rank.value = place;
    txtName.string = GameUtils.getRealName(guild.name);
    txtScore.string = guild.jifen;
    cell.node.active = !!item;
    if (item) cell.init(item);
  }
}

/** What the places of the guilds bring, and the player's own score. */
export class DuoqizhanRewardDlg extends BaseDialog {
  override mapChange2Close = true;
  readonly #ui = this.refs({
    tabs: Tab,
    ranking: Node,
    targets: Node,
    guilds: List,
    rewards: List,
    txtRank: Label,
    txtScore: Label,
  });

  override onLoad(): void {
    super.onLoad();
    const { tabs } = this.#ui;
    // refresh may select a tab that is selected already, and it must still be asked for anew.
    tabs.isRepeatEvent = true;
    tabs.bindSelectHandler((tab) => this.#ask(tab));
  }
  override refresh(tab: number): void {
    this.#ui.tabs.selectIndex = tab;
  }

  #ask(tab: number): void {
    const { tabs, ranking, targets } = this.#ui;
    ranking.active = tab === RANKING;
    targets.active = tab === TARGETS;
    // The server counts the tabs from 1: RANKING, 0 here, is asked for as 1 and TARGETS as 2.
    this.ask(MsgId.C2S_2132, { intValue: tab + 1 }, (reply) => {
      // Replies to both tabs have the same shape; one that arrives after the player has moved to
      // the other tab is dropped.
      if (tabs.selectIndex !== tab) return;
      if (tab === RANKING) this.#showRanking(reply);
      else this.#showTargets(reply);
    });
  }

  #showRanking({ rank, jifen, details }: DuoQiZhanRankMsgMap): void {
    const { txtRank, txtScore } = this.#ui;
    txtRank.string = rank;
    txtScore.string = jifen;
    // The place is the position after sorting: scores of 50, 80 and 30 give place 1 to 80, 2 to 50
    // and 3 to 30. Equal scores keep the order of the reply and still get different places.
    const guilds = details.toSorted((a, b) => b.jifen - a.jifen);
    this.#ui.guilds.setData(guilds.map((guild, i): RankedGuild => ({ place: i + 1, guild })));
  }

  #showTargets({ details }: DuoQiZhanRankMsgMap): void {
    const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
    // The lowest target comes first. Status 1 counts as taken, 0 as ready to be taken, and
    // anything else as not yet reached.
    const rows = details
      .toSorted((a, b) => a.jifen - b.jifen)
      .map(
        (target): Reward => ({
          text: `个人积分达到${target.jifen}`,
          items: prizeOf(target),
          status: target.status === 1 ? Active_HasGet : target.status === 0 ? Active_CanGet : Active_NotGet,
          take: () => this.#claim(target),
        }),
      );
    this.#ui.rewards.setData(rows);
  }

  #claim({ jifen, status }: DuoQiZhanRankDetails): void {
    // Rows of every status carry take, so the check is made here. The tab is read when the answer
    // comes, so a player who has gone over to the ranking meanwhile has that one loaded.
    if (status === 0)
      this.ask(MsgId.C2S_2133, { intValue: jifen }, () => this.#ask(this.#ui.tabs.selectIndex));
  }
}
