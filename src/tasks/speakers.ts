import type { Node, Sprite } from '../engine';

/** Faces of the sheet "speakers", by NPC. */
const FACES: Readonly<Record<string, string>> = {
  1001001: 'xianweng',
  1001002: 'ache',
  1001003: 'zhanggui',
  1001004: 'xinglin',
  1001005: 'tiewuxin',
  1001007: 'laoqin',
  1001008: 'yueheng',
  1001009: 'xuanzhen',
  1001010: 'lingshuang',
  1001018: 'yunshang',
  6210001: 'tongling',
  6210002: 'gongcheng',
};
/** He coughs when he does not tell the truth. */
const COUGH = '咳';

/** What a face takes of a line, in points. */
export const FACE_ROOM = 146;

interface Places {
  readonly face: Sprite;
  /** They hold the place for the face before its words. */
  readonly seat: readonly Node[];
}

/** Shows who speaks beside his words; false for somebody whose face nobody has drawn. */
export function showSpeaker({ face, seat }: Places, npcId: string, words: string): boolean {
  const name = FACES[npcId];
  for (const node of [face.node, ...seat]) node.active = name !== undefined;
  if (!name) return false;
  face.frame = `speakers/${name}${name === 'xianweng' && words.includes(COUGH) ? '-cough' : ''}`;
  return true;
}
