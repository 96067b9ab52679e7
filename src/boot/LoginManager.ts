import { NodeActionConst } from '../data/const/milestones';
import type { Values } from '../data/const/values';
import { DialogName } from '../data/DialogName';
import { GlobalConfig } from '../data/player/GlobalConfig';
import type { Node } from '../engine';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { Singleton } from '../kit/Singleton';
import { TimeManager } from '../kit/TimeManager';
import { CloseReason, NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { LayerManager } from '../ui/LayerManager';

export const LOGIN_RESULT = { Error: 1, NO_ROLE: 2, HAS_ROLE: 3 } as const;
export type LOGIN_RESULT = Values<typeof LOGIN_RESULT>;

/** Seconds that the server may take for a step. */
const PATIENCE = 30;

/** Result codes of the login check that have a text of their own. */
const refusals: Readonly<Record<number, string>> = {
  [-4]: '登录验证失败，请重新登录',
  [-8]: '以便更好的游戏体验，您需要更新到最新版本',
};

/** The steps from a game server's address to a character in the game. Whoever logs in says what follows each. */
export class LoginManager extends Singleton {
  static get instance(): LoginManager {
    return LoginManager.getInstance();
  }

  /** The next use begins anew. */
  static destroy(): void {
    LoginManager.destroyInstance();
  }

  onConnected: ((open: boolean) => void) | null = null;
  onInitLoginCallBack: ((result: LOGIN_RESULT, message: string) => void) | null = null;
  enterGameCallBack: (() => void) | null = null;
  /** Hidden while the player creates a role; the login ends with it. */
  eventNode: Node | null = null;
  #timer = 0;

  override destroy(): void {
    TimeManager.clearTimer(this.#timer);
  }

  init(node: Node): void {
    this.eventNode = node;
    const events = EventProxy.create(node);
    events.addEvent(EventType.SOCKET_CONNECT, () => this.onConnected?.(true));
    events.addEvent(EventType.SOCKET_CONNECT_ERROR, () => {
      TimeManager.clearTimer(this.#timer);
      this.onConnected?.(false);
    });
    events.addEvent(EventType.LOGIN_CHECK_RESP, this.#onChecked, this);
    events.addEvent(EventType.LOGIN_INIT_RESP, () => TimeManager.clearTimer(this.#timer));
    events.addEvent(EventType.ENTER_GAME, () => {
      TimeManager.clearTimer(this.#timer);
      this.enterGameCallBack?.();
    });
    events.addEvent(EventType.OPEN_DIALOG, (name: string) => {
      if (name === DialogName.CreateRoleDlg) node.active = false;
    });
    events.addEvent(EventType.CLOSE_DIALOG, (name: string) => {
      if (name !== DialogName.CreateRoleDlg) return;
      node.active = true;
      this.onInitLoginCallBack?.(LOGIN_RESULT.HAS_ROLE, '');
    });
  }

  /** A connection that is open already is used; the caller hears of it a moment later all the same. */
  connect(address: string): void {
    if (NetClient.socketIsConnect()) {
      TimeManager.doOnce(() => this.onConnected?.(true), 0);
      return;
    }
    PlatformManager.sendActionNode(NodeActionConst.conSocket);
    NetClient.getInstance().connect(address);
  }

  /** Asks the server to check the account. */
  loginPreCheck(): void {
    PlatformManager.sendActionNode(NodeActionConst.CheckLogin);
    NetClient.getInstance().loginCheckReq();
    this.#awaitAnswer();
  }

  /** Enters the game with the chosen role. */
  login(): void {
    PlatformManager.sendActionNode(NodeActionConst.StartLogin);
    NetClient.sendMsg(MsgId.C2S_2, { strValue: GlobalConfig.selectedRoleId });
    this.#awaitAnswer();
  }

  /** A server that stays silent counts as one that cannot be reached. */
  #awaitAnswer(): void {
    TimeManager.clearTimer(this.#timer);
    this.#timer = TimeManager.doOnce(
      () => NetClient.getInstance().onSocketConnectClosed(CloseReason.timeOut),
      PATIENCE,
    );
  }

  #onChecked(code: number, roles: readonly { readonly strValue2: string }[] | null): void {
    TimeManager.clearTimer(this.#timer);
    GlobalConfig.isFirstLogin = false;
    GlobalConfig.selectedRoleId = '';
    if (code !== 0) {
      PlatformManager.sendActionNode(NodeActionConst.CheckLoginFailed + LOGIN_RESULT.Error);
      this.onInitLoginCallBack?.(LOGIN_RESULT.Error, refusals[code] ?? '登录失败');
    } else if (!roles?.length) {
      PlatformManager.sendActionNode(NodeActionConst.ShowCreateRole);
      // It may be open and have asked itself, with what the player has chosen.
      const { CreateRoleDlg } = DialogName;
      if (!LayerManager.instance.isOpened(CreateRoleDlg)) LayerManager.instance.showDlg(CreateRoleDlg);
      this.onInitLoginCallBack?.(LOGIN_RESULT.NO_ROLE, '');
    } else {
      GlobalConfig.selectedRoleId = roles[0]!.strValue2;
      this.onInitLoginCallBack?.(LOGIN_RESULT.HAS_ROLE, '');
    }
  }
}
