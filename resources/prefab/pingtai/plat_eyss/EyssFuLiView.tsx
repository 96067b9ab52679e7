/*
 * Gives GiftPage a view component instead of a fixed gift key.
 */
import { EyssFuLiView } from '#src/portals/PortalDlg';
import { GiftPage } from '../../../pieces/portals';

export default () => <GiftPage view={EyssFuLiView} />;
