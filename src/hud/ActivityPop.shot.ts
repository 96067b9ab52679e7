/*
 * Provides one activity id and an act that opens ActivityPop with another.
 */
import type { Act } from '../tools/shots';

export default 'hd_huwang';
export const longest: Act = ({ open }) => open('ActivityPop', 'hd_kfshachengbm');
