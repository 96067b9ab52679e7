/** What the two windows that ask something have in common. */
import { Label, Node, RichText } from '../../engine';
import { HtmlUtils } from '../markup/HtmlUtils';
import type { PopRequest } from './PopManager';

export const questionParts = {
  txtTitle: Label,
  txtContent: RichText,
  btnOk: Node,
  btnCancel: Node,
  'btnOk/txt': Label,
  'btnCancel/txt': Label,
};
type Parts = { readonly [Name in keyof typeof questionParts]: InstanceType<(typeof questionParts)[Name]> };

export function ask(ui: Parts, { msg, params }: PopRequest): void {
  // Missing `params` leave the default texts, and so does an empty title or button text, because
  // `||` passes over it.
  const { title, okStr, cancelStr, btnNum, buttonNum } = params ?? {};
  ui.txtTitle.string = title || '提示';
  ui.txtContent.string = HtmlUtils.setHtmlTextColor(msg);
  ui['btnOk/txt'].string = okStr || '确定';
  ui['btnCancel/txt'].string = cancelStr || '取消';
  // `btnNum` wins, even as 0: that hides both buttons, 1 leaves only `btnOk`, and any other value,
  // undefined included, shows both.
  const buttons = btnNum ?? buttonNum;
  ui.btnOk.active = buttons !== 0;
  ui.btnCancel.active = buttons !== 0 && buttons !== 1;
}
