/** 宝石塔: Rubies, while the sun sets. */
import { gemFloor } from './gemFloor';

export default gemFloor(89, 'dusk', 'ruby', 'daisRed');
