import type { ShortcutBtnType } from '../data/const/messages';
import { DialogName } from '../data/DialogName';
import { LanguageConst } from '../data/text/LanguageConst';
import {
  appear,
  assets,
  attempt,
  DOUBLE_CLICK,
  defer,
  engine,
  host,
  input,
  instantiate,
  isValid,
  Node,
  type Point,
  Prefab,
  screen,
  tween,
} from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog, isSame } from './BaseDialog';
import { MyComponent } from './MyComponent';
import { offerShortcut } from './offerShortcut';
import { running } from './running';
import { UIEffectComp } from './UIEffectComp';
import type { KnownWindow, Opening, WindowOf } from './WindowParams';
import { DialogLayer, DialogState, MuteGroup } from './windowConst';
import { type WindowRow, windowRows } from './windows';

/** A window of the registry: its row, and where it is in its life. */
interface DialogInfo extends WindowRow {
  readonly name: string;
  state: DialogState;
  /** While the window exists, open or kept hidden. */
  node: Node | null;
  openParams: any;
}

/** Points from which on what opens is a window, and the world behind it goes dark; trackers and menus are smaller. */
const WINDOW = { width: 480, height: 400 };

/** Running text of a window, and how large it must be on the screen. */
const LETTERS = { points: 16, pixels: 13 };
/** No window is larger. */
const LARGEST = { width: 1120, height: 740 };

/** Seconds of play before a first login is asked whether it really wants to leave. */
const FIRST_VISIT = 600;

/**
 * Opens and closes every window by its name, and owns the layers on which they stand. There is one in the main scene;
 * its node carries the layers as children.
 */
export class LayerManager extends MyComponent {
  /** The running one; there is none before the main scene. */
  static get instance(): LayerManager {
    return running.windows!;
  }

