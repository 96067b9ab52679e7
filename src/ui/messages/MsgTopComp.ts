import { GlobalConfig } from '../../data/player/GlobalConfig';
import { clone, isValid, Node, RichText, stopTweens, tween } from '../../engine';
import { MyComponent } from '../MyComponent';
import { onRichLink } from '../markup/richLink';

/** Points in a second. */
const SPEED = 90;
const MOST_WAITING = 6;

/**
 * The banner at the top of the HUD: broadcasts run through the strip "topNode", and below it short notices take turns
 * in the box "saidNode".
 */
export class MsgTopComp extends MyComponent {
  /** The HUD's; null while there is none. */
  static instace: MsgTopComp | null = null;

  readonly rollingNotices: string[] = [];
  readonly saidNotices: string[] = [];
  /** The line that came last. */
  curTopNode: Node | null = null;
  readonly #ui = this.refs({ topNode: Node, txtTopTemplate: RichText, saidNode: Node, txtSaid: RichText });

  override onLoad(): void {
    super.onLoad();
    MsgTopComp.instace = this;
    const { topNode, txtTopTemplate, saidNode } = this.#ui;
    topNode.active = txtTopTemplate.node.active = saidNode.active = false;
  }

  override onDestroy(): void {
    if (MsgTopComp.instace === this) MsgTopComp.instace = null;
  }

  /** Through which broadcasts run; also while there are none. */
  get strip(): Node {
    return this.#ui.topNode;
  }
  get #half(): number {
    return this.#ui.txtTopTemplate.node.parent!.width / 2;
  }

  showBroadCast(text: string): void {
    this.rollingNotices.push(text);
    this.#roll();
  }

  /** The next line follows when the one before has left the right half. */
  #roll(): void {
    const { topNode, txtTopTemplate } = this.#ui;
    const last = this.curTopNode;
    const isBusy = isValid(last) && !hasReached(last, -last.width);
    if (isBusy) return;
    const text = this.rollingNotices.shift();
    if (text === undefined) {
      if (isValid(last) && !hasReached(last, -this.#half - last.width)) return;
      this.curTopNode = null;
      topNode.active = false;
      return;
    }
    topNode.active = true;
    const line = clone(txtTopTemplate.node);
    Object.assign(line.getComponent(RichText)!, { string: text, onLink: onRichLink });
    line.setPosition(this.#half, 0);
    line.parent = txtTopTemplate.node.parent;
    line.active = true;
    this.curTopNode = line;
    const next = () => this.#roll();
    tween(line)
      .to((this.#half + line.width) / SPEED, { x: -line.width })
      .call(next)
      .to(this.#half / SPEED, { x: -this.#half - line.width })
      .call(() => {
        line.destroy();
        next();
      })
      .start();
  }

  showSaid(text: string): void {
    if (GlobalConfig.isInBackground) return;
    const { saidNotices } = this;
    if (saidNotices.length >= MOST_WAITING) saidNotices.shift();
    saidNotices.push(text);
    this.#say();
  }

  #say(): void {
    const { saidNode, txtSaid } = this.#ui;
    if (saidNode.active || !this.saidNotices.length) return;
    txtSaid.string = this.saidNotices.shift()!;
    saidNode.active = true;
    saidNode.scaleX = 1.5;
    stopTweens({ target: saidNode });
    tween(saidNode)
      .to(0.2, { scaleX: 1 })
      .delay(1.5)
      .hide()
      .call(() => this.#say())
      .start();
  }
}

/** The ends of movements are not quite exact. */
const hasReached = (line: Node, x: number) => line.x <= x + 0.5;
