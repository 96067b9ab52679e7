import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { GlobalData } from '../../data/player/GlobalData';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { MyLog } from '../../kit/MyLog';
import { rooms } from '../../kit/rooms';
import { Singleton } from '../../kit/Singleton';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { NetClient } from '../../net/NetClient';
import { PlatformManager } from '../../platform/PlatformManager';
import { type Ahead, type Change, conditions, openTypes, type Pars, type SystemRow } from './rules';

type StayRow = RowOf<'SysIconStayData'>;

/** Rows whose icons announce the siege. */
const siegeIcons = ['so_shachengjuezhan2', 'so_shachengjuezhan3', 'so_shachengjuezhan4', 'so_shachengyugao'];

/**
 * Knows which systems (windows, tabs, icons, activities) are open for the player. Each row of `SystemOpenData` is
 * either open or waiting; what it waits for stands in `rules.ts`.
 */
export class SysOpenManager extends Singleton {
  /** Null until the player enters the game. */
  funcData: ReadonlyMap<string, SystemRow> | null = null;
  funcDataStay: ReadonlyMap<string, StayRow> | null = null;
  /** In the order in which they opened. */
  hasOpensSys: SystemRow[] = [];
  needTriggers: SystemRow[] = [];

  static get instance(): SysOpenManager {
    return SysOpenManager.getInstance();
  }

  static destroyInstace(): void {
    SysOpenManager.destroyInstance();
  }

  init(): void {
    this.funcData = ConfigManager.getDataMap(DataFileName.SystemOpenData);
    this.funcDataStay = ConfigManager.getDataMap(DataFileName.SysIconStayData);
    const rows = this.getAllData();
    for (const row of rows) row.isOpen = this.isOpenById(row.id);
    this.hasOpensSys = rows.filter((row) => row.isOpen);
    this.needTriggers = rows
      .filter((row) => !row.isOpen)
      .sort((a, b) => (a.sortIndex ?? LAST) - (b.sortIndex ?? LAST));
  }

  // ---- asking ----

  static getSystemById(id: string): SystemRow | null {
    return SysOpenManager.instance.funcData?.get(id) ?? null;
  }

  static getSystemStayById(id: string): StayRow | null {
    return SysOpenManager.instance.funcDataStay?.get(id) ?? null;
  }

  static readonly getOpenByDataId = SysOpenManager.getSystemById;

  /** Whether anything that leads to recharging may be shown. */
  static isOpenRecharge(): boolean {
    return SysOpenManager.instance.isOpenById('so_chongzhi');
  }

  /** Whether the row's own conditions hold now, its activity aside. */
  isSubOpenById(id: string, overrides: Ahead | null = null): boolean {
    const row = this.funcData?.get(id);
    if (!row) {
      MyLog.log('缺少SysOpens表里的数据，ID是： ', id);
      return false;
    }
    if (row.pids?.length && !row.pids.includes(PlatformManager.pid)) return false;
    return openTypes[row.openType]?.test(parsOf(row), row, overrides ?? {}) ?? false;
  }

  /** Whether the system is open now, whatever has been announced. */
  isOpenById(id: string, ignoreActivity = false): boolean {
    if (!this.isSubOpenById(id)) return false;
    const { activityId } = this.funcData!.get(id)!;
    return ignoreActivity || !activityId || rooms.activities.activeIsOpen(activityId);
  }

  /** Whether the system has been announced as open. */
  checkSysHasOpened(id: string): boolean {
    const row = this.funcData?.get(id);
    if (!row) MyLog.log('system open not find:', id);
    return row?.isOpen ?? false;
  }

  getOpenedData(): readonly SystemRow[] {
    return this.hasOpensSys;
  }

  getAllData(): SystemRow[] {
    return [...(this.funcData?.values() ?? [])];
  }

  getOpenDataById(id: string): SystemRow | null {
    return this.hasOpensSys.find((row) => row.id === id) ?? null;
  }

  getDatasByAreaidAndRowId(aid: number, rowId: number): SystemRow[] {
    return this.hasOpensSys.filter((row) => row.aid === aid && row.rowId === rowId);
  }

  isSysXyzb(row: SystemRow | null | undefined): boolean {
    return siegeIcons.includes(row?.id ?? '');
  }

  /** The icons that stay when their row is folded. */
  getStayData(rowId: number): StayRow[] {
    const { level } = GlobalData.playerData;
    const day = SvrTimeUtils.getOpenServerDay();
    const system = ({ id }: StayRow) => this.funcData?.get(id);
    const column = (row: StayRow) => system(row)?.colId ?? 0;
    return [...(this.funcDataStay?.values() ?? [])]
      .filter((row) => {
        const { isOpen, rowId: ownRow } = system(row) ?? {};
        if (!isOpen || !ownRow || ownRow !== rowId) return false;
        if (level < row.minLv || level > row.maxLv) return false;
        return !row.minDay || (day >= row.minDay && day <= row.maxDay!);
      })
      .sort((a, b) => a.index - b.index)
      .slice(0, PlatformManager.isMobileGame ? 3 : 6)
      .sort((a, b) => column(a) - column(b));
  }

  // ---- windows ----

  /** Whether a window, or one of its tabs, may open. The player is told why not, unless `silent`. */
  checkIsOpen(windowName: string, param: unknown = null, silent = false): boolean {
    const tab = tabOf(param);
    const row = (tab && this.#tabRow(windowName, tab)) || this.#windowRow(windowName);
    // What no row speaks of is always open.
    if (!row) return true;
    if (row.isOpen) return !this.isKuafuShield(row, silent);
    if (row.desc && !silent) rooms.messages.showError(row.desc);
    return false;
  }

  #tabRow(windowName: string, tab: string): SystemRow | undefined {
    return this.#rowsOf(windowName).find(({ activityId, cmd }) => !activityId && cmd![2] === tab);
  }

