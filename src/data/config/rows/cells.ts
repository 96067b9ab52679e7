export type Numbers = number[] | null;
export type Texts = string[] | null;
/** Lists of texts, such as item ids with their counts. */
export type Pairs = string[][] | null;
