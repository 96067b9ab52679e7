import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { rooms } from '../../kit/rooms';
import {
  type BangPaiList,
  type GemInfoList,
  type GetNewTitle,
  type IdentifyResp,
  type IdMsg,
  type IdxIntListMsg,
  type Int2Str2Msg,
  type IntStr2Msg,
  type IntStrMsg,
  type LoginRes1,
  type LoginRes2,
  type LoginRes3,
  type LoginRes4,
  PlatformInfo,
  type Str2Msg,
  type TuJianlianhuaResp,
  type TujianInfo,
} from '../../net/proto/messages';
import { NET_ATT } from '../attr/NetAtt';
import { type AttValue, NetData } from '../attr/NetData';
import { spelledNumber } from '../attr/spelledNumber';
import { joinTitles } from '../attr/titleSlots';
import { AUTO_STATE } from '../const/combat';
import { JOB_ATTACK } from '../const/jobs';
import type {
  AssistInvitation,
  FashionRecord,
  FateEquipment,
  GuildSummon,
  QuickBarEntry,
  SkillRecord,
  TargetCmd,
  TaskRecord,
  TitleRecord,
} from './records';

/**
 * The player's own character: what the login records brought and later messages changed. Every login starts with
 * a new one. What the attribute store holds is read from there, so that the two never differ.
 */
export class PlayerData {
  /** The own actor on the map uses this very store. */
  readonly netData = new NetData();

  id = '';
  serverId = '';
  /** Game-master rights of the account. */
  gm = 0;
  job = 0;
  /** 0 female. */
  gender = 0;
  roleCreateTime = '';
  platformInfo = new PlatformInfo();
  roleLevelUpTime = 0;

  curMapId = '';
  attackMode = 0;

  // Kept by player control from frame to frame
  /** What the present walk or flight is for: run on arrival. */
  targetCmd: TargetCmd | null = null;
  targetId: string | null = null;
  attackTargetId: string | null = null;
  /** So near, in cells, it goes to its target before it strikes or gathers; -1 for one step back, 0 to stay. */
  moveToNearAttack = 0;
  isAutoMoving = false;
  isAutoFighting = false;
  /** Whom automatic fighting looks for first, by the monsters' table. */
  preyId = '';
  autoState: AUTO_STATE = AUTO_STATE.default;

  /** By base id; a skill that was taken away leaves null. */
  skillInfo = new Map<string, SkillRecord | null>();
  /** By slot. */
  quickBarList: (QuickBarEntry | null | undefined)[] = [];
  tasks = new Map<string, TaskRecord>();
  acceptabletasks = new Map<string, TaskRecord>();
  finishTaskList = new Map<string, true>();

  titleList = new Map<string, TitleRecord>();
  fashionMap = new Map<string, FashionRecord>();

  // Levels by slot, one entry for each equipment container
  strenList: IdxIntListMsg[] = [];
  jinglianList: IdxIntListMsg[] = [];
  juexingList: IdxIntListMsg[] = [];
  cuilianList: IdxIntListMsg[] = [];
  baoshiList: GemInfoList[] = [];
  /** Monster cards by id. */
  tuJianData = new Map<string, TujianInfo>();
  tuJianZhuanHua: TuJianlianhuaResp | null = null;
  /** Stars of the constellations, by type. */
  xingxiuData = new Map<string, IntStrMsg>();
  /** What recasting has brought for a piece, by its `realId`: paid for, and not kept yet. */
  xingxiuRolls = new Map<string, IdentifyResp>();
  /** Strengthening of the wardrobe, by id. */
  yichuStrength = new Map<string, IntStrMsg>();
  yiJinFaSuiList = new Map<number, number>();
  liemingEquipData: FateEquipment = { exp: 0, equipList: [] };
  pojingLv = 0;
  wingStar = 0;
  wingHuanHuaLevel = 0;
  zuoQiStar = 0;
  zuoQiHuanHuaLv = 0;
  zujiStar = 0;
  zujiHuanHuaLevel = 0;
  fabaoStar = 0;
  fabaoHuanHuaLevel = 0;
  lingChongStar = 0;
  lingChongHuanHuaLv = 0;
  feijianStar = 0;
  feijianHuanHuaLevel = 0;
  mingJieStar = 0;
  mingJieCount = 0;

