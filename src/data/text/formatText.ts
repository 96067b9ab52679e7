/**
 * Fills the placeholders of a fixed text from left to right: a number takes "%d" or "%s", whichever comes
 * first, a text only "%s".
 */
export function formatText(text: string, ...values: readonly (string | number)[]): string {
  // Every second part is a placeholder. They are found before any is filled, since a player's name may hold one.
  const parts = text.split(/(%[sd])/);
  const open = parts.flatMap((_, i) => (i % 2 ? [i] : []));
  for (const value of values) {
    const next = open.findIndex((i) => typeof value === 'number' || parts[i] === '%s');
    if (next >= 0) parts[open.splice(next, 1)[0]] = String(value);
  }
  return parts.join('');
}
