/*
 * Lets a new player choose job, gender and name, and keeps asking the server until a character
 * exists. Opening draws a gender and a name by chance and starts a countdown, which ends in the
 * same onCreateRole as the button; a touch or the need for an invitation keeps it from running.
 * Each attempt locks the button and gives the server five seconds. If they pass in silence,
 * #isUnanswered makes the next press ask for the account's characters first, so that one whose
 * answer was lost is not made twice. Success stores the role's id in GlobalConfig and closes the
 * window.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { NodeActionConst } from '../../data/const/milestones';
import { RETRY } from '../../data/files/DownLoadManager';
import { gameRelogin } from '../../data/GameUtils.session';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { LanguageConst } from '../../data/text/LanguageConst';
import {
  assets,
  Button,
  BytesAsset,
  EditBox,
  host,
  isValid,
  Node,
  Sprite,
  Toggle,
  tween,
} from '../../engine';
import { EventProxy } from '../../kit/EventProxy';
import { EventType } from '../../kit/EventType';
import { MyUtils } from '../../kit/MyUtils';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { CloseReason, NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { edition } from '../../platform/edition';
import { PLATFORM } from '../../platform/PLATFORM';
import { PlatformManager } from '../../platform/PlatformManager';
import { BaseDialog } from '../../ui/BaseDialog';
import { PopManager } from '../../ui/pop/PopManager';
import { TimerComp } from '../../ui/TimerComp';
import { ErrorTips } from '../zone/ErrorTips';
import { type NamePools, randomName, readPools } from './randomNames';

/**
 * The other gender is 0. The number goes to the server as it is and also picks the figure: 1 is
 * img1, 0 is img0.
 */
const MALE = 1;
/** Days after its opening from which a server asks new players who has invited them. */
const OPEN_FOR_ALL = 7;
/** Seconds after which the player may try again although the server has not answered. */
const PATIENCE = 5;

/**
 * By the code in the server's reply; a code without a text here is shown as 'Error'.
 */
const refusals: Readonly<Record<number, string>> = {
  [-2]: '角色名称重复，请重新输入名称',
  [-3]: '角色名称含有敏感字符',
  [-4]: '邀请码不正确，请检查',
};

/** The one in front, and the one who steps back. */
const chosen = { scale: 1, opacity: 255 };
const other = { scale: 0.84, opacity: 150 };
/** What the figures take, and what they leave free of the screen. */
const STAGE = { width: 880, height: 620 };
const AROUND = { width: 580, height: 225 };

/** Creates a new player's character. It stays until there is one. */
export class CreateRoleDlg extends BaseDialog {
  override canEsc = false;
  override click2Top = false;
  /** The file with the words for random names. */
  userNameData = '';

  curGender = MALE;
  /**
   * 0 for the first toggle, 1 for the second; sent to the server and part of the pictures' names.
   */
  curJob = 0;
  /** An invitation is asked for. */
  canCheckCode = false;
  /** Milliseconds until the role is created without the player's doing. */
  autoCreateTime = 10_000;
  /**
   * Family and given names to be put together; playerName2 has whole names. Both are empty until
   * the file is read, and randomName gives an empty string until then.
   */
  playerName1: NamePools = new Map();
  playerName2: NamePools = new Map();
  /** The server may have created a character and not said so. */
  #isUnanswered = false;

