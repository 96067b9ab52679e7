import type { Act } from '../tools/shots';
import { ItemManager } from './ItemManager';

/** It offers only what lies in the bag. */
export default (({ open }) => open('NewItemDlg', ItemManager.getItemInfoById('210002'))) satisfies Act;
