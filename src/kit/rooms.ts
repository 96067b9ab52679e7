/**
 * What the floor asks the features. Each feature has a room with one answer to every question: a neutral one, until
 * the feature's `register.ts` fills in its own. Features ask each other's managers, not these rooms.
 */
export const rooms = {
  items: {
    /** The item's name as coloured markup; the id itself when there is no such item. */
    getItemRichName: (id: string, _asLink = false, _haveColour = false): string => id,
  },
  tasks: {
    /** The task of the main line that the player is at. */
    getMainTask: (): { readonly id: string } | null => null,
  },
};

type Rooms = typeof rooms;

export function fillRoom<Name extends keyof Rooms>(name: Name, answers: Partial<Rooms[Name]>): void {
  Object.assign(rooms[name], answers);
}
