import { input, type PointerInput } from '../../engine';
import { MyComponent } from '../MyComponent';
import type { PopRequest } from './PopManager';
import { ask, questionParts } from './question';

/** What the player must know although no window can open any more. */
export class TopPopup extends MyComponent {
  readonly #ui = this.refs(questionParts);
  #request: PopRequest = { msg: '' };

  override onLoad(): void {
    super.onLoad();
    input.bar(this.node);
  }

  refresh(request: PopRequest): void {
    this.#request = request;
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
