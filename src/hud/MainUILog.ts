import { clone, Node, RichText, stopTweens, tween } from '../engine';
import { MyComponent } from '../ui/MyComponent';
import { onRichLink } from '../ui/markup/richLink';

const ROWS = 5;

/** The last messages that are meant for the player's log. They fade away when nothing new comes. */
export abstract class MainUILog extends MyComponent {
  /** The one of the main interface that stands. */
  static instace: MainUILog | null = null;

  /** Those that are shown, the oldest first. */
  readonly itemNodes: Node[] = [];
  readonly itemUnUseNodes: Node[] = [];
  /** Seconds. */
  protected abstract readonly delay: number;
  protected abstract readonly fading: number;
  protected readonly ui = this.refs({ msgContent: Node, msgTemplate: RichText });

  override onLoad(): void {
    super.onLoad();
    MainUILog.instace = this;
    const { msgContent, msgTemplate } = this.ui;
    msgTemplate.onLink = onRichLink;
    this.itemUnUseNodes.push(msgTemplate.node);
    while (this.itemUnUseNodes.length < ROWS) this.itemUnUseNodes.push(clone(msgTemplate.node));
    for (const row of this.itemUnUseNodes) row.parent = null;
    msgContent.active = false;
  }

  override onDestroy(): void {
    if (MainUILog.instace === this) MainUILog.instace = null;
    for (const row of this.itemUnUseNodes) row.destroy();
  }

  addMessageLog(markup: string): void {
    const { msgContent } = this.ui;
    const row = (this.itemNodes.length < ROWS ? this.itemUnUseNodes.pop() : this.itemNodes.shift())!;
    row.parent = null;
    this.itemNodes.push(row);
    this.show();
    row.getComponent(RichText)!.string = markup;
    row.parent = msgContent;
    this.placeNewest(row);
    row.fade = 0;
    tween(row).to(0.18, { fade: 1 }).start();
  }

  /** Last, unless the layout wants it elsewhere. */
  protected placeNewest(_row: Node): void {}
  protected faded(): void {}

  protected show(): void {
    this.ui.msgContent.active = true;
    this.ui.msgContent.opacity = 255;
    this.rest();
  }

  /** The time until it fades begins anew. */
  protected rest(): void {
    const { msgContent } = this.ui;
    stopTweens({ target: msgContent });
    tween(msgContent)
      .delay(this.delay)
      .to(this.fading, { opacity: 0 })
      .hide()
      .call(() => this.faded())
      .start();
  }
}
