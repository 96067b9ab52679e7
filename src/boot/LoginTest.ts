/*
 * Lets a developer type an account and pick a server, then passes both to `enterGame` by way of
 * PlatformManager. The servers come from `testSvr` in an installed app and from a downloaded list
 * elsewhere. Each row carries its server in `data`, where `onEnterGame` finds it again. The last
 * account, the last server's name and the `autoEnter` flag are kept in storage from one run to the
 * next.
 */
import { DownLoadManager } from '../data/files/DownLoadManager';
import {
  Button,
  clone,
  EditBox,
  host,
  isValid,
  type JsonAsset,
  Label,
  Layout,
  Node,
  Toggle,
} from '../engine';
import { MyLog } from '../kit/MyLog';
import { PlatformManager } from '../platform/PlatformManager';
import { MyComponent } from '../ui/MyComponent';
import { enterGame } from './enterGame';

interface TestServer {
  readonly name: string;
  readonly ip: string;
  readonly id: string;
  /** 1: may be chosen. */
  readonly status: number;
}

const LISTED = 1;
/** The platform of developers, who see the servers of all. */
const EVERYTHING = 'zqe';

/** The developers' way in: any account on any test server, without a token. */
export class LoginTest extends MyComponent {
  /** What an installed app brings along, each for the players of one platform. */
  testSvr: readonly (TestServer & { readonly pid: string })[] = [];
  readonly #ui = this.refs({
    btnLogin: Button,
    txtAccount: EditBox,
    lbError: Label,
    svrList: Node,
    svrNode: Node,
  });

  override onLoad(): void {
    super.onLoad();
    this.#ui.lbError.node.active = false;
    this.#ui.txtAccount.string = host.storage.get('lastAccount') ?? '';
    this.#ui.svrNode.active = false;
    // An address that is already set makes the choice needless. No list is built then, and
    // `autoEnter`, which is read in `#list`, is not looked at.
    if (!PlatformManager.ip) this.#findServers();
    host.call('hidePreLoading');
  }

  #findServers(): void {
    if (host.platform.native) {
      const { pid } = PlatformManager;
      this.#list(this.testSvr.filter((server) => pid === EVERYTHING || server.pid === pid));
      return;
    }
    // The random number makes each address a new one, so that a cached list is not used.
    DownLoadManager.getInstance().downLoad(`server.txt?v=${Math.random()}`, '.json', (_path, asset) => {
      if (!isValid(this)) return;
      // Without a file the download is tried again after 3 seconds, for as long as this screen
      // exists.
      if (asset) this.#list((asset as JsonAsset).json as TestServer[]);
      else this.scheduleOnce(() => this.#findServers(), 3);
    });
  }

  #list(servers: readonly TestServer[]): void {
    const { svrList, svrNode } = this.#ui;
    const last = host.storage.get('lastSvrName');
    const listed = servers.filter(({ status }) => status === LISTED);
    // The server used last is preselected, if it is still listed; otherwise the first one. With an
    // empty list nothing is chosen.
    const chosen = listed.find(({ name }) => name === last) ?? listed[0];
    for (const server of listed) {
      const row = clone(svrNode);
      row.data = server;
      row.getChild('txtName', Label)!.string = server.name;
      // Compares the objects, not the names, so two servers of the same name are not both checked.
      row.getComponent(Toggle)!.setChecked(server === chosen, false);
      row.active = true;
      row.parent = svrList;
    }
    svrList.getComponent(Layout)?.updateLayout();

    if (host.storage.get('autoEnter') !== 'true') return;
    // Cleared before entering, so the flag works once and a failed attempt does not repeat itself
    // at the next start.
    host.storage.set('autoEnter', 'false');
    this.onEnterGame();
  }

  onEnterGame(): void {
    const { btnLogin, txtAccount, svrList } = this.#ui;
    const account = txtAccount.string.trim();
    const chosen = svrList.children.find((row) => row.getComponent(Toggle)?.isChecked);
    const server = chosen?.data as TestServer | undefined;
    // The account is checked first. A server is demanded only when no address is set yet.
    const missing = !account ? '账号不能为空' : !PlatformManager.ip && !server ? '请选择服务器' : '';
    if (missing) {
      this.showError(missing);
      return;
    }
    // Locked while the game loads, so a second press cannot start it twice; the failure callback
    // unlocks it.
    btnLogin.interactable = false;
    PlatformManager.accountId = account;
    host.storage.set('lastAccount', account);
    if (!PlatformManager.ip && server) {
      PlatformManager.ip = server.ip;
      PlatformManager.serverId = server.id;
      host.storage.set('lastSvrName', server.name);
      MyLog.log('test server', server.id, server.name);
    }
    enterGame(() => {
      btnLogin.interactable = true;
      this.showError('加载失败，请重试');
    });
  }

  showError(text: string): void {
    const { lbError } = this.#ui;
    lbError.string = text;
    lbError.node.active = true;
    this.scheduleOnce(this.#hideError, 3);
  }

  /**
   * An arrow function keeps `this` when the scheduler calls it.
   */
  readonly #hideError = (): void => {
    this.#ui.lbError.node.active = false;
  };
}
