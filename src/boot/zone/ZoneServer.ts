/*
 * Runs the screen between start and game: it logs in, shows the server that the gateway names,
 * lets the player pick another and opens the connection. Gateway questions go through `#ask`,
 * which holds the cover up and drops answers that come after the view is gone. An answer with a
 * server lands in `servers` and becomes `curSelectedSvr`, which `_enterGame` needs before it can
 * connect. The result of connecting comes back through `onSocketConnected`, which either starts
 * the game or gives the screen back to the player.
 */
import { DownLoadUtils } from '../../data/files/DownLoadUtils';
import { LoaderManager } from '../../data/files/LoaderManager';
import { AudioSource, host, isValid, Label, Node, type PointerInput, Sprite, Toggle } from '../../engine';
import { MyLog } from '../../kit/MyLog';
import { rooms } from '../../kit/rooms';
import { HttpUtils } from '../../net/HttpUtils';
import { NetClient } from '../../net/NetClient';
import { HotUpdate } from '../../platform/HotUpdate';
import { hostLogin } from '../../platform/launch';
import { PLATFORM } from '../../platform/PLATFORM';
import { PlatformManager } from '../../platform/PlatformManager';
import { page } from '../../platform/page';
import { escapeValue } from '../../platform/webAddress';
import { BaseView } from '../../ui/BaseView';
import { MyRichText } from '../../ui/MyRichText';
import { enterGame } from '../enterGame';
import { LoginManager } from '../LoginManager';
import { type ConfirmOptions, ConfirmView } from './ConfirmView';
import { ErrorTips } from './ErrorTips';
import {
  dataVersion,
  numberedName,
  readNotices,
  readServer,
  type ServerList,
  type ServerRecord,
  ServerStatus,
} from './gateway';
import { followClick, watchUpdates } from './miniGame';
import { NoticeView } from './NoticeView';
import { ServerChoice } from './ServerChoice';
import { type DocumentKind, StatementView } from './StatementView';

/** In place of a server's number: the login, which names the last one. */
const LOGIN = -1;
const FAILED = '获取服务器信息失败，请稍后再试';
/** After a failure the player may try again in 3 seconds. */
const RETRY: ConfirmOptions = { delayTime: 3, btn2Name: '重试' };

/** Results of the gateway with which it is over. */
const refusals: Readonly<Record<number, string>> = {
  1: '账号被冻结，请联系客服',
  2: '验证失败， 请重新登录',
  22: '游戏服务器繁忙',
};

/**
 * Weihu and New have a look of their own; another status falls back to OPEN.
 */
const looks: Readonly<Record<number, readonly [dot: string, color: string]>> = {
  [ServerStatus.Weihu]: ['zonesvr_dot0', '#c0c0c0'],
  [ServerStatus.New]: ['zonesvr_dot1', '#00ff00'],
};
const OPEN = ['zonesvr_dot', '#ff0000'] as const;

/**
 * Code 0 means success. A result may come with other codes too, and then carries a message rather
 * than a usable server.
 */
interface Reply<Result> {
  readonly code: number;
  readonly message?: string;
  readonly result?: Result;
}

/** Logs in at the operator's gateway and lets the player choose a server. The connection stays open for the game. */
export class ZoneServer extends BaseView {
  /**
   * Null until the list has been opened once. From then on its names come before those in
   * `servers`.
   */
  allServers: ServerList | null = null;
  /** What was last heard of each server, by its number. */
  readonly servers = new Map<number, ServerRecord>();
  /**
   * Null until a server has been shown. `_enterGame` takes null as a sign that the login has to be
   * repeated.
   */
  curSelectedSvr: ServerRecord | null = null;
  /** How often this player has entered the game from here. */
  loginCount = 0;
  /** The next answer leads straight into the game. */
  isAutoEnter = false;
  /**
   * True from the moment the connection stands until loading the game fails.
   */
  #isLeaving = false;
  /** How much is waited for: the cover goes with the last answer. */
  #underWay = 0;

