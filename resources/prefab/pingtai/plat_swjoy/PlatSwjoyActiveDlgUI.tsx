/*
 * Feeds the shared portal pages straight to Hub, not through PortalHub.
 */
import { Hub } from '#theme';
import { portalPages } from '../../../pieces/portals';

export default () => <Hub pages={portalPages('盒子礼包')} />;
