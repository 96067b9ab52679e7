import type { Numbers, Pairs, Texts } from './cells';

export interface GuideRows {
  GuideData: {
    id: string;
    /** Any of them: the kind, and what it waits for. */
    trigger: Pairs;
    minLv: number | null;
    maxLv: number | null;
    /** One group is enough, and of it every check: its kind, and the value. */
    checkGroup: string[][][] | null;
    doThing: Pairs;
  };
  /** A step: what it points at, and what follows it. */
  GuideArrowData: {
    id: string;
    groupid: string;
    /** Each path leads on from the node before it, the first from the root of the interface. */
    node: Texts;
    parentNode: string;
    /** 0: an arrow with a text, 1: a picture. */
    arrowtype: number;
    /** Where it stands: 0 left of the target, 1 right, 2 below, 3 above. */
    dir: number;
    desc: string;
    isLight: number | null;
    /** After so many milliseconds it goes on by itself; of pictures seconds. */
    tirggerTime: number | null;
    maxtime: number | null;
    cmd: Texts;
    nextId: string;
    txtoffset: Numbers;
    offsetX: number | null;
    offsetY: number | null;
    effect: string;
  };
}
