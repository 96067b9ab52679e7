/*
 * Hands PortalHub the shared portal pages, built with a newcomer-gift title.
 */
import { PortalHub, portalPages } from '../../../pieces/portals';

export default () => <PortalHub pages={portalPages('新手礼包')} />;
