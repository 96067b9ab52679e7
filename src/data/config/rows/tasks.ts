import type { Pairs, Texts } from './cells';

export interface TaskRows {
  TaskData: {
    id: string;
    /** A `TASK_TYPE`. */
    type: number;
    subType: number | null;
    name: string;
    // What trackers say: elsewhere and on its map, and the same once the goal is reached
    desc: string;
    other: string;
    completeDesc: string;
    other2: string;
    /** The map on which it is done. */
    rmap: string;
    /** Who takes it when it is done. */
    relayNpcId: string;
    finishCondition: string;
    finishConditionPars: Texts;
    finishResult: Texts;
    finishResultPars: Pairs;
    // Links to what is to be done: from elsewhere, on its map, and once the goal is reached
    docmd: Texts;
    docmd1: Texts;
    commitcmd: Texts;
    /** Whether it goes on by itself inside dungeons. */
    commitcmd1: Texts;
    /** There is no link as long as it is under way. */
    taskQuickWay: string;
    quality: number | null;
    order: number | null;
    /** The picture of its line in the tracker. */
    flag: string;
    lv: number | null;
    /** Monsters that the window of the loop shows. */
    resIds: Texts;
  };
  /** What an NPC can do: a window and what it gets. */
  NpcFunData: { id: string; openName: Texts };
  /** Maps to which an NPC leads. */
  MapEnterData: { mapIds: Texts };
  ChuanSongData: {
    group: string;
    index: number;
    mainName: string;
    /** The row is there only for those who may enter this map. */
    check: string;
    mapid: string;
    note: string;
    transfer: Texts;
  };
  TaskLoopParData: { value: string };
}
