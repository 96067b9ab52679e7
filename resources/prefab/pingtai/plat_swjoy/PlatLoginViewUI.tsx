/*
 * Shows the login gift list, passing no picture of its own.
 */
import { GiftsPage } from '../../../pieces/portals';

export default () => <GiftsPage list="login" title="登录礼包" />;
