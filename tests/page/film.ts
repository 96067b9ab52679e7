/** What the game draws, taken down picture by picture, to be played by PixiJS alone: the least that it can cost. */
import { Container, NineSliceSprite, Rectangle, Sprite, Texture, type TextureSource } from 'pixi.js';
import 'pixi.js/sprite-nine-slice';
import { sceneRoot } from '#engine';
import type { TextRun } from '#src/engine/text/run';
import { Mirror } from '#src/engine/view/mirror';
import type { Piece } from '#src/engine/view/roll';
import { TextPage } from '#src/engine/view/textPages';
import { TextPiece } from '#src/engine/view/texts';

type Drawn = Sprite | NineSliceSprite;
/** Width and height are those of a frame. */
type Look = readonly [
  texture: Texture,
  scaleX: number,
  scaleY: number,
  alpha: number,
  tint: number,
  width: number,
  height: number,
];
type Spot = readonly [x: number, y: number];
type Parts = readonly Container[];

/** What is different from the picture before. */
interface Shot {
  spots: [Container, Spot][];
  looks: [Drawn, Look][];
  /**
   * `now` is the whole list in drawing order, `gone` and `come` are only the difference to the
   * picture before.
   */
  parts: { parent: Container; now: Parts; gone: Parts; come: Parts }[];
  texts: Written[];
}

/** An actor, a plate or a flying number is a container with sprites, and so is the whole interface. */
export class Film {
  readonly stage = new Container({ isRenderGroup: true });
  #shots: Shot[] = [];
  #next = 0;
  #shot: Shot = { spots: [], looks: [], parts: [], texts: [] };
  /**
   * From a view, node or piece of the game to the one container that stands for it in every
   * picture; without this identity no picture could be compared with the one before.
   */
  readonly #twins = new WeakMap<object, Container>();
  /**
   * What was taken down last for each twin. `take` compares with it, and `close` reads it as the
   * state at the end of the film.
   */
  readonly #spots = new Map<Container, Spot>();
  readonly #looks = new Map<Drawn, Look>();
  readonly #parts = new Map<Container, Parts>();
  readonly #texts = new WeakMap<object, readonly TextRun[]>();
  readonly #page = new TextPage(0, 0);
  readonly #paper = new Sprite(this.#page.texture);

  /** Takes down what was drawn last. */
  take(): void {
    this.#shot = { spots: [], looks: [], parts: [], texts: [] };
    const stage = (sceneRoot._view as Mirror).parent!.parent!;
    this.stage.scale.copyFrom(stage.scale);
    this.stage.y = stage.y;
    const views = stage.children.map((view) => {
      const twin = this.#twin(view, () => new Container({ isRenderGroup: true }));
      twin.scale.copyFrom(view.scale);
      this.#place(twin, [view.x, view.y]);
      // The world has layers, the interface is one.
      const isWorld = !(view.children[0] instanceof Mirror);
      const nodes = isWorld ? view.children.flatMap((layer) => layer.children) : view.children;
      const groups = (nodes as Mirror[]).map((node) => this.#group(node));
      this.#fill(twin, groups);
      return twin;
    });
    // The page of its own texts is on the stage, so that it goes to the graphics card.
    this.#fill(this.stage, [...views, this.#paper]);
    this.#shots.push(this.#shot);
  }

  #group(node: Mirror): Container {
    const group = this.#twin(node, () => new Container());
    const units = (node.children as Mirror[]).filter((unit) => unit.globalDisplayStatus === 7);
    // The whole `map` is done before `filter` asks: `#unit` is what fills `#parts`. Units without
    // a sprite are left out.
    this.#fill(
      group,
      units.map((unit) => this.#unit(unit)).filter((unit) => this.#parts.get(unit)!.length),
    );
    return group;
  }

  #unit(mirror: Mirror): Container {
    const unit = this.#twin(mirror, () => new Container());
    // The unit takes the offset and its sprites are placed relative to it, so an actor that only
    // walks costs one new spot, not one for each sprite.
    const { tx, ty } = mirror.relativeGroupTransform;
    this.#place(unit, [tx, ty]);
    const sprites: Drawn[] = [];
    const gather = (part: Mirror) => {
      if (part.globalDisplayStatus < 7) return;
      for (const piece of part.pieces) if (piece.packed) sprites.push(this.#sprite(part, piece, tx, ty));
      for (const child of part.children) gather(child as Mirror);
    };
    gather(mirror);
    this.#fill(unit, sprites);
    return unit;
  }

