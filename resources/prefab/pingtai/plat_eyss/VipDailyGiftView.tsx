/*
 * Shows the daily gift list on the shared page with its picture.
 */
import { GiftsPage } from '../../../pieces/portals';

export default () => <GiftsPage list="daily" title="会员大厅" picture="eyss_bg2" />;
