/*
 * Base of the touch layouts, with a fold menu that trades places with the fight controls. onLoad
 * fills the two fixed buttons, subscribes to events and starts the clock; start then closes the
 * menu and draws the first ping; onDestroy stops the clock. Both the menu's own buttons and a
 * press outside it go through #fold, which shows one group of nodes and hides the other. A
 * subclass supplies fightNode, which comes and goes with the fight group.
 */
import { Align, holdsPress, Label, Node, screen } from '../engine';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { MsgId } from '../net/proto/MsgId';
import { PickManager } from '../play/PickManager';
import { CmdUtils } from '../ui/CmdUtils';
import type { SystemRow } from '../ui/opening/rules';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { RedPointComp } from '../ui/reddots/RedPointComp';
import { sysRedDic } from '../ui/reddots/RedPointId';
import { safeEdges } from '../ui/safeEdges';
import { toggleAutoFight } from './AutoBox';
import { arrive } from './flights';
import { MainUIRoot } from './MainUIRoot';
import { MenuBtn_M } from './MenuBtn_M';

/** What the layouts for fingers have besides: the menu that takes the place of the skills, time and delay. */
export abstract class FingerRoot extends MainUIRoot {
  readonly #ui = this.refs({
    pingTime: Label,
    curTime: Label,
    btnBag: MenuBtn_M,
    btnRole: MenuBtn_M,
    MainFoldMenus: Node,
    btnSwitch0: RedPointComp,
    btnSwitch1: Node,
    btnAutoFight: Node,
    shiqu: Node,
    targets: Node,
    shop: Node,
    rank: Node,
    offers: Node,
    expNode: Node,
    MainChatM: Node,
    MainQuickManu: Node,
  });
  /**
   * Handle of the clock's loop, kept so that onDestroy can clear it.
   */
  #minute = 0;

  protected abstract get fightNode(): Node;
  protected override get bagButton(): Node {
    return this.#ui.btnBag.node;
  }

  override onLoad(): void {
    super.onLoad();
    const { btnBag, btnRole } = this.#ui;
    for (const [button, id] of [
      [btnBag, 'so_beibao'],
      [btnRole, 'so_juese'],
    ] as const) {
      // Without a row for its id a button is hidden and gets no data.
      const row = SysOpenManager.getSystemById(id);
      button.node.active = row !== null;
      if (row) button.setData(row);
    }
    // Comes after the loop above, because its filter reads the dataSource of both buttons.
    this.#watchMenu();
    this.hear(EventType.MOUSE_DOWN_GLOBAL, (_uiPos, screenPos) => {
      const { MainFoldMenus, btnSwitch1, shop, rank } = this.#ui;
      // The children are tested instead of MainFoldMenus itself, so a press in a gap between two
      // buttons folds the menu too. The other three are shown with the menu and must not close it
      // when pressed.
      const own = [btnSwitch1, shop, rank, ...MainFoldMenus.children];
      if (MainFoldMenus.active && !own.some((node) => holdsPress(node, screenPos))) this.#fold(true);
    });
    this.hear(EventType.RECEIVE_MSG, (id) => id === MsgId.S2C_6 && this.#drawPing());
    screen.on('resize', this.#keepClear, this);
    this.hear(EventType.ORIENTATION_CHANGE, this.#keepClear);
    this.#keepClear();
    this.#minute = TimeManager.doLoop(() => this.#drawTime(), 1);
    // Drawn here as well, so that the label does not depend on when the loop first fires.
    this.#drawTime();
  }

  override start(): void {
    super.start();
    this.#fold(true);
    this.#drawPing();
  }

  override onDestroy(): void {
    TimeManager.clearTimer(this.#minute);
    super.onDestroy();
  }

  /** No button lies below a phone's camera. */
  #keepClear(): void {
    const edges = safeEdges();
    // A sign of 1 moves the node in by the safe edges, and -1 moves it out again by as much. With
    // a left edge of 44 the root gets left 44 and expNode, which lies within it, gets -44, so it
    // reaches the screen's edge.
    const place = (node: Node, sign: number) => {
      const align = node.getComponent(Align)!;
      Object.assign(align, { left: sign * edges.left, right: sign * edges.right });
      align.apply();
    };
    place(this.node, 1);
    // There is nothing to press on it.
    place(this.#ui.expNode, -1);
    // The chat stands in the middle, as long as the potions leave it room there.
    const { MainChatM: chat, MainQuickManu: potions } = this.#ui;
    // With potions at x 300 and 200 wide, and a chat 400 wide, this gives 300 - 200 - 10 - 200 =
    // -110, so the chat moves left. With potions at 500 it gives 90, and the chat stays at 0.
    chat.x = Math.min(0, potions.x - potions.width - 10 - chat.width / 2);
  }

  #drawPing(): void {
    this.#ui.pingTime.string = `${SvrTimeUtils.pingTime}ms`;
  }

  #drawTime(): void {
    const now = this.now();
    const two = (part: number) => String(part).padStart(2, '0');
    this.#ui.curTime.string = `${two(now.getHours())}:${two(now.getMinutes())}`;
  }
  /**
   * The device's own clock, not the server's; a subclass can override it to show another time.
   */
  protected now(): Date {
    return new Date();
  }

  /** Its button tells of what waits or has just opened inside. */
  #watchMenu(): void {
    const { btnSwitch0, btnBag, btnRole } = this.#ui;
    // The two fixed buttons are left out by identity, so this relies on the table handing out the
    // same row objects each time.
    const isInside = (row: SystemRow) =>
      row.mAid === 2 && row !== btnBag.dataSource && row !== btnRole.dataSource;
    const inside = SysOpenManager.instance.getAllData().filter(isInside);
    // A row without an entry in sysRedDic adds no ids.
    btnSwitch0.setRedPointIdList(
      inside.flatMap(({ id }) => sysRedDic[id] ?? []),
      true,
    );
    this.hear(EventType.SYSTEM_OPEN, (row) => {
      if (isInside(row)) arrive(btnSwitch0.node);
    });
  }

  /** The menu takes the place of all that one needs in a fight, under the right thumb. */
  #fold(closed: boolean): void {
    const { MainFoldMenus, btnSwitch1, shop, rank } = this.#ui;
    const { MainQuickManu, btnSwitch0, btnAutoFight, shiqu, targets, offers } = this.#ui;
    const inMenu = [MainFoldMenus, btnSwitch1, shop, rank];
    const inFight = [this.fightNode, MainQuickManu, btnSwitch0.node, btnAutoFight, shiqu, targets, offers];
    // Both groups are set on each call, so folding a closed menu again changes nothing.
    for (const node of inMenu) node.active = !closed;
    for (const node of inFight) node.active = closed;
  }
  onOpenMenu(): void {
    this.#fold(false);
  }
  onCloseMenu(): void {
    this.#fold(true);
  }

  onAuto(): void {
    toggleAutoFight();
  }
  onPick(): void {
    PickManager.doManualPickup();
  }
  onWindow(_event: unknown, name: string): void {
    CmdUtils.showOrHideDlg(name);
  }
}
