/*
 * Opens the character dialog at its pages, which are named by texts because a plain number opens
 * the first.
 */
import type { Act } from '../tools/shots';
import { LayerManager } from '../ui/LayerManager';

export default null;
export const stars = '1';
export const trigrams = '2';
export const saint = '3';
/**
 * The bag must be open first, as RoleDlg tells an open bag to place itself anew.
 */
export const beside: Act = async ({ open, rest }) => {
  await open('BagDlg');
  LayerManager.instance.showDlg('RoleDlg');
  await rest();
};