  chaozhiGiftIndex = 0;
  /** Ids of the plan packs that were bought. */
  bafumijigift: string[] = [];
  /** When that plan's pop-up was shown last. */
  bfjh_popTime = 0;
  // Reward states by level - 1: 1 can be taken, 2 a paid part is left, 3 done
  vipBuyStatus: number[] = [];
  hunhuanStatus: number[] = [];
  /** What the whole server handed in, by id. */
  recycleInfo = new Map<string, { count: number; playerName: string }>();
  recycleSelfInfo = new Map<string, number>();
  /** By suit: the pieces that the player handed in. */
  recycleSelfTaoZhuang = new Map<string, Set<string>>();

  // Portal gifts: 1 once taken
  weChatStatus = 0;
  wan360Status = 0;
  everyDaySatus = 0;
  certSatus = 0;
  boxStatus = 0;
  duiHuanCount = 0;
  /** By `PortalSlot`: "1" while the portal has something to claim there. */
  PlatPubListStatus: string[] = Array(6).fill('0');
  // Of QQ: 0 can be taken, 1 was taken
  qq_dakawan_reward = new Map<string, number>();
  qq_datingtequan_reward = new Map<string, number>();
  qq_zone_reward = new Map<string, number>();
  qq_huangzuan_reward = new Map<string, number>();

  /** The guild that holds the siege. */
  gongshaHanghuiId: string | null = null;
  /** Guilds that ask to join the player's own. */
  family_hebing_apply: readonly BangPaiList[] = [];
  familyApply = 0;
  bangHui_shenHePoint = 0;
  bangHui_redBoxPoint = 0;
  /** A guild summons opens its window at once. */
  family_zhaoji = true;
  family_zhaoji_msglist: GuildSummon[] = [];
  /** The one that is being answered. */
  zhaojiMsgModel: GuildSummon | null = null;
  /** Timer of the summonses; 0 for none. */
  schedul_handle = 0;
  inviteAssistList: AssistInvitation[] = [];
  /** An alliance request waits. */
  mLianMengRes = false;

  /** The login records as they came, for the managers that start after them. */
  playerDataPre: LoginRes2 | null = null;
  playerDataPre2: LoginRes4 | null = null;

  #names = [''];

  /** The full name, "server prefix.name", as the server keeps it. */
  get origanlName(): string {
    return this.#names.join('.');
  }
  set origanlName(name: string) {
    this.#names = name.split('.');
  }
  get preName(): string {
    return this.#names[0]!;
  }
  /** The name to show. */
  get realName(): string {
    return this.#names[1] ?? '';
  }

  get money(): number {
    return this.getNetNumber(NET_ATT.attr_money);
  }
  get bindMoney(): number {
    return this.getNetNumber(NET_ATT.attr_bind_money);
  }
  get allMoney(): number {
    return this.money + this.bindMoney;
  }
  get gold(): number {
    return this.getNetNumber(NET_ATT.attr_gold);
  }
  get bindGold(): number {
    return this.getNetNumber(NET_ATT.attr_bind_gold);
  }
  get allGold(): number {
    return this.gold + this.bindGold;
  }
  get essence(): number {
    return this.getNetNumber(NET_ATT.attr_essence);
  }
  get rongyu(): number {
    return this.getNetNumber(NET_ATT.attr_rongyubi);
  }
  /** Points for the MingJie star line. */
  get mingJieExp(): number {
    return this.getNetNumber(NET_ATT.mingjie_num);
  }
  get level(): number {
    return this.getNetNumber(NET_ATT.net_level);
  }
  get zsLevel(): number {
    return this.getNetNumber(NET_ATT.net_zslevel);
  }
  get beastStars(): number {
    return this.getNetNumber(NET_ATT.attr_shengshou_star);
  }
  /** Of a constellation. */
  starsOf(type: string | number): number {
    return this.xingxiuData.get(String(type))?.intValue ?? 0;
  }
  get vipLevel(): number {
    return this.getNetNumber(NET_ATT.net_vip);
  }
  get attackSpeed(): number {
    return this.netData.getValue(NET_ATT.attr_AtkSpeed, 1);
  }
  get packExpand(): number {
    return this.getNetNumber(NET_ATT.packageExpand);
  }
  get storeExpand(): number {
    return this.getNetNumber(NET_ATT.storeExpand);
  }
  get titleSlotCount(): number {
    return this.netData.getValue(NET_ATT.attr_title_slot, 1);
  }
  /** Combat power. */
  get zhanli(): number {
    return this.getNetNumber(this.job === 0 ? JOB_ATTACK[0] : JOB_ATTACK[1]);
  }
  get rechargeRmb(): number {
    return this.getNetNumber(NET_ATT.attr_ZRMB);
  }
  get todayRecharge(): number {
    return this.getNetNumber(NET_ATT.attr_todayrecharge_rmb);
  }
  get todayRealRecharge(): number {
    return this.getNetNumber(NET_ATT.attr_todayrecharge_real_rmb);
  }

