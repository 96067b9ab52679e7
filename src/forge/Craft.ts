import { GlobalData } from '../data/player/GlobalData';
import { engine } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { isLate, wait } from '../net/rest';
import type { Gives } from '../ui/AttributeStep';
import { type LevelList, levelsOf } from './levels';

/** A level: what it gives, and what it costs to leave it. */
export interface Level {
  readonly gives: Gives;
  readonly items: readonly (readonly [id: string, count: number])[];
  readonly money?: number;
  /** Of the character. */
  readonly needLevel?: number;
  /** Something rare that it gives besides: name and value. */
  readonly rare?: string;
}

export type Grown = (place: number, level: number) => void;

export interface CraftRules {
  readonly container: number;
  readonly list: LevelList;
  /** The places that can grow. */
  readonly places: readonly number[];
  /** Only those where something is worn. */
  readonly isOfWorn?: boolean;
  /** Null above the highest one. */
  readonly level: (place: number, level: number) => Level | null;
  /** Asks the server for a step; `count` is there where the player chooses how much he spends. */
  readonly ask: (place: number, grown: Grown, refused: () => void, count: number) => void;
}

/** Which things are paid. */
export const kindsOf = (level: Level | null): string => (level?.items ?? []).map(([id]) => id).join();

/** One of the ways in which the places of a container grow. */
export class Craft {
  /** Tries that have no answer yet. */
  readonly #underWay = new Set<{ readonly place: number; readonly at: number }>();

  constructor(readonly rules: CraftRules) {}

  levelOf(place: number): number {
    const { list, container } = this.rules;
    return levelsOf(list, container)[place] ?? 0;
  }
  /** What the place has now. */
  now(place: number): Level | null {
    return this.rules.level(place, this.levelOf(place));
  }
  next(place: number): Level | null {
    return this.rules.level(place, this.levelOf(place) + 1);
  }
  itemAt(place: number) {
    return ItemManager.getItemInfo(place, this.rules.container);
  }

  /** The places that can grow now. */
  get places(): readonly number[] {
    const { places, isOfWorn } = this.rules;
    return isOfWorn ? places.filter((place) => this.itemAt(place)) : places;
  }

  /** Whether the player has all that the next step takes. */
  isReady(place: number): boolean {
    const now = this.now(place);
    if (!now || !this.next(place)) return false;
    const { level, allMoney } = GlobalData.playerData;
    return (
      level >= (now.needLevel ?? 0) &&
      allMoney >= (now.money ?? 0) &&
      now.items.every(([id, count]) => ItemManager.checkItemEnough(id, count))
    );
  }
  get firstReady(): number {
    return this.places.find((place) => this.isReady(place)) ?? -1;
  }

  /**
   * Every press is a try of its own: the player need not wait for the last one, unless its answer is overdue, or decides
   * which things the next try takes.
   */
  canTry(place: number): boolean {
    const [first] = this.#underWay;
    if (first && isLate(engine.time - first.at)) return false;
    const before = [...this.#underWay].filter((one) => one.place === place);
    const now = this.levelOf(place);
    return before.every((_, i) => kindsOf(this.rules.level(place, now + i + 1)) === kindsOf(this.now(place)));
  }

  /** The answer changes the place that was asked for, also when nobody looks at it any more. */
  raise(place: number, count = 1, refused = () => {}): void {
    const { list, container, ask } = this.rules;
    const levels = levelsOf(list, container);
    const attempt = { place, at: engine.time };
    this.#underWay.add(attempt);
    const answered = wait(() => this.#underWay.delete(attempt));
    const grown: Grown = (place, level) => {
      answered();
      const before = levels[place] ?? 0;
      levels[place] = level;
      EventCenter.instance.emit(EventType.PLACE_GROWN, { craft: this, place, before, level });
    };
    const refuse = () => {
      answered();
      refused();
    };
    ask(place, grown, refuse, count);
  }
}
