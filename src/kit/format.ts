/**
 * Fills the "%s" and "%d" of a text. Each value takes the first place left that accepts it: a number any, a text
 * only "%s". Surplus values are ignored, unfilled places stay, and what a value brings along is never filled.
 */
export function format(text: string, ...values: readonly (string | number | null | undefined)[]): string {
  const parts = text.split(/(%[sd])/);
  const open = parts.flatMap((_, i) => (i % 2 ? [i] : []));
  for (const value of values) {
    const at = open.findIndex((i) => typeof value === 'number' || parts[i] === '%s');
    if (at >= 0) parts[open.splice(at, 1)[0]!] = String(value ?? '');
  }
  return parts.join('');
}
