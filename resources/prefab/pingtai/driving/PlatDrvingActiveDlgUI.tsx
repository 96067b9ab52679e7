/*
 * Hands PortalHub the shared portal pages, built with a box-gift title.
 */
import { PortalHub, portalPages } from '../../../pieces/portals';

export default () => <PortalHub pages={portalPages('盒子礼包')} />;
