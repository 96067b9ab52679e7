import type { Point } from '../affine';
import type { SpriteFrame } from '../assetKinds';
import { report } from '../errors';
import { type Arranged, arrange, type Inlay, inlaySign, type Link, type Span } from './arrange';
import { boldOf, face } from './faces';
import { type PictureTag, parseMarkup } from './markup';
import { styleOf } from './style';
import { Text } from './text';

/**
 * Text with markup: `<color=#ffcc00>`, `<size=20>`, `<b>`, `<u>`, `<outline color=black width=1>`, each as far as its
 * end tag or the end; `<br/>`; `<img src='icon' width=20 height=20 align=center offset=5,10/>`; for a link
 * `<on click='method' param='text'>`. Only links take presses.
 */
export class RichText extends Text {
  /** How the game finds the picture for an `<img src>`. */
  static frameOf: (src: string) => SpriteFrame | null = () => null;

  /** Called for a pressed link with the names that its tag gives. */
  onLink: ((event: { readonly uiPos: Point }, method: string, param: string) => void) | null = null;
  #maxWidth = 0;

  /** Longer lines wrap; 0 = never. */
  get maxWidth(): number {
    return this.#maxWidth;
  }
  set maxWidth(width: number) {
    if (width === this.#maxWidth) return;
    this.#maxWidth = width;
    this._change();
  }

  /** The link at a point of the node's own space. */
  linkAt(local: Point): Link | null {
    const { links } = this._arranged;
    const { anchorX, anchorY, width, height } = this.node;
    const x = local.x + anchorX * width;
    const y = (1 - anchorY) * height - local.y;
    const hit = links.find((a) => x >= a.x && x < a.x + a.width && y >= a.y && y < a.y + a.height);
    return hit?.link ?? null;
  }

  /** Whether a point of the node's world space lies on a link. */
  hitsLink(world: Point): boolean {
    return this._arranged.links.length > 0 && this.linkAt(this.node.toLocal(world)) !== null;
  }

  /** @internal The input calls this for a click. */
  _press(event: { readonly uiPos: Point }): void {
    const link = this.linkAt(this.node.toLocal(event.uiPos));
    if (link) this._call('onLink', () => this.onLink?.(event, link.method, link.param));
  }

  override get _state(): readonly string[] {
    return [...super._state, 'maxWidth'];
  }

  protected override _arrange(): Arranged {
    const own = face(this.face, this);
    const paragraphs: Span[][] = [[]];
    for (const { text, look, picture } of parseMarkup(this.string)) {
      const style = styleOf(
        look.bold ? boldOf(own) : own,
        look.size ?? this.fontSize,
        look.color ?? this.color,
        look.underline,
        look.outline ?? this.outline,
      );
      const { link } = look;
      if (picture) {
        paragraphs.at(-1)!.push({ text: inlaySign, style, link, inlay: inlayOf(picture) });
        continue;
      }
      text.split(/\r?\n/).forEach((line, i) => {
        if (i > 0) paragraphs.push([]);
        const spans = paragraphs.at(-1)!;
        const last = spans.at(-1);
        if (last?.style === style && last.link === link && !last.inlay) last.text += line;
        else if (line) spans.push({ text: line, style, link, inlay: null });
      });
    }
    return arrange(paragraphs, this.lineHeight, this._side, this.#maxWidth, 0);
  }
}

/** One given side keeps the picture's shape. */
function inlayOf({ src, width, height, align, offset }: PictureTag): Inlay {
  let frame: SpriteFrame | null = null;
  try {
    frame = RichText.frameOf(src);
  } catch (error) {
    report(error, () => `the picture "${src}" of a rich text`);
  }
  const shape = frame ? frame.width / frame.height : 1;
  const w = width ?? (height ? height * shape : (frame?.width ?? 0));
  const h = height ?? (width ? width / shape : (frame?.height ?? 0));
  return { frame, width: w, height: h, advance: Math.max(w + offset[0], 0), align, shift: offset };
}
