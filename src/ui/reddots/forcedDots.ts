/** Dots of activities that are lit until the player has looked at them. */
import { GlobalData } from '../../data/player/GlobalData';
import { nextRank } from '../../data/player/sponsors';
import { rooms } from '../../kit/rooms';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';

interface Forced {
  /** 1 once a day, 2 once a login, 3 once ever, 5 while a tab of `hdId` is lit, 6 always. */
  readonly red: 1 | 2 | 3 | 5 | 6;
  readonly hdId?: string;
  /** The button that stands for this container. */
  readonly forceId?: string;
}

export const forceShowInfo: Record<string, Forced> = {
  so_zanzhu: { red: 2 },
  so_kfhuodong: { red: 5, hdId: 'huodong01' },
  huodong01: { red: 3, forceId: 'so_kfhuodong' },
  so_kftouzi: { red: 5, hdId: 'touzi01' },
  touzi01: { red: 3, forceId: 'so_kftouzi' },
  so_xcsl: { red: 5, hdId: 'yy_xcsl' },
  yy_xcsl: { red: 3, forceId: 'so_xcsl' },
  so_hefuhd: { red: 5, hdId: 'hefuhd' },
  hefuhd: { red: 3, forceId: 'so_hefuhd' },
};

export type ForcedKey = readonly [key: string, tab: string | null];

/** Under which the state of an activity, a tab or a button is kept. */
export function getMainIdAndSubId(mainId: string): ForcedKey {
  const known = forceShowInfo[mainId];
  if (known) return [known.forceId ?? mainId, null];
  const container = rooms.activities.getContainer(mainId);
  return container ? [container, mainId] : [mainId, null];
}

/** `seen` holds what the player has looked at since the login. */
export function isForced(seen: ReadonlySet<string>, key: string, tab: string | null = null): boolean {
  const info = forceShowInfo[key];
  if (!info) return tab ? isForced(seen, tab) : false;
  switch (info.red) {
    case 1:
      return stored(key, tab) !== SvrTimeUtils.getOpenServerDay();
    case 2:
      return !seen.has(key) && !(key === 'so_zanzhu' && nextRank() < 0);
    case 3:
      return stored(key, tab) === 0;
    case 5:
      return rooms.activities.getListedTabs(info.hdId!).some((id) => isForced(seen, info.hdId!, id));
    case 6:
      return true;
  }
}

/** The player has looked at it. */
export function markSeen(seen: Set<string>, key: string, tab: string | null = null): void {
  const info = forceShowInfo[key];
  if (!info) {
    if (tab) markSeen(seen, tab);
  } else if (info.red === 2) seen.add(key);
  else if (info.red === 1) store(key, tab, SvrTimeUtils.getOpenServerDay());
  else if (info.red === 3) store(key, tab, 1);
}

const settingOf = (key: string, tab: string | null) => `${GlobalData.selfId}huodong_red_${tab ?? key}`;
const stored = (key: string, tab: string | null) => rooms.settings.getNumber(settingOf(key, tab));

function store(key: string, tab: string | null, value: number): void {
  if (stored(key, tab) !== value) rooms.settings.keep(settingOf(key, tab), value);
}
