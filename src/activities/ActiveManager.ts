import type { RowOf } from '../data/config/rows';
import { ACTIVE_IDS, ACTIVE_STATUS } from '../data/const/systems';
import { DialogName } from '../data/DialogName';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { Singleton } from '../kit/Singleton';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import type { Reply } from '../net/MessageProto';
import { type Callback, NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { mustWait } from '../net/underWay';
import { LayerManager } from '../ui/LayerManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { ActiveConfigManager } from './ActiveConfigManager';
import { Draws } from './draws/Draws';
import { nextSiege } from './eventStarts';
import { type ActivityRow, isShownNow, timeLeft } from './schedule';
import { ZhanLing } from './ZhanLing';

const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
const { Activity_ZQE_tzhd: INVESTING, Activity_NewMrcz: DAILY_RECHARGE, Activity_SC: FIRST } = ACTIVE_IDS;
/** Of a time without an end, and of an activity that has no status of its own. */
const NONE = -1;
const FIRST_RECHARGE = 'so_firstrecharge_new';

/** Whose rewards may have changed with the day. */
const daily =
  `kf_djjj kf_kfth kf_dljj kf_dlth kf_qhjj kf_qhth kf_hdjj kf_hdth kf_jljj kf_jlth kf_fzjj kf_fzth kf_bsjj kf_bsth
  kf_cbjj kf_cbth kf_sbth kf_xffl kf_hsfl hf_kuanghuan hf_chongzhi hf_zhanling hf_libao hf_zhigou hf_zp hf_shangcheng
  kf_zbsb`.split(/\s+/);

/** An activity that the server holds open, or of which it has told something. */
interface ActiveRecord {
  /** On the server's clock; -1 without an end. */
  endTime: number;
  /** -1: its rewards alone say. */
  status: number;
  /** Null for one that no table names. */
  readonly data: ActivityRow | RowOf<'ActivityData'> | null;
  /** The window of which it is a tab, and the one in which that is listed. */
  readonly hdId: string;
  readonly parentHdId: string;
  /** The status of each reward; null as long as none was told. */
  subActive: Map<string, number> | null;
}

/** What is on: until when, and what of it can be claimed. Rewards tell their activity, activities their window. */
export class ActiveManager extends Singleton {
  readonly datas = new Map<string, ActiveRecord>();
  /** Plans in which can be invested; null without any. */
  zqetouziIsShow: readonly string[] | null = null;
  /** What the operator has switched on; null without any. */
  operatingnewList: readonly string[] | null = null;
  mrczData: Reply<1085> | null = null;
  /** Gifts for a short time; `times` is when one ends, on the client's clock. */
  xianShiJingXi_list: Reply<2061>['timeLimit'] = [];
  readonly zhanLing = new ZhanLing();
  readonly draws = new Draws();

  readonly #events = EventProxy.create(null);
  /** What the server has said last: whether an activity is on. */
  readonly #told = new Map<string, boolean>();
  /** Until the pass ends: then its dot goes out. */
  #passTimer = 0;

  static get instance(): ActiveManager {
    return ActiveManager.getInstance();
  }

  init(): void {
    this.removeAllEvent();
    const listen = this.#events;
    listen.addEvent(EventType.ACTIVE_TIME_OVER, ({ id }) => this.#end(id));
    listen.addEvent(EventType.CHAO_JI_ZHANLING_TASK_REFRESH, () => this.handleTaskChange());
    listen.addEvent(EventType.DAY_UPDATE, () => this.updateDayChange());
    // A list without a body is an empty one.
    const hear = <Id extends number>(id: Id, fn: (reply: Reply<Id> | null) => void) =>
      listen.addEvent(id as number, (_code, reply) => fn(reply as Reply<Id> | null));
    hear(MsgId.S2C_882, (reply) => reply && this.dealMsg882(reply));
    hear(MsgId.S2C_1085, (reply) => reply && this.dealMsg1101(reply));
    hear(MsgId.S2C_1113, (reply) => reply && this.dealMsg1113(reply));
    hear(MsgId.S2C_1119, (reply) => this.dealMsg1119(reply));
    hear(MsgId.S2C_1114, (reply) => reply && this.dealMsg1114(reply));
    hear(MsgId.S2C_1118, (reply) => this.dealMsg1118(reply));
    listen.addReply(MsgId.S2C_1846, (reply) => this.dealMsg1846(reply));
    this.sendRefreshActive();
    this.initActive();
  }

  override destroy(): void {
    TimeManager.clearTimer(this.#passTimer);
    this.removeAllEvent();
  }

  removeAllEvent(): void {
    this.#events.removeAllEventListeners();
  }

  // ---- asking the server ----

  /** At the start, and on a new line. */
  sendRefreshActive(): void {
    this.getZqeTouZiStatus();
    this.draws.resume();
    for (const id of [MsgId.S2C_1113, MsgId.C2S_882, MsgId.C2S_2061]) NetClient.sendMsg(id);
    if (SysOpenManager.instance.isOpenById(FIRST_RECHARGE)) this.sendMsg(FIRST, closeFirstRecharge);
  }

  getZqeTouZiStatus(): void {
    // The plans first: without them the list of what is open counts them as closed.
    NetClient.sendMsg(MsgId.C2S_1118);
    NetClient.sendMsg(MsgId.C2S_1846);
  }

  /** The state of an activity's panel. */
  sendMsg<Context extends unknown[]>(
    activityId: string,
    answered: Callback<1111, Context>,
    ...context: Context
  ): void {
    NetClient.sendMsgCallBack(MsgId.C2S_1111, { strValue: activityId }, answered, ...context);
  }

  sendMsgReward<Context extends unknown[]>(
    activityId: string,
    rowId: string,
    answered: Callback<1112, Context>,
    ...context: Context
  ): void {
    NetClient.sendOnce(MsgId.C2S_1112, { strValue: activityId, strValue2: rowId }, answered, ...context);
  }
  /** For questions that come before it. */
  mustWaitFor(activityId: string, rowId: string): boolean {
    return mustWait(MsgId.C2S_1112, { strValue: activityId, strValue2: rowId });
  }

  sendGetZqeTzMsg<Context extends unknown[]>(
    planId: string,
    answered: Callback<1115, Context>,
    ...context: Context
  ): void {
    NetClient.sendMsgCallBack(MsgId.C2S_1115, { strValue: planId }, answered, ...context);
  }

  sendZqeTzMsgReward<Context extends unknown[]>(
    planId: string,
    rewardId: string,
    answered: Callback<1116, Context>,
    ...context: Context
  ): void {
    NetClient.sendOnce(MsgId.C2S_1116, { strValue: planId, strValue2: rewardId }, answered, ...context);
  }

  // ---- records ----

  createActive(id: string): ActiveRecord {
    const known = this.datas.get(id);
    if (known) return known;
    const { getGameActivityById, getOpenSvrActive, getOperaActiveById } = ActiveConfigManager;
    const event = getGameActivityById(id);
    const find = getOpenSvrActive(id) ? getOpenSvrActive : getOperaActiveById;
    const row = event ? null : find(id);
    const hdId = row?.hdId ?? '';
    const record = {
      endTime: NONE,
      status: NONE,
      data: event ?? row,
      hdId,
      parentHdId: (hdId && find(hdId)?.hdId) || '',
      subActive: null,
    };
    this.datas.set(id, record);
    return record;
  }

  /** That of the id, or else the first tab of the window of that id. */
  getActive(id: string): ActiveRecord | null {
    return this.datas.get(id) ?? [...this.datas.values()].find(({ hdId }) => hdId === id) ?? null;
  }

  activeIsOpen(id: string): boolean {
    return this.datas.has(id);
  }

  showActive(id: string, isShown: boolean, notify = false, status: number = Active_NotGet): void {
    if (isShown) {
      const record = this.createActive(id);
      if (status) record.status = status;
      SysOpenManager.instance.triggerByActivity(id, notify);
    } else this.#end(id);
  }

  #end(id: string): void {
    this.#told.set(id, false);
    if (this.datas.delete(id)) SysOpenManager.instance.closeByActivity(id);
  }

  /** Milliseconds; -1 when it does not end. */
  getActiveLeftTime(id: string): number {
    const record = this.datas.get(id);
    if (!record) return 0;
    return record.endTime > 0 ? record.endTime - SvrTimeUtils.getSvrTime() : NONE;
  }

  initActive(): void {
    this.showActive(DAILY_RECHARGE, true);
  }

  /** Whether an activity is on: the server knows. Of what it has not spoken, the row tells the hours. */
  isOn(row: ActivityRow): boolean {
    if (row.hdId === INVESTING) return this.zqetouziIsShow?.includes(row.id) ?? false;
    if (row.id === ACTIVE_IDS.Activity_CJZL && this.zhanLing.timeLeft <= 0) return false;
    return this.#told.get(row.id) ?? isShownNow(row);
  }

  /** Milliseconds until its end; null for one that goes on without one. */
  leftOf(row: ActivityRow): number | null {
    if (!row.endTime) return null;
    const told = this.getActiveLeftTime(row.id);
    const left = told > 0 ? told : timeLeft(row);
    return left > 0 || !this.isOn(row) ? left : null;
  }

  /** The tabs that a window lists now. */
  getTabs(hdId: string): ActivityRow[] {
    const { getOpenSvrByHdId, getOperaActive } = ActiveConfigManager;
    const rows = getOpenSvrByHdId(hdId).filter((row) => this.isOn(row));
    if (hdId === ACTIVE_IDS.Activity_kfhd)
      rows.push(...getOperaActive().filter(({ id }) => this.#told.get(id)));
    return rows.sort((a, b) => (a.index ?? 0) - (b.index ?? 0));
  }

  // ---- what can be claimed ----

  /** Without a status, or with `Active_NotGet`, its rewards say. */
  updateActiveStatus(id: string, status: number | null, announce: boolean): void {
    const record = this.datas.get(id);
    if (!record) return;
    const canClaim = () => [...(record.subActive?.values() ?? [])].includes(Active_CanGet);
    const next = status || (canClaim() ? Active_CanGet : Active_NotGet);
    if (record.status && record.status === next) return;
    record.status = next;
    if (!announce) return;
    const tell = (concerned: string, now: number) =>
      EventCenter.instance.emit(EventType.ACTIVE_STATUS_CHANGE, { id: concerned, status: now });
    tell(id, next);
    let above = next;
    for (const hdId of [record.hdId, record.parentHdId]) {
      if (!hdId) return;
      if (above !== Active_CanGet) above = this.getActiveStatus(hdId);
      tell(hdId, above);
    }
  }

  /** Its own status, or that of a window: `Active_CanGet` while one of its tabs has something. Else -1. */
  getActiveStatus(id: string): number {
    const own = this.datas.get(id)?.status ?? NONE;
    if (own !== NONE) return own;
    const canClaim = [...this.datas.values()].some(({ hdId, parentHdId, status }) => {
      if (!hdId || (hdId !== id && parentHdId !== id)) return false;
      const isListed = parentHdId === id && this.getActiveStatus(hdId) === Active_CanGet;
      return isListed || status === Active_CanGet;
    });
    return canClaim ? Active_CanGet : NONE;
  }

  updateSubActiveStatus(id: string, rowId: string, status: number, announce: boolean): void {
    const record = this.createActive(id);
    if (rowId) (record.subActive ??= new Map()).set(rowId, status);
    if (announce) this.updateActiveStatus(id, status === Active_CanGet ? status : null, true);
  }

  /** After rewards were stored without a word: what was claimable may be taken by now. */
  recheck(id: string): void {
    if (this.datas.get(id)?.status === Active_CanGet) this.updateActiveStatus(id, null, true);
  }

  getSubActiveStatus(id: string, rowId: string): number {
    return this.datas.get(id)?.subActive?.get(rowId) ?? Active_NotGet;
  }

  checkHaveFirstRecharge_new(): boolean {
    const isLeft = ({ id }: { readonly id: string }) => this.getSubActiveStatus(FIRST, id) !== Active_HasGet;
    return (
      SysOpenManager.instance.isOpenById(FIRST_RECHARGE) &&
      ActiveConfigManager.getOpenSvrSubActive(FIRST).some(isLeft)
    );
  }

  // ---- what the server tells ----

  dealMsg882({ list }: Reply<882>): void {
    const now = SvrTimeUtils.getSvrTime();
    const systems = SysOpenManager.instance;
    for (const { id, type: status, time } of list) {
      this.#told.set(id, status > 0);
      if (status && !(id === INVESTING && !this.zqetouziIsShow)) {
        const record = this.createActive(id);
        if (time) record.endTime = now + Number(time);
        systems.triggerByActivity(id);
      } else {
        this.datas.delete(id);
        systems.closeByActivity(id);
      }
      EventCenter.instance.emit(EventType.ACTIVE_OPEN_CHANGE, { id, status });
    }
    // What has ended while there was no connection.
    const told = new Set(list.map(({ id }) => id));
    for (const [id, { endTime }] of [...this.datas])
      if (endTime > 0 && endTime <= now && !told.has(id)) this.#end(id);
  }

  dealMsg1113({ list }: Reply<1113>): void {
    for (const { id, strs } of list) {
      for (const text of strs) {
        if (text === 'end') this.#end(id);
        else if (text === 'timeend') {
          if (this.activeIsOpen(id)) EventCenter.instance.emit(EventType.ACTIVE_TIMEOVER, { aId: id });
        } else this.updateSubActiveStatus(id, text, Active_CanGet, false);
      }
      if (!strs.includes('end')) this.updateActiveStatus(id, Active_CanGet, true);
    }
  }

  dealMsg1114({ strValue: id, strValue2: rowId, intValue: status }: Reply<1114>): void {
    this.updateSubActiveStatus(id, rowId, status, true);
  }

  dealMsg1118(reply: Reply<1118> | null): void {
    this.zqetouziIsShow = reply?.list.length ? reply.list : null;
    if (this.zqetouziIsShow) EventCenter.instance.emit(EventType.KAIFU_HUODONG_TOUZI_REFRESH);
    else this.showActive(INVESTING, false);
  }

  dealMsg1119(reply: Reply<1119> | null): void {
    const before = this.operatingnewList;
    this.operatingnewList = reply?.list.length ? reply.list : null;
    const concerned = reply ? this.operatingnewList : before;
    for (const { id } of ActiveConfigManager.getOperaActive()) {
      this.#told.set(id, this.operatingnewList?.includes(id) ?? false);
      if (concerned?.some((other) => other !== id)) this.updateActiveStatus(id, null, true);
    }
    if (this.operatingnewList) NetClient.sendMsg(MsgId.S2C_1113);
  }

  /** The daily recharge. */
  dealMsg1101(reply: Reply<1085>): void {
    const row = ActiveConfigManager.getOpenSvrActive(DAILY_RECHARGE);
    if ((row && !this.isOn(row)) || !this.getActive(DAILY_RECHARGE)) return;
    for (const { strValue, intValue } of [...reply.mrList, ...reply.ltList, ...reply.lcList])
      this.updateSubActiveStatus(DAILY_RECHARGE, strValue, intValue, true);
    this.mrczData = reply;
    EventCenter.instance.emit(EventType.NEW_EVERY_DAY_RECHARGE, reply);
  }

  /** The super battle pass. */
  dealMsg1846(reply: Reply<1846>): void {
    this.zhanLing.update(reply);
    this.handleTaskChange();
    TimeManager.clearTimer(this.#passTimer);
    const { timeLeft } = this.zhanLing;
    if (timeLeft) this.#passTimer = TimeManager.doOnce(() => this.handleTaskChange(), timeLeft / 1000);
    EventCenter.instance.emit(EventType.CHAO_JI_ZHANLING);
  }

  handleTaskChange(): void {
    const { Activity_CJZL: pass } = ACTIVE_IDS;
    const status = this.zhanLing.canClaim() ? Active_CanGet : Active_HasGet;
    this.updateSubActiveStatus(pass, pass, status, true);
  }

  // ---- time ----

  updateDayChange(): void {
    this.clearResetActiveRed();
    NetClient.sendMsg(MsgId.S2C_1085);
    this.getZqeTouZiStatus();
  }

  clearResetActiveRed(): void {
    this.datas.get(DAILY_RECHARGE)?.subActive?.clear();
    LayerManager.instance.closeDlg(DialogName.ActivityDlg);
    for (const id of daily) this.updateActiveStatus(id, null, true);
  }

  getGongshaOpenLeftTime(): readonly [start: number | null, left: number] {
    return nextSiege((id) => this.activeIsOpen(id));
  }
}

/** Once all of it was taken. */
function closeFirstRecharge(reply: Reply<1111> | null, code: number): void {
  if (code !== 0 || !reply) return;
  if (reply.list.every(({ status }) => status === Active_HasGet))
    SysOpenManager.instance.sysClose(FIRST_RECHARGE);
}
