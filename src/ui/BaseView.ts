import { DialogName } from '../data/DialogName';
import { type LoadEvent, TextureCache } from '../data/files/TextureCache';
import { LanguageConst } from '../data/text/LanguageConst';
import {
  type Asset,
  assets,
  attempt,
  type Button,
  type Component,
  EditBox,
  host,
  instantiate,
  isValid,
  type Node,
  Prefab,
  type Sprite,
  SpriteFrame,
  type Texture,
  type Type,
} from '../engine';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { Chooser } from './Chooser';
import { MyComponent } from './MyComponent';
import { running } from './running';
import { Tab } from './Tab';
import { type ClickFn, UiUtils } from './UiUtils';
import type { KnownWindow, WindowParams } from './WindowParams';
import { windowRows } from './windows';

/** Seconds until a panel that did not come is asked for again. */
const RETRY = 5;

/** Gets what was asked for, and the picture or null. */
type PictureFn = (path: string, frame: SpriteFrame | null) => void;

/** A panel that another one has opened inside itself. */
export interface SubViewInfo {
  readonly viewName: string;
  readonly group: number;
  readonly parentNode: Node;
  /** Null until its prefab is loaded. */
  uiPane: BaseView | null;
  isopen: boolean;
  uiPars: any;
}

/** A panel: a window, a page of one, or a part that shows pictures of its own. */
export class BaseView<Data = any> extends MyComponent<Data> {
  /** Set by the tooltips: the panel calls it when its size has changed. */
  resize: (() => void) | null = null;
  /** The panel holds a reference on what it was made from… */
  prefabInfo: Prefab | null = null;
  /** …and on the picture of each sprite, by the sprite's uid. */
  readonly loadResMap = new Map<number, Asset>();
  /** What each sprite still waits for. */
  readonly loadEventMap = new Map<number, { readonly path: string; readonly event: LoadEvent }>();
  readonly _subViewMap = new Map<string, SubViewInfo>();
  /** Of each group the one that did not come, until something else is asked for. */
  readonly #late = new Map<number, SubViewInfo>();

  constructor() {
    super();
    // Unlike `onDestroy` this also comes to panels that were never shown, and no subclass can forget it.
    this.node.on('destroyed', this.#giveBack, this);
  }

  /** Called at every opening with what the opener passed. */
  refresh(_params: Data | null): void {}

  /**
   * Refreshes the innermost panels that are shown. The player's tab and the rows that he has chosen stay, how far he has
   * scrolled, and what he has typed, too. A page with a choice of another kind has its own.
   */
  renew(params: Data | null): void {
    const shown = [...this._subViewMap.values()].filter(({ uiPane, isopen }) => uiPane && isopen);
    for (const { uiPane, uiPars } of shown) uiPane!.renew(uiPars);
    if (shown.length || this.node.findBelow(EditBox).some((box) => box.string)) return;
    const tabs = this.node.findBelow(Tab).map((tab) => [tab, tab.selectIndex] as const);
    const choices = this.node.findBelow(Chooser).map((list) => list.rememberChoice());
    attempt(() => this.refresh(params), this);
    for (const [tab, index] of tabs) if (index >= 0) tab.selectIndex = index;
    for (const choose of choices) choose();
  }

  playClickSound(): void {
    rooms.sound.playClick();
  }

  /** A mini game's host has its own keyboard, which answers when the player has finished. */
  bindSensitiveCheck(box: EditBox): void {
    if (host.platform.miniGame !== 'bytedance') return;
    running.windows?.showDlg(DialogName.BlockInputEventDlg);
    const done = (result: { value?: string } | null) => {
      if (!result) return;
      // It may be a name or the number of an identity card.
      MyLog.log('敏感词监听： ', result.value?.length);
      host.off('keyboard-complete', done);
      running.windows?.closeDlg(DialogName.BlockInputEventDlg);
      if (result.value && isValid(box)) box.string = result.value;
    };
    host.on('keyboard-complete', done);
  }

  bindBtnClick(
    button: Button | null,
    target: Node,
    component: Type<Component> | string,
    handler: string,
    data: unknown = '',
  ): void {
    UiUtils.bindBtnClick(button, target, component, handler, data);
  }

  /** The functions are called on this panel. */
  bindNodeClick(
    node: Node | null,
    clickFn: ClickFn,
    doubleFn: ClickFn | null = null,
    longFn: ClickFn | null = null,
  ): void {
    if (node) UiUtils.onAddEvent(node, clickFn.bind(this), doubleFn?.bind(this), longFn?.bind(this));
  }

  findChild(node: Node | null, path: string): Node | null {
    return node?.getChild(path) ?? null;
  }

  getChild(node: Node | null, path: string): Node | null;
  getChild<T>(node: Node | null, path: string, type: Type<T>): T | null;
  getChild<T>(node: Node | null, path: string, type?: Type<T>): Node | T | null {
    return type ? UiUtils.getChild(node, path, type) : UiUtils.getChild(node, path);
  }

  // ---- panels inside this one ----

  /**
   * Shows a panel below `parentNode` and hides the others of its group (above 0); an empty name only hides them. The
   * panel stays loaded, and is refreshed at every showing.
   */
  showSubView<Name extends string>(
    name: KnownWindow<Name> | '',
    parentNode: Node,
    group = 0,
    params: WindowParams<Name> | null = null,
    callback: ((view: SubViewInfo) => void) | null = null,
  ): void {
    this.#late.delete(group);
    if (group > 0) {
      for (const [other, view] of this._subViewMap)
        if (view.group === group && other !== name) this.hideSubView(other);
    }
    if (!name) return;
    const known = this._subViewMap.get(name);
    if (!known) {
      const view = { viewName: name, uiPane: null, isopen: true, parentNode, uiPars: params, group };
      this.#loadSubView(view, callback);
      return;
    }
    known.isopen = true;
    known.uiPars = params;
    if (!known.uiPane) return;
    known.uiPane.node.active = true;
    fill(known, callback);
  }

  hideSubView(name: string, destroy = false): void {
    const view = this._subViewMap.get(name);
    if (!view) return;
    view.isopen = false;
    if (view.uiPane) view.uiPane.node.active = false;
    if (!destroy) return;
    this._subViewMap.delete(name);
    view.uiPane?.node.destroy();
  }

  setViewActive(_active: boolean): void {}

  #loadSubView(view: SubViewInfo, callback: ((view: SubViewInfo) => void) | null): void {
    const { viewName: name, parentNode } = view;
    const row = windowRows.get(name);
    if (!row) {
      MyLog.error('没有此对话框信息', name);
      return;
    }
    this._subViewMap.set(name, view);
    assets.load(`prefab/${row.path}`, Prefab, (error, prefab) => {
      if (!isValid(this) || this._subViewMap.get(name) !== view) return;
      // Until everything has gone well, the next call may try again.
      this._subViewMap.delete(name);
      if (!isValid(parentNode)) return;
      if (!prefab) {
        MyLog.error(`panel "${name}" of ${this} does not open: ${error!.message}`);
        if (view.isopen) this.#loadLater(view, callback);
        return;
      }
      const node = instantiate(prefab);
      const pane = node.getComponent(BaseView);
      if (!pane) {
        node.destroy();
        MyLog.error(`panel "${name}" has no BaseView on its root`);
        return;
      }
      pane.prefabInfo = prefab.addRef();
      view.uiPane = pane;
      this._subViewMap.set(name, view);
      node.parent = parentNode;
      fill(view, callback);
    });
  }

