/** Pages of the player's portal, opened beside the game. */
import { HttpUtils } from '../net/HttpUtils';
import { edition, type PortalPages } from '../platform/edition';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';

/** These two have a setting of their own. */
const own = (page: keyof PortalPages): string | undefined => {
  const { pid, ku25WeiDuanDownUrl, yychaowangiftUrl } = PlatformManager;
  if (pid === PLATFORM.ku25 && page === 'program') return ku25WeiDuanDownUrl;
  return pid === PLATFORM.yy && page === 'rights' ? yychaowangiftUrl : undefined;
};

/** Empty where the portal has none. */
export const pageOf = (page: keyof PortalPages): string =>
  own(page) ?? edition.portalPages[PlatformManager.pid as PLATFORM]?.[page] ?? '';

export const openPage = (page: keyof PortalPages): void => HttpUtils.openWebUrl(pageOf(page));

/** With values that came from outside: none of them can bring another one along. */
export function withQuery(address: string, values: Readonly<Record<string, string | number>>): string {
  const query = Object.entries(values).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `${address}${address.includes('?') ? '&' : '?'}${query.join('&')}`;
}
