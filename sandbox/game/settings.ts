/** What players set and the server keeps: automatic play, what is picked up, and a free list. */
import { create } from '#src/net/message';
import { GuaJiSheZhi, type IntStrMsg, PickList } from '#src/net/proto/messages';
import type { Replies } from '../game';
import { perRole } from '../world';

class Settings {
  readonly free = new Map<string, string>();
  readonly autoPlay = create(GuaJiSheZhi, {});
  pickUp = create(PickList, {});
}

export const settingsOf = perRole(() => new Settings());

/** Each message brings some of the settings; the others stay. */
function merge(list: IntStrMsg[], news: readonly IntStrMsg[]): IntStrMsg[] {
  return [...new Map([...list, ...news].map((entry) => [entry.strValue, entry])).values()];
}

export default {
  17: (_request, { role }) => ({
    list: [...settingsOf(role).free].map(([strValue, strValue2]) => ({ strValue, strValue2 })),
  }),
  18: ({ list }, { role }) => {
    for (const { strValue, strValue2 } of list) settingsOf(role).free.set(strValue, strValue2);
    return null;
  },

  292: (_request, { role }) => settingsOf(role).autoPlay,
  291: ({ map, other, huishous }, { role }) => {
    const { autoPlay } = settingsOf(role);
    if (map !== undefined) autoPlay.map = map.replace('&', ',');
    autoPlay.other = merge(autoPlay.other, other);
    autoPlay.huishous = merge(autoPlay.huishous, huishous);
    return null;
  },

  /** Empty until the client has sent the rules that it begins with. */
  294: (_request, { role }) => settingsOf(role).pickUp,
  293: (rules, { role }) => {
    settingsOf(role).pickUp = rules;
    return null;
  },
} satisfies Replies;
