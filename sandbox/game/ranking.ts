/** Who is best. So far only the ladder of levels, which every type gives. */
import type { Replies } from '../game';
import { everybody } from './people';

const SHOWN = 50;

export default {
  771: ({ strValue: type }, session) => {
    const all = everybody(session).sort((a, b) => b.main.lv - a.main.lv);
    const entries = all.map(({ main }, i) => {
      const { id, serverId, name, lv, vocation, bpName: bangPaiName } = main;
      return { index: i + 1, id, serverId, name, lv, vocation, bangPaiName };
    });
    return {
      type,
      list: entries.slice(0, SHOWN),
      myData: entries.find(({ id }) => id === session.role.id) ?? null,
    };
  },
} satisfies Replies;
