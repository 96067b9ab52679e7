/** What grows in stages, and the ids under which tables and models know it: each stage has the id after the one before. */
interface Ladder {
  readonly stages: number;
  /** In the world; a mount's two parts have the same id. */
  readonly res: number;
  /** On the page where it grows. */
  readonly page: number;
}

export const LADDERS = {
  mount: { stages: 4, res: 1401, page: 1411 },
  wing: { stages: 4, res: 1301, page: 1201 },
  pet: { stages: 3, res: 1501, page: 1511 },
  sword: { stages: 3, res: 600701, page: 600701 },
  artifact: { stages: 3, res: 600301, page: 600311 },
  footprint: { stages: 3, res: 600401, page: 600401 },
} satisfies Record<string, Ladder>;
export type LadderName = keyof typeof LADDERS;

const LEVELS = 20;

/** The looks of a level, 1 to 20; whoever has none yet sees the first one on the page. */
export function lookOf(ladder: LadderName, level: number): { readonly res: number; readonly page: number } {
  const { stages, res, page } = LADDERS[ladder];
  const stage = Math.ceil((Math.min(level, LEVELS) / LEVELS) * stages) - 1;
  return stage < 0 ? { res: 0, page } : { res: res + stage, page: page + stage };
}
