/*
 * Sample parameters that open the player menu at a fixed point.
 */
import { anybody } from './PlayerMenu';

export default {
  player_info: { id: '1', name: 's1.云中鹤' },
  btn_tab: anybody,
  pos: { x: 900, y: 500 },
};
