export const ArrayUtils = {
  /** Takes the first entry equal to the value out of the list and returns it, or null. */
  removeByValue<T>(list: T[], value: T): T | null {
    const at = list.indexOf(value);
    return at < 0 ? null : list.splice(at, 1)[0]!;
  },

  shuffle<T>(list: T[]): void {
    for (let i = list.length - 1; i > 0; i--) {
      const j = Math.floor(Math.random() * (i + 1));
      [list[i], list[j]] = [list[j]!, list[i]!];
    }
  },

  stringArr2Number: (texts: readonly string[]): number[] => texts.map(Number),
};
