/** 宝石塔: Topazes, in the light of morning. */
import { gemFloor } from './gemFloor';

export default gemFloor(101, 'spring', 'topaz', 'daisGold');
