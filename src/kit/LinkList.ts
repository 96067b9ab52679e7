/** An ordered list whose entries may come and go while it is walked. */
export class LinkList<T> {
  // Each entry in a box of its own, so that the same item can stand in the list twice.
  readonly #boxes = new Set<{ readonly item: T }>();

  push(item: T): void {
    this.#boxes.add({ item });
  }

  size(): number {
    return this.#boxes.size;
  }

  findByFun(test: (item: T) => boolean): T | null {
    for (const { item } of this.#boxes) if (test(item)) return item;
    return null;
  }

  /** Deletes each item for which `keep` returns false, and stops after `limit` deletions. */
  forEachAndDel(keep: (item: T) => boolean, limit = Number.POSITIVE_INFINITY): void {
    let deleted = 0;
    for (const box of this.#boxes) {
      if (keep(box.item)) continue;
      this.#boxes.delete(box);
      if (++deleted >= limit) return;
    }
  }
}
