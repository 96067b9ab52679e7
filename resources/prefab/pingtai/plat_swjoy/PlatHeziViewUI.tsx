/*
 * Shows the shared gift page for the box gift key.
 */
import { GiftPage } from '../../../pieces/portals';

export default () => <GiftPage gift="box" title="专属礼包" />;
