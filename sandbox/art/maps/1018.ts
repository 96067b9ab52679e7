/** 宝石塔: Emeralds, where it is always twilight. */
import { gemFloor } from './gemFloor';

export default gemFloor(97, 'deep', 'emerald', 'daisJade');