  /** The row of the window as a whole; a tab's row hands on to its parent. */
  #windowRow(windowName: string): SystemRow | undefined {
    const isWhole = (tab?: string) => !tab || (Number(tab) === 0 && windowName !== '霸业大厅');
    const row = this.#rowsOf(windowName).find(({ cmd, parentId }) => isWhole(cmd![2]) || parentId);
    return this.funcData?.get(row?.parentId ?? '') ?? row;
  }

  #rowsOf(windowName: string): SystemRow[] {
    return this.getAllData().filter(
      ({ cmd }) => cmd?.[1] === windowName && (cmd[0] === 'open' || cmd[0] === 'show'),
    );
  }

  /** Closed while the player is on another server. */
  isKuafuShield(row: SystemRow, silent: boolean): boolean {
    if (row.kuafuOpen !== 1 || !NetClient.isKuaFu()) return false;
    if (!silent) rooms.messages.showError('e_public_2');
    return true;
  }

  // ---- opening ----

  /** Opens what was waiting for this change. */
  retest(change: Change): void {
    this.#openAll((row) => isAfter(row, change) && this.isOpenById(row.id));
  }

  /** Several levels may come at once. Those passed before count no more: systems may have been closed since. */
  triggerByLv(level: number, oldLevel = level - 1): void {
    this.#openAll((row) => {
      const threshold = parsOf(row)[openTypes[row.openType]?.levelPar ?? -1]!;
      const reached = oldLevel < threshold && threshold <= level;
      return (reached || isAfter(row, 'level')) && this.isOpenById(row.id);
    });
  }

  triggerByZsLevel(): void {
    this.retest('zsLevel');
  }

  triggerByYsLevel(): void {
    this.retest('yuanshen');
  }

  triggerByOpenDay(): void {
    this.retest('day');
  }

  triggerByTimeQuJian(): void {
    this.retest('time');
  }

  triggerBySpecial(): void {
    this.retest('recharge');
  }

  /** The level alone decides. */
  triggerByVipLv(vip: number): void {
    this.#openAll((row) => row.openType === 16 && vip >= parsOf(row)[0]!);
  }

  triggerByFamilyLv(guildLevel: number): void {
    this.#openAll((row) => row.openType === 14 && guildLevel >= parsOf(row)[0]!);
  }

  /** A task that was accepted (1) or has been finished (4) opens one system. */
  triggerByTask(taskId: string, state: number): void {
    const openType = { 1: 3, 4: 2 }[state];
    const row = this.needTriggers.find(
      (waiting) => waiting.openType === openType && String(waiting.openPars?.[1]) === taskId,
    );
    if (row) this.#open(row);
  }

  /** Opens one system of an activity that has begun. */
  triggerByActivity(activityId: string, flag = false): SystemRow | null {
    const row = this.needTriggers.find(
      (waiting) => waiting.activityId === activityId && this.isOpenById(waiting.id, true),
    );
    if (row) this.#open(row, flag);
    return row ?? null;
  }

  /** Closes one system of an activity that has ended. */
  closeByActivity(activityId: string): boolean {
    const row = this.hasOpensSys.find((open) => open.activityId === activityId);
    if (row) this.sysClose(row.id);
    return row !== undefined;
  }

  /** What the player has no more use for, as he has all of it: also after a lost line. */
  closeDone(): void {
    for (const { id } of [...this.hasOpensSys]) if (conditions[id]?.test() === false) this.sysClose(id);
  }

  triggerCloseTimeEnd(): void {
    for (const { id, openType } of [...this.hasOpensSys]) {
      if (openTypes[openType]?.ends && !this.isOpenById(id)) this.sysClose(id);
    }
  }

  /** For game masters. */
  openAllSystem(): void {
    this.#openAll((row) => !row.activityId);
  }

  /** Also for what the player is done with. */
  sysClose(id: string): void {
    const row = this.funcData?.get(id);
    if (!row?.isOpen) return;
    row.isOpen = false;
    this.hasOpensSys.splice(this.hasOpensSys.indexOf(row), 1);
    this.needTriggers.push(row);
    MyLog.log('sys close', id, row.name);
    EventCenter.instance.emit(EventType.SYSTEM_CLOSE, row);
  }

  /** Opens a closed system again, if its conditions still hold. */
  showIconAgain(id: string): void {
    const row = this.funcData?.get(id);
    if (row && !row.isOpen && this.isOpenById(id)) this.#open(row);
  }

  #openAll(mayOpen: (row: SystemRow) => boolean): void {
    // Listeners may open and close others meanwhile.
    for (const row of [...this.needTriggers]) if (!row.isOpen && mayOpen(row)) this.#open(row);
  }

  #open(row: SystemRow, flag = false): void {
    row.isOpen = true;
    this.needTriggers.splice(this.needTriggers.indexOf(row), 1);
    this.hasOpensSys.push(row);
    MyLog.log('sys open:', row.name, row.id);
    EventCenter.instance.emit(EventType.SYSTEM_OPEN, row, flag);
  }
}

/** Place of rows without a `sortIndex`. */
const LAST = 9999;

/** Lists may hold their numbers as texts. */
const parsOf = (row: SystemRow) => (row.openPars?.map(Number) ?? []) as unknown as Pars;

const isAfter = ({ id, openType }: SystemRow, change: Change): boolean =>
  [openTypes[openType], conditions[id]].some((rule) => rule?.after?.includes(change));

/** The tab that a window's parameters name; empty for the window as a whole. */
function tabOf(param: any): string {
  const tab = typeof param === 'object' ? (param?.tab ?? param?.par1) : param;
  return tab ? String(tab) : '';
}
