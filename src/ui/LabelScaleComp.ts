import { Label, RichText } from '../engine';
import { MyComponent } from './MyComponent';

/** Writes a text at twice its size and shows it at half the scale. One that is scaled already keeps its size. */
export class LabelScaleComp extends MyComponent {
  /** Keeps the outline. */
  enableNotOutLine = false;

  override onLoad(): void {
    super.onLoad();
    const { node } = this;
    const text = this.getComponent(Label) ?? this.getComponent(RichText);
    if (!text) return;
    if (node.scaleX === 1 && node.scaleY === 1) {
      text.fontSize *= 2;
      text.lineHeight *= 2;
      if (text instanceof RichText) text.maxWidth *= 2;
      else if (text.overflow === 'resizeHeight') node.width *= 2;
      node.scale = 0.5;
    }
    if (!this.enableNotOutLine) text.outline = null;
  }
}
