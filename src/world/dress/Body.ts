import { NET_ATT } from '../../data/attr/NetAtt';
import type { NetData } from '../../data/attr/NetData';
import { ActionType, DIR, ModelType } from '../../data/const/ThingConst';
import { BinManager, type FrameZOrder } from '../../data/files/BinManager';
import { actionOf, seated } from '../../data/files/modelFile';
import { Node } from '../../engine';
import { EffectComponent } from '../effects/EffectComponent';
import { DressComponent } from './DressComponent';
import { fetchSheet } from './ModelSheet';

/** Frames of an action whose model is unknown. */
const DEFAULT_FRAMES = 8;
/** The lowest layer's; the others stand above it. */
const LAYER_DEPTH = 10;

/** The layers of an actor's clothes, which all show the same frame, with its wing among them. */
export class Body {
  readonly node = new Node('body');
  /** By `ModelType`. The wing is an effect and has none. */
  readonly dressComps: (DressComponent | null)[] = Array(ModelType.Max).fill(null);
  wingEffect: EffectComponent | null = null;
  /** In windows the artifact floats beside the wing; on a map it follows by itself. */
  fabaoEffect: EffectComponent | null = null;
  #color = '';
  #material: string | null = null;
  /** What is shown now; -1 when something about it has changed. */
  #frame = -1;
  #action: ActionType = ActionType.Stand;
  #dir: DIR = DIR.DIR_DOWN;

  /** Without an order, the layers lie upon each other by their numbers. */
  constructor(
    parent: Node,
    readonly order: FrameZOrder | null,
    readonly canWait = false,
  ) {
    this.node.zIndex = 100;
    this.node.parent = parent;
  }

  get frameCount(): number {
    return this.#cloth?.frameCount || DEFAULT_FRAMES;
  }
  /** Milliseconds; 0 when the model names no time. */
  get renderTick(): number {
    return this.#cloth?.renderTick ?? 0;
  }
  /** The clothes can be seen, or there are none. */
  get isDressed(): boolean {
    return this.#cloth?.isThere ?? true;
  }
  getModelHeight(): number {
    return this.#cloth?.getModelHeight() ?? 0;
  }
  get #cloth(): DressComponent | null {
    return this.dressComps[ModelType.Cloth]!;
  }

  /** Layers come and go with what the actor wears; `wear` gives them their pictures. */
  dress(data: NetData, dir: DIR): void {
    const mount = data.getNumber(NET_ATT.net_mount_down) > 0 && data.getNumber(NET_ATT.net_mount_up) > 0;
    this.#layer(ModelType.Cloth, 'cloth', true);
    this.#layer(ModelType.Weapon, 'Weapon', data.getNumber(NET_ATT.net_weapon) > 0);
    this.#layer(ModelType.Mount_Down, 'Mount_Down', mount);
    this.#layer(ModelType.Mount_Up, 'Mount_Up', mount);
    this.wingEffect = this.#effect(this.wingEffect, data.getNumber(NET_ATT.net_wing), dir);
    this.#frame = -1;
  }

  /** 0 is none. */
  showFabao(id: number, dir: DIR): void {
    this.fabaoEffect = this.#effect(this.fabaoEffect, id, dir);
  }

  #effect(shown: EffectComponent | null, id: number, dir: DIR): EffectComponent | null {
    if (id <= 0) {
      shown?.dispose();
      return null;
    }
    const effect = shown ?? EffectComponent.create(this.node);
    if (effect.effectId !== id) effect.play(id, 0, 0, dir);
    return effect;
  }

  /** Each layer's pictures for an action. The dead lie on the ground and not on their mounts. */
  wear(data: NetData, action: ActionType): void {
    const mount = this.dressComps[ModelType.Mount_Down] ?? null;
    const rides = mount !== null && action !== ActionType.DIE;
    this.dressComps.forEach((layer, kind) => {
      if (!layer) return;
      const id = data.getNumber(NET_ATT.net_cloth + kind);
      if (id <= 0) return;
      layer.updateModel(id, kind as ModelType, rides ? seated(action) : action);
      if (kind >= ModelType.Mount_Up) layer.node.active = rides;
    });
    // Whoever rides sits on the mount's back.
    this.node.y = rides ? mount.getModelHeight() : 0;
    this.#frame = -1;
  }

  /** Fetches the pictures of an action that may soon be played. */
  fetch(data: NetData, action: ActionType): void {
    const rides = this.dressComps[ModelType.Mount_Down] && action !== ActionType.DIE;
    this.dressComps.forEach((layer, kind) => {
      const model =
        layer &&
        BinManager.getInstance().getModel(kind as ModelType, data.getNumber(NET_ATT.net_cloth + kind));
      const wanted = model && actionOf(model, rides ? seated(action) : action);
      if (wanted) fetchSheet(kind as ModelType, wanted);
    });
  }

  updateFrame(frame: number, action: ActionType, dir: DIR): void {
    if (frame === this.#frame && action === this.#action && dir === this.#dir) return;
    const turned = this.#frame === -1 || action !== this.#action || dir !== this.#dir;
    if (turned) this.#arrange(action, dir);
    for (const layer of this.dressComps) layer?.updateFrame(frame, dir);
    this.#frame = frame;
    this.#action = action;
    this.#dir = dir;
  }

  /** A point seen from the actor's foot. The mount counts as the actor. */
  hitTest(x: number, y: number, exact: boolean): boolean {
    const inBody = y - this.node.y;
    if (this.#cloth?.hitTest(x, inBody)) return true;
    return this.dressComps[ModelType.Mount_Down]?.hitTest(x, inBody, exact) ?? false;
  }

  /** An empty colour is none. */
  setColors(color: string): void {
    this.#color = color;
    for (const layer of this.dressComps) layer?.setColor(color);
  }
  setMaterial(material: string | null): void {
    this.#material = material;
    for (const layer of this.dressComps) layer?.setSpriteMaterial(material);
  }

  dispose(): void {
    for (const layer of this.dressComps) layer?.dispose();
    this.wingEffect?.dispose();
    this.fabaoEffect?.dispose();
  }

  #layer(kind: ModelType, name: string, worn: boolean): void {
    const layer = this.dressComps[kind];
    if (!worn) layer?.dispose();
    if (Boolean(layer) === worn) return;
    const made = worn ? DressComponent.create(this.node) : null;
    if (made) made.canWait = this.canWait;
    made?.setName(name);
    made?.setColor(this.#color);
    made?.setSpriteMaterial(this.#material);
    this.dressComps[kind] = made;
  }

  #arrange(action: ActionType, dir: DIR): void {
    for (let depth = 0; depth < ModelType.Max; depth++) {
      const kind = this.order ? this.order.getValue(action, dir, depth) : depth;
      const parts = kind === ModelType.Wing ? [this.wingEffect, this.fabaoEffect] : [this.dressComps[kind]];
      for (const part of parts) if (part) part.node.zIndex = depth + LAYER_DEPTH;
    }
    this.node.sortChildren();
  }
}
