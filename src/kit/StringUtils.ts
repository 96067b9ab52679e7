type Text = string | null | undefined;

/** Splits at the first separator, and each piece again at the next. An empty text gives null, not an empty list. */
function split(text: Text, separators: readonly string[], leaf?: (piece: string) => unknown): any {
  return isEmpty(text) ? null : cut(text!, separators, 0, leaf);
}

/** The tables hold some hundred thousand lists, so the pieces are replaced in place. */
function cut(text: string, separators: readonly string[], level: number, leaf?: (piece: string) => unknown) {
  const pieces: unknown[] = text.split(separators[level]!);
  const next = level + 1;
  if (next < separators.length || leaf) {
    for (let i = 0; i < pieces.length; i++) {
      const piece = pieces[i] as string;
      pieces[i] = next < separators.length ? cut(piece, separators, next, leaf) : leaf!(piece);
    }
  }
  return pieces;
}

/** Nothing there, or an empty text. 0 is something. */
function isEmpty(value: unknown): boolean {
  return value === null || value === undefined || value === '';
}

function string2Arr(text: Text, separator?: string): string[] | null;
function string2Arr(text: Text, separator: string, inner: string): string[][] | null;
function string2Arr(text: Text, separator = ';', inner?: string) {
  return split(text, inner ? [separator, inner] : [separator]);
}

function string2NumberArr(text: Text, separator?: string): number[] | null;
function string2NumberArr(text: Text, separator: string, inner: string): number[][] | null;
function string2NumberArr(text: Text, separator = ';', inner?: string) {
  return split(text, inner ? [separator, inner] : [separator], Number);
}

export const StringUtils = {
  isEmpty,
  isNotEmpty: (value: unknown): boolean => !isEmpty(value),
  string2Arr,
  string2Arr3: (text: Text, outer: string, middle: string, inner: string): string[][][] | null =>
    split(text, [outer, middle, inner]),
  string2NumberArr,
  string2NumberArr3: (text: Text, outer: string, middle: string, inner: string): number[][][] | null =>
    split(text, [outer, middle, inner], Number),
  /** 7, 3 gives "007". */
  prefixInteger: (value: number | string, width: number): string => String(value).padStart(width, '0'),
  tirm: (text: string): string => text.trim(),
};