  readonly #ui = this.refs({
    jobToggle: Node,
    'jobToggle/Toggle1': Toggle,
    'jobToggle/Toggle2': Toggle,
    'sexGroup/Toggle1': Toggle,
    'sexGroup/Toggle2': Toggle,
    inputName: EditBox,
    inputCode: EditBox,
    txt_time: TimerComp,
    btnStart: Button,
    nodeCode: Node,
    stage: Node,
    img0: Sprite,
    img1: Sprite,
    imgJob: Sprite,
    errorTipsNode: ErrorTips,
  });

  /**
   * Set by the first touch and not taken back, so that refreshTime, which the choices call too,
   * does not start the countdown again.
   */
  #isChoosing = false;

  override onLoad(): void {
    super.onLoad();
    const events = EventProxy.create(this.node);
    events.addEvent(EventType.SOCKET_CONNECT_ERROR, this.#lost, this);
    events.addEvent(EventType.LOGIN_CHECK_RESP, this.#onRoles, this);
    this.#ui.stage.parent!.on('size-changed', this.#place, this);
    // Listens in the capture phase, so touches on the toggles and boxes inside count too, and
    // #isChoosing is set before their own handlers call refreshTime.
    this.node.on('touchstart', this.onTouch, this, true);
    this.#ui.txt_time.init(LanguageConst.createRole_timestr, '', TimeDisplay.Display_9, null, () => {
      // onCreateRole sends nothing without a name, so an emptied box gets a random one first.
      if (!this.#hasName) this.#ui.inputName.string = this.randomName();
      this.onCreateRole();
    });
    this.#loadNames();
  }

  #loadNames(): void {
    assets.load(this.userNameData, BytesAsset, (_error, archive) => {
      if (!archive) this.scheduleOnce(() => this.#loadNames(), RETRY);
      ConfigManager.loadNameZip(archive, () => {
        // The window may have been closed while the words were being read.
        if (!isValid(this)) return;
        this.playerName1 = readPools(DataFileName.UserName1Data);
        this.playerName2 = readPools(DataFileName.UserName2Data);
        // refresh may have run before the words were there and left the box empty. A name that the
        // player has typed meanwhile stays.
        if (!this.#ui.inputName.string) this.#ui.inputName.string = this.randomName();
      });
    });
  }

  override refresh(): void {
    const isTenvar = PlatformManager.isKavoRenGame();
    this.curGender = MyUtils.randomNum(0, 1);
    // This game has job 0 alone, so the toggles for the job are hidden below.
    this.curJob = isTenvar ? 0 : MyUtils.randomNum(0, 1);
    this.#ui.inputName.string = this.randomName();
    this.#ui[this.curGender === MALE ? 'sexGroup/Toggle1' : 'sexGroup/Toggle2'].setChecked(true, false);
    this.#ui[this.curJob === 0 ? 'jobToggle/Toggle1' : 'jobToggle/Toggle2'].setChecked(true, false);
    this.#ui.jobToggle.active = !isTenvar;

    const { pid, platformReview } = PlatformManager;
    // A day count of 7 does not ask yet, 8 does, except on eyss.
    this.canCheckCode = SvrTimeUtils.getOpenServerDay() > OPEN_FOR_ALL && pid !== PLATFORM.eyss;
    // Where the code is known it is filled in and its box stays hidden; #create still sends it if
    // canCheckCode holds.
    const knowsCode = (this.canCheckCode && platformReview) || host.platform.debug || pid === PLATFORM.gowu;
    if (knowsCode) this.#ui.inputCode.string = edition.invitationCode;
    this.#ui.nodeCode.active = this.canCheckCode && !knowsCode;

    // Comes after canCheckCode is set, because that decides whether the countdown runs.
    this.refreshTime();
    this.refreshRole();
  }

  // ---- what the player chooses ----

  onSelectJob(): void {
    this.curJob = this.#ui['jobToggle/Toggle1'].isChecked ? 0 : 1;
    this.refreshRole();
    this.refreshTime();
  }

  onSelectGender(): void {
    this.curGender = this.#ui['sexGroup/Toggle1'].isChecked ? MALE : 0;
    // The words depend on the gender, so a new name is drawn; it replaces a typed one as well.
    this.refreshRole();
    this.onRandomName();
  }

  onRandomName(): void {
    this.#ui.inputName.string = this.randomName();
    this.refreshTime();
  }

  randomName(): string {
    return randomName(this.curGender, this.playerName1, this.playerName2);
  }

  refreshRole(): void {
    const { imgJob, img0, img1 } = this.#ui;
    const job = PlatformManager.isKavoRenGame() ? 'tenvar_desc0' : `desc${this.curJob}`;
    imgJob.frame = `createRole/createRole_${job}`;
    // The place in this array is the gender, so img0 and img1 must keep their order.
    [img0, img1].forEach((figure, sex) => {
      const isChosen = sex === this.curGender;
      figure.frame = `createRole/createRole_role${this.curJob}_${sex}`;
      tween(figure.node)
        .to(0.18, isChosen ? chosen : other, 'sineOut')
        .start();
      // Last among its siblings, and so drawn over the other figure.
      if (isChosen) figure.node.setSiblingIndex(Number.POSITIVE_INFINITY);
    });
  }

  #place(): void {
    const { stage } = this.#ui;
    const { width, height } = stage.parent!;
    // The smaller ratio wins, so that the figures fit both ways. In a parent of 1920 by 910 these
    // are 1340 / 880 = 1.52 and 685 / 620 = 1.10, so the scale is 1.10.
    stage.scale = Math.min((width - AROUND.width) / STAGE.width, (height - AROUND.height) / STAGE.height);
  }

  // ---- the time until it happens by itself ----

  refreshTime(): void {
    const { txt_time: timer } = this.#ui;
    const runs = !this.canCheckCode && !this.#isChoosing;
    timer.node.active = runs;
    // Starts from the full ten seconds, whatever was left before.
    if (runs) timer.startTimer(this.autoCreateTime);
  }

  /** Whoever chooses takes his time. */
  onTouch(): void {
    this.#isChoosing = true;
    this.#ui.txt_time.stop();
    this.#ui.txt_time.node.active = false;
  }

  // ---- creation ----

  get #hasName(): boolean {
    return this.#ui.inputName.string.trim() !== '';
  }

  onCreateRole(): void {
    const { txt_time, btnStart } = this.#ui;
    // A second press must not make a second character.
    if (!btnStart.interactable) return;
    // Checked before the button is locked, so that the player can type a name and press again.
    if (!this.#hasName) {
      this.#ui.errorTipsNode.show('请输入角色名');
      return;
    }
    txt_time.stop();
    btnStart.interactable = false;
    // #offer takes this back when the reply comes in time.
    this.scheduleOnce(this.#giveUp, PATIENCE);
    PlatformManager.sendActionNode(NodeActionConst.ClickCreateRole);
    // Perhaps only the answer was lost: then the name is taken, by the player's own character.
    if (this.#isUnanswered) NetClient.getInstance().loginCheckReq();
    else this.#create();
  }

  #create(): void {
    const { inputName, inputCode } = this.#ui;
    const role = {
      strValue: inputName.string.trim(),
      intValue: this.curJob,
      intValue2: this.curGender,
      strValue2: this.canCheckCode ? inputCode.string.trim() : '',
    };
    NetClient.sendMsgCallBack(MsgId.C2S_13, role, (reply, code) => {
      if (!isValid(this)) return;
      // Comes first, so that after a refusal the button works again and #giveUp no longer strikes.
      this.#offer(false);
      if (code === 0 && reply) this.#enterAs(reply.strValue);
      else this.#ui.errorTipsNode.show(refusals[code] ?? 'Error');
    });
  }

  /** The account's characters, asked for again. */
  #onRoles(code: number, roles: readonly { readonly strValue2: string }[] | null): void {
    // The list matters only after an unanswered attempt. On an error code #isUnanswered stays set,
    // so #giveUp, still running, will treat the connection as lost.
    if (!this.#isUnanswered || code !== 0) return;
    // Cleared before #create, so that silence after the new request counts as a first one again.
    this.#isUnanswered = false;
    if (roles?.length) this.#enterAs(roles[0]!.strValue2);
    else this.#create();
  }

  /**
   * Both ways to a character end here, the reply to its creation and the list after a silent
   * attempt, so either counts as a first login.
   */
  #enterAs(roleId: string): void {
    GlobalConfig.isFirstLogin = true;
    GlobalConfig.selectedRoleId = roleId;
    this.onClickCloseBtn();
  }

  /** A server that is silent a second time counts as lost. */
  readonly #giveUp = (): void => {
    if (this.#isUnanswered) NetClient.getInstance().onSocketConnectClosed(CloseReason.timeOut);
    else {
      this.#offer(true);
      this.#ui.errorTipsNode.show('服务器没有回应，请重试');
    }
  };

  /**
   * Ends an attempt and frees the button; isUnanswered decides whether the next press checks for
   * characters or creates one at once.
   */
  #offer(isUnanswered: boolean): void {
    // The timer is found by its function, which is why #giveUp is a field with one fixed arrow
    // function.
    this.unschedule(this.#giveUp);
    this.#isUnanswered = isUnanswered;
    this.#ui.btnStart.interactable = true;
  }

  #lost(): void {
    const { inputName, inputCode, txt_time } = this.#ui;
    for (const box of [inputName, inputCode]) box.blur();
    // Otherwise the countdown could still try to create a character without a connection.
    txt_time.stop();
    const options = { buttonNum: 1, okStr: '重试' };
    PopManager.showTopPopupView('您已断开链接，请重新连接', () => gameRelogin(), null, options);
  }
}
