import { warn } from '../errors';
import type { TextFace } from '../ports';

const faces = new Map<string, TextFace>([['body', { family: 'sans-serif', weight: 500 }]]);
const bolds = new Map<TextFace, TextFace>();

/** The theme names its faces before the first prefab is built. */
export function registerFace(name: string, face: TextFace): void {
  faces.set(name, face);
}

/** `asker` is named when there is no such face. */
export function face(name: string, asker: unknown = 'somebody'): TextFace {
  const found = faces.get(name);
  if (!found) warn(`${asker}: there is no text face "${name}"`);
  return found ?? faces.get('body')!;
}

export function boldOf(face: TextFace): TextFace {
  if (face.weight >= 700) return face;
  let bold = bolds.get(face);
  if (!bold) bolds.set(face, (bold = { ...face, weight: 700 }));
  return bold;
}
