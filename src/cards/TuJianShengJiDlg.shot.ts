/*
 * Opens the dialog on three card rows read straight from the config table: 1004 by default, 3002
 * and 1001 under names of their own.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { Act } from '../tools/shots';

const open =
  (id: string): Act =>
  (stage) =>
    stage.open('TuJianShengJiDlg', ConfigManager.getData(DataFileName.GameTuJianData, id));

export default open('1004');
export const locked = open('3002');
export const top = open('1001');