  get teamId(): string {
    return this.getNetString(NET_ATT.net_teamid);
  }
  get hasTeam(): boolean {
    return this.teamId !== '';
  }
  get isTeamLead(): boolean {
    return this.hasTeam && this.getNetNumber(NET_ATT.team_lead) === 0;
  }
  get hasGuild(): boolean {
    return this.getNetString(NET_ATT.net_guild_id) !== '';
  }

  getNetValue<Id extends number>(id: Id): AttValue<Id> | null {
    return this.netData.getValue(id);
  }
  getNetNumber(id: number): number {
    return this.netData.getNumber(id);
  }
  getNetString(id: number): string {
    return this.netData.getString(id);
  }
  getNetBoolen(id: number): boolean {
    return this.netData.getBoolen(id);
  }

  /** The growth states, from the first login record to arrive. */
  preInit(res: LoginRes2): void {
    this.playerDataPre = res;
    this.pojingLv = res.pojingLv;
    this.strenList = res.strengInfo;
    this.jinglianList = res.refineInfo;
    this.juexingList = res.awakenInfo;
    this.baoshiList = res.gemInfos;
    this.cuilianList = res.cuilianInfo;
    this.tuJianData = new Map(res.tujianInfo.map((card) => [card.id, card]));
    this.xingxiuData = new Map(res.xingxiuInfo.map((entry) => [entry.strValue, entry]));
    this.xingxiuRolls = new Map(res.xingxiuRolls.map((roll) => [roll.realId, roll]));
    this.yichuStrength = new Map(res.yichuStrength.map((entry) => [entry.strValue, entry]));
    this.gongshaHanghuiId = res.gongshaHanghuiId;
    this.#initRecycled(res.hongBaoHuiShou);
  }

  /** The appearance lines and portal gifts. */
  preInit1(res: LoginRes3): void {
    this.wingStar = res.chibangStar;
    this.wingHuanHuaLevel = res.chibangHuanHuaLevel;
    this.zuoQiStar = res.zuoQiStar;
    this.zuoQiHuanHuaLv = res.zuoQiHuanHuaLv;
    this.zujiStar = res.zujiStar;
    this.zujiHuanHuaLevel = res.zujiHuanHuaLevel;
    this.fabaoStar = res.faBaoStar;
    this.fabaoHuanHuaLevel = res.faBaoHuanHuaLevel;
    this.lingChongStar = res.lingChongStar;
    this.lingChongHuanHuaLv = res.lingChongHuanHuaLevel;
    this.feijianStar = res.feijianStar;
    this.feijianHuanHuaLevel = res.feijianHuanHuaLevel;
    this.mingJieStar = res.mingJieStar;
    this.mingJieCount = res.mingJieCount;
    this.netData.setValue(NET_ATT.mingjie_num, res.mingJieExp);
    this.weChatStatus = res.weChatStatus;
    this.wan360Status = res.wan360Status;
    this.duiHuanCount = res.duiHuanCount;
    this.everyDaySatus = res.everyDaySatus;
    this.certSatus = res.certSatus;
    this.boxStatus = res.boxStatus;
  }

  preInit2(res: LoginRes4): void {
    this.playerDataPre2 = res;
    for (const entry of res.serverHuishou) this.onRefreshRecycleInfo(entry);
  }

  /** The main login record, which comes last. Its attributes are filled in by `NetDataManager.initMainData`. */
  init(res: LoginRes1): void {
    this.id = res.id;
    this.serverId = res.serverId;
    this.origanlName = res.name;
    this.job = res.vocation;
    this.gender = res.sex;
    this.gm = res.gm;
    this.curMapId = res.mapId;
    this.attackMode = res.pkMode;
    this.roleCreateTime = res.roleCreateTime;
    this.initTitle(res.chengHao);
    this.initFashion(res.shizhuangs);
    this.chaozhiGiftIndex = res.chaozhiGiftIndex;
    this.bafumijigift = res.hunHuanEquip;
    this.vipBuyStatus = res.vipBuyStatus;
    this.hunhuanStatus = res.hunhuanStatus;
    this.yiJinFaSuiList = new Map(res.yiJinFaSuiList.map((entry) => [entry.intValue, entry.intValue2]));
    this.setDiduiFamilys(res.diDui);
    this.platformInfo = res.pfInfo ?? new PlatformInfo();
  }

