/*
 * Exports what the shared siegeTracker returns for 'league' and this title.
 */
import { siegeTracker } from '../../pieces/siegeTrack';

export default siegeTracker('league', '跨服青岳战');
