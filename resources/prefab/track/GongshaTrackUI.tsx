/*
 * Exports what the shared siegeTracker returns for 'city' and this title.
 */
import { siegeTracker } from '../../pieces/siegeTrack';

export default siegeTracker('city', '青岳争霸');
