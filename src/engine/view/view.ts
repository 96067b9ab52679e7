/** Mirrors the changed nodes into display objects and draws them. */
import { Container, type WebGLRenderer } from 'pixi.js';
import { assets } from '../assets';
import type { View } from '../engine';
import { report, warn } from '../errors';
import { Change } from '../frame';
import type { Node } from '../node';
import { sceneRoot, screen } from '../screen';
import { type Camera, cameras, Mask, Sprite } from '../sprite';
import { Label } from '../text/label';
import type { TextPicture } from '../text/run';
import { Text } from '../text/text';
import { colorOf } from './color';
import { Layer } from './layer';
import { Mirror } from './mirror';
import { textureOf } from './pictures';
import { GREY, materialFlag, NOTHING, Piece, QUAD, ROUND } from './roll';
import { shapeRect, shapeSprite } from './shapes';
import { TextPiece, texts } from './texts';

class SpritePiece extends Piece {
  constructor(
    owner: Mirror,
    readonly sprite: Sprite,
  ) {
    super(owner, sprite);
  }

  /**
   * Without a frame the old corners stay, but there is no texture to draw them with.
   */
  override refresh(): void {
    const { sprite, owner } = this;
    const { frame } = sprite;
    this.texture = frame ? textureOf(frame.texture.picture) : NOTHING;
    if (!frame) {
      if (sprite.missing) warn(`"${owner.node.path}": there is no picture "${sprite.missing}"`);
      return;
    }
    const { node } = owner;
    shapeSprite(this, sprite, frame, node);
    this.tint = colorOf(sprite.color);
    // Only a plain quad of at most two units in one direction counts as thin; it gets the same
    // rounding flag as the letters.
    this.thin = Math.min(node.width, node.height) <= 2 && this.indices === QUAD;
    this.flags = (sprite.grey ? GREY : 0) | (this.thin ? ROUND : 0) | materialFlag(sprite.material);
  }
}

/** A picture between the letters of a text, or a sign of a bitmap font. */
class InlayPiece extends Piece {
  show({ frame, x, y, width, height, tint }: TextPicture): this {
    const { node } = this.owner;
    this.texture = textureOf(frame.texture.picture);
    this.tint = tint ? colorOf(tint) : 0xffffff;
    const left = x - node.anchorX * node.width;
    // The text counts y downwards from the upper edge of the box, the node upwards from its
    // anchor: with a height of 40, an anchor of 0.5 and a y of 10 the top lies at 10.
    shapeRect(this, frame, left, (1 - node.anchorY) * node.height - y, width, height);
    return this;
  }
}

/** How deep the parts of the interface lie below its root, and actors below theirs. */
const PARTS = 4;
const ACTORS = 0;

/** What a camera sees: a layer for each node that it draws, so that a fight does not build up the ground anew. */
class World extends Container<Layer> {
  /** Bits of the node layers that its camera drew last. */
  layers = 0;
}

/** What the page's renderer offers besides drawing. */
export class PixiView implements View {
  /** Display objects that exist, and frames that were really drawn. */
  readonly count = { mirrors: 0, frames: 0 };
  /** Turns the browser's "down" into the nodes' "up". */
  readonly #stage = new Container({ isRenderGroup: true });
  readonly #interface = new Layer(PARTS);
  readonly #worlds = new Map<Camera, World>();
  #worldChanged = false;
  /** The interface's, and those of all worlds. */
  #layers = [this.#interface];

