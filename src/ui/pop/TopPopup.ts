import { input, type PointerInput } from '../../engine';
import { MyComponent } from '../MyComponent';
import type { PopRequest } from './PopManager';
import { ask, questionParts } from './question';

/** What the player must know although no window can open any more. */
export class TopPopup extends MyComponent {
  readonly #ui = this.refs(questionParts);
  #request: PopRequest = { msg: '' };

  refresh(request: PopRequest): void {
    this.#request = request;
    // What the player types lies over everything, this too.
    input.typing?.blur();
    ask(this.#ui, request);
  }

  onClick({ target }: PointerInput): void {
    const { okFun, cancelFun } = this.#request;
    // First: the answer may lead to the next one.
    this.node.destroy();
    if (target.name === 'btnOk') okFun?.();
    else cancelFun?.();
  }
}
