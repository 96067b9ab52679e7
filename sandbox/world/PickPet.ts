import { Actor, newId, type Shown } from './Actor';
import type { Role } from './Role';

/** Fetches what is its master's. It comes and goes with him, and his client says where it runs. */
export class PickPet extends Actor {
  readonly id = newId();
  x = 0;
  y = 0;

  constructor(readonly master: Role) {
    super();
  }

  show(): Shown {
    const { id, x, y, master } = this;
    const look = master.appearance.lingChongHuanHuaLevel;
    return [28, { id, playerId: master.id, name: master.main.name, templateId: look, x, y }];
  }
}
