import type { Act } from '../tools/shots';
import type { LieMingGetDlgUI } from './LieMingGetDlgUI';

export default null;
/** After these tries the higher lanterns are mostly dark. */
export const tries: Act = async (stage) => {
  const dialog = (await stage.open('LieMingGetDlg')) as LieMingGetDlgUI;
  for (const tier of [1, 2, 3, 4]) dialog.onTier(null, tier);
  await stage.wait(1);
};
