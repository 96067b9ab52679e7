import { LoaderManager } from '../data/files/LoaderManager';
import { host, Label, Node } from '../engine';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { NativeManager } from '../platform/NativeManager';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseView } from '../ui/BaseView';

/** Seconds that the host's own login may take before the player can ask for it again: he may have closed it. */
const PATIENCE = 5;

/** The first scene of an installed app: its host logs the player in and says where to go on. */
export class NativeLogin extends BaseView {
  readonly #ui = this.refs({
    banhao: Label,
    loadingView: Node,
    confirmView: Node,
    errorTipsView: Node,
    yinsiNode: Node,
    yinsiView: Node,
    rightAgeSign: Node,
    loginNode: Node,
  });

  override onLoad(): void {
    super.onLoad();
    MyLog.log('native login');
    host.call('hidePreLoading');
    PlatformManager.initNative();
    LoaderManager.init();
    const { loginNode, confirmView, errorTipsView, loadingView, yinsiNode, rightAgeSign } = this.#ui;
    for (const node of [loginNode, confirmView, errorTipsView, loadingView, yinsiNode, rightAgeSign]) {
      node.active = false;
    }
    EventProxy.create(this.node).addEvent(EventType.NATIVE_INIT, this.logIn, this);
    // After a logout the host is there already.
    if (NativeManager.inited) this.logIn();
    else NativeManager.init();
  }

  logIn(): void {
    const { banhao, loginNode } = this.#ui;
    PlatformManager.setBanHaoInfo(banhao);
    loginNode.active = false;
    this.scheduleOnce(() => (loginNode.active = true), PATIENCE);
    NativeManager.login();
  }
}
