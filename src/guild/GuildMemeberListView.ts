/*
 * Lists the guild's members with filters by job and post, a choice of order, the number online and
 * the buttons that the player's post allows. #ask sends C2S_557, and the listener set up in onLoad
 * stores the answer in #datas and calls #show. Filters and sorting work on that stored list
 * without asking again. #show also passes the player's own rank to GuildManager before it decides
 * on the buttons, and the same rank later governs the menu opened on a member.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { greenIf } from '../data/const/colours';
import { VOCATION_STR } from '../data/const/jobs';
import { Guild_Status } from '../data/const/social';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, Node, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { BangPaiMemberBuilder } from '../net/proto/messages';
import { showFace } from '../social/faces';
import { PlayerMenu } from '../social/PlayerMenu';
import { PlayerMenuManager } from '../social/PlayerMenuManager';
import { BaseView } from '../ui/BaseView';
import { DropDown } from '../ui/DropDown';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { PopManager } from '../ui/pop/PopManager';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { showOrder } from '../ui/SortHead';
import { exitHours } from './exitHours';
import { GuildManager, Post } from './GuildManager';

/** Seconds. */
const HOUR = 3600;
const WEEK = 7 * 24 * HOUR;

/**
 * The config row of a post: its name, and the numbers of the requests it may send, as text. There
 * may be no row, hence the optional chaining in the callers.
 */
const purview = (rank: number) => ConfigManager.getGuildPurviewDataByLv(rank);

/** Seconds since the member has left; 0: is here. */
export function presenceOf(seconds: number): string {
  if (seconds === 0) return Guild_Status[0]!;
  // Hours are rounded down: 9000 seconds give 2, and less than 3600 give 0. Exactly one week still
  // shows as 168 hours.
  return seconds > WEEK ? Guild_Status[9]! : `离线${Math.floor(seconds / HOUR)}小时`;
}

/** What a member of that post can do with another one. */
export function actionsOn(member: { readonly rank: number }, own: number): PlayerMenu[] {
  // A post without a config row is allowed none of these requests.
  const may = (request: string) => purview(own)?.list?.includes(request) ?? false;
  // Strictly below, so equals cannot act on each other, nor can players on themselves: post 2
  // reaches 3 and 4, but not 2.
  const isBelow = member.rank > own;
  const { Player, Chat, Add, JoinTeam, GuildPos, OutGuild, Tanhe } = PlayerMenu;
  const actions: PlayerMenu[] = [Player, Chat, Add, JoinTeam];
  if (may('558') && isBelow) actions.push(GuildPos);
  if (may('560') && isBelow) actions.push(OutGuild);
  // Aimed at the leader, who is below nobody, so here the right alone decides and isBelow must not
  // be asked.
  if (may('564') && member.rank === Post.leader) actions.push(Tanhe);
  return actions;
}

export class MemberRow extends ListItem<BangPaiMemberBuilder> {
  readonly #ui = this.refs({
    face: Sprite,
    txtName: Label,
    txtLv: Label,
    txtJob: Label,
    txtPos: Label,
    txtGx: Label,
    txtStatus: Label,
  });

  override updateByDataSource(): void {
    const { name, lv, vocation, rank, allCount, status } = this.dataSource!;
    const ui = this.#ui;
    showFace(ui.face, this.dataSource!, status !== 0);
    ui.txtName.string = GameUtils.getRealName(name);
    ui.txtLv.string = lv;
    ui.txtJob.string = VOCATION_STR[vocation] ?? '';
    ui.txtPos.string = purview(rank)?.name ?? '';
    ui.txtGx.string = allCount;
    ui.txtStatus.string = presenceOf(status);
    ui.txtStatus.color = greenIf(status === 0);
  }
}

type SortKey = 'lv' | 'allCount';

