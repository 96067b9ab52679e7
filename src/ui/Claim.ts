import { ACTIVE_STATUS } from '../data/const/systems';
import { Button, Component, Label, Node } from '../engine';

/** Takes a reward, or buys something: the `ClaimButton` of a row. */
export class Claim extends Component {
  readonly #ui = this.refs({ btn: Button, 'btn/txt': Label, 'btn/redpoint': Node, done: Node });

  get button(): Button {
    return this.#ui.btn;
  }

  /** One of `ACTIVE_STATUS`: not reached, to be claimed, claimed. */
  show(status: number, word = '领取', away = '未达成'): void {
    const canClaim = status === ACTIVE_STATUS.Active_CanGet;
    this.offer(canClaim ? word : away, canClaim, canClaim);
    const isDone = status === ACTIVE_STATUS.Active_HasGet;
    this.#ui.btn.node.active = !isDone;
    this.#ui.done.active = isDone;
  }

  /** For whatever else the button can do. Dull: it looks as if it could not, and tells why when it is pressed. */
  offer(text: string, isEnabled = true, isLit = false, isDull = false): void {
    const { btn, 'btn/txt': caption, done } = this.#ui;
    btn.node.active = true;
    btn.interactable = isEnabled;
    btn.dull = isDull;
    caption.string = text;
    btn.meaning = text;
    this.#ui['btn/redpoint'].active = isLit;
    done.active = false;
  }
}
