import { ItemManager } from '../items/ItemManager';
import type { Act } from '../tools/shots';

const offer: Act = (stage) =>
  stage.open('AuctionShangjiaDlg', { type: 1, data: ItemManager.getRealItems()[0] });
export default offer;
