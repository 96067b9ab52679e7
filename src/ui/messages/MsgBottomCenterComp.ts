import { Node, RichText, tween } from '../../engine';
import { MyComponent } from '../MyComponent';
import { onRichLink } from '../markup/richLink';

/** The notice bar at the bottom of the HUD: parts "txt" and "shine". */
export class MsgBottomCenterComp extends MyComponent {
  /** Null while there is no HUD, or the HUD has no bar. */
  static instance: MsgBottomCenterComp | null = null;
  readonly #ui = this.refs({ txt: RichText, shine: Node });
  #rest = tween({});

  override onLoad(): void {
    super.onLoad();
    MsgBottomCenterComp.instance = this;
    this.#ui.txt.onLink = onRichLink;
    this.node.active = false;
  }

  override onDestroy(): void {
    if (MsgBottomCenterComp.instance === this) MsgBottomCenterComp.instance = null;
  }

  /** Shows markup for so many milliseconds, with a highlight if it shines. */
  showMsg(text: string, time = 3000, shine = false): void {
    const { txt, shine: light } = this.#ui;
    txt.string = text;
    light.active = shine;
    this.node.active = true;
    this.#rest.stop();
    this.#rest = tween(this.node)
      .delay(time / 1000)
      .hide();
    this.#rest.start();
  }
}
