/*
 * Lays out a string in a single style, as runs of text or, with a bitmap font, as one tinted inlay
 * for each sign that has a glyph. The setters only mark the text stale through _change; _arrange
 * runs later, when Text settles it, and the width and height it returns become the node's size. A
 * wrapping label takes its width from the node and works out only the height, so it also listens
 * for size-changed and goes stale when the node's width is no longer the one last used.
 */
import type { BitmapFont } from '../assetKinds';
import { assets } from '../assets';
import { isValid } from '../life';
import { type Arranged, arrange, inlaySign, type Span } from './arrange';
import { face } from './faces';
import { styleOf, textWidth } from './style';
import { Text } from './text';

/** A short word that blanks make as wide as its neighbours, as "等 级": its face knows better how far signs stand apart. */
const STRETCHED = /(^|[^\u4e00-\u9fff])([\u4e00-\u9fff](?: +[\u4e00-\u9fff])+)(?![\u4e00-\u9fff])/g;
/**
 * "等 级" becomes "等级", but "等级 一" stays as it is, since each ideograph in the word must stand alone
 * between blanks.
 */
const unstretched = (text: string) =>
  text.replace(STRETCHED, (_, before: string, word: string) => before + word.replaceAll(' ', ''));

/** Text in one style. */
export class Label extends Text {
  #font: BitmapFont | string | null = null;
  #overflow: 'none' | 'resizeHeight' = 'none';
  #arrangedWidth = 0;

  /** A font of pictures, or its "sheet/font"; the font size scales it. */
  get font(): BitmapFont | string | null {
    return this.#font;
  }
  set font(font: BitmapFont | string | null) {
    if (font === this.#font) return;
    this.#font = font;
    this._change();
  }

  /** "none": the node takes the text's size. "resizeHeight": the node's width stays and the text wraps in it. */
  get overflow(): 'none' | 'resizeHeight' {
    return this.#overflow;
  }
  set overflow(overflow: 'none' | 'resizeHeight') {
    if (overflow === this.#overflow) return;
    this.#overflow = overflow;
    if (overflow === 'none') this.node.off('size-changed', this.#resized, this);
    else this.node.on('size-changed', this.#resized, this);
    this._change();
  }

  override get _state(): readonly string[] {
    return [...super._state, 'font', 'overflow'];
  }

  protected override _arrange(): Arranged {
    const width = this.#overflow === 'none' ? 0 : this.node.width;
    // Noted before Text resizes the node: the size-changed that a new height sends then finds the
    // same width in #resized, and the label does not go stale again.
    this.#arrangedWidth = width;
    const style = styleOf(
      face(this.face, this),
      this.fontSize,
      this._shade || this.color,
      false,
      this.outline,
    );
    if (this.#overflow === 'none' && !this.#font && !this.string.includes('\n')) return this.#line(style);
    const font = typeof this.#font === 'string' ? assets.font(this.#font) : this.#font;
    const spans = (text: string): Span[] =>
      font && isValid(font.sheet)
        ? this.#signs(font, text, style)
        : [{ text, style, link: null, inlay: null }];
    const paragraphs = this.string.split(/\r?\n/).map(spans);
    const arranged = arrange(paragraphs, this.lineHeight, this._side, width, width);
    // The given width replaces that of the lines, so that setSize alters only the height.
    return this.#overflow === 'none' ? arranged : { ...arranged, width };
  }

  /** What most labels are. */
  #line(style: Span['style']): Arranged {
    const { lineHeight, fontSize } = this;
    const text = this.string.includes(' ') ? unstretched(this.string) : this.string;
    const width = textWidth(text, style);
    const height = Math.max(lineHeight, fontSize);
    // An empty string gives no run, yet the node keeps the height of one line.
    const runs = text ? [{ text, x: 0, y: height / 2, width, style }] : [];
    return { runs, pictures: [], links: [], width, height };
  }

  #signs(font: BitmapFont, text: string, style: Span['style']): Span[] {
    // At font size 40 a font made at size 20 has scale 2, so an advance of 8 becomes 16.
    const scale = this.fontSize / font.data.size;
    const spans: Span[] = [];
    for (const sign of text) {
      const glyph = font.data.glyphs[sign];
      // A sign without a glyph is left out and takes no room.
      if (!glyph) continue;
      const picture = font.sheet.frame(glyph[0]);
      const inlay = {
        frame: picture,
        width: (picture?.width ?? 0) * scale,
        height: (picture?.height ?? 0) * scale,
        advance: glyph[1] * scale,
        align: 'center',
        shift: [0, 0],
        tint: style.color,
      } as const;
      spans.push({ text: inlaySign, style, link: null, inlay });
    }
    return spans;
  }

  #resized(): void {
    if (this.node.width !== this.#arrangedWidth) this._change();
  }
}
