/** Pets that fetch drops. */
import { type Movement, movement } from '../codec';
import type { Replies } from '../game';
import { isHere } from './movement';

export default {
  218: (step: Movement, { role }) => {
    const { pet } = role;
    const { dir, x, y, mode } = step;
    // A step that fails one of these checks is dropped before anything changes, so the pet keeps
    // its place and nobody on the map hears of it.
    if (!pet || !isHere(step, role) || !role.map.ground.isFree({ x, y })) return;
    Object.assign(pet, { dir, x, y });
    for (const player of role.map.players) {
      if (player !== role && player.seen.has(pet))
        player.session?.send(movement(218, pet.id, { dir, x, y, mode }));
    }
  },
} satisfies Replies;
