import { RichText, Toggle } from '../../engine';
import { BaseDialog } from '../BaseDialog';
import { PopManager, type PopRequest } from './PopManager';
import { ask, questionParts } from './question';

/** A question that the player confirms or turns down. Opened by `PopManager`, which asks one after the other. */
export class CommonPop extends BaseDialog {
  readonly #ui = this.refs({ ...questionParts, txtDesc2: RichText, toggle: Toggle });
  #request: PopRequest = { msg: '' };

  override refresh(request: PopRequest): void {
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
    if (params?.check !== undefined && this.#ui.toggle.isChecked) PopManager.addPopCheck(params.check);
    this.#answer(okFun);
  }

  onCancel(): void {
    this.#answer(this.#request.cancelFun);
  }

  override preClose(): void {
    PopManager.checkNextPop();
  }

  /** Whatever the answer leads to, the window closes. */
  #answer(callback: PopRequest['okFun']): void {
    try {
      callback?.();
    } finally {
      this.onClickCloseBtn();
    }
  }
}
