/*
 * Opens the strengthening dialog for the first look that the clothes tab lists.
 */
import type { Act } from '../tools/shots';
import { Wardrobe } from './Wardrobe';

const clothes: Act = (stage) => stage.open('FashionQiangHuaDlg', Wardrobe.looksOf(0)[0]);
export default clothes;
