import { DOUBLE_CLICK, engine, RichText, Toggle } from '../../engine';
import { BaseDialog } from '../BaseDialog';
import { PopManager, type PopRequest } from './PopManager';
import { ask, questionParts } from './question';

/** When the last question was. */
let answered = Number.NEGATIVE_INFINITY;

/** A question that the player confirms or turns down. Opened by `PopManager`, which asks one after the other. */
export class CommonPop extends BaseDialog {
  readonly #ui = this.refs({ ...questionParts, txtDesc2: RichText, toggle: Toggle });
  #request: PopRequest = { msg: '' };

  override refresh(request: PopRequest | null): void {
    // A link may open any window, but brings no question.
    if (request?.msg === undefined) {
      super.onClickCloseBtn();
      return;
    }
    this.#request = request;
    const { showClose, desc2, check, notSelected } = request.params ?? {};
    const { txtDesc2, toggle } = this.#ui;
    ask(this.#ui, request);
    txtDesc2.string = desc2 ?? '';
    txtDesc2.node.active = Boolean(desc2);
    toggle.node.active = check !== undefined;
    toggle.setChecked(!notSelected);
    this.btnClose!.active = showClose === true;
  }

  onSubmit(): void {
    const { okFun, params } = this.#request;
    this.#answer(() => {
      if (params?.check !== undefined && this.#ui.toggle.isChecked) PopManager.addPopCheck(params.check);
      okFun?.();
    });
  }

  onCancel(): void {
    this.#answer(this.#request.cancelFun);
  }

  override onClickCloseBtn(): void {
    this.#answer(null);
  }

  override preClose(): void {
    PopManager.checkNextPop();
  }

  /** Whatever the answer leads to, the window closes. A double click does not answer the next question, too. */
  #answer(callback: PopRequest['okFun']): void {
    if (engine.time < answered + DOUBLE_CLICK) return;
    answered = engine.time;
    try {
      callback?.();
    } finally {
      super.onClickCloseBtn();
    }
  }
}
