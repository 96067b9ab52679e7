import { input, type Node, type Point } from '../engine';
import { rooms } from '../kit/rooms';
import { BaseDialog } from '../ui/BaseDialog';
import { MsgTopComp } from '../ui/messages/MsgTopComp';

/** Seconds after which the screen belongs to the world again. */
const STAY = 10;
/** Points from the middle of the screen that the character takes. */
const CHARACTER = 80;

/** Hangs under an icon of the main interface, and goes with it. */
export abstract class IconBubble<Params = any> extends BaseDialog<Params> {
  /** A feature of `SystemOpenData`. */
  protected abstract readonly system: string;
  /** From the middle of the icon's lower edge. */
  protected readonly away: Point = { x: 0, y: 0 };

  onEnable(): void {
    this.scheduleOnce(() => this.onClickCloseBtn(), STAY);
  }

  override preClose(): void {
    if (!input.isBusy) input.guard(this.node);
  }

  update(): void {
    const icon: Node | null = rooms.hud.getIcon(this.system);
    if (!icon?.activeInTree) {
      this.onClickCloseBtn();
      return;
    }
    const parent = this.node.parent!;
    const { x, y } = parent.toLocal(icon.toWorld({ x: 0, y: 0 }));
    // It stays on the screen where the icon stands at its edge.
    const width = this.node.width * this.node.scale;
    const room = (parent.width - width) / 2;
    const middle = Math.min(Math.max(x + this.away.x, -room), room);
    const news = MsgTopComp.instace?.strip.getBoundingBoxToWorld();
    const belowNews = news ? parent.toLocal(news).y : y;
    // The player's character stands right below the icons.
    const beside = width / 2 + CHARACTER;
    this.node.setPosition(
      Math.abs(middle) < beside ? Math.sign(middle || -1) * beside : middle,
      Math.min(y + this.away.y - icon.height / 2, belowNews),
    );
  }
}
