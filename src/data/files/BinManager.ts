/** Keeps what is known of the models, by the layer or kind that they serve as. */
import { Singleton } from '../../kit/Singleton';
import { ModelType } from '../const/ThingConst';
import { type Model, readModels } from './modelFile';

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
    this.#models.set(kind, readModels(bytes));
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
