import { MapManager } from '../play/MapManager';
import type { Act } from '../tools/shots';

const piece: Act = (stage) => stage.open('XuanBingPopDlg', MapManager.getInstance().getShowXuanBingData());
export default piece;
