/*
 * Shows the recharge gift list on the shared page with its picture.
 */
import { GiftsPage } from '../../../pieces/portals';

export default () => <GiftsPage list="recharge" title="每日充值" picture="plathezi_bg2" />;
