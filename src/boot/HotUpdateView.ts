/*
 * Fetches the update configuration, hands its version and manifest address to HotUpdate, and then
 * follows the events that come back. Progress moves the bar, an app that is up to date goes on to
 * the main scene, and a finished update logs out and reloads. `onLoad` sets up the listeners
 * before `start` makes the first request. A retry begins again at `#configure`, so version and
 * address are fetched afresh.
 */
import { DownLoadManager } from '../data/files/DownLoadManager';
import { enterScene } from '../data/GameUtils.session';
import { host, isValid, Label, Node, type PointerInput, ProgressBar } from '../engine';
import { EventType } from '../kit/EventType';
import { HttpUtils } from '../net/HttpUtils';
import { HotUpdate, NO_MANIFEST } from '../platform/HotUpdate';
import { NativeManager } from '../platform/NativeManager';
import { PlatformManager } from '../platform/PlatformManager';
import { isWebAddress } from '../platform/webAddress';
import { BaseView } from '../ui/BaseView';
import { ConfirmView } from './zone/ConfirmView';
import { ErrorTips } from './zone/ErrorTips';

/**
 * `result` counts only together with `success`; otherwise `message` may say why, and FAILED stands
 * in when it is empty.
 */
interface Configuration {
  readonly success?: boolean;
  readonly message?: string;
  readonly result?: {
    readonly libfilename?: string;
    /** Of the content server. */
    readonly url?: string;
    readonly version: string;
    readonly filename: string;
  };
}

const FAILED = '获取更新数据失败，请检查网络稍后再试！';
/** Milliseconds in which the player reads that the game starts anew. */
const RESTART = 1000;

/** The scene in which an installed app is brought up to date, on its way from the login into the game. */
export class HotUpdateView extends BaseView {
  readonly #ui = this.refs({
    prgBar: ProgressBar,
    prgTxt: Label,
    confirmView: ConfirmView,
    loadingView: Node,
    errorTipsView: ErrorTips,
  });
  readonly #update = new HotUpdate();

  override onLoad(): void {
    super.onLoad();
    const { prgBar, confirmView, errorTipsView } = this.#ui;
    for (const { node } of [prgBar, confirmView, errorTipsView]) node.active = false;
    this.hear(EventType.HOTUPDATE_UPDATE_NEED, () => this.#progress(0));
    // 30 of 40 reads 75.00%; the cap keeps the bar full if more is loaded than was announced.
    this.hear(EventType.HOTUPDATE_PROGRESS, (loaded, total) => this.#progress(Math.min(1, loaded / total)));
    this.hear(EventType.HOTUPDATE_ALREADY_UP_TO_DATE, () => enterScene('main'));
    this.hear(EventType.HOTUPDATE_UPDATE_FINISH, this.#finish);
    this.hear(EventType.HOTUPDATE_FAIL_UPDATE, (why) => {
      // Trying again would not help: the player plays what is installed.
      if (why === NO_MANIFEST) {
        enterScene('main');
        return;
      }
      // `#progress` makes the bar visible, so it has to be hidden after the reset, not before.
      this.#progress(0);
      prgBar.node.active = false;
      this.#ask(`更新失败: ${why}`, 5);
    });
  }
  start(): void {
    this.#configure();
  }
  override onDestroy(): void {
    this.#update.dispose();
  }

  /**
   * Any target other than `btnOk` counts as a no.
   */
  onClick({ target }: PointerInput): void {
    this.#ui.confirmView.answer(target.name === 'btnOk');
  }

  #configure(): void {
    this.#ui.loadingView.active = true;
    HttpUtils.requestByGet(PlatformManager.getHotConfigUrl(), (_success, reply?: Configuration) => {
      // The answer may arrive after the scene is gone.
      if (!isValid(this)) return;
      this.#ui.loadingView.active = false;
      const found = reply?.success ? reply.result : null;
      if (!found?.url || !isWebAddress(found.url)) {
        this.#ask(reply?.message || FAILED, 3);
        return;
      }
      // A version that is already set is kept; the configuration only fills an empty one.
      PlatformManager.bunderVer ||= found.libfilename ?? '';
      // The parts are joined without a slash between them, so `url` has to end with one.
      PlatformManager.cdnUrl = `${found.url}subres/`;
      DownLoadManager.getInstance().init();
      this.#update.checkUpdate(found.version, `${found.url}${found.filename}.manifest`);
    });
  }

  #progress(part: number): void {
    const { prgBar, prgTxt } = this.#ui;
    prgBar.node.active = true;
    prgBar.progress = part;
    prgTxt.string = `${(part * 100).toFixed(2)}%`;
  }

  #ask(text: string, delayTime: number): void {
    this.#ui.confirmView.show(text, () => this.#configure(), null, { btn2Name: '重试', delayTime });
  }

  #finish(): void {
    this.#progress(1);
    // Replaces the "100.00%" that `#progress` has just written.
    this.#ui.prgTxt.string = '100%';
    this.#ui.errorTipsView.show('更新完成正在重启，请稍后...');
    this.#ui.loadingView.active = true;
    NativeManager.logout();
    // `scheduleOnce` counts in seconds, hence the division: 1000 becomes 1.
    this.scheduleOnce(() => host.reload(), RESTART / 1000);
  }
}