  constructor(readonly renderer: WebGLRenderer) {
    this.#stage.addChild(this.#interface);
    // The root has its mirror before the first draw; all others are made from their parents as
    // they are shown.
    this.#interface.addChild(this.#make(sceneRoot, false));
    renderer.runners.contextChange.add({
      contextChange: () => {
        // The text pages keep no pixels after the upload, so every text has to be painted again.
        texts.repaint(true);
        this.#stage.renderGroup.structureDidChange = true;
      },
    });
    // Not with every frame: scripts hold some back.
    renderer.runners.postrender.add({
      postrender: () => {
        for (const layer of this.#layers) layer.touched.length = 0;
      },
    });
  }

  /** The canvas has so many pixels from now on. */
  resize(width: number, height: number): void {
    this.renderer.resize(width, height);
    // A resized canvas is blank. Without this mark a frame in which no node changed would be
    // skipped and leave it so.
    this.#stage.renderGroup.structureDidChange = true;
  }

  /**
   * The order matters: texts and nodes first mark what they change, then the cameras are set, and
   * only then can it be told whether anything is left to render.
   */
  draw(changed: readonly Node[]): void {
    texts.sharpen();
    for (const node of changed) {
      // A node that fails is reported, and the others are still updated.
      try {
        this.#update(node);
      } catch (error) {
        report(error, () => `the picture of ${node}`);
      }
    }
    this.#aim();
    const layers = this.#layers;
    if (!isPending(this.#stage) && !layers.some((layer) => layer.moved || isPending(layer))) return;
    // Cleared only when a frame is really drawn; a skipped frame had no layer that moved.
    for (const layer of layers) layer.moved = false;
    this.count.frames++;
    this.renderer.render({ container: this.#stage });
  }

  /**
   * Parts that hang in a camera's layer are not below this mirror. They leave with the next
   * arrangement, which passes over nodes without a mirror.
   */
  release(node: Node): void {
    const mirror = node._view as Mirror | null;
    if (mirror?.hasWorld) this.#worldChanged = true;
    mirror?.removeFromParent();
    this.#forget(node);
  }

  #forget(node: Node): void {
    const mirror = node._view as Mirror | null;
    if (mirror) {
      // Gives back the places of the texts, which other texts may then use.
      for (const piece of mirror.pieces) piece.release();
      node._view = null;
      this.count.mirrors--;
    }
    for (const child of node._childList) this.#forget(child);
  }

  #update(node: Node): void {
    const bits = node._changes;
    const mirror = node._view as Mirror | null;
    if (!mirror) {
      // Hidden nodes get their mirror when they are first shown.
      const parent = node.parent?._view as Mirror | null | undefined;
      // The parent makes the missing mirror. If it has none either, nothing is to be done: this
      // node comes along when the parent is made.
      if (parent && bits & Change.shown) this.#takeChildren(parent);
      return;
    }
    if (bits & Change.shown) this.#show(mirror);
    // A squeezed node is shifted by an amount that depends on its size and anchor, so moving it to
    // its bare x and y would lose the shift.
    if (bits & Change.shape || node.squeeze !== 1) place(mirror);
    else if (bits & Change.place) mirror.moveTo(node.x, node.y);
    if (bits & (Change.size | Change.look)) dress(mirror);
    if (bits & Change.children) this.#takeChildren(mirror);
  }

  #make(node: Node, inWorld: boolean): Mirror {
    const mirror = new Mirror(node);
    this.count.mirrors++;
    // Set before the children are taken, because they look up their parents through it.
    node._view = mirror;
    // All of the node's state is taken over below, so changes noted earlier are done with.
    node._changes = 0;
    place(mirror);
    dress(mirror);
    mirror.visible = isShown(node);
    mirror.alpha = alphaOf(node);
    this.#takeChildren(mirror, inWorld || node.layer !== 0);
    return mirror;
  }

  #show(mirror: Mirror): void {
    const { node } = mirror;
    mirror.visible = isShown(node);
    mirror.alpha = alphaOf(node);
    if (mirror.hasWorld || node.layer) this.#worldChanged = true;
    // Another layer can move the node between the interface and a world, so the parent has to sort
    // its children again.
    if (mirror.layerSet === node.layer) return;
    mirror.layerSet = node.layer;
    if (node.parent?._view) this.#takeChildren(node.parent._view as Mirror);
  }

  /**
   * Sorts the children of a node: most hang below its mirror as in the tree, but one with a layer
   * that is not yet inside a world is left out, and #arrangeWorld hangs it into a camera's layer.
   */
  #takeChildren(mirror: Mirror, inWorld = mirror.node.layerRoot !== null): void {
    mirror.inWorld = inWorld;
    const wanted: Mirror[] = [];
    for (const child of mirror.node._childList) {
      let its = child._view as Mirror | null;
      if (!its) {
        // Hidden children cost nothing until they are first shown; those that already have a
        // mirror keep it and only turn invisible.
        if (!isShown(child)) continue;
        its = this.#make(child, inWorld);
      }
      const isInWorld = inWorld || child.layer !== 0;
      // A child that crosses the border between interface and world passes that on to everything
      // below it.
      if (its.inWorld !== isInWorld) this.#takeChildren(its, isInWorld);
      // Only the topmost node with a layer is taken out. One with a layer further down stays with
      // its parent and is seen by the same camera.
      if (child.layer && !inWorld) its.hasWorld = true;
      else {
        if (its.parent !== mirror) {
          // It may come from where a camera drew it.
          its.visible = isShown(child);
          its.alpha = alphaOf(child);
        }
        wanted.push(its);
      }
      // Marks the way up to the root, which #arrangeWorld follows to find the world nodes.
      if (its.hasWorld && !inWorld) this.#noteWorld(mirror);
    }
    if (mirror.hasWorld) this.#worldChanged = true;
    setChildren(mirror, wanted);
  }

