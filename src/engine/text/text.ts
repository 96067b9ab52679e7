import { Component, type Type } from '../component';
import { frame } from '../frame';
import { sceneRoot } from '../screen';
import type { Align, Arranged } from './arrange';
import { face } from './faces';
import type { TextBlock, TextPicture, TextRun } from './run';
import { forgetFamily, type Outline } from './style';

const nothing: Arranged = { runs: [], pictures: [], links: [], width: 0, height: 0 };

/** The families of all fonts that have arrived, in their order. A text remembers how many it knows. */
const arrived: string[] = [];

/** A font has arrived: texts in it are measured and drawn anew. Those that are not shown catch up when they are. */
export function remeasure(family: string): void {
  forgetFamily(family);
  arrived.push(family);
  for (const text of sceneRoot.findBelow(Text as unknown as Type<Text>)) text._catchUp();
}

/** What labels and rich texts have in common: they set their lines when somebody asks, at the latest in the frame. */
export abstract class Text extends Component implements TextBlock {
  #string = '';
  #color = '#ffffff';
  #shade = '';
  #fontSize = 16;
  #lineHeight = 24;
  #align: Align | 'auto' = 'left';
  #outline: Outline | null = null;
  #face = 'body';
  #stale = false;
  #arranged = nothing;
  #fonts = arrived.length;
  readonly #measure = () => this._settle();

  constructor() {
    super();
    this._change();
  }

  onEnable(): void {
    this._catchUp();
  }

  get string(): string {
    return this.#string;
  }
  set string(string: string | number) {
    const text = String(string ?? '');
    if (text === this.#string) return;
    this.#string = text;
    this._change();
  }
  get color(): string {
    return this.#color;
  }
  set color(color: string) {
    if (color === this.#color) return;
    this.#color = color;
    this._change();
  }
  /** @internal Shown in place of the colour: captions of disabled buttons. */
  get _shade(): string {
    return this.#shade;
  }
  set _shade(color: string) {
    if (color === this.#shade) return;
    this.#shade = color;
    this._change();
  }
  get fontSize(): number {
    return this.#fontSize;
  }
  set fontSize(size: number) {
    if (size === this.#fontSize) return;
    this.#fontSize = size;
    this._change();
  }
  /** The least height of a line; larger signs and pictures make theirs higher. */
  get lineHeight(): number {
    return this.#lineHeight;
  }
  set lineHeight(height: number) {
    if (height === this.#lineHeight) return;
    this.#lineHeight = height;
    this._change();
  }
  /** How lines of unequal width stand to each other. "auto": as the layout around it begins, else in the middle. */
  get align(): Align | 'auto' {
    return this.#align;
  }
  set align(align: Align | 'auto') {
    if (align === this.#align) return;
    this.#align = align;
    this._change();
  }
  get outline(): Outline | null {
    return this.#outline;
  }
  set outline(outline: Outline | null) {
    const old = this.#outline;
    if (outline?.color === old?.color && outline?.width === old?.width) return;
    this.#outline = outline;
    this._change();
  }
  /** The name of a registered face. */
  get face(): string {
    return this.#face;
  }
  set face(name: string) {
    if (name === this.#face) return;
    this.#face = name;
    this._change();
  }

  get runs(): readonly TextRun[] {
    return this._arranged.runs;
  }
  get pictures(): readonly TextPicture[] {
    return this._arranged.pictures;
  }

  override get _state(): readonly string[] {
    return ['string', 'color', 'fontSize', 'lineHeight', 'align', 'outline', 'face'];
  }

  protected get _side(): Align {
    if (this.#align !== 'auto') return this.#align;
    const { parent, _aligner } = this.node;
    return parent?._arranger?.fromLeft && !_aligner ? 'left' : 'center';
  }

  protected get _arranged(): Arranged {
    this._catchUp();
    this._settle();
    return this.#arranged;
  }

  /** Sets the lines. */
  protected abstract _arrange(): Arranged;

  /** @internal With the fonts that have arrived since it was measured. */
  _catchUp(): void {
    if (this.#fonts === arrived.length) return;
    const news = arrived.slice(this.#fonts);
    this.#fonts = arrived.length;
    const { family } = face(this.#face, this);
    if (news.some((name) => family.includes(name))) this._change();
  }

  /** Something that shows has changed: the size waits to be measured. */
  protected _change(): void {
    if (this.#stale || !this._valid) return;
    this.#stale = true;
    this.node._measure = this.#measure;
    frame.texts.add(this);
    this.node._changedLook();
  }

  /** @internal */
  _settle(): void {
    if (!this.#stale) return;
    this.#stale = false;
    if (this.node._measure === this.#measure) this.node._measure = null;
    if (!this._valid) return;
    this.#arranged = this._arrange();
    this.node.setSize(this.#arranged.width, this.#arranged.height);
  }

  /** @internal */
  override _end(): void {
    super._end();
    if (this.node._measure === this.#measure) this.node._measure = null;
  }
}
