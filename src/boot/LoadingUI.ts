import { ConfigManager } from '../data/config/ConfigManager';
import { NodeActionConst } from '../data/const/milestones';
import { DownLoadManager, RETRY } from '../data/files/DownLoadManager';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { LoaderManager } from '../data/files/LoaderManager';
import { gameRelogin } from '../data/GameUtils.session';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { assets, host, isValid, Node, Prefab, Sprite, SpriteFrame, type Texture, tween } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { TimeManager } from '../kit/TimeManager';
import { HttpUtils } from '../net/HttpUtils';
import { NativeManager } from '../platform/NativeManager';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { LayerManager } from '../ui/LayerManager';
import { MyComponent } from '../ui/MyComponent';
import { PoolManager } from '../ui/PoolManager';
import { rememberPlayer } from './ahead';
import { LOGIN_RESULT, LoginManager } from './LoginManager';

/** The role record says that the account is frozen. */
const FROZEN = -4;
/** Seconds that the page's own cover may wait for the loading picture: below it is the way out. */
const COVERED = 5;
/** Seconds after which a player may have waited too long. */
const LONG = 3;
/** Seconds after which the files of the world no longer wait for the login. */
const LOGIN = 3;

/** The loading screen. Tables and login come side by side; whichever is later sends the player into the game. */
export class LoadingUI extends MyComponent {
  bgTexture: Texture | null = null;
  /** All that the game reads is there. */
  loadingEnd = false;
  /** Kept until it opens. */
  #hud: Prefab | null = null;
  /** A character is there, or the window that creates one. */
  #onRole = () => {};
  #entering = false;
  #failed = false;
  readonly #ui = this.refs({ bgSprite: Sprite, txtRefresh: Node, txtGongYue: Node, txFreeze: Node });

  override onLoad(): void {
    super.onLoad();
    const { native } = host.platform;
    this.#ui.txFreeze.active = false;
    if (!native) this.#loadPicture();

    this.#report(NodeActionConst.MainScene);
    void this.#loadData();
    this.#logIn();
    this.#offerConvention();
  }

  /** Not at once: a finger that presses the button before this screen twice is led onto what stands right below it. */
  override onEnable(): void {
    this.#ui.txtRefresh.active = false;
    if (!host.platform.native) this.scheduleOnce(this.#offerRefresh, LONG);
  }
  readonly #offerRefresh = (): void => {
    this.#ui.txtRefresh.active = true;
  };

  /** The page around the game may cover it while it loads, but not what comes then. */
  override onDisable(): void {
    host.call('hidePreLoading');
    this.#onRole();
  }

  override onDestroy(): void {
    this.bgTexture?.decRef();
    this.bgTexture = null;
    this.#hud?.decRef(false);
    LoginManager.destroy();
  }

  onRefresh(): void {
    gameRelogin();
  }