  #noteWorld(mirror: Mirror): void {
    // Stops at the first marked mirror, since the way above it was marked together with it.
    for (let m: Mirror | null = mirror; m && !m.hasWorld; m = (m.node.parent?._view as Mirror) ?? null) {
      m.hasWorld = true;
    }
  }

  /** Brings cameras and screen size to the display. */
  #aim(): void {
    const { width, height, halfWidth, halfHeight } = screen;
    const { canvas } = this.renderer;
    // Canvas pixels for one unit of the screen: 1920 for a width of 960 gives 2.
    const pixels = canvas.width / width;
    // Has to be compared before the new value is stored below. Texts painted for the old size
    // would be blurred.
    if (this.#interface.pixels !== pixels) {
      texts.zoomed();
      this.#interface.renew();
    }
    // With 540 units on 1080 pixels, y = 0 falls on pixel 1080, the lower edge, and y = 540 on
    // pixel 0.
    this.#stage.scale.set(pixels, -canvas.height / height);
    this.#stage.y = canvas.height;
    this.#interface.pixels = pixels;
    this.#interface.look(0, 0, width, height);

    for (const [camera, world] of this.#worlds) {
      if (cameras.has(camera)) continue;
      this.#worlds.delete(camera);
      this.#worldChanged = true;
      // The mirrors still belong to living nodes. They are taken out first, or they would be
      // destroyed along with the world.
      for (const layer of world.children) layer.removeChildren();
      world.destroy({ children: true });
    }
    for (const camera of cameras) {
      let world = this.#worlds.get(camera);
      if (!world) {
        world = new World();
        this.#worlds.set(camera, world);
        // Behind the worlds that exist already and before the interface, which stays last and so
        // is drawn on top.
        this.#stage.addChildAt(world, this.#worlds.size - 1);
      }
      if (world.layers !== camera.layers) this.#worldChanged = true;
      world.layers = camera.layers;
    }
    if (this.#worldChanged) this.#arrangeWorld();
    for (const [camera, world] of this.#worlds) {
      const { x, y } = camera.node;
      // A camera with a half height of 180 on a screen with 360 magnifies twice. Zero would divide
      // by nothing and counts as no zoom.
      const zoom = camera.halfHeight ? halfHeight / camera.halfHeight : 1;
      world.scale.set(zoom);
      // Puts the camera's node into the middle of the screen: x times zoom plus this offset is
      // halfWidth.
      world.position.set(halfWidth - x * zoom, halfHeight - y * zoom);
      for (const layer of world.children) {
        if (layer.pixels !== pixels * zoom) texts.zoomed();
        layer.pixels = pixels * zoom;
        // The visible part in world units: at x = 100, with a halfWidth of 640 and a zoom of 2, it
        // reaches from -220 to 420.
        layer.look(x - halfWidth / zoom, y - halfHeight / zoom, x + halfWidth / zoom, y + halfHeight / zoom);
      }
    }
  }

  /** Puts each world node into the camera that sees it, in the order of the tree. */
  #arrangeWorld(): void {
    this.#worldChanged = false;
    const seen = new Map<Camera, Mirror[]>([...this.#worlds.keys()].map((camera) => [camera, []]));
    // Follows only marked and visible mirrors. A world node hangs directly in a layer and inherits
    // no opacity there, so that of its ancestors is multiplied in: 0.5 within 0.5 gives 0.25.
    const walk = (parent: Node, alpha: number) => {
      for (const node of parent._childList) {
        const mirror = node._view as Mirror | null;
        if (!mirror?.hasWorld || !isShown(node)) continue;
        const opacity = alpha * alphaOf(node);
        if (!node.layer) {
          walk(node, opacity);
          continue;
        }
        mirror.alpha = opacity;
        for (const [camera, mirrors] of seen) {
          // Layers are bits. The first camera that shares one gets the mirror, and no other,
          // because a display object has only one parent.
          if (!(camera.layers & node.layer)) continue;
          mirrors.push(mirror);
          break;
        }
      }
    };
    walk(sceneRoot, 1);
    for (const [camera, mirrors] of seen) {
      const world = this.#worlds.get(camera)!;
      // One layer for each mirror. Surplus ones are kept for later and emptied below, where the
      // slice past the end is an empty list.
      while (world.children.length < mirrors.length) world.addChild(new Layer(ACTORS));
      world.children.forEach((layer, i) => {
        setChildren(layer, mirrors.slice(i, i + 1));
      });
    }
    this.#layers = [this.#interface, ...[...this.#worlds.values()].flatMap((world) => world.children)];
  }
}

