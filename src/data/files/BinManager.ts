/**
 * What is known of the models before their pictures are there: heights, and the frames of each action.
 *
 * A file holds one kind of model, little-endian and without gaps. For each model: id (4 bytes), height in points (2),
 * number of actions (1), and for each action: its `ActionType` (1), frames (1), milliseconds a frame (2).
 */
import { Singleton } from '../../kit/Singleton';
import { ModelType } from './ModelType';

export interface Model {
  readonly height: number;
  /** By `ActionType`. */
  readonly actions: ReadonlyMap<number, Action>;
}

export interface Action {
  readonly frames: number;
  /** Milliseconds of one frame. */
  readonly tick: number;
}

const DIRECTIONS = 8;

/** Which layer is drawn at which depth. One byte for each action, direction and position. */
export class FrameZOrder {
  constructor(private readonly layers: Uint8Array) {}

  /** Lower positions are drawn first. */
  getValue(action: number, direction: number, position: number): number {
    return this.layers[(action * DIRECTIONS + direction) * ModelType.Max + position]!;
  }
}

export class BinManager extends Singleton {
  readonly #models = new Map<ModelType, ReadonlyMap<number, Model>>();
  #order: FrameZOrder | null = null;

  loadBinConfig(kind: ModelType, bytes: Uint8Array): void {
    const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
    const models = new Map<number, Model>();
    for (let at = 0; at < bytes.length; ) {
      const actions = new Map<number, Action>();
      models.set(view.getUint32(at, true), { height: view.getUint16(at + 4, true), actions });
      const end = at + 7 + view.getUint8(at + 6) * 4;
      for (at += 7; at < end; at += 4) {
        actions.set(view.getUint8(at), {
          frames: view.getUint8(at + 1),
          tick: view.getUint16(at + 2, true),
        });
      }
    }
    this.#models.set(kind, models);
  }

  loadActionOrder(bytes: Uint8Array): void {
    this.#order = new FrameZOrder(bytes);
  }

  getModel(kind: ModelType, id: number): Model | null {
    return this.#models.get(kind)?.get(id) ?? null;
  }

  /** Null before it is loaded. There is one order for all actors, 0. */
  getFrameZOrder(_order = 0): FrameZOrder | null {
    return this.#order;
  }
}
