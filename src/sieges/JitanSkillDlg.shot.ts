/*
 * Opens the altar's window with the first row of JitanData.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { Act } from '../tools/shots';

const altar: Act = ({ open }) => open('JitanSkillDlg', ConfigManager.getAllData(DataFileName.JitanData)![0]);
export default altar;