const isShown = (node: Node) => node.active && !node._culled;
/**
 * Opacity runs to 255, fade is a factor on top: 255 with a fade of 0.5 gives 0.5.
 */
const alphaOf = (node: Node) => (node.opacity / 255) * node.fade;

/**
 * Reads the lists in which Pixi collects changes until the next render; the container must be a
 * render group of its own. Their index tells how many entries count, not the length of the list.
 */
function isPending({ renderGroup }: Container): boolean {
  const { structureDidChange, childrenRenderablesToUpdate, childrenToUpdate } = renderGroup;
  if (structureDidChange || childrenRenderablesToUpdate.index) return true;
  for (const depth in childrenToUpdate) if (childrenToUpdate[depth]!.index) return true;
  return false;
}

/** Exactly these children, in this order, with as few moves as possible. */
function setChildren(parent: Container, wanted: Mirror[]): void {
  const { children } = parent;
  if (children.length !== wanted.length || wanted.some((mirror) => mirror.parent !== parent)) {
    const keep = new Set<Container>(wanted);
    // Goes over a copy, because removing a child shortens the list itself.
    for (const child of children.slice()) if (!keep.has(child)) parent.removeChild(child);
    for (const mirror of wanted) if (mirror.parent !== parent) add(parent, mirror);
  }
  let moved = false;
  for (let i = 0; i < wanted.length; i++) {
    if (children[i] === wanted[i]) continue;
    // Writes into Pixi's own list, which is cheaper than removing and adding but goes unnoticed.
    // That is why the parent must be told below.
    children[i] = wanted[i]!;
    moved = true;
  }
  if (!moved) return;
  if (parent instanceof Mirror) parent.rebuild();
  else parent.renderGroup.structureDidChange = true;
}

function add(parent: Container, child: Mirror): void {
  // Nodes that have changed places must not hold each other: what still hangs where it was lets go first.
  for (let above = parent; above.parent instanceof Mirror; above = above.parent) {
    // If A was the parent of B and is now its child, B still hangs below A when A is added to it.
    // B is let go here, or the two would form a ring; its new parent takes it in when its own
    // children are sorted.
    if (above.parent === (above as Mirror).node.parent?._view) continue;
    above.removeFromParent();
    break;
  }
  parent.addChild(child);
}

