/** The dead come back to life: where they lie, where travellers arrive, or in the city. */
import { Refusal, type Replies } from '../game';
import { row } from '../tables';
import { reply } from './codec';
import { travel } from './maps';

const Kind = { here: 0, safePlace: 1, city: 2 } as const;
const CITY = '1002';
/** A row of `ErrorData`. */
const FAILED = 1;

export default {
  387: ({ intValue: kind }, { role }) => {
    const { main, map } = role;
    const rules = row('MapReLivesData', map.id)?.['rules'] as string[] | undefined;
    if (!role.isDead || !rules?.includes(String(kind))) throw new Refusal(FAILED);
    const life = main.playerAttribute!;
    main.death = 0;
    life.curHp = life.maxHp;
    if (kind !== Kind.here) travel(role, kind === Kind.city ? CITY : map.id);
    const { id, x, y } = role;
    role.announce(reply(377, { id, curHp: life.curHp, maxHp: life.maxHp, x, y, group: main.group }));
    return { x, y };
  },
} satisfies Replies;
