/** For pictures: a portal's pages as its players see them. */
import { edition, type PortalPages } from '../platform/edition';
import type { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import type { Act } from '../tools/shots';
import type { BaseView } from '../ui/BaseView';
import { SysOpenManager } from '../ui/opening/SysOpenManager';

const PAGE = 'https://portal.example/';
const every: PortalPages = {
  program: PAGE,
  rights: PAGE,
  membership: PAGE,
  phone: PAGE,
  realName: PAGE,
  group: PAGE,
  thanks: PAGE,
};

export const visit =
  (pid: PLATFORM, window: string, params?: unknown, client = '2', then?: (view: BaseView) => void): Act =>
  async (stage) => {
    // Only the platform id and the client are put back at the end; remember them before they are
    // overwritten below.
    const before = { pid: PlatformManager.pid, client: PlatformManager.client };
    Object.assign(PlatformManager, { pid, client });
    edition.portalPages[pid] = every;
    edition.officialAccount = 'jiuzhou-youxi';
    // An icon belongs to the window when its command contains the window's name; icons without a
    // command are left out.
    const icons = SysOpenManager.instance.getAllData().filter(({ cmd }) => cmd?.includes(window));
    for (const icon of icons) icon.isOpen = true;
    const view = await stage.open(window, params);
    then?.(view);
    // The rest comes after then and before the restore, so that what then sets off in the view
    // still runs under the visited platform.
    await stage.rest();
    Object.assign(PlatformManager, before);
  };
