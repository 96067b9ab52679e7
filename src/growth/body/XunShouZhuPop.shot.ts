/*
 * Opens XunShouZhuPop with the info of item 370101.
 */
import { ItemManager } from '../../items/ItemManager';
import type { Act } from '../../tools/shots';

export default (({ open }) => open('XunShouZhuPop', ItemManager.getItemInfoById('370101'))) satisfies Act;
