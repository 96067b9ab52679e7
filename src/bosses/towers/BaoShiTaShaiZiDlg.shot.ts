/*
 * Opens the dice window for a shot; the points shot also unfolds the point list.
 */
import type { Act } from '../../tools/shots';
import type { BaoShiTaShaiZiDlg } from './BaoShiTaShaiZiDlg';

export default null;
export const points: Act = async ({ open, rest }) => {
  const dialog = await open('BaoShiTaShaiZiDlg');
  (dialog as BaoShiTaShaiZiDlg).onChoose();
  await rest();
};