  #loadPicture(): void {
    const { bgSprite } = this.#ui;
    bgSprite.node.active = false;
    this.scheduleOnce(() => host.call('hidePreLoading'), COVERED);
    const file = PlatformManager.pid === PLATFORM.gowu ? 'loading_gowu.jpg' : 'loading.png';
    DownLoadManager.getInstance().loadTexture(
      DownLoadUtils.getImgUrl(`loading/${file}`),
      (_path, texture) => {
        if (!isValid(this)) return;
        this.bgTexture = texture.addRef();
        bgSprite.frame = new SpriteFrame(texture);
        bgSprite.node.active = true;
        bgSprite.node.opacity = 0;
        tween(bgSprite.node).to(0.3, { opacity: 255 }).start();
        host.call('hidePreLoading');
      },
    );
  }

  // ---- what the game reads ----

  async #loadData(): Promise<void> {
    // On a slow line they would keep newcomers from creating their character, which takes a while itself.
    const role = this.#until((done) => {
      this.#onRole = done;
      this.scheduleOnce(done, LOGIN);
    });
    await this.#until((done) => DownLoadManager.getInstance().initRemoteConfig(done));
    this.#report(NodeActionConst.resBundle);
    await role;
    const hud = this.#until((done) => this.#loadHud(done));
    const models = this.#until((done) => LoaderManager.loadBinConfig(done));
    await this.#until((done) => ConfigManager.loadAllConfig(done));
    this.#report(NodeActionConst.resConfig);
    await models;
    this.#report(NodeActionConst.resBin);
    await this.#until((done) => PoolManager.getInstance()?.initPool(done));
    await hud;
    this.#report(NodeActionConst.resAll);
    this.loadingEnd = true;
    if (GlobalConfig.selectedRoleId) this.#enter();
  }

  /** Without its main interface nobody can play: like other files, it is waited for. */
  #loadHud(done: () => void): void {
    assets.load(LayerManager.prefabOf('MainUI'), Prefab, (_error, hud) => {
      if (!isValid(this)) return;
      if (!hud) {
        TimeManager.doOnce(() => this.#loadHud(done), RETRY);
        return;
      }
      this.#hud = hud.addRef();
      done();
    });
  }

  /** Ends with the step, and never once this screen is gone. */
  #until(start: (done: () => void) => void): Promise<void> {
    return new Promise((resolve) => start(() => isValid(this) && resolve()));
  }

  // ---- the login ----

  #logIn(): void {
    // The role of an earlier login must not enter before this one is checked.
    GlobalConfig.selectedRoleId = '';
    EventProxy.create(this.node).addEvent(EventType.LOGIN_INIT_RESP, this.#onRefused, this);
    const login = LoginManager.instance;
    login.init(this.node);
    login.onConnected = (open) => this.onSocketConnect(open);
    login.onInitLoginCallBack = (result, message) => this.onInitLoginCallBack(result, message);
    login.enterGameCallBack = () => this.enterGameCallBack();
    login.connect(PlatformManager.ip);
  }

  onSocketConnect(open: boolean): void {
    if (open) LoginManager.instance.loginPreCheck();
    // While a role is being created, its window tells the player.
    else if (this.node.active) this.#giveUp('链接服务器失败', 'websocket connect failed');
  }

  onInitLoginCallBack(result: LOGIN_RESULT, message: string): void {
    if (result === LOGIN_RESULT.Error) this.#giveUp(message);
    if (result === LOGIN_RESULT.NO_ROLE) this.unschedule(this.#onRole);
    if (result !== LOGIN_RESULT.HAS_ROLE) return;
    this.#onRole();
    if (this.loadingEnd) this.#enter();
  }

  /** The login is over. The screen stays until there is something to see behind it: the world, or a lost connection. */
  enterGameCallBack(): void {
    EventCenter.instance.targetOff(this.node);
    LoginManager.destroy();
    this.hear(EventType.MAP_SHOWN, () => this.#leave());
    this.hear(EventType.SOCKET_CONNECT_ERROR, () => this.#leave());
    LayerManager.instance.showDlg('MainUI');
    rememberPlayer();
  }

  #leave(): void {
    tween(this.node)
      .to(0.3, { opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  }

  #enter(): void {
    if (this.#entering) return;
    this.#entering = true;
    LoginManager.instance.login();
  }

  #onRefused(code: number): void {
    if (code === FROZEN) this.#ui.txFreeze.active = true;
    else this.#giveUp('登录失败');
  }

  /** Tells why, where there is a way to, and goes back to the login. */
  #giveUp(message: string, nativeMessage = message): void {
    // One failure brings others with it.
    if (this.#failed) return;
    this.#failed = true;
    if (host.platform.native) NativeManager.alert(nativeMessage);
    else if (host.platform.browser) host.alert(message);
    gameRelogin();
  }

  // ---- the portal ----

  #offerConvention(): void {
    const { txtGongYue } = this.#ui;
    const { gongYueUrl } = PlatformManager.pfInfo;
    txtGongYue.active = !!gongYueUrl;
    if (gongYueUrl) txtGongYue.on('touchend', () => HttpUtils.openWebUrl(gongYueUrl), this);
  }

  #report(milestone: string): void {
    PlatformManager.sendActionNode(milestone);
  }
}
