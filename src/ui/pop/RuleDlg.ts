/*
 * Shows a page of rules, its text passed through `setHtmlTextColor`. A title or message that is
 * missing or empty leaves the label as it was.
 */
import { Label, RichText } from '../../engine';
import { BaseDialog } from '../BaseDialog';
import { HtmlUtils } from '../markup/HtmlUtils';

/** The rules of a feature. */
export class RuleDlg extends BaseDialog {
  readonly #ui = this.refs({ txtTitle: Label, txtContent: RichText });

  override refresh({ title, msg }: { title?: string; msg?: string }): void {
    if (title) this.#ui.txtTitle.string = title;
    if (msg) this.#ui.txtContent.string = HtmlUtils.setHtmlTextColor(msg);
  }
}
