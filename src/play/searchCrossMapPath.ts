import { MapManager } from './MapManager';

/** The maps to enter one after the other, the next one last; none when no passages lead there. */
export function searchCrossMapPath(fromMapId: string, toMapId: string): string[] {
  const found = [{ id: fromMapId, parent: -1 }];
  const seen = new Set([fromMapId]);
  // Nearest first, so that the player passes through as few maps as there are.
  for (let i = 0; i < found.length; i++) {
    const route: string[] = [];
    if (found[i]!.id === toMapId) {
      for (let node = found[i]!; node.parent !== -1; node = found[node.parent]!) route.push(node.id);
      return route;
    }
    for (const id of MapManager.getInstance().getMapConnectData(found[i]!.id) ?? []) {
      if (seen.has(id)) continue;
      seen.add(id);
      found.push({ id, parent: i });
    }
  }
  return [];
}