/** Letters that may blur now, here or below. Signs of picture fonts cannot: other texts need not wait while numbers fly. */
const hasText = ({ pieces, children }: Mirror): boolean =>
  pieces.some((piece) => piece instanceof TextPiece && piece.texture) || (children as Mirror[]).some(hasText);

function place(mirror: Mirror): void {
  const { node } = mirror;
  const { scaleX, scaleY, angle, squeeze } = node;
  let { x, y } = node;
  // Compared with what was set last, so that a node that only moves does not make the texts look
  // at their sizes again.
  if (scaleX * squeeze !== mirror.zoomX || scaleY * squeeze !== mirror.zoomY) {
    mirror.zoomX = scaleX * squeeze;
    mirror.zoomY = scaleY * squeeze;
    mirror.scale.set(mirror.zoomX, mirror.zoomY);
    if (hasText(mirror)) texts.zoomed();
  }
  if (angle !== mirror.turn) {
    mirror.turn = angle;
    mirror.angle = angle;
  }
  if (squeeze !== 1) {
    // Around the middle of the box, wherever the anchor is.
    const midX = (0.5 - node.anchorX) * node.width * scaleX * (1 - squeeze);
    // A box 100 wide with its anchor at 0, squeezed to 0.9, moves by 5, so that its middle stays
    // at 50. The shift is then turned with the node.
    const midY = (0.5 - node.anchorY) * node.height * scaleY * (1 - squeeze);
    const r = (angle * Math.PI) / 180;
    x += midX * Math.cos(r) - midY * Math.sin(r);
    y += midX * Math.sin(r) + midY * Math.cos(r);
  }
  mirror.moveTo(x, y);
}

/** Takes over what the node's components show. */
function dress(mirror: Mirror): void {
  const before = mirror.pieces;
  const components = mirror.node._components;
  const only = before[0];
  // The next frame of a moving picture: hundreds come every second.
  const single = before.length === 1 && components.length === 1 && !mirror.masking;
  // The same single sprite as before: the list of pieces stays and only its content is read anew.
  // A sprite that was switched off goes the long way, which removes its piece.
  if (single && only instanceof SpritePiece && only.source === components[0]) {
    if (only.sprite.enabled) {
      only.refresh();
      mirror.touch();
      return;
    }
  }
  const pieces: Piece[] = [];
  const inlays = before.filter((piece) => piece instanceof InlayPiece);
  let masking = false;
  for (const component of components) {
    if (!component.enabled) continue;
    if (component instanceof Mask) masking = true;
    const kind = component instanceof Sprite ? SpritePiece : component instanceof Text ? TextPiece : null;
    if (!kind) continue;
    // Pieces are found again by their component, so a text that stays keeps its painting until a
    // new one is ready.
    const piece = before.find((p) => p.source === component) ?? new kind(mirror, component as never);
    piece.refresh();
    pieces.push(piece);
    if (!(component instanceof Text)) continue;
    const font = component instanceof Label ? component.font : null;
    if (typeof font === 'string' && !assets.font(font))
      warn(`"${mirror.node.path}": there is no font "${font}"`);
    for (const picture of component.pictures) {
      // Pictures have no component to be known by; the old ones are used up in turn, right after
      // the letters of their text.
      pieces.push((inlays.shift() ?? new InlayPiece(mirror, null)).show(picture));
    }
  }
  const same = pieces.length === before.length && pieces.every((piece, i) => piece === before[i]);
  if (!same) {
    // Also lets go of inlays that no picture needed this time. Released texts give back their
    // places.
    for (const piece of before) if (!pieces.includes(piece)) piece.release();
    mirror.pieces = pieces;
  }
  // Compares with the old value of masking, so that one is stored only afterwards.
  if (!same || masking !== mirror.masking) mirror.rebuild();
  mirror.masking = masking;
  if (masking || pieces.length) mirror.touch();
}
