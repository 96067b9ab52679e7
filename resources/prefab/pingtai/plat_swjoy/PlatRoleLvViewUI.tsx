/*
 * Shows the level gift list, passing no picture of its own.
 */
import { GiftsPage } from '../../../pieces/portals';

export default () => <GiftsPage list="level" title="等级礼包" />;
