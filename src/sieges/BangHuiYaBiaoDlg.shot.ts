/*
 * Opens the window as at the first of the STATIONS.
 */
import { STATIONS } from '../data/const/escort';

export default { par2: STATIONS[0] };
