/** Plays as a sensible newcomer would: takes what he is offered, follows the story, and fights by himself until it goes on. */
import { Button, sceneRoot } from '#engine';
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { RowOf } from '#src/data/config/rows/index';
import { ItemIndex } from '#src/data/const/items';
import { TASK_STATUS, TASK_TYPE } from '#src/data/const/tasks';
import { DialogName } from '#src/data/DialogName';
import { GlobalData } from '#src/data/player/GlobalData';
import type { TaskRecord } from '#src/data/player/records';
import { click } from '#src/engine/headless';
import { crafts, stonesFor, surely } from '#src/forge/crafts';
import * as looks from '#src/growth/looks/lines';
import { ItemManager } from '#src/items/ItemManager';
import type { NewItemDlg } from '#src/items/NewItemDlg';
import { NetClient } from '#src/net/NetClient';
import { MsgId } from '#src/net/proto/MsgId';
import type { ReliveDlg } from '#src/play/ReliveDlg';
import { TaskManager } from '#src/tasks/TaskManager';
import { CmdUtils } from '#src/ui/CmdUtils';
import { LayerManager } from '#src/ui/LayerManager';
import { SysOpenManager } from '#src/ui/opening/SysOpenManager';
import { isFitFor } from '../sandbox/game/maps';
import { row, rows } from '../sandbox/tables';
import { CARDS } from '../sandbox/tables/GameTuJianData';
import type { Role } from '../sandbox/world';
import { distance } from '../sandbox/world/Ground';
import { me, PlayerControl, see } from './client';

const { TASK_STATE_COMPLETE } = TASK_STATUS;
/** Seconds for which he watches what goes on by itself. */
const PATIENCE = 4;
/** Whom he dares to fight: so many levels above his own, in the story and by himself. */
const [BOLD, CAREFUL] = [10, 3];
/** Whoever has more life is nobody to fight in passing. */
const GIANT = 100_000;
/** Who sends him hunting, and from how near one speaks with her. */
const HUNTER = row('NpcData', '1001002')!;
const TALK = 4;
const lines = Object.values(looks).filter((one) => one instanceof looks.LookLine);
/** Cells that he keeps free. */
const SPARE = 4;

const control = () => PlayerControl.getInstance();
const data = () => GlobalData.playerData;

function shown<T>(name: string): T | null {
  const window = LayerManager.instance?.getDialogByName(name);
  return window?.node.activeInTree ? (window as T) : null;
}
const press = (name: string) => {
  const button = sceneRoot.findBelow(Button).find(({ node }) => node.name === name && node.activeInTree);
  if (button) click(button.node);
};

/** What a page of the story takes. Whoever has spent it on something else finds more. */
function canPay(window?: string, tab?: string): boolean {
  if (window === 'WaiGuanDlg') return lines[Number(tab)]!.canRise();
  return window !== 'ZhuzaoDlg' || tab !== '1' || crafts.tempering.firstReady >= 0;
}

export class Newcomer {
  #stands = 0;
  /** Whom he fights until the story goes on. */
  #prey = '';
  /** The story has to wait. */
  #passesTime = false;
  #level = 1;
  /** Hunts that are left today. */
  #hunts = 5;

  constructor(readonly role: Role) {}

