/**
 * What walking, map changes and the loop of player control ask of casting, gathering and picking up. Neutral until
 * those features answer: `Object.assign(fighting, { … })` in their `register.ts`.
 */
export const fighting = {
  /** Casts the skill that waits for its turn, else the default attack; true when something was cast. */
  useDefaultSkill: (): boolean => false,
  /** Casts only the former, if the player has pressed it a moment ago. */
  usePressedSkill: (): boolean => false,
  /** Forgets the skill that waits for its turn. */
  forgetSkill: (): void => {},
  startAutoCastSkill: (): void => {},
  /** Chooses whom a task asks for; true when there is nobody yet, and nobody else shall be fought. */
  hunt: (): boolean => false,
  /** The story goes on as soon as nothing of the player's lies there any more. */
  waitsForLoot: (): boolean => false,
  /** Nobody is there to fight: looks for somebody elsewhere. */
  doRandomWalk: (): void => {},
  breakSkill: (): void => {},
  /** Whether the thing of that id is an enemy that may be attacked. */
  checkCanAttack: (_id: string | null): boolean => false,

  /** Begins to gather what lies within reach; true also while gathering is under way. */
  checkDoCollect: (_id: string): boolean => false,
  /** Gathers what takes no time. */
  directDoCollect: (_id: string): void => {},
  /** With an id only when that thing is gathered. */
  breakCollect: (_stand = true, _thingId?: string): void => {},

  /** Picks up the next drop or walks there; false when nothing is to be picked. */
  doAutoPickup: (): boolean => false,
  /** Drops wait to be picked; `looks`: also those around that nobody has noted yet. */
  isNeedPickItem: (_looks: boolean): boolean => false,
  /** The player chose this drop and is on the way to it. */
  setTargetItem: (_dropId: string): void => {},
  /** The player has walked to a cell: picks up the chosen drop. False when there was none. */
  arriveAtItem: (): boolean => false,
  sendPickUpItem: (_dropId: string): void => {},
  /** Forgets the drops that were to be picked up. */
  cleanNeedPickItems: (): void => {},
  /** Forgets only which of them is on its turn. */
  clearPickState: (): void => {},
  /** The drop has gone. */
  remNeedPickItemById: (_dropId: string): void => {},
  /** The player's pet that picks up has come. */
  addPickPet: (_id: string): void => {},
  /** It goes; with an id only when it is that one. */
  removePickPet: (_id?: string): void => {},
};
