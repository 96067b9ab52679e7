/*
 * Extends the shared portal pages with a noble-gift tab that has its own red point.
 */
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { PortalHub, portalPages } from '../../../pieces/portals';
export default () => (
  <PortalHub
    pages={[
      ...portalPages('新手礼包'),
      { view: 'PlatVipView', title: 'YY贵族礼包', icon: 'activity-vip', dots: [RedPointId.pubVipRed] },
    ]}
  />
);
