/** Short forms of numbers, and sums on prices and attribute values that come out as on paper. */

type Numeric = number | string | null | undefined;

/** Cut down to so many decimals, not rounded. */
export function GetPreciseDecimal(value: number, digits = 0): number {
  const p = 10 ** Math.max(digits, 0);
  return Math.floor(value * p) / p;
}

function short(value: number | string, tenThousandsFrom: number): string {
  const n = Number(value);
  if (n >= 1e8) return `${GetPreciseDecimal(n / 1e8, 1)}亿`;
  if (n >= tenThousandsFrom) return `${GetPreciseDecimal(n / 1e4, 1)}万`;
  return String(n);
}

/** 12345 gives "1.2万". */
export const formatNum = (value: number | string): string => short(value, 1e4);

/** As `formatNum`, but whole up to 99999. */
export const formatNum2 = (value: number | string): string => short(value, 1e5);

/** How many decimals a number is written with; "1e-7" has seven. */
function decimalsOf(value: Numeric): number {
  const [digits, power] = String(value || 0).split('e');
  return Math.max((digits!.split('.')[1]?.length ?? 0) - Number(power ?? 0), 0);
}

/** The value as a whole number of its last decimals. */
const whole = (value: Numeric, p: number) => Math.round(Number(value || 0) * p);

export function numAddFns(...values: Numeric[]): number {
  const p = 10 ** Math.max(0, ...values.map(decimalsOf));
  return values.reduce<number>((sum, value) => sum + whole(value, p), 0) / p;
}

export function numFloatSub(a: Numeric, b: Numeric): number {
  const p = 10 ** Math.max(decimalsOf(a), decimalsOf(b));
  return (whole(a, p) - whole(b, p)) / p;
}

export function numAccMul(a: Numeric, b: Numeric): number {
  const pa = 10 ** decimalsOf(a);
  const pb = 10 ** decimalsOf(b);
  return (whole(a, pa) * whole(b, pb)) / (pa * pb);
}

/** A whole number from min to max, both included. */
export function randomNum(min: number, max: number): number {
  return min + Math.floor(Math.random() * (max - min + 1));
}

/**
 * The level as the bitmap font of the level labels spells it: its "0" is the sign for ten, its "j" the one for
 * "level", so 21 is "201j".
 */
export function getComFontTxt(level: number, withSuffix = true): string {
  const tens = Math.floor(level / 10);
  const text = level < 10 ? String(level) : `${tens > 1 ? tens : ''}0${level % 10 || ''}`;
  return withSuffix ? `${text}j` : text;
}