export class GuildMemeberListView extends BaseView {
  readonly #ui = this.refs({
    list: List,
    toggleJob: DropDown,
    togglePos: DropDown,
    txtOnline: Label,
    btnApply: Node,
    btnMerges: Node,
    btnExit: Node,
  });
  /**
   * Null until the first answer. An empty list is an answer, too, and does get drawn.
   */
  #datas: readonly BangPaiMemberBuilder[] | null = null;
  /** Without one those who are here stand first. */
  #sort: { readonly by: SortKey; readonly rising: boolean } | null = null;

  override onLoad(): void {
    const { list, toggleJob, togglePos } = this.#ui;
    const posts = ConfigManager.getAllData(DataFileName.GuildPurviewData) ?? [];
    toggleJob.options = ['全部职业', ...VOCATION_STR];
    // Option 0 means all. Posts are filtered by the option's number itself, so the table's rows
    // must stand in the order of the ranks, beginning with 1.
    togglePos.options = ['全部职位', ...posts.map(({ name }) => name)];
    toggleJob.onSelect = () => this.#show();
    togglePos.onSelect = () => {
      // Choosing a post gives up an order by level; one by contribution stays.
      if (this.#sort?.by === 'lv') this.#sort = null;
      this.#show();
    };
    list.selectedCallBack = (_node, _i, _before, member: BangPaiMemberBuilder) => {
      // The selection serves only as a press and is cleared before the menu opens.
      list.selectedId = -1;
      this.#openMenu(member);
    };
    this.hear(MsgId.S2C_557, (_code, reply) => {
      if (!reply) return;
      this.#datas = reply.list;
      this.#show();
    });
    this.hear(MsgId.S2C_580, this.#ask);
    this.hear(EventType.FAMILY_APPLY, this.#showRequests);
    this.hear(EventType.HANG_HUI_HEBONG_APPLY_CHANGE, this.#showRequests);
    this.hear(EventType.FAMILY_JOB_CHANGE, this.#ask);
    this.hear(EventType.FAMILY_INFO, () => {
      const { count } = GuildManager.getGuildInfo();
      // Guild info also comes for reasons that leave the members alone, so only a different number
      // of them calls for a new list: 31 against 30 stored asks again, 30 against 30 does not.
      if (this.node.activeInTree && this.#datas && this.#datas.length !== count) this.#ask();
    });
  }

  override refresh(): void {
    this.#ui.toggleJob.selected = 0;
    this.#ui.togglePos.selected = 0;
    this.#sort = null;
    this.#ask();
  }

  /** Other pages read the answer, too. */
  #ask(): void {
    // The callback is empty because the S2C_557 listener does the work; handling the reply here as
    // well would draw the list twice.
    this.ask(MsgId.C2S_557, { strValue: GuildManager.guildId }, () => {});
  }

  #show(): void {
    const all = this.#datas;
    if (!all) return;
    const { list, toggleJob, togglePos, txtOnline, btnApply, btnExit } = this.#ui;
    // Jobs count from 0, so option 3 is job 2 and option 0 becomes -1, which lets all jobs
    // through. Posts count from 1 and need no shift.
    const [job, post] = [toggleJob.selected - 1, togglePos.selected];
    // filter makes a new array, so the sorting below leaves #datas in the order in which it came.
    const shown = all.filter(
      ({ vocation, rank }) => (job < 0 || vocation === job) && (post === 0 || rank === post),
    );
    const sort = this.#sort;
    shown.sort((a, b) => {
      // Status is 0 for those online and otherwise the seconds since they left: the most recently
      // seen follow them, and the higher post decides between equals.
      if (!sort) return a.status - b.status || a.rank - b.rank;
      return (a[sort.by] - b[sort.by]) * (sort.rising ? 1 : -1);
    });
    list.setData(shown);
    showOrder(this.node, sort?.by, sort?.rising ?? null);
    // Counted over all members, so the filters do not change the number.
    const here = all.filter(({ status }) => status === 0).length;
    txtOnline.string = `在线人数：${here}/${GuildManager.roomOf(GuildManager.level)}`;

    const own = all.find(({ id }) => id === GlobalData.selfId);
    // Must come before the buttons below, which read GuildManager.rank. If the player is not in
    // the list, the rank known last stays in force.
    if (own) GuildManager.getInstance().setGuildInfo({ rank: own.rank });
    btnApply.active = GuildManager.rank <= Post.elder;
    // The leader gets no button for leaving.
    btnExit.active = GuildManager.rank !== Post.leader;
    this.#showRequests();
  }

  /** Those of players, and those of whole guilds. */
  #showRequests(): void {
    const { btnApply, btnMerges } = this.#ui;
    const { bangHui_shenHePoint, family_hebing_apply } = GlobalData.playerData;
    btnMerges.active = GuildManager.rank === Post.leader;
    RedPointManager.showOrHideRed(btnApply, bangHui_shenHePoint === 1);
    RedPointManager.showOrHideRed(btnMerges, family_hebing_apply.length > 0);
  }

  onSort(_event: unknown, by: SortKey): void {
    // The same column again turns the order round, another one begins rising: lv, lv, allCount
    // gives rising, falling, rising.
    this.#sort = { by, rising: this.#sort?.by === by ? !this.#sort.rising : true };
    this.#show();
  }

  #openMenu(member: BangPaiMemberBuilder): void {
    const familyName = GuildManager.getGuildInfoByKey('familyname');
    // The menu is given the fighting power and the guild's name under its own field names, next to
    // the member's fields.
    const player = { ...member, zhanli: member.zhanDouLi, familyName };
    PlayerMenuManager.open(player, actionsOn(member, GuildManager.rank));
  }

  onApplications(): void {
    LayerManager.instance.showDlg(DialogName.GuildApplyListDlg);
  }

  onMerges(): void {
    LayerManager.instance.showDlg(DialogName.GuildHeBingShenQingListUI);
  }

  onExit(): void {
    // Worked out at each press, as it depends on the server's current day. The request to leave
    // goes out only after the player confirms.
    const hours = exitHours(GuildManager.getGuildConst('exitApplyHours'), SvrTimeUtils.getOpenServerDay());
    PopManager.showPop(format(LanguageConst.hanghui_quit, hours), () => NetClient.sendMsg(MsgId.C2S_565));
  }
}
