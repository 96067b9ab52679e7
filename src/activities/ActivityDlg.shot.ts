import type { Act } from '../tools/shots';

export default 'kf_dljj';

const tab =
  (id: string): Act =>
  ({ open }) =>
    open('ActivityDlg', id);

export const leiji = tab('kf_leiji');
export const xffl = tab('kf_xffl');
export const zzhl = tab('kf_zzhl');
export const boss = tab('yy_boss');
