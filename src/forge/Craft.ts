import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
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

/** One of the ways in which the places of a container grow. */
export class Craft {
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

  /** The answer changes the place that was asked for, also when nobody looks at it any more. */
  raise(place: number, count: number, answered: () => void): void {
    const { list, container, ask } = this.rules;
    const levels = levelsOf(list, container);
    const grown: Grown = (place, level) => {
      answered();
      const before = levels[place] ?? 0;
      levels[place] = level;
      EventCenter.instance.emit(EventType.PLACE_GROWN, { craft: this, place, before, level });
    };
    ask(place, grown, answered, count);
  }
}
