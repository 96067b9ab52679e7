/**
 * What the player on the map asks of the rooms above: casting and gathering of `skills/`, the story of `tasks/`. Neutral
 * until their `register.ts` answers with `Object.assign(fighting, { … })`.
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
  /** Whether the thing of that id is an enemy that may be attacked. */
  checkCanAttack: (_id: string | null): boolean => false,

  /** Begins to gather what lies within reach; true also while gathering is under way. */
  checkDoCollect: (_id: string): boolean => false,
  /** Gathers what takes no time. */
  directDoCollect: (_id: string): void => {},
  /** With an id only when that thing is gathered. */
  breakCollect: (_stand = true, _thingId?: string): void => {},
};