  /** As long as its tab is pressed nobody else asks for it. */
  #loadLater(view: SubViewInfo, callback: ((view: SubViewInfo) => void) | null): void {
    rooms.messages.showErrorText(LanguageConst.load_failed);
    this.#late.set(view.group, view);
    const load = () => this.#late.get(view.group) === view && this.#loadSubView(view, callback);
    this.scheduleOnce(load, RETRY);
  }

  // ---- pictures ----

  /** Shows a picture of the content server; a newer call for the same sprite replaces an older one. */
  loadRemoteImg(url: string, sprite: Sprite, callback: PictureFn | null = null): void {
    this.#want(url, sprite, () =>
      TextureCache.getInstance().loadRemoteTexture(
        url,
        (_url, texture) => this.loadTextureEnd(url, texture, sprite, callback),
        this,
        sprite,
      ),
    );
  }

  /** The same for a picture that the client carries: its path and "/spriteFrame". */
  loadSpriteFrame(path: string, sprite: Sprite, callback: PictureFn | null = null): void {
    this.#want(path, sprite, () =>
      TextureCache.getInstance().loadSpriteFrame(
        path,
        (_path, frame) => this.loadSpriteFrameEnd(path, frame, sprite, callback),
        this,
        sprite,
      ),
    );
  }

  loadTextureEnd(url: string, texture: Texture | null, sprite: Sprite, callback: PictureFn | null): void {
    this.#show(url, texture && new SpriteFrame(texture), texture, sprite, callback);
  }

  loadSpriteFrameEnd(
    path: string,
    frame: SpriteFrame | null,
    sprite: Sprite,
    callback: PictureFn | null,
  ): void {
    this.#show(path, frame, frame, sprite, callback);
  }

  #want(path: string, sprite: Sprite, load: () => LoadEvent | null): void {
    if (!isValid(this) || !isValid(sprite)) return;
    if (this.loadEventMap.get(sprite.uid)?.path === path) return;
    this.#forget(sprite);
    const event = load();
    if (!event) return;
    this.loadEventMap.set(sprite.uid, { path, event });
    // The one before belongs to something else.
    if (this.loadResMap.has(sprite.uid)) sprite.frame = null;
  }

  /** What the sprite waits for no longer counts. */
  #forget(sprite: Sprite): void {
    const waiting = this.loadEventMap.get(sprite.uid);
    if (waiting) waiting.event.isAlive = false;
    this.loadEventMap.delete(sprite.uid);
  }

  #show(
    path: string,
    frame: SpriteFrame | null,
    held: Asset | null,
    sprite: Sprite,
    callback: PictureFn | null,
  ): void {
    if (!isValid(sprite)) return;
    this.#forget(sprite);
    const before = this.loadResMap.get(sprite.uid);
    if (held) this.loadResMap.set(sprite.uid, held.addRef());
    else this.loadResMap.delete(sprite.uid);
    sprite.frame = frame;
    before?.decRef();
    callback?.(path, frame);
  }

  #giveBack(): void {
    for (const { event } of this.loadEventMap.values()) event.isAlive = false;
    this.loadEventMap.clear();
    for (const asset of this.loadResMap.values()) asset.decRef();
    this.loadResMap.clear();
    // Kept until the next release of everything unused: windows are often opened again.
    this.prefabInfo?.decRef(false);
    this.prefabInfo = null;
  }
}

function fill(view: SubViewInfo, callback: ((view: SubViewInfo) => void) | null): void {
  const pane = view.uiPane!;
  pane.dataSource = view.uiPars;
  // One that was hidden while it loaded stays hidden.
  pane.node.active = view.isopen;
  pane.refresh(view.uiPars);
  callback?.(view);
}
