/*
 * Opens the shared follow window with its picture and copies enabled.
 */
import { FollowWindow } from '../../../pieces/portals';

export default () => <FollowWindow picture="plat_58wx" copies />;