  /** Once a second. */
  look(): void {
    if (!me()) return;
    if (this.role.isDead) {
      shown<ReliveDlg>('ReliveDlg')?.reliveFuhuodian();
      return;
    }
    this.accept();
    const { lv } = this.role.main;
    if (lv !== this.#level && !this.#grow()) this.#level = lv;
    if (ItemManager.getLeftBagNum() <= SPARE) this.#tidy();
    if (shown(DialogName.TaskDlg)) return;
    this.#stands = this.#isBusy ? 0 : this.#stands + 1;
    const task = this.#story.find((one) => this.#isReady(one));
    if (task) this.#goOn(task);
    else {
      this.#passesTime = true;
      this.#leavesGiant();
      if (!this.#hunt()) this.#fight();
    }
  }

  get #isBusy(): boolean {
    const isUnderWay = me()!.isMoving || control().autoMovePos.x >= 0 || control().isGathering;
    return isUnderWay || control().isLeaving || data().isAutoFighting;
  }

  /** Presses what the game offers. */
  accept(): void {
    const welcome = shown<{ node: typeof sceneRoot }>(DialogName.WelcomeDlg);
    if (welcome) click(welcome.node);
    shown<NewItemDlg>(DialogName.NewItemDlg)?.onAct();
    const choice = shown<{ onClickCloseBtn(): void }>(DialogName.ChooseItemDlg);
    if (!choice) return;
    const box = ItemManager.getRealItems().find(
      ({ id }) => row('ItemData', id)?.useAttr?.[0] === 'M_ZiXuanXiang',
    );
    if (box) ItemManager.sendUseMany(box, box.count, '0');
    choice.onClickCloseBtn();
  }

  /** Puts on what he has grown into, and spends on himself what he has found: one thing after the other. */
  #grow(): boolean {
    for (const item of ItemManager.getRealItems()) {
      const better = ItemManager.testBetterWearEquip(item);
      if (!better || better[0] === false) continue;
      ItemManager.putOnEquip(item);
      return true;
    }
    const { strengthening } = crafts;
    const place = strengthening.firstReady;
    if (place >= 0 && SysOpenManager.instance.checkSysHasOpened('so_qianghua')) {
      const { rate } = stonesFor(place, strengthening.levelOf(place));
      strengthening.raise(place, surely(rate), () => {});
      return true;
    }
    const line = lines.find(
      (one) => one.canRise() && SysOpenManager.instance.checkSysHasOpened(one.line.system),
    );
    if (line) NetClient.sendMsg(line.line.rise);
    return !!line;
  }

