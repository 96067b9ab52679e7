/*
 * Shows the shared gift page for the ku25Welfare gift key.
 */
import { GiftPage } from '../../../pieces/portals';

export default () => <GiftPage gift="ku25Welfare" title="盒子福利" />;