  #sprite({ relativeGroupTransform: m, groupAlpha }: Mirror, piece: Piece, x: number, y: number): Drawn {
    const { points, tint, texture } = piece;
    // Each corner is four numbers in a row: x, y, u, v. Column 2, for instance, takes points 2, 6,
    // 10 and so on.
    const column = (k: number) => points.filter((_, i) => i % 4 === k);
    const [left, right] = ends(column(0));
    const [bottom, top] = ends(column(1));
    const [u, u1] = ends(column(2));
    const [v, v1] = ends(column(3));
    const { source } = texture;
    const { width, height } = source;
    // From shares of the source to its pixels: u from 0.25 to 0.5 in a source 1024 wide is a cut
    // of 256 starting at 256.
    const shown = cut(source, u * width, v * height, (u1 - u) * width, (v1 - v) * height);
    // Frames whose borders keep their size have sixteen corners.
    const isFramed = points.length === 64;
    const border = (points[6]! - points[2]!) * width;
    const twin = this.#twin(piece, () =>
      isFramed ? new NineSliceSprite({ texture: shown, ...borders(border) }) : new Sprite(),
    ) as Drawn;
    if (piece instanceof TextPiece) this.#write(piece);
    // The upper left corner, since a sprite without an anchor hangs from there; y grows upwards in
    // the points, so `top` is the larger one.
    this.#place(twin, [m.a * left + m.c * top + m.tx - x, m.b * left + m.d * top + m.ty - y]);
    // Units for each pixel of the border: 20 pixels drawn 10 units wide give 0.5. An empty border
    // would divide by zero and takes 0.5 outright.
    const point = isFramed && border ? (points[4]! - points[0]!) / border : 0.5;
    const scaleX = m.a * (isFramed ? point : (right - left) / shown.width);
    const scaleY = -m.d * (isFramed ? point : (top - bottom) / shown.height);
    // Red and blue change places: 0x112233 becomes 0x332211.
    const color = ((tint & 0xff) << 16) | (tint & 0xff00) | (tint >> 16);
    // A framed sprite is sized before its scale: 200 units at 0.5 are a width of 400. Zero tells
    // `#apply` to leave the size of a plain sprite alone, since setting its width would overwrite
    // the scale.
    const size = isFramed ? [(right - left) / point, (top - bottom) / point] : [0, 0];
    const look: Look = [shown, scaleX, scaleY, groupAlpha, color, size[0]!, size[1]!];
    // The texture is compared by identity, which works because `cut` returns the same object for
    // the same rectangle.
    if (!isSame(look, this.#looks.get(twin))) this.#shot.looks.push([twin, look]);
    this.#looks.set(twin, look);
    return twin;
  }

  /** Whoever shows a text that has changed must paint it. */
  #write({ block, owner, points }: TextPiece): void {
    const { runs } = block;
    // Another array of runs, not other letters, counts as a change.
    if (this.#texts.get(block) !== runs) {
      const { pixels } = owner.layer;
      const [width, height] = [points[4]! - points[0]!, points[1]! - points[9]!].map((side) => side * pixels);
      const { face, fontSize } = runs[0]!.style;
      const font = `${face.weight} ${fontSize * pixels}px sans-serif`;
      const text = runs.map((run) => run.text).join('');
      this.#shot.texts.push({ text, font, width: Math.ceil(width!), height: Math.ceil(height!) });
    }
    this.#texts.set(block, runs);
  }

  #twin(of: object, make: () => Container): Container {
    let twin = this.#twins.get(of);
    if (!twin) this.#twins.set(of, (twin = make()));
    return twin;
  }

  #place(twin: Container, spot: Spot): void {
    if (!isSame(spot, this.#spots.get(twin))) this.#shot.spots.push([twin, spot]);
    this.#spots.set(twin, spot);
  }

  #fill(parent: Container, now: Parts): void {
    const before = this.#parts.get(parent) ?? [];
    if (!isSame(now, before)) this.#shot.parts.push(change(parent, before, now));
    this.#parts.set(parent, now);
  }

  /** From now on it runs in a circle. */
  close(): void {
    // The first picture holds everything: what it finds as it was before need not be done again.
    const [first, ...others] = this.#shots;
    // Goes through the film once, which brings the stage to its last picture; the first is then
    // rewritten as the step from there back to the beginning.
    for (const shot of this.#shots) this.#apply(shot);
    // A parent that had no children in the first picture gets an empty list, so what came to it
    // during the film is taken away again when the circle closes.
    const start = new Map(first!.parts.map(({ parent, now }) => [parent, now]));
    this.#shots = [
      {
        spots: first!.spots.filter(([twin, spot]) => !isSame(spot, this.#spots.get(twin))),
        looks: first!.looks.filter(([twin, look]) => !isSame(look, this.#looks.get(twin))),
        // Who comes later comes with empty hands.
        parts: [...this.#parts]
          .map(([parent, before]) => change(parent, before, start.get(parent) ?? []))
          .filter(({ now, parent }) => !isSame(now, this.#parts.get(parent))),
        texts: [],
      },
      ...others,
    ];
  }

  play(): void {
    this.#apply(this.#shots[this.#next]!);
    this.#next = (this.#next + 1) % this.#shots.length;
  }

  #apply({ spots, looks, parts, texts }: Shot): void {
    for (const [twin, [x, y]] of spots) twin.position.set(x, y);
    for (const [sprite, [texture, scaleX, scaleY, alpha, tint, width, height]] of looks) {
      sprite.texture = texture;
      sprite.scale.set(scaleX, scaleY);
      sprite.alpha = alpha;
      sprite.tint = tint;
      if (width) {
        sprite.width = width;
        sprite.height = height;
      }
    }
    for (const text of texts) {
      // All land in the same corner, one over the other. The sprites go on showing the game's own
      // letters; here only the painting and the upload are repeated.
      this.#page.fresh.push({ x: 0, y: 0, image: write(text) });
      this.#page.update();
    }
    for (const { parent, now, gone, come } of parts) {
      for (const part of gone) parent.removeChild(part);
      for (const part of come) parent.addChild(part);
      // `addChild` appends at the end, so the order is written into the array by hand. PixiJS does
      // not notice that, hence the flag on the render group, without which the old order could go
      // on being drawn.
      for (let i = 0; i < now.length; i++) parent.children[i] = now[i]!;
      const group = parent.renderGroup ?? parent.parentRenderGroup;
      if (group) group.structureDidChange = true;
    }
  }
}

/**
 * With [a, b] before and [b, c] now, a is gone and c comes. A mere change of order leaves both
 * lists empty, and `now` alone carries it.
 */
function change(parent: Container, before: Parts, now: Parts): Shot['parts'][number] {
  const [old, fresh] = [new Set(before), new Set(now)];
  const gone = before.filter((part) => !fresh.has(part));
  return { parent, now, gone, come: now.filter((part) => !old.has(part)) };
}

const borders = (size: number) => ({
  leftWidth: size,
  rightWidth: size,
  topHeight: size,
  bottomHeight: size,
});

const ends = (list: readonly number[]) => [Math.min(...list), Math.max(...list)] as const;
/**
 * Undefined never equals a list, not even an empty one, so a spot or look seen for the first time
 * is taken down.
 */
const isSame = (a: readonly unknown[], b: readonly unknown[] | undefined): boolean =>
  a.length === b?.length && a.every((value, i) => value === b[i]);

interface Written {
  text: string;
  font: string;
  width: number;
  height: number;
}
const pen = new OffscreenCanvas(1024, 256).getContext('2d', { willReadFrequently: true })!;
/** As every browser does it. */
function write({ text, font, width, height }: Written): ImageData {
  pen.clearRect(0, 0, width, height);
  pen.font = font;
  pen.strokeText(text, 1, height - 2);
  pen.fillText(text, 1, height - 2);
  return pen.getImageData(0, 0, width, height);
}

const cuts = new WeakMap<TextureSource, Map<string, Texture>>();
function cut(source: TextureSource, x: number, y: number, width: number, height: number): Texture {
  const known = cuts.get(source) ?? new Map<string, Texture>();
  cuts.set(source, known);
  // Products of shares are seldom whole, 255.9998 for 256, and would give the same picture a new
  // key. At least one pixel, so that nobody divides by a width of zero.
  const frame = [x, y, Math.max(width, 1), Math.max(height, 1)].map(Math.round) as [
    number,
    number,
    number,
    number,
  ];
  const key = frame.join();
  let texture = known.get(key);
  if (!texture) known.set(key, (texture = new Texture({ source, frame: new Rectangle(...frame) })));
  return texture;
}
