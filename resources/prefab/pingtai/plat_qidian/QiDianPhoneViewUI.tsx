/*
 * Shows the shared gift page for the phone gift key.
 */
import { GiftPage } from '../../../pieces/portals';

export default () => <GiftPage gift="phone" title="手机绑定" />;