  /** Sells what he will not wear. */
  #tidy(): void {
    const list = ItemManager.getRealItems().flatMap((item) => {
      const isUseless = row('EquipsData', item.id) && !ItemManager.testBetterWearEquip(item);
      if (!isUseless || !row('RecycleData', item.id)) return [];
      return { strValue: item.realId, intValue: item.currentIndexX, intValue2: item.currentIndexY };
    });
    if (list.length) NetClient.sendMsg(MsgId.C2S_681, { list });
  }

  // ---- the story ----

  /** The main line, and what it leaves aside; riddles he leaves to others. */
  get #story(): TaskRecord[] {
    const branches = TaskManager.getAllTaskByType(TASK_TYPE.TASK_BRANCH);
    const isClear = ({ config: { taskQuickWay, finishCondition, docmd } }: TaskRecord) =>
      !taskQuickWay && finishCondition !== 'f_StoreItem' && docmd?.[1] !== 'ActivityDlg';
    return [...(TaskManager.getMainTask() ? [TaskManager.getMainTask()!] : []), ...branches.filter(isClear)];
  }

  #foeOf({ config }: TaskRecord) {
    const [id = ''] = config.resIds ?? config.finishConditionPars ?? [];
    return /kill/i.test(config.finishCondition ?? '') ? row('MonsterData', id) : undefined;
  }

  /** Whether he can do something for it. */
  #isReady(task: TaskRecord): boolean {
    const { config, status } = task;
    if (status === TASK_STATE_COMPLETE) return true;
    const foe = this.#foeOf(task);
    const [kind, window, tab] = config.docmd ?? [];
    const [goal = ''] = config.finishConditionPars ?? [];
    const isOpen = kind !== 'open' || SysOpenManager.instance.checkIsOpen(window!, tab, true);
    const map = foe?.mapId ?? (config.finishCondition === 'f_IntoMap' ? goal : '');
    const isSafe = !foe || foe.lv <= this.role.main.lv + BOLD;
    return isOpen && canPay(window, tab) && (!map || isFitFor(this.role, map)) && isSafe;
  }

  #goOn(task: TaskRecord): void {
    const { config, status } = task;
    const [kind, window = '', tab] = config.docmd ?? [];
    const pars = config.finishConditionPars ?? [];
    const isAway = status === TASK_STATE_COMPLETE && row('MapData', this.role.map.id)!.isSpecial === 1;
    if (this.#passesTime || isAway || (status === TASK_STATE_COMPLETE && data().isAutoFighting)) {
      this.#passesTime = false;
      this.#prey = '';
      control().stopMoveAndFight();
    } else if (this.#stands < PATIENCE) return;
    this.#stands = 0;
    const foe = this.#foeOf(task);
    if (status === TASK_STATE_COMPLETE) {
      if (isAway) NetClient.sendMsg(MsgId.C2S_191, { strValue: this.role.map.id });
      else TaskManager.doTaskAction(task);
    } else if (foe && row('MapData', foe.mapId)!.isSpecial && this.role.map.id !== foe.mapId)
      CmdUtils.doCmd(['map', foe.mapId]);
    else if (foe && kind) CmdUtils.doCmd(['monster', foe.id]);
    else if (config.finishCondition === 'f_IntoMap' && row('MapData', pars[0]!)!.isSpecial)
      CmdUtils.doCmd(['map', pars[0]]);
    else if (kind === 'open' && window !== DialogName.BagDlg && shown(window)) this.#use(window, tab);
    else TaskManager.doTaskAction(task);
    const item =
      config.finishCondition === 'f_UseItem' &&
      window === DialogName.BagDlg &&
      ItemManager.getItemInfoById(pars[1]!);
    if (item) ItemManager.useItem(item, 1, false);
  }

  /** The page to which the story has led him. */
  #use(window: string, tab?: string): void {
    if (window === 'TuJianDlg') {
      const card = CARDS.find(({ item }) => ItemManager.checkItemEnough(item));
      NetClient.sendMsg(MsgId.C2S_2207);
      NetClient.sendMsg(MsgId.C2S_2200, { strValue: card?.id ?? '' });
    } else if (window === 'ZhuzaoDlg' && tab === '2') {
      NetClient.sendMsg(MsgId.C2S_685, { intValue: ItemIndex.renhun, intValue2: 0, intValue3: 0 });
      NetClient.sendMsg(MsgId.C2S_688, { intValue: ItemIndex.renhun, intValue2: 0 });
    } else press('btnRise');
  }

  // ---- until it goes on ----

  /** What would take him minutes he leaves alone. */
  #leavesGiant(): void {
    const target = see(data().targetId ?? '');
    const foe = target && row('MonsterData', target.getData().getString(NET_ATT.net_template_id));
    if (!foe || foe.maxHp < GIANT) return;
    this.#prey = '';
    this.#stands = PATIENCE;
    control().stopMoveAndFight();
  }

  /** The hunts of the day; false when there is none. */
  #hunt(): boolean {
    const { role } = this;
    if (!this.#hunts || !role.tasks.finishTasks.includes('TZ008')) return false;
    const [task] = TaskManager.getAllTaskByType(TASK_TYPE.TASK_CHUMO);
    const isDone = task?.status === TASK_STATE_COMPLETE;
    const isBack =
      role.map.id === HUNTER.mapId && distance(role, { x: HUNTER.initX, y: HUNTER.initY }) <= TALK;
    if (!task) {
      NetClient.ask(MsgId.C2S_235, null, ({ id, count }) => {
        this.#hunts = count;
        const accepted = ({ intValue: status }: { intValue: number }) =>
          void TaskManager.addTaskById(id, status);
        if (count > 0) NetClient.ask(MsgId.C2S_233, { strValue: id }, accepted);
        else NetClient.sendMsg(MsgId.C2S_236, { intValue: 1 });
      });
    } else if (isDone && isBack) {
      const rewarded = () => TaskManager.removeTaskAcceptedByType(TASK_TYPE.TASK_CHUMO);
      NetClient.ask(MsgId.C2S_234, { strValue: task.id }, rewarded);
    } else if (this.#stands >= PATIENCE || (isDone && data().isAutoFighting)) TaskManager.doTaskAction(task);
    return true;
  }

  /** The strongest whom he dares to fight, wherever roads lead. */
  #fight(): void {
    const isPrey = ({ mainType, mapId, lv, quality, referPoints }: RowOf<'MonsterData'>) =>
      mainType === 1 &&
      quality > 0 &&
      referPoints &&
      lv <= this.role.main.lv + CAREFUL &&
      !row('MapData', mapId)?.isSpecial &&
      isFitFor(this.role, mapId);
    const [prey] = rows('MonsterData')
      .filter(isPrey)
      .sort((a, b) => b.lv - a.lv);
    if (!prey) return;
    const isThere = data().isAutoFighting ? this.role.map.id === prey.mapId : this.#isBusy;
    if (this.#prey === prey.id && isThere) return;
    this.#prey = prey.id;
    CmdUtils.doCmd(['monster', prey.id]);
  }
}