  setDiduiFamilys(guildIds: readonly string[]): void {
    rooms.social.setPkGuilds(guildIds);
  }

  /** Own claims are row ids; "row id#piece id" is a piece of a suit. */
  #initRecycled(claims: readonly IdMsg[]): void {
    this.recycleSelfInfo = new Map();
    this.recycleSelfTaoZhuang = new Map();
    for (const { strValue } of claims) {
      const [id, piece] = strValue.split('#') as [string, string?];
      if (piece === undefined) {
        this.recycleSelfInfo.set(id, (this.recycleSelfInfo.get(id) ?? 0) + 1);
        continue;
      }
      const pieces = this.recycleSelfTaoZhuang.get(id);
      if (pieces) pieces.add(piece);
      else this.recycleSelfTaoZhuang.set(id, new Set([piece]));
    }
  }

  onRefreshRecycleInfo({ strValue, intValue, strValue2 }: IntStr2Msg): void {
    this.recycleInfo.set(strValue, { count: intValue, playerName: strValue2 });
    // At the login the own name is not known yet, and what nobody handed in has none.
    if (strValue2 && strValue2 === this.origanlName) {
      EventCenter.instance.emit(EventType.HONGBAO_RECYCLE_EQUIP, strValue);
    }
  }

  initTitle(titles: readonly Int2Str2Msg[]): void {
    this.titleList = new Map(
      titles.map(({ strValue: id, strValue2, intValue: status, intValue2: index }) => [
        id,
        { id, status, index, invaildTime: endOf(strValue2) },
      ]),
    );
    this.refreshTitle();
  }

  getTitle(id: string): TitleRecord | null {
    return this.titleList.get(id) ?? null;
  }

  /** A new title, or a new state of an old one. */
  getNewTitle({ title: id, status, slot, time }: GetNewTitle): void {
    if (status === 1) this.#takeOff(slot, id);
    this.titleList.set(id, { id, status, index: slot, invaildTime: endOf(time) });
    this.refreshTitle();
  }

  setTitleStatus({ strValue2: id, intValue: status, intValue2: slot }: Int2Str2Msg): void {
    const title = this.titleList.get(id);
    if (!title) return;
    if (status === 1) this.#takeOff(slot, id);
    title.status = status;
    title.index = slot;
    this.refreshTitle();
  }

  delTitle({ strValue: id }: Pick<Str2Msg, 'strValue'>): void {
    const title = this.titleList.get(id);
    this.titleList.delete(id);
    if (title?.status === 1) this.refreshTitle();
  }

  /** Another title that is worn in the slot makes room. */
  #takeOff(slot: number, newId: string): void {
    for (const title of this.titleList.values()) {
      if (title.status !== 1 || title.index !== slot || title.id === newId) continue;
      title.status = 0;
      title.index = -1;
      return;
    }
  }

  refreshTitle(): void {
    const worn = [...this.titleList.values()].filter((title) => title.status === 1);
    this.netData.setValue(NET_ATT.net_title, joinTitles(worn.map((title) => [title.index, title.id])));
  }

  initFashion(fashions: readonly Str2Msg[]): void {
    this.fashionMap = new Map(
      fashions.map(({ strValue: id, strValue2 }) => [
        id,
        { id, invaildTime: spelledNumber(strValue2, 'the end of a fashion') ?? 0 },
      ]),
    );
  }

  getFashion(id: string): FashionRecord | null {
    return this.fashionMap.get(id) ?? null;
  }

  /** 0 as its end takes a fashion away. */
  fashionChange({ strValue: id, strValue2 }: Str2Msg): void {
    const invaildTime = spelledNumber(strValue2, 'the end of a fashion');
    if (invaildTime === 0) this.fashionMap.delete(id);
    else if (invaildTime !== null) this.fashionMap.set(id, { id, invaildTime });
  }
}

const endOf = (time: string): number => (time ? (spelledNumber(time, 'the end of a title') ?? -1) : -1);
