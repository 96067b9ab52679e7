/**
 * What is known of models before their pictures are there: how high they are, how long their actions take, and where
 * the frames lie in the sheets. The client reads these files, the sandbox writes them.
 *
 * A file holds one kind of model, deflated. Inside, little-endian and without gaps, for each model: id (4 bytes), id that its
 * sheets are named after (4), height in points (2), number of actions (1). For each action: its `ActionType` (1), frames (1),
 * milliseconds a frame (2), number of its sheet (1), tenths of a pixel for a point (1), facings (1); then for each facing and
 * frame: left, top, width and height in the sheet (2 each), and the middle, in half pixels to the right of the foot point and
 * above it (2 each, signed).
 */
import { unzlibSync, zlibSync } from 'fflate';
import { ActionType } from '../const/ThingConst';

export interface Model {
  readonly height: number;
  /** By `ActionType`. */
  readonly actions: ReadonlyMap<number, Action>;
}

export interface Action {
  readonly frames: number;
  /** Milliseconds of one frame. */
  readonly tick: number;
  /** File name without its ending, in the folder of this kind of model. */
  readonly sheet: string;
  /** Pixels of the sheet for one point. */
  readonly scale: number;
  /** All frames facing up, then up-right, right, down-right and down; or those of the only facing. */
  readonly pictures: readonly Picture[];
}

export interface Picture {
  /** Its place in the sheet, in pixels. */
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** Its middle, in points to the right of the foot point and above it. */
  readonly middleX: number;
  readonly middleY: number;
}

/** Actions of one who sits on a mount; the others are the `ActionType`s. */
export const Seated = { Stand: 15, Move: 16 } as const;

const { Stand, WALK, RUN, ATTACK, ATTACK1, ATTACK2, ATTACK3, ATTACK4 } = ActionType;
/** What a model plays that has no frames of its own for an action. */
const INSTEAD: Readonly<Record<number, number>> = {
  [RUN]: WALK,
  [Seated.Move]: WALK,
  [ATTACK1]: ATTACK,
  [ATTACK2]: ATTACK,
  [ATTACK3]: ATTACK,
  [ATTACK4]: ATTACK,
};

/** The action that one on a mount plays in place of standing, walking and running. */
export function seated(action: number): number {
  if (action === Stand) return Seated.Stand;
  return action === WALK || action === RUN ? Seated.Move : action;
}

/** Null only for a model without any action. */
export function actionOf({ actions }: Model, action: number): Action | null {
  return actions.get(action) ?? actions.get(INSTEAD[action] ?? Stand) ?? actions.get(Stand) ?? null;
}

/** Directions run clockwise from up, round and round; those to the left are the right ones mirrored. */
export function pictureOf({ frames, pictures }: Action, direction: number, frame: number): Picture {
  const facing = pictures.length === frames ? 0 : 4 - Math.abs(4 - (direction & 7));
  return pictures[facing * frames + (frame % frames)]!;
}

/** The picture is to be turned around the foot point: scale and middle change their sign in x. */
export const isMirrored = ({ frames, pictures }: Action, direction: number): boolean =>
  (direction & 7) > 4 && pictures.length > frames;

const [MODEL, ACTION, PICTURE] = [11, 7, 12];

export function readModels(file: Uint8Array): Map<number, Model> {
  const bytes = unzlibSync(file);
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const models = new Map<number, Model>();
  for (let at = 0; at < bytes.length; ) {
    const sheets = view.getUint32(at + 4, true);
    const actions = new Map<number, Action>();
    models.set(view.getUint32(at, true), { height: view.getUint16(at + 8, true), actions });
    let left = view.getUint8(at + 10);
    for (at += MODEL; left > 0; left--) {
      const frames = view.getUint8(at + 1);
      const scale = view.getUint8(at + 5) / 10;
      const end = at + ACTION + frames * view.getUint8(at + 6) * PICTURE;
      const pictures: Picture[] = [];
      actions.set(view.getUint8(at), {
        frames,
        tick: view.getUint16(at + 2, true),
        sheet: `${sheets}_${view.getUint8(at + 4)}`,
        scale,
        pictures,
      });
      for (at += ACTION; at < end; at += PICTURE) {
        pictures.push({
          x: view.getUint16(at, true),
          y: view.getUint16(at + 2, true),
          width: view.getUint16(at + 4, true),
          height: view.getUint16(at + 6, true),
          middleX: view.getInt16(at + 8, true) / 2 / scale,
          middleY: view.getInt16(at + 10, true) / 2 / scale,
        });
      }
    }
  }
  return models;
}

export function writeModels(models: ReadonlyMap<number, Model>): Uint8Array {
  const bytes: number[] = [];
  const write = (size: number, value: number) => {
    for (let i = 0; i < size; i++) bytes.push((value / 256 ** i) & 255);
  };
  for (const [id, { height, actions }] of models) {
    const sheets = [...actions.values()].map(({ sheet }) => sheet.split('_').map(Number));
    write(4, id);
    write(4, sheets[0]?.[0] ?? id);
    write(2, height);
    write(1, actions.size);
    let i = 0;
    for (const [action, { frames, tick, scale, pictures }] of actions) {
      write(1, action);
      write(1, frames);
      write(2, tick);
      write(1, sheets[i++]![1]!);
      write(1, Math.round(scale * 10));
      write(1, pictures.length / frames);
      for (const { x, y, width, height: high, middleX, middleY } of pictures) {
        for (const value of [x, y, width, high]) write(2, value);
        for (const value of [middleX, middleY]) write(2, Math.round(value * scale * 2) & 0xffff);
      }
    }
  }
  return zlibSync(Uint8Array.from(bytes), { level: 9 });
}
