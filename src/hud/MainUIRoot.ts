import { ShortcutBtnType } from '../data/const/messages';
import { NodeActionConst } from '../data/const/milestones';
import { DialogName } from '../data/DialogName';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import type { SkillRecord } from '../data/player/records';
import { clone, Label, Node, Sprite, stopTweens, tween } from '../engine';
import { HBManager } from '../items/HBManager';
import { DateUtils } from '../kit/DateUtils';
import { EventCenter } from '../kit/EventCenter';
import { type Bubble, EventType, type Payload } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { PlatformManager } from '../platform/PlatformManager';
import { SkillControl } from '../skills/SkillControl';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { DangderDlg } from './DangderDlg';
import { flyToBag } from './flights';

/** Where the flying red packet rests, unseen. */
const REST = { x: 763.921, y: -286.708 };
/** What can be claimed for one piece of equipment, of the first kind: the red packet has a mark for it. */
const [SINGLE_PIECES, FIRST_KIND] = [0, 1];
/** From one bubble of the row to the next. */
const BUBBLE = 56;

/** Skills that the player has only for a while take the place of all others; the lowest becomes the ordinary blow. */
function lockSkills(skills: readonly SkillRecord[]): void {
  const ids = skills.map(({ id }) => Number(String(id).slice(0, -3)));
  SkillControl.skillLock = ids.length > 0;
  SkillControl.setPublicSkill(ids.length ? Math.min(...ids) : undefined);
  const windows = LayerManager.instance;
  if (ids.length) windows.showDlg(DialogName.SpecialSkillDlg);
  else windows.closeDlg(DialogName.SpecialSkillDlg);
}

/** What the main interface has in each of its layouts: the row of bubbles, and a clock for game masters. */
export abstract class MainUIRoot extends BaseDialog {
  /** The one that stands; each layout's class has its own. */
  static instance: MainUIRoot | null = null;

  readonly shortcutNodeMap = new Map<ShortcutBtnType, Node>();
  readonly #news = new Map<ShortcutBtnType, Bubble>();
  #clock = 0;
  readonly #ui = this.refs({ noticeNode: Node, txt_time: Label, piaoqiuActNode: Node });

  /** In place of a window's own: nothing closes this one or brings it to the front. */
  override onLoad(): void {
    this.#class.instance = this;
    this.#ui.noticeNode.children[0]!.active = false;
    this.#ui.piaoqiuActNode.active = false;
    this.hear(EventType.SHORTCUT_UPDATE, this.#updateBubble);
    this.hear(EventType.PLAY_ITEM_ANIMATION, this.#pickedUp);
    this.hear(EventType.SELF_INJURY, DangderDlg.check);
    this.hear(EventType.SKILL_LOCKBYVALUE, lockSkills);
    this.#startClock();
    PlatformManager.sendActionNode(NodeActionConst.MainUIShow);
  }

  override start(): void {
    EventCenter.instance.emit(EventType.CLIENT_INIT_OVER);
  }

  override onDestroy(): void {
    TimeManager.clearTimer(this.#clock);
    if (this.#class.instance === this) this.#class.instance = null;
  }

  get #class(): typeof MainUIRoot {
    return this.constructor as typeof MainUIRoot;
  }

  /** Players with a mouse play in a browser, whose page may be in the background. */
  protected get hasMouse(): boolean {
    return false;
  }

  /** Where things go that the player picks up. */
  protected abstract get bagButton(): Node | null;

  #pickedUp(drops: Payload<typeof EventType.PLAY_ITEM_ANIMATION>[0]): void {
    const bag = this.bagButton;
    if (bag) flyToBag(drops.values(), bag);
  }

  // ---- bubbles ----

  #updateBubble(flag: number, bubble: Bubble): void {
    const { type, window } = bubble;
    if (flag !== 1) {
      if (!window || this.#news.get(type)?.window === window) this.#remove(type);
    } else if (type !== ShortcutBtnType.HBRecycle) this.#add(bubble);
    else if (!this.shortcutNodeMap.has(type)) this.#flyIn(bubble);
  }

  #add(bubble: Bubble): void {
    const { type, count = 0 } = bubble;
    // What came last is answered first.
    this.#news.set(type, bubble);
    const known = this.shortcutNodeMap.get(type);
    if (known) {
      if (count > 1) known.getChild('count', Label)!.string = String(count);
      return;
    }
    const { noticeNode } = this.#ui;
    const node = clone(noticeNode.children[0]!);
    const isPacket = type === ShortcutBtnType.HBRecycle;
    node.getComponent(Sprite)!.frame = isPacket ? 'mainui/mainui_piaoqiu_hb' : 'mainui/mainui_piaoqiu';
    node.getChild('label', Label)!.string = isPacket ? '' : type;
    node.getChild('count', Label)!.string = !isPacket && count > 1 ? String(count) : '';
    const hint = node.getChild('hbtip')!;
    hint.active = isPacket && HBManager.getHBRecycleType(SINGLE_PIECES)?.has(FIRST_KIND) === true;
    node.active = true;
    node.parent = noticeNode;
    this.shortcutNodeMap.set(type, node);

    const press = () => {
      const { cb, noClickDel } = this.#news.get(type)!;
      if (!noClickDel) this.#remove(type);
      cb?.();
    };
    this.bindNodeClick(node, () => {
      if (this.hasMouse) stopTweens({ target: node });
      press();
    });
    this.bindNodeClick(hint, press);
    const wobble = tween(node)
      .delay(3)
      .to(0.06, { angle: -10 })
      .to(0.12, { angle: 20 })
      .to(0.06, { angle: 0 });
    wobble.forever().tag(this.uid).start();
  }

  #remove(type: ShortcutBtnType): void {
    if (type === ShortcutBtnType.HBRecycle) this.#land();
    this.shortcutNodeMap.get(type)?.destroy();
    this.shortcutNodeMap.delete(type);
  }

  /** The red packet flies to where its bubble will stand. */
  #flyIn(bubble: Bubble): void {
    const { noticeNode, piaoqiuActNode } = this.#ui;
    if (piaoqiuActNode.active) return;
    if (this.hasMouse && GlobalConfig.isInBackground) {
      this.#add(bubble);
      return;
    }
    piaoqiuActNode.active = true;
    const goal = { x: noticeNode.x + BUBBLE * noticeNode.children.length, y: noticeNode.y };
    const arrive = () => {
      this.#land();
      this.#add(bubble);
    };
    tween(piaoqiuActNode).to(0.5, goal).call(arrive).tag(this.uid).start();
  }

  #land(): void {
    const { piaoqiuActNode } = this.#ui;
    stopTweens({ target: piaoqiuActNode });
    piaoqiuActNode.setPosition(REST.x, REST.y);
    piaoqiuActNode.active = false;
  }

  // ---- the clock ----

  #startClock(): void {
    const { txt_time } = this.#ui;
    txt_time.string = '';
    if (GlobalData.playerData.gm <= 0) return;
    this.#clock = TimeManager.doLoop(() => {
      const day = SvrTimeUtils.getOpenServerDay();
      txt_time.string = `${DateUtils.formatTime2Date(SvrTimeUtils.svrCurTime)}开服第${day}天`;
    }, 1);
    this.bindNodeClick(txt_time.node, () => {
      if (!this.hasMouse || PlatformManager.isDebug) LayerManager.instance.showOrHideDlg(DialogName.GmDlg);
    });
  }
}
