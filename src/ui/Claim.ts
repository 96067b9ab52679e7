import { ACTIVE_STATUS } from '../data/const/systems';
import { Button, Component, Handler, Label, Node } from '../engine';
import { pause } from '../net/ask';

/** Takes a reward, or buys something: the `ClaimButton` of a row. */
export class Claim extends Component {
  readonly #ui = this.refs({ btn: Button, 'btn/txt': Label, 'btn/redpoint': Node, done: Node });

  /** It costs something. After a click other goods may stand there. */
  #sells = false;

  onLoad(): void {
    const { btn } = this.#ui;
    btn.clickHandlers.push(new Handler(this, () => this.#sells && pause(btn)));
  }

  get button(): Button {
    return this.#ui.btn;
  }

  /** One of `ACTIVE_STATUS`: not reached, to be claimed, claimed. */
  show(status: number, word = '领取'): void {
    const canClaim = status === ACTIVE_STATUS.Active_CanGet;
    this.offer(canClaim ? word : '未达成', canClaim, canClaim);
    this.#sells = false;
    const isDone = status === ACTIVE_STATUS.Active_HasGet;
    this.#ui.btn.node.active = !isDone;
    this.#ui.done.active = isDone;
  }

  /** For whatever else the button can do. Dull: it looks as if it could not, and tells why when it is pressed. */
  offer(text: string, isEnabled = true, isLit = false, isDull = false): void {
    const { btn, done } = this.#ui;
    this.#sells = true;
    btn.node.active = true;
    btn.interactable = isEnabled;
    btn.dull = isDull;
    this.#ui['btn/txt'].string = text;
    this.#ui['btn/redpoint'].active = isLit;
    done.active = false;
  }
}