  readonly #ui = this.refs({
    'scenery/bg': Sprite,
    selectedServerNode: ServerChoice,
    noticeNode: NoticeView,
    alertNode: ConfirmView,
    statementNode: StatementView,
    errorTipsNode: ErrorTips,
    loadingNode: Node,
    'lastServer/imgStatus': Sprite,
    'lastServer/name': Label,
    yinsiNode: Node,
    agreeToggle: Toggle,
    statement: MyRichText,
    gameVer: Label,
    txtBanHao: Label,
    alertYear: Node,
    'topRightNode/btnNotice': Node,
    'topRightNode/btnFix': Node,
  });

  /**
   * The order matters: the platform is read from the address first, because the background and the
   * agreement depend on it. The login comes last, since its answer may enter the game at once and
   * needs `isAutoEnter`, the agreement and the connection's callback in place.
   */
  override onLoad(): void {
    super.onLoad();
    MyLog.log('server choice');
    const audio = this.getComponent(AudioSource);
    if (audio) rooms.sound.setAudioComp(audio);
    const { native, miniGame } = host.platform;
    if (!native) PlatformManager.initByUrl();
    LoaderManager.init();
    LoginManager.instance.init(this.node);
    LoginManager.instance.onConnected = (open) => this.onSocketConnected(open);
    if (PlatformManager.isQQgame()) host.call('sendCData', 'show', 0);

    const { selectedServerNode, statement, alertYear, txtBanHao, gameVer } = this.#ui;
    // Asked at the time of drawing, so the panel gets the names of the list loaded last.
    selectedServerNode.nameOf = (index) => this._getSverNameByIndex(index);
    statement.setClickCb(this, ['_onRichClick']);
    this.#ui['topRightNode/btnFix'].active = native;
    if (!native) this.#loadBackground();
    PlatformManager.setBanHaoInfo(txtBanHao);
    gameVer.string = native ? PlatformManager.version : PlatformManager.testVer;
    this.#prepareAgreement();
    if (miniGame) watchUpdates();
    alertYear.active = miniGame !== 'bytedance';
    this.#logIn();
  }

  override onDestroy(): void {
    LoginManager.destroy();
    super.onDestroy();
  }

  #loadBackground(): void {
    const file = PlatformManager.pid === PLATFORM.gowu ? 'zonesvrBg_gowu' : 'zonesvrBg1';
    this.loadRemoteImg(DownLoadUtils.getImgUrl(`bg/${file}`, 'jpg'), this.#ui['scenery/bg']);
  }

  #prepareAgreement(): void {
    const { yinsiNode, agreeToggle } = this.#ui;
    const { pid } = PlatformManager;
    yinsiNode.active = pid !== PLATFORM.gowu && pid !== PLATFORM.xmxcx;
    this.loginCount = Number(host.storage.get('loginCount')) || 0;
    if (yinsiNode.active) agreeToggle.setChecked(host.storage.get('agreeLoginXieyi') === 'true', false);

    const inHall = PlatformManager.isQQgame() && page.sendCData !== undefined;
    // No automatic entry in this case, whatever is stored: the player has to tick the box.
    if (inHall && PlatformManager.platformReview) agreeToggle.isChecked = false;
    else if (inHall || PlatformManager.isQQzone()) {
      const returns = host.storage.get('autoEnter') === 'true';
      // Good for one return; the next start finds 'false'.
      if (returns) host.storage.set('autoEnter', 'false');
      this.isAutoEnter = returns || this.loginCount === 0;
      // With no stored return, a count of 0 gives a ticked box and automatic entry, 1 an empty
      // box, and 5 a ticked box that still waits for the button.
      agreeToggle.isChecked = returns || this.loginCount !== 1;
    }
  }

  // ---- what the gateway knows ----

  /** First at the host, where that has a login of its own. */
  #logIn(): void {
    // The host may take its time, and by then the scene may be gone.
    hostLogin(() => isValid(this) && this._getServerInfo(LOGIN));
  }

  /** Asks for a server, or logs in. What is known of an open server is not asked again. */
  _getServerInfo(index: number): void {
    const known = this.servers.get(index);
    if (known && known.status !== ServerStatus.Weihu) {
      this._showLastSvrInfo(index);
      return;
    }
    // The version is put in by a function because `replace` gives `$` a special meaning in a plain
    // replacement text.
    const address =
      index === LOGIN
        ? PlatformManager.getLoginUrl().replace('{ver}', () => escapeValue(page.version ?? ''))
        : PlatformManager.getQuerySvrStatusUrl() + index;
    this.#ask<Reply<ServerRecord>>(address, (reply) => {
      const { code } = reply ?? {};
      const result = reply?.result && readServer(reply.result);
      // What comes with a refusal has no address.
      if (code === 0 && result) this.servers.set(Number(result.index), result);
      // Without a reply the code counts as 0, which is no refusal, so the case falls through to
      // the last branch and can be retried.
      const refusal = refusals[code ?? 0];
      // No action is passed, so the alert merely closes. `curSelectedSvr` stays as it was, and
      // after a refused first login btnEnter logs in again.
      if (refusal) this._showConfirmView(refusal);
      else if (code === 0 && result) this.#welcome(result, index === LOGIN);
      else this._showConfirmView(result?.message || FAILED, () => this._getServerInfo(index), null, RETRY);
    });
  }

  /**
   * Takes over what the answer carries and leaves the old value where a field is empty. This comes
   * before the last step, which may enter the game with these values.
   */
  #welcome(server: ServerRecord, isLogin: boolean): void {
    const { index, code, accountId, clientExt, clientExt2, clientExt3, serverTime, nver } = server;
    if (code) PlatformManager.token = code;
    if (accountId) PlatformManager.accountId = accountId;
    if (clientExt) PlatformManager.bunderVer = dataVersion(clientExt) ?? PlatformManager.bunderVer;
    followClick(clientExt2, serverTime);
    // '1' switches it on and another text off, while a missing field keeps what was known before.
    if (clientExt3) PlatformManager.platformReview = clientExt3 === '1';
    const hidesNotice = !!clientExt3 && PlatformManager.platformReview && host.platform.miniGame === 'wechat';
    this.#ui['topRightNode/btnNotice'].active = !hidesNotice;

    // The player may have chosen another one while the host logged in.
    if (!isLogin || !this.curSelectedSvr) this._showLastSvrInfo(Number(index));
    if (this.isAutoEnter) {
      // Cleared before entering, so that if the connection fails, choosing another server does not
      // enter by itself.
      this.isAutoEnter = false;
      this._enterGame();
    } else if (isLogin && Number(nver) > 0 && !PlatformManager.platformReview) {
      this._showNoticeView(false, Number(nver));
    }
  }

  /** Under the cover that takes all presses until there is an answer. */
  #ask<Answer>(
    address: string,
    answered: (answer: Answer | undefined) => void,
    respType?: 'json' | 'text',
  ): void {
    // Not every platform has a gateway.
    if (!address) {
      // Answered at once and without the cover, so that callers treat it like a request that
      // failed.
      answered(undefined);
      return;
    }
    this.#busy(true);
    // Success is judged by the answer alone: a failed request hands over none, and the callers
    // check for that.
    const done = (_ok: boolean, answer?: Answer) => {
      if (!isValid(this)) return;
      this.#busy(false);
      answered(answer);
    };
    HttpUtils.requestByGet(address, done, { respType });
  }

  #busy(on: boolean): void {
    // A count and not a flag, because requests overlap: with two under way, the first answer
    // leaves 1 and the cover stays. Each call with true therefore needs exactly one with false,
    // unless the scene is left.
    this.#underWay += on ? 1 : -1;
    this.#ui.loadingNode.active = this.#underWay > 0;
  }

  // ---- the chosen server, and all others ----

  _showLastSvrInfo(index: number): void {
    // The server must already be in the map. Both callers see to that, one by finding it there and
    // the other by having just stored it.
    const server = this.servers.get(index)!;
    this.curSelectedSvr = server;
    const name = this.#ui['lastServer/name'];
    name.string = this._getSverNameByIndex(index);
    if (server.status === undefined) return;
    const [dot, color] = looks[server.status] ?? OPEN;
    this.#ui['lastServer/imgStatus'].frame = `zoneServer/${dot}`;
    name.color = color;
  }

  _getSverNameByIndex(index: number): string {
    // An empty name counts as none. The last resort is made from the number, as 7服 for 7.
    return (
      this.allServers?.serverNames?.[index] || this.servers.get(index)?.name || numberedName(Number(index))
    );
  }

  _showServerList(): void {
    const panel = this.#ui.selectedServerNode;
    // A second press while the list is open or loading asks nothing.
    if (panel.node.active) return;
    panel.show(null);
    this.#ask<Reply<ServerList>>(PlatformManager.getSvrUrl(), (reply) => {
      if (!reply) {
        const again = () => {
          // Hidden first, since `_showServerList` does nothing while the panel is open.
          panel.hide();
          this._showServerList();
        };
        this._showConfirmView('获取服务器列表失败', again, null, RETRY);
      } else if (reply.code === 0) {
        // Stored before the panel is filled, because the rows get their names through `nameOf`,
        // which looks here.
        this.allServers = reply.result ?? null;
        if (reply.result) panel.show(reply.result);
        else panel.hide();
      } else if (reply.message) this._showErrorTxt(reply.message);
    });
  }

  // ---- notices, questions, documents ----

  /** Once for each version, unless the player asks for it. */
  _showNoticeView(forced: boolean, version = 0): void {
    // Nothing stored reads as 0, and the login passes versions above 0, so a first notice is
    // shown.
    if (!forced && version === Number(host.storage.get('notice_ver'))) return;
    const show = (text: string | undefined) => {
      // What did not come is shown the next time.
      if (!forced && text !== undefined) host.storage.set('notice_ver', String(version));
      this.#ui.noticeNode.show(readNotices(text));
    };
    // The notice is plain text and not a reply with a code, so it must not be parsed as JSON.
    this.#ask(PlatformManager.getNoticeUrl(), show, 'text');
  }

  _showConfirmView(
    text: string,
    ok: (() => void) | null = null,
    cancel: (() => void) | null = null,
    options?: ConfirmOptions,
  ): void {
    this.#ui.alertNode.show(text, ok, cancel, options);
  }

  _showErrorTxt(text: string): void {
    this.#ui.errorTipsNode.show(text);
  }

  _showYinsiView(kind: DocumentKind): void {
    this.#ui.statementNode.show(kind);
  }

  /**
   * The kind comes from the link in the markup and has to be one of the keys '0', '1' or '2',
   * since the view looks the document up by it without a check.
   */
  _onRichClick(_event: unknown, kind: string): void {
    this._showYinsiView(kind as DocumentKind);
  }

  agreeToggleEvent({ isChecked }: Toggle): void {
    host.storage.set('agreeLoginXieyi', String(isChecked));
  }

  #showAge(): void {
    if (PlatformManager.pid === PLATFORM.xmxcx) {
      this._showConfirmView(PlatformManager.getAgeTips(), null, null, { height: 450 });
    } else this._showYinsiView('2');
  }

  // ---- into the game ----

  _enterGame(): void {
    const { yinsiNode, agreeToggle } = this.#ui;
    // Where the agreement is hidden, as on gowu and xmxcx, the toggle is not asked.
    if (yinsiNode.active && !agreeToggle.isChecked) {
      if (PlatformManager.isQQgame()) {
        const agree = () => {
          agreeToggle.isChecked = true;
          // Starts over with the box ticked, so this time the check lets the player through.
          this._enterGame();
        };
        const names = { btn1Name: '不同意', btn2Name: '同意' };
        this._showConfirmView('请阅读并同意用户协议和隐私政策后登录', agree, null, names);
      } else this._showErrorTxt('为了更好的保障您的权益，请您详细阅读并同意');
      return;
    }
    const server = this.curSelectedSvr;
    if (!server) {
      // The login was refused, or did not get through.
      this.#logIn();
      return;
    }
    const index = Number(server.index);
    const name = this._getSverNameByIndex(index);
    MyLog.log('server', index, name);
    // Taken off again in `onSocketConnected` if something fails. On success it stays up until the
    // next scene, so nothing can be pressed in between.
    this.#busy(true);
    Object.assign(PlatformManager, {
      ip: server.ip,
      serverId: String(server.id),
      serverIndex: index,
      serverName: name,
    });
    // Counted when the player sets out, so a connection that fails counts as well.
    host.storage.set('loginCount', String(++this.loginCount));
    // Nobody waits for this answer: the game is entered even if the gateway could not note the
    // choice.
    HttpUtils.requestByGet(PlatformManager.getSaveSvrUrl() + index);
    LoginManager.instance.connect(server.ip);
  }

  onSocketConnected(open: boolean): void {
    // What happens to the connection now is the next scene's business.
    if (this.#isLeaving) return;
    // Gives back what `_enterGame` took, so that the player can press the button again.
    const failed = (text: string) => {
      this.#isLeaving = false;
      this.#busy(false);
      this._showErrorTxt(text);
    };
    if (!open) {
      failed('链接服务器失败');
      return;
    }
    // Set before the game loads, so that losing the connection meanwhile is not reported here as a
    // failed try.
    this.#isLeaving = true;
    enterGame(() => {
      // The player may choose another server now.
      NetClient.destroyInstance();
      if (isValid(this)) failed('加载失败，请重试');
    });
  }

  /**
   * Repairs nothing by itself: HotUpdate is called when the player confirms.
   */
  fixGame(): void {
    const question = '确定需要修复游戏吗？修复后游戏可能需要重新进行版本更新';
    this._showConfirmView(question, () => HotUpdate.repair(), null, { showBtn1: true });
  }

  /** By the name of the button. */
  readonly #actions: Readonly<Record<string, (button: Node) => void>> = {
    btnEnter: () => this._enterGame(),
    lastServer: () => {
      // In a mini game with platformReview on, the player stays with the server that the login
      // named.
      if (PlatformManager.platformReview && host.platform.miniGame) {
        this._showErrorTxt('没有更多服务器可选择！');
      } else this._showServerList();
    },
    btnFix: () => this.fixGame(),
    btnNotice: () => this._showNoticeView(true),
    svrBtnClose: () => this.#ui.selectedServerNode.hide(),
    noticeBtnOk: () => this.#ui.noticeNode.hide(),
    noticeBtnClose: () => this.#ui.noticeNode.hide(),
    // The row's data is the server's number. A known open server is shown at once, another is
    // asked for first.
    svrItem: ({ data }) => {
      this.#ui.selectedServerNode.hide();
      this._getServerInfo(data as number);
    },
    btnOk: () => this.#ui.alertNode.answer(true),
    btnCancel: () => this.#ui.alertNode.answer(false),
    // Hiding the node is enough: a download still running sees that the node is inactive and drops
    // its text.
    statementBtnClose: () => (this.#ui.statementNode.node.active = false),
    tips16: () => this.#showAge(),
  };

  onClick({ target }: PointerInput): void {
    // A press on a node whose name is not in the table does nothing. Renaming a button in the
    // scene therefore silently cuts it off from its action.
    this.#actions[target.name]?.(target);
  }
}
