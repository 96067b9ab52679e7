/*
 * Shows the vip gift list on the shared page with its picture.
 */
import { GiftsPage } from '../../../pieces/portals';

export default () => <GiftsPage list="vip" title="贵族礼包" picture="plat_yytequannew" />;
