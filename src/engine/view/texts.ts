/** Shows the letters of labels and rich texts. Equal texts share one painting. */
import type { Node } from '../node';
import type { TextBlock, TextRun, TextStyle } from '../text/run';
import type { Layer } from './layer';
import type { Mirror } from './mirror';
import { isPlainNumber, paintNumber } from './numbers';
import { type Painting, paint } from './paint';
import { NOTHING, Piece, ROUND } from './roll';
import { setCorners } from './shapes';
import { type Place, TextPage } from './textPages';

interface Shared extends Omit<Painting, 'image'> {
  readonly key: string;
  readonly place: Place;
  users: number;
}

/** Frames between two looks at the texts' sizes: only what stands still in between is painted anew. */
const REST = 4;
/** Milliseconds of a frame for that. */
const BUDGET = 4;
/** Canvas pixels. */
const LONGEST = 4000;

/** The texts on the screen; `painted` counts how often one was drawn. */
export const texts = {
  painted: 0,
  get kept(): number {
    return shared.size;
  },

  /** Some texts will be painted anew without anybody asking. */
  get busy(): boolean {
    return zooming || blurred.size > 0;
  },

  /** Something was zoomed. */
  zoomed(): void {
    zooming = true;
    this.look(null);
  },

  /** Some text of a layer may stand at another size than before; null: of any. */
  look(layer: Layer | null): void {
    rest ||= REST;
    due.add(layer);
  },

  /** Called for every frame: paints anew what is blurred by now. */
  sharpen(): void {
    if (rest && --rest === 0) {
      zooming = false;
      const layers = new Set(due);
      due.clear();
      for (const piece of holders) {
        if (!piece.seen || !(layers.has(null) || layers.has(piece.owner.layer))) continue;
        if (piece.isBlurred()) blurred.add(piece);
      }
    }
    if (!blurred.size) return;
    const end = performance.now() + BUDGET;
    for (const piece of blurred) {
      blurred.delete(piece);
      piece.repaint();
      if (performance.now() > end) break;
    }
  },

  /** Fonts have arrived that some paintings had to do without; or all paintings are lost. */
  repaint(all = false): void {
    for (const piece of [...holders]) if (all || piece.waits) piece.repaint();
  },
};

const shared = new Map<string, Shared>();
const holders = new Set<TextPiece>();
const blurred = new Set<TextPiece>();
const pages: TextPage[] = [];
const styleIds = new WeakMap<TextStyle, number>();
let styleCount = 0;
let rest = 0;
const due = new Set<Layer | null>();
let zooming = false;

export class TextPiece extends Piece {
  #runs: readonly TextRun[] | null = null;
  #held: Shared | null = null;
  /** Canvas pixels for one point: in the painting, as wished for it, and when somebody last looked. */
  #scale = 0;
  #wanted = 0;
  #looked = 0;

  constructor(
    owner: Mirror,
    readonly block: TextBlock,
  ) {
    super(owner, block);
  }

  override refresh(): void {
    this.#runs = null;
  }

  /** Painted only now: most texts of a long list are never seen. */
  override prepare(): void {
    if (this.#runs && this.#held) return;
    this.#runs ??= this.block.runs.filter((run) => run.text.trim());
    const before = this.#held;
    // Where room is short, it must not be given back twice.
    this.#held = null;
    this.#held = this.#obtain(this.#runs);
    if (before) giveBack(before);
    this.#place();
  }

  repaint(): void {
    this.release();
    this.owner.touch();
  }

  override release(): void {
    if (this.#held) giveBack(this.#held);
    this.#held = null;
    holders.delete(this);
    blurred.delete(this);
  }

  get waits(): boolean {
    return this.#held?.waits ?? false;
  }

  get seen(): boolean {
    return this.packed > 0 && this.owner.parentRenderGroup !== null && this.owner.globalDisplayStatus === 7;
  }

  /** It rests at another size than it was painted for. What still grows or pulses is looked at again. */
  isBlurred(): boolean {
    const before = this.#looked;
    this.#looked = this.#wantedScale();
    if (Math.abs(this.#looked / this.#wanted - 1) < 0.002) return false;
    if (this.#looked !== before) texts.zoomed();
    return this.#looked === before;
  }

  /** Canvas pixels for one point of the text, when nothing is pressed and no window is just coming up. */
  #wantedScale(): number {
    const { relativeGroupTransform, layer } = this.owner;
    let scale = Math.hypot(relativeGroupTransform.c, relativeGroupTransform.d);
    for (let node: Node | null = this.owner.node; node; node = node.parent) scale /= node.squeeze;
    // What is tiny now is about to grow, or nobody reads it.
    return (scale > 0.3 ? scale : 1) * layer.pixels;
  }

  #obtain(runs: readonly TextRun[]): Shared | null {
    const first = runs[0];
    if (!first) return null;
    let [width, height] = [0, 0];
    let key = '';
    for (const { style, text, x, y, width: length } of runs) {
      width = Math.max(width, x + length - first.x);
      height = Math.max(height, y + style.fontSize - first.y);
      let id = styleIds.get(style);
      if (!id) styleIds.set(style, (id = ++styleCount));
      key += `${id} ${x - first.x} ${y - first.y} ${text}\n`;
    }
    this.#wanted = this.#wantedScale();
    this.#scale = Math.min(this.#wanted, LONGEST / Math.max(width, height));
    key += this.#scale.toFixed(4);

    let found = shared.get(key);
    if (!found) {
      const isNumber = runs.length === 1 && isPlainNumber(first);
      const painting = isNumber ? paintNumber(first, this.#scale) : paint(runs, this.#scale);
      if (!painting) return null;
      texts.painted++;
      const { image, left, top, waits } = painting;
      const place = findPlace(image);
      place.page.fresh.push({ x: place.x, y: place.y, image });
      place.page.update();
      found = { key, left, top, waits, place, users: 0 };
      shared.set(key, found);
    }
    found.users++;
    holders.add(this);
    return found;
  }

  #place(): void {
    if (!this.#held) {
      this.texture = NOTHING;
      return;
    }
    const { node } = this.owner;
    const { x, y } = this.#runs![0]!;
    const { place } = this.#held;
    // The outermost pixels are empty and left out: where a text is stretched, its neighbours do not show.
    const width = place.width - 2;
    const height = place.height - 2;
    const left = x - node.anchorX * node.width + (this.#held.left + 1) / this.#scale;
    const top = (1 - node.anchorY) * node.height - y - (this.#held.top + 1) / this.#scale;
    const { pixelWidth, pixelHeight } = place.page;
    this.texture = place.page.texture;
    this.flags = ROUND;
    setCorners(
      this,
      left,
      top,
      left + width / this.#scale,
      top - height / this.#scale,
      (place.x + 1) / pixelWidth,
      (place.y + 1) / pixelHeight,
      (place.x + 1 + width) / pixelWidth,
      (place.y + 1 + height) / pixelHeight,
    );
  }
}

function findPlace({ width, height }: ImageData): Place {
  const search = () => {
    for (const page of pages) {
      const place = page.take(width, height);
      if (place) return place;
    }
    return null;
  };
  const place = search();
  if (place) return place;
  // Texts that are out of sight make room before there is another page.
  for (const piece of [...holders]) if (!piece.seen) piece.release();
  const found = search();
  if (found) return found;
  const page = new TextPage(width, height);
  pages.push(page);
  return page.take(width, height)!;
}

function giveBack(held: Shared): void {
  if (--held.users > 0) return;
  shared.delete(held.key);
  const { page } = held.place;
  page.give(held.place);
  if (page.empty && page !== pages[0]) page.unload();
}
