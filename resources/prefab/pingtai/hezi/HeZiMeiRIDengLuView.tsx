/*
 * Shows the shared gift page for the ku25Daily gift key.
 */
import { GiftPage } from '../../../pieces/portals';

export default () => <GiftPage gift="ku25Daily" title="每日登录" />;
