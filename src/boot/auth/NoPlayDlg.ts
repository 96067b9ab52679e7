import { input, RichText } from '../../engine';
import { BaseDialog } from '../../ui/BaseDialog';

/** Tells players under age that they may not play now. It stays. */
export class NoPlayDlg extends BaseDialog {
  override canEsc = false;
  readonly #ui = this.refs({ richText: RichText });

  override onLoad(): void {
    super.onLoad();
    input.bar(this.node);
  }

  /** Another text than that of the layout. */
  override refresh(text: string | null): void {
    if (text) this.#ui.richText.string = text;
  }
}