  /** The last press of such a button. */
  #pressed: { name: string; params: unknown; at: number } = { name: '', params: null, at: 0 };
  readonly dlgInfo = new Map<string, DialogInfo>();
  /** The windows that are open now. */
  readonly dlgList = new Map<string, BaseDialog>();
  readonly #ui = this.refs({
    BottomLayer: Node,
    FrontLayer: Node,
    dim: Node,
    CenterLayer: Node,
    TopLayer: Node,
    'TopLayer/lockNode': Node,
    TipsLayer: Node,
  });

  /** Windows of phones grow by themselves; those of a small desktop until they can be read, as far as the largest fits. */
  get defaultScale(): number {
    if (PlatformManager.isMobileGame) return 1;
    const pixels = screen.windowWidth / screen.width;
    const readable = LETTERS.pixels / (LETTERS.points * pixels);
    return Math.max(0.9, Math.min(readable, screen.width / LARGEST.width, screen.height / LARGEST.height));
  }

  /** Trackers and the like: neither ESC nor a change of map closes anything here. */
  get BottomLayer(): Node {
    return this.#ui.BottomLayer;
  }
  /** What is open on the main interface: `InFront`. */
  get FrontLayer(): Node {
    return this.#ui.FrontLayer;
  }
  get CenterLayer(): Node {
    return this.#ui.CenterLayer;
  }
  /** Pop-ups, and the cover behind them. */
  get TopLayer(): Node {
    return this.#ui.TopLayer;
  }
  get TipsLayer(): Node {
    return this.#ui.TipsLayer;
  }
  /** Covers what is below the topmost pop-up. */
  get lockNode(): Node {
    return this.#ui['TopLayer/lockNode'];
  }
  /** What the arrows of the guides are copied from. */
  get guideNode(): Node | null {
    return this.node.getChild('guideNode');
  }

  override onLoad(): void {
    super.onLoad();
    running.windows = this;
    this.lockNode.active = false;
    this.hear(EventType.MAP_ENTER, this.#leaveMap);
    this.hear(EventType.CAME_BACK, this.#renew);
    // Whoever keeps what counts for a day has to hear of the new one first.
    this.hear(EventType.DAY_UPDATE, () => defer(() => isValid(this) && this.#renew()));
  }

  override onDestroy(): void {
    if (running.windows === this) running.windows = null;
  }

  // ---- opening ----

  /** For handing on as a plain function. */
  static showDlgById(name: string, params: any = null): void {
    LayerManager.instance.showDlg(name, params);
  }

  /**
   * Opens a window; an open one comes to the front and is refreshed with the new parameters. `otherwise` is called for
   * one that may not open, does not load, or is closed before it has.
   */
  showDlg<Name extends string>(name: KnownWindow<Name>, ...opening: Opening<Name>): void;
  showDlg(name: string, params: any = null, otherwise?: () => void): void {
    MyLog.log('show dlg:', name);
    const info = this.getDlgInfo(name);
    if (!info) return;
    if (info.state === DialogState.Loading) {
      MyLog.log(`面板----${name}----加载中`);
      return;
    }
    if (isClosing(info)) {
      MyLog.error(name, '正在关闭，可能需要停止动画等动作');
      // The rest of its closing would take it away again.
      defer(() => isValid(this) && this.showDlg(name, params, otherwise));
      return;
    }
    if (!rooms.systems.checkIsOpen(name, params)) {
      MyLog.log(`面板----${name}----未开启`);
      otherwise?.();
      return;
    }
    info.openParams = params;
    if (isValid(info.node)) this.#open(info, info.node);
    else this.#load(info, otherwise);
  }

  /** The window in the layout of this player. */
  static prefabOf(name: string): string {
    const { path, pathM, pathS } = windowRows.get(name)!;
    const phone = PlatformManager.isMobileGame ? pathM : undefined;
    return `prefab/${(PlatformManager.isKavoRenGame() ? pathS : undefined) ?? phone ?? path}`;
  }

  #load(info: DialogInfo, otherwise?: () => void): void {
    info.state = DialogState.Loading;
    assets.load(LayerManager.prefabOf(info.name), Prefab, (error, prefab) => {
      if (!isValid(this)) return;
      // Closed while it was loading.
      if (info.state === DialogState.Init) otherwise?.();
      if (info.state !== DialogState.Loading) return;
      // Whatever goes wrong from here on, the next call tries again.
      info.state = DialogState.Init;
      const node = prefab && instantiate(prefab);
      const dialog = node?.getComponent(BaseDialog);
      if (!node || !dialog) {
        node?.destroy();
        info.openParams = null;
        if (prefab) MyLog.error('没有挂dialog', info.name);
        else {
          MyLog.error(`window "${info.name}" does not open: ${error?.message}`);
          rooms.messages.showErrorText(LanguageConst.load_failed);
        }
        otherwise?.();
        return;
      }
      dialog.prefabInfo = prefab.addRef();
      dialog.dlgName = info.name;
      info.node = node;
      this.#open(info, node);
    });
  }

  #open(info: DialogInfo, node: Node): void {
    const dialog = node.getComponent(BaseDialog)!;
    this.#closeRivals(info.name, dialog);
    // Whoever heard of that may have closed this one, too.
    if (!isValid(node)) return;
    const comesUp = !node.activeInTree;
    info.state = DialogState.Opened;
    this.dlgList.set(info.name, dialog);
    // Before its first steps: windows side by side reckon with it.
    if (!PlatformManager.isMobileGame) node.scale = info.scale ?? this.defaultScale;
    // The host's own buttons lie over the top of the screen.
    if (!node.parent && host.platform.miniGame === 'wechat' && dialog.canEsc && node.y === 0) node.y = -20;
    node.parent = this.#layerOf(dialog.level);
    node.active = true;
    node.setSiblingIndex(Number.POSITIVE_INFINITY);
    const isOpen = () => info.node === node && isValid(node) && info.state === DialogState.Opened;
    // Its own first steps may have closed it again. A mistake there must not leave the registry half way.
    if (isOpen()) attempt(() => dialog.refresh(info.openParams), dialog);
    if (!isOpen()) return;

    this.#placeLock();
    this.#dim();
    const { Dialog, PopDlg } = DialogLayer;
    const isFramed = dialog.level === Dialog || dialog.level === PopDlg;
    // What fills the screen would show its edges, and what it is to cover.
    if (comesUp && isFramed && !this.#fillsScreen(node)) appear(node);
    attempt(() => dialog.show(), dialog);
  }

  #closeRivals(name: string, dialog: BaseDialog): void {
    if (dialog.muteGroup === MuteGroup.Default) return;
    for (const [other, { muteGroup }] of [...this.dlgList]) {
      if (other !== name && muteGroup === dialog.muteGroup) this.closeDlg(other);
    }
  }

  /** What a pop-up leads to stands above it, and comes down when the last one has closed. */
  #layerOf(level: DialogLayer): Node {
    const { Dialog, PopDlg } = DialogLayer;
    const isOnTop = level === Dialog && this.#hasPopUp && input.wasLastOn(this.TopLayer);
    return [this.BottomLayer, this.CenterLayer, this.TopLayer, this.TipsLayer][isOnTop ? PopDlg : level]!;
  }
  get #hasPopUp(): boolean {
    return [...this.dlgList.values()].some(({ level }) => level === DialogLayer.PopDlg);
  }
  #comeDown(): void {
    if (this.#hasPopUp) return;
    for (const { node, level } of this.#shown(this.TopLayer).toReversed())
      if (level === DialogLayer.Dialog) node.parent = this.CenterLayer;
  }

  /** The world lies in shadow while a window is open, and still takes clicks. */
  #dim(): void {
    const { dim } = this.#ui;
    const on = [...this.dlgList.values()].some(
      (dialog) => isWindow(dialog) && !this.#fillsScreen(dialog.node),
    );
    if (on === dim.active) return;
    dim.active = on;
    dim.fade = 0;
    if (on) tween(dim).to(0.16, { fade: 1 }).start();
  }

  /** Right below the topmost pop-up; away when there is none. */
  #placeLock(): void {
    const open = new Set([...this.dlgList.values()].map((dialog) => dialog.node));
    const top = this.TopLayer.children.findLast((node) => open.has(node));
    const { lockNode } = this;
    lockNode.active = top !== undefined;
    if (!top) return;
    const at = top.siblingIndex;
    lockNode.setSiblingIndex(lockNode.siblingIndex < at ? at - 1 : at);
  }

  #fillsScreen({ width, height, scaleX, scaleY }: Node): boolean {
    return width * scaleX >= this.node.width && height * scaleY >= this.node.height;
  }

  // ---- closing ----

  closeDlg(name: string): void {
    MyLog.log('close dlg:', name);
    const info = this.getDlgInfo(name);
    if (info?.state !== DialogState.Opened && info?.state !== DialogState.Loading) return;
    info.openParams = null;
    const { node } = info;
    const dialog = isValid(node) ? node.getComponent(BaseDialog) : null;
    if (dialog) {
      if (!input.isBusy && dialog.level !== DialogLayer.Bottom) input.guard(dialog.node);
      info.state = DialogState.ToClose;
      attempt(() => dialog.preClose(), dialog);
      if (dialog.needDispose) {
        attempt(() => dialog.dispose(), dialog);
        dialog.node.destroy();
      } else dialog.node.active = false;
    }
    if (!isValid(node)) info.node = null;
    this.dlgList.delete(name);
    this.#comeDown();
    this.#placeLock();
    this.#dim();
    // Before the others are told: one of them may want it open again.
    info.state = DialogState.Init;
    if (dialog) attempt(() => dialog.closed(), dialog);
    // One window may lead to the next.
    if (this.#waiting.size) defer(() => this.#goOn());
  }

  /**
   * For buttons: they close what they have opened. One for something else in the same window leads there. Who
   * double-clicks wants to see it: his second press belongs to the first.
   */
  showOrHideDlg<Name extends string>(name: KnownWindow<Name>, ...opening: Opening<Name>): void;
  showOrHideDlg(name: string, params: any = null): void {
    MyLog.log('打开的面板', name);
    const info = this.getDlgInfo(name);
    const last = this.#pressed;
    const isSecond =
      last.name === name && engine.time < last.at + DOUBLE_CLICK && isSame(params, last.params);
    this.#pressed = { name, params, at: engine.time };
    if (!info || isSecond) return;
    if (info.state === DialogState.Loading || info.state === DialogState.Opened) {
      const dialog = this.getDialogByName(name);
      if (!dialog) this.closeDlg(name);
      else if (!dialog.shows(params, info.openParams)) this.showDlg(name, params);
      // It may have something to ask first.
      else dialog.onClickCloseBtn();
      return;
    }
    if (isClosing(info)) MyLog.error(name, '正在关闭中，如果执行到这，则需要补全下逻辑 wtf');
    this.showDlg(name, params);
  }

  /**
   * The topmost pop-up closes or holds the others back; without one it is the topmost window, behind what is offered at
   * the edge. False when there is nothing to close.
   */
  closeDlgByESC(): boolean {
    const top = this.#shown(this.TopLayer)[0] ?? this.#shown(this.CenterLayer).find(({ canEsc }) => canEsc);
    if (!top?.canEsc) return false;
    top.onClickCloseBtn();
    return true;
  }

  /**
   * Back on a new line: what the server did before the old one broke may never have arrived. And at midnight: what has
   * begun anew shows in windows that stayed open.
   */
  #renew(): void {
    for (const dialog of [...this.dlgList.values()])
      if (dialog.level === DialogLayer.Dialog) dialog.renew(this.getDlgInfo(dialog.dlgName)?.openParams);
  }

  #leaveMap(mapId: string, lastMapId: string): void {
    if (mapId === lastMapId) return;
    for (const layer of [this.TopLayer, this.CenterLayer]) {
      for (const dialog of this.#shown(layer)) if (dialog.mapChange2Close) this.closeDlg(dialog.dlgName);
    }
  }

  /** The visible windows of a layer, the topmost first. */
  #shown(layer: Node): BaseDialog[] {
    return layer.children
      .toReversed()
      .map((node) => (node.active ? node.getComponent(BaseDialog) : null))
      .filter((dialog) => dialog !== null);
  }

  // ---- what comes by itself ----

  readonly #waiting = new Set<() => void>();

  /** Whether the player reads or answers something just now, other than that window. */
  isReading(except = ''): boolean {
    return [...this.dlgList.values()].some(
      (dialog) => dialog.dlgName !== except && (isWindow(dialog) || dialog.level === DialogLayer.PopDlg),
    );
  }

  /** For what nobody has asked for: at once, or when the last window has closed. */
  whenFree(then: () => void): void {
    if (this.isReading()) this.#waiting.add(then);
    else then();
  }

  #goOn(): void {
    if (!isValid(this) || this.isReading()) return;
    const waiting = [...this.#waiting];
    this.#waiting.clear();
    for (const then of waiting) this.whenFree(then);
  }

  // ---- asking ----

  /** True from the start of its loading until it is closed. */
  isOpened(name: string): boolean {
    const state = this.getDlgInfo(name)?.state;
    return state === DialogState.Loading || state === DialogState.Opened;
  }

  getDialogByName<Name extends string>(name: KnownWindow<Name>): WindowOf<Name> | null;
  getDialogByName(name: string): BaseDialog | null {
    return this.dlgList.get(name) ?? null;
  }

  getDlgInfo(name: string): DialogInfo | null {
    const known = this.dlgInfo.get(name);
    if (known) return known;
    const row = windowRows.get(name);
    if (!row) {
      MyLog.error('没有此对话框信息', name);
      return null;
    }
    const info = { ...row, name, state: DialogState.Init, node: null, openParams: null };
    this.dlgInfo.set(name, info);
    return info;
  }

  // ---- bubbles and effects ----

  /** A bubble in the HUD that runs the callback when it is pressed; none while its window is open. */
  addTipsByShortcutBtn(
    type: ShortcutBtnType,
    callback: () => void,
    dlgName = '',
    count = 0,
    noClickDel = false,
  ): void {
    if (this.dlgList.has(dlgName)) return;
    const bubble = { type, cb: callback, count: Math.max(count, 0), noClickDel, window: dlgName };
    EventCenter.instance.emit(EventType.SHORTCUT_UPDATE, 1, bubble);
  }

  /** A bubble that opens the window: something there waits for the player. */
  remindOf(window: string, type: ShortcutBtnType, count = 0): void {
    this.addTipsByShortcutBtn(type, () => this.showDlg(window), window, count);
  }
  /** Nothing waits there any more: a bubble that would open it goes. Several windows may share one. */
  nothingWaits(window: string, type: ShortcutBtnType): void {
    EventCenter.instance.emit(EventType.SHORTCUT_UPDATE, 0, { type, window });
  }

  removeTipsShortcutBtn(type: ShortcutBtnType): void {
    EventCenter.instance.emit(EventType.SHORTCUT_UPDATE, 0, { type });
  }

  /** An effect over the world and behind all windows, in the upper half of the screen unless told where. */
  static playEffect(effectId: number, times = 1, position: Point | null = null): void {
    const effect = UIEffectComp.create(LayerManager.instance.BottomLayer);
    effect.endAction = 2;
    const { x, y } = position ?? { x: 0, y: screen.halfHeight / 2 };
    effect.node.setPosition(x, y);
    effect.play(effectId, 0, times);
  }

  // ---- after the login ----

  /** New players are greeted first; the welcome window enters the game when it closes. */
  showWelcome(): void {
    const isNew = rooms.tasks.getMainTask()?.id === 'TZ001' && rooms.systems.isOpenRecharge();
    if (isNew) this.showDlg(DialogName.WelcomeDlg, null, () => this.enterGame());
    else this.enterGame();
    if (!PlatformManager.isQQgame()) return;
    host.call('sendCData', 'close', 3);
    // The game hall calls it when the player wants to leave.
    Object.assign(globalThis, {
      try2Close: () => {
        const logins = Number(host.storage.get('loginCount'));
        if (logins <= 1 && SvrTimeUtils.gameLastTime <= FIRST_VISIT) return;
        running.windows?.showDlg(DialogName.QuitGameDlg);
      },
    });
  }

  enterGame(): void {
    rooms.tasks.startPlay();
    if (host.platform.miniGame === 'bytedance') offerShortcut();
  }
}

/** Not a tracker, a menu or an offer. */
const isWindow = ({ level, node }: BaseDialog) =>
  level === DialogLayer.Dialog && node.width >= WINDOW.width && node.height >= WINDOW.height;

const isClosing = (info: DialogInfo) => info.state >= DialogState.ToClose;
