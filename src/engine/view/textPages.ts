/**
 * Many texts share one texture: they are drawn together, and a label that changes costs neither a
 * texture nor a new batch.
 */
import { ExtensionType, extensions, type GLTextureUploader, Texture, TextureSource } from 'pixi.js';

const WIDTH = 2048;
const HEIGHT = 1024;

/** A row of places for texts of about the same height. */
interface Shelf {
  /**
   * Shelves lie on each other without gaps, so a new one begins where the last one ends.
   */
  readonly y: number;
  readonly height: number;
  /** Free stretches in order: start and width. */
  free: [x: number, width: number][];
}

export interface Place {
  readonly page: TextPage;
  readonly shelf: Shelf;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

export class TextPage extends TextureSource {
  /**
   * The uploader at the end of the file carries the same name; the two must agree.
   */
  override readonly uploadMethodId = 'texts';
  readonly texture: Texture;
  /** Painted but not yet on the graphics card. */
  readonly fresh: { x: number; y: number; image: ImageData }[] = [];
  readonly #shelves: Shelf[] = [];

  constructor(width: number, height: number) {
    // A text larger than the usual page gets a page of its own size. Garbage collection stays off
    // because the painted pixels are dropped after the upload and could not be sent a second time.
    super({
      width: Math.max(width, WIDTH),
      height: Math.max(height, HEIGHT),
      autoGarbageCollect: false,
    });
    this.texture = new Texture({ source: this as TextureSource });
  }

  /**
   * Takes the first shelf with room, else opens a new one below. Null means that this page is full
   * and nothing was changed.
   */
  take(width: number, height: number): Place | null {
    for (const shelf of this.#shelves) {
      const empty = shelf.free[0]?.[1] === this.pixelWidth;
      // A text 20 high takes shelves of 20 to 30; a higher one would waste room, unless nothing
      // stands on it.
      if (shelf.height < height || (!empty && shelf.height > height * 1.3 + 4)) continue;
      const span = shelf.free.find((s) => s[1] >= width);
      if (span) return this.#cut(shelf, span, width, height);
    }
    const last = this.#shelves.at(-1);
    const y = last ? last.y + last.height : 0;
    // Rounded up to fours, 21 to 24, so that slightly higher texts can use the shelf later.
    const shelf: Shelf = { y, height: Math.ceil(height / 4) * 4, free: [[0, this.pixelWidth]] };
    if (y + height > this.pixelHeight || width > this.pixelWidth) return null;
    this.#shelves.push(shelf);
    return this.#cut(shelf, shelf.free[0]!, width, height);
  }

  /**
   * Each place may come back only once, or two texts would be cut from the same stretch.
   */
  give({ shelf, x, width }: Place): void {
    shelf.free.push([x, width]);
    shelf.free.sort((a, b) => a[0] - b[0]);
    shelf.free = shelf.free.reduce<Shelf['free']>((spans, [start, length]) => {
      const last = spans.at(-1);
      // Neighbours grow together: 0 to 100 and 100 to 150 become one stretch of 150.
      if (last && last[0] + last[1] === start) last[1] += length;
      else spans.push([start, length]);
      return spans;
    }, []);
    // Only shelves at the end can go, for those below an empty one keep their places.
    while (this.#shelves.at(-1)?.free[0]?.[1] === this.pixelWidth) this.#shelves.pop();
  }

  get empty(): boolean {
    return this.#shelves.length === 0;
  }

  #cut(shelf: Shelf, span: Shelf['free'][0], width: number, height: number): Place {
    const x = span[0];
    // Cuts from the left and changes the stretch itself: 100 from [0, 2048] leaves [100, 1948].
    span[0] += width;
    span[1] -= width;
    if (!span[1]) shelf.free.splice(shelf.free.indexOf(span), 1);
    return { page: this, shelf, x, y: shelf.y, width, height };
  }
}

/** Sends only what was painted since the last time. */
const uploader = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'texts' },
  id: 'texts',
  upload(
    source: TextureSource,
    onCard: Parameters<GLTextureUploader['upload']>[1],
    gl: WebGL2RenderingContext,
  ) {
    const page = source as TextPage;
    const { target, format, type } = onCard;
    // Pixi starts with a width of -1: the storage is made once, without content, and later calls
    // only fill in parts.
    if (onCard.width < 0) {
      onCard.width = page.pixelWidth;
      onCard.height = page.pixelHeight;
      gl.texImage2D(target, 0, onCard.internalFormat, onCard.width, onCard.height, 0, format, type, null);
    }
    for (const { x, y, image } of page.fresh) gl.texSubImage2D(target, 0, x, y, format, type, image);
    page.fresh.length = 0;
  },
};
extensions.add(uploader);
