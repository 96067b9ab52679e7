import { ActiveManager } from '../activities/ActiveManager';
import { NET_ATT } from '../data/attr/NetAtt';
import { SYSOPEN_CONST } from '../data/const/systems';
import { DialogName } from '../data/DialogName';
import { currentMapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { Align, Label, Node } from '../engine';
import { GuideManager } from '../guide/GuideManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { TimeDisplay } from '../kit/TimeDisplay';
import { NetClient } from '../net/NetClient';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import type { SystemRow } from '../ui/opening/rules';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { PoolManager, PoolType } from '../ui/PoolManager';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { ActivityBtn } from './ActivityBtn';
import { arrive } from './flights';

const SIEGE_HALL = 'so_bayedating';
const SIEGE_PREVIEW = 'so_shachengyugao';
const SIGN_UP = 'so_kfshachengbm';
const FIRST_RECHARGE = 'firstrechargebubble';
/** Points between the rows. */
const BETWEEN = 3;
/** On phones the panel of a target stands where all icons would, and takes so much of the height. */
const TARGET = 104;
/** Milliseconds before its end the first recharge is offered again. */
const LAST_CALL = 600_000;
const { JZBOSS, WEIDUAN } = SYSOPEN_CONST;

const parentOf = (row: SystemRow) => (row.parentId && SysOpenManager.getSystemById(row.parentId)) || row;
/** Whether the row belongs among the icons at all. On phones some of them are in the menu. */
const isIcon = ({ aid, rowId, mAid, mColId }: SystemRow) =>
  aid === 0 && Boolean(rowId) && rowId !== 3 && !(PlatformManager.isMobileGame && mAid === 2 && mColId);

/** From the pool: an icon with its dots, which does what its row says. */
export function makeIcon(row: SystemRow, parent: Node): Node | null {
  const node = PoolManager.create(PoolType.ActivityBtn);
  const icon = node?.getComponent(ActivityBtn);
  if (!node || !icon) return null;
  node.name = row.id;
  node.zIndex = row.sortIndex ?? 0;
  node.scale = 1;
  node.parent = parent;
  parent.sortChildren();
  node.active = true;
  icon.init(row);
  icon.setRedPointId();
  icon.bindNodeClick(node, () => press(row, icon));
  return node;
}

function press(row: SystemRow, icon: ActivityBtn): void {
  icon.hideEffect();
  const dots = RedPointManager.getInstance();
  const activity = row.activityId || row.id;
  if (dots.getForceStatus(activity)) {
    dots.updateForceRedStatus(activity);
    icon.redPoint.refreshHuodong();
  }
  CmdUtils.doCmd(row.cmd);
  if (row.id === 'so_haidaotanxianyg') MsgManager.showError(row.id);
}

/** The icons of features and events: two rows, which can be folded to the most important ones. */
export class MainRightActiveIcon extends BaseView {
  /** The one that stands. */
  static instance: MainRightActiveIcon | null = null;
  /** By the feature's id. */
  readonly btnMap = new Map<string, Node>();
  /** All are shown. */
  isShow = true;
  readonly #ui = this.refs({
    topBtnBox: Node,
    jzbossBtn: Node,
    btnbox_0: Node,
    btnbox_1: Node,
    left_btn: Node,
    right_btn: Node,
  });

  /** The player has unfolded them: no target folds them again. */
  #isWanted = false;
  /** From the right end of the rows to that of the area. */
  #edge = 0;
  /** Above them. */
  #top = 0;

  override onLoad(): void {
    super.onLoad();
    MainRightActiveIcon.instance = this;
    const { btnbox_0 } = this.#ui;
    this.#edge = btnbox_0.getComponent(Align)!.right ?? 0;
    btnbox_0.on('size-changed', this.#stack, this);
    this.#showBoss(false);
    this.hear(EventType.SYSTEM_OPEN, this.#opened);
    this.hear(EventType.SYSTEM_CLOSE, this.#closed);
    this.hear(EventType.ACTIVE_STATUS_CHANGE, this.#statusChanged);
    this.hear(EventType.ACTIVE_LOCAL_STATUS_REFRESH, this.#statusChanged);
    this.hear(EventType.MAP_WILL_CHANGE, this.#mapChanged);
    this.hear(EventType.MAP_ENTER, this.#mapChanged);
    this.hear(EventType.SHOW_TOPBTN, (all) => this.showOrHideBtn(all || this.#isWanted));
    this.hear(EventType.CLOSE_DIALOG, (name) => {
      if (name === DialogName.TargetHeadDlg) this.showOrHideBtn(this.isShow);
    });
    this.hear(EventType.EVENT_FIRSTRECHARGE_TIME, this.#countFirstRecharge);
    this.hear(EventType.DAY_UPDATE, this.#drawSiege);
    this.hear(EventType.FAMILY_JOB_CHANGE, this.#offerSignUp);
    for (const row of SysOpenManager.instance.getOpenedData()) {
      if (isIcon(row) && row.btnId) this.addBtn(row);
    }
    this.#mapChanged();
    this.#drawSiege();
  }

  override onDestroy(): void {
    if (MainRightActiveIcon.instance === this) MainRightActiveIcon.instance = null;
  }

  getBtn(id: string): Node | undefined {
    return this.btnMap.get(id);
  }

  /** The icon, or null for one that this player does not get. */
  addBtn(row: SystemRow): Node | null {
    const known = this.btnMap.get(row.id);
    if (known) return known;
    if (row.id === SIGN_UP && !leadsGuild()) return null;
    if (row.id === WEIDUAN && !offersClient()) return null;
    return row.id === JZBOSS ? this.#addBoss(row) : this.#addIcon(row);
  }

  #addBoss(row: SystemRow): Node {
    const { jzbossBtn } = this.#ui;
    jzbossBtn.getChild('txt', Label)!.string = row.name;
    this.bindNodeClick(jzbossBtn, () => CmdUtils.doCmd(row.cmd));
    this.btnMap.set(row.id, jzbossBtn);
    this.#showBoss(true);
    return jzbossBtn;
  }

  #showBoss(on: boolean): void {
    this.#ui.jzbossBtn.active = on;
    this.#stack();
  }

  #addIcon(row: SystemRow): Node | null {
    const node = makeIcon(row, row.rowId === 1 ? this.#ui.btnbox_0 : this.#ui.btnbox_1);
    if (node) this.btnMap.set(row.id, node);
    return node;
  }

  /** The rows end beside the boss, and below a target beside the buttons that stand there. */
  #stack(): void {
    const { jzbossBtn, btnbox_0, btnbox_1 } = this.#ui;
    const right = this.#edge + (jzbossBtn.active || this.#top ? jzbossBtn.width + 16 : 0);
    let top = this.#top;
    for (const box of [btnbox_0, btnbox_1]) {
      const align = box.getComponent(Align)!;
      Object.assign(align, { right, top });
      align.apply();
      top += box.height + BETWEEN;
    }
  }

  removeBtnBySysId(id: string): void {
    const node = this.btnMap.get(id);
    if (!node) return;
    this.btnMap.delete(id);
    if (node === this.#ui.jzbossBtn) {
      this.#showBoss(false);
      return;
    }
    node.parent = null;
    PoolManager.recycle(node, PoolType.ActivityBtn);
  }

  // ---- folding ----

  onFold(): void {
    this.#isWanted = false;
    this.showOrHideBtn(false);
  }
  onUnfold(): void {
    this.#isWanted = true;
    EventCenter.instance.emit(EventType.SHOW_TOPBTN, true);
  }

  showOrHideBtn(all: boolean): void {
    const { left_btn, right_btn, jzbossBtn } = this.#ui;
    this.isShow = all;
    const canFold = this.btnMap.size > 0;
    left_btn.active = canFold && !all;
    right_btn.active = canFold && all;
    const staying = all ? [] : [1, 2].flatMap((rowId) => SysOpenManager.instance.getStayData(rowId));
    for (const [id, node] of this.btnMap) {
      node.active = all || node === jzbossBtn || staying.some((row) => row.id === id);
    }
    const hasTarget =
      PlatformManager.isMobileGame && LayerManager.instance.isOpened(DialogName.TargetHeadDlg);
    this.#top = all && hasTarget ? TARGET : 0;
    this.#stack();
  }

  // ---- opening and closing ----

  #opened(opened: SystemRow): void {
    const row = parentOf(opened);
    if (row.aid === 0 && !isIcon(row)) return;
    if (row.aid === 0) {
      if (row.btnId && !this.btnMap.has(row.id)) {
        const node = this.addBtn(row);
        if (node) arrive(node);
        if (node && opened.needOpen === 1) CmdUtils.doCmd(row.cmd);
      } else if (this.btnMap.has(row.id) && row.needOpen === 1) {
        CmdUtils.doCmd(row.notifyCmd?.length ? row.notifyCmd : row.cmd);
        return;
      }
      this.showOrHideBtn(this.isShow);
    }
    const windows = LayerManager.instance;
    if (row.type === 2) windows.whenFree(() => windows.showDlg('ActivityPop', row.id));
    if (SysOpenManager.instance.isSysXyzb(row)) this.#drawSiege();
  }

  /** One closed tab leaves the icon to the others. */
  #closed(closed: SystemRow): void {
    const row = parentOf(closed);
    const isNeeded =
      row.isOpen || SysOpenManager.instance.getOpenedData().some(({ parentId }) => parentId === row.id);
    if (row.aid === 0 && !isNeeded) this.removeBtnBySysId(row.id);
    this.showOrHideBtn(this.isShow);
    if (SysOpenManager.instance.isSysXyzb(closed)) this.#drawSiege();
  }

  /** Who comes back over a new line finds them as he has left them. */
  #mapChanged(mapId = '', lastMapId = ''): void {
    if (mapId && mapId === lastMapId) return;
    this.#ui.topBtnBox.active = !NetClient.isKuaFu();
    this.showOrHideBtn(this.#isWanted || !isBattleOnPhone());
  }

  #statusChanged({ id }: { readonly id: string }): void {
    this.btnMap.get(id)?.getComponent(ActivityBtn)?.redPoint.refreshHuodong();
  }

  /** Leaders come and go. */
  #offerSignUp(): void {
    const row = SysOpenManager.getSystemById(SIGN_UP);
    if (!leadsGuild()) this.removeBtnBySysId(SIGN_UP);
    else if (row?.isOpen && isIcon(row)) this.addBtn(row);
  }

  // ---- countdowns ----

  #iconOf(id: string): ActivityBtn | null {
    return this.btnMap.get(id)?.getComponent(ActivityBtn) ?? null;
  }

  #countFirstRecharge(ms: number): void {
    const timer = this.#iconOf('so_firstrecharge_new')?.timer;
    if (!timer || ms <= 0) return;
    let isDue = ms > LAST_CALL;
    const remind = (left: number) => {
      if (!isDue || left > LAST_CALL) return;
      isDue = false;
      if (!GuideManager.checkGuideIsShow(FIRST_RECHARGE)) GuideManager.showGuide(FIRST_RECHARGE, left);
    };
    timer.init('{0}', '', TimeDisplay.Display_2, remind);
    timer.startTimer(ms);
  }

  /** Until the siege its hall announces when it begins. */
  #drawSiege(): void {
    const icon = this.#iconOf(SIEGE_HALL);
    const row = SysOpenManager.getSystemById(SIEGE_HALL);
    if (!icon || !row) return;
    const preview = SysOpenManager.getSystemById(SIEGE_PREVIEW);
    const left = preview ? ActiveManager.instance.getActiveLeftTime('hd006_0') : 0;
    const shown = preview && left > 0 ? preview : row;
    icon.setTips(shown.tips);
    icon.loadBtnBg(shown.btnId);
    icon.timer.clear();
    if (shown === row) return;
    const write = (ms: number) => {
      icon.timer.lbTime!.string = beginsIn(ms);
    };
    icon.timer.init('', '', TimeDisplay.Display_2, write, () => this.#drawSiege());
    icon.timer.startTimer(left);
  }
}

function beginsIn(ms: number): string {
  const seconds = Math.ceil(ms / 1000);
  const [days, hours, minutes] = [86_400, 3600, 60].map((unit) => Math.floor(seconds / unit)) as [
    number,
    number,
    number,
  ];
  if (days) return `${days}天后开启`;
  return hours ? `${hours}时${minutes % 60}分后开启` : `${minutes}分${seconds % 60}秒后开启`;
}

const leadsGuild = () => [1, 2].includes(GlobalData.playerData.getNetNumber(NET_ATT.net_guild_title));

/** On the map of an event a small screen belongs to the event. */
const isBattleOnPhone = () => PlatformManager.isMobileGame && Boolean(currentMapRow()?.trackId);

/** The download of the small client: not for those who play with it and have its reward. */
function offersClient(): boolean {
  const { pfInfo } = PlatformManager;
  return (
    Boolean(pfInfo.boxdownload) &&
    !(PlatformManager.isMiniLogin() && GlobalData.playerData.weChatStatus === 1)
  );
}
