import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { RewardsView } from '../ui/RewardsView';

/** Of pages that several portals have. */
const usual: Readonly<Record<string, string>> = {
  [PLATFORM.swjoy]: 'plat_swjoypub',
  [PLATFORM.driving]: 'plat_driving',
  [PLATFORM.yy]: 'plat_yytequan',
  [PLATFORM.liebao]: 'plat_liebao_pub',
  [PLATFORM.huya]: 'plat_huyapub',
};

/** Stands for whatever a code brings. */
export const CODED_GIFT = { id: '310115', count: 1, isBinded: 0 } as const;

/** The path of a page's own picture, or of its portal's; empty without either. */
export function pictureOf(name = ''): string {
  const file = name || usual[PlatformManager.pid];
  return file ? DownLoadUtils.getImgUrl(`bg/${file}`, file.includes('.') ? '' : 'jpg') : '';
}

/** A page of a portal, laid out by `RewardsPage`. */
export abstract class PortalView extends RewardsView {
  protected open(name: string, picture?: string, info?: string): void {
    this.showHead(name, pictureOf(picture), info);
    this.countDown(null);
  }
}
