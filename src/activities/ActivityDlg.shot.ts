/*
 * Opens the activity window at a given tab for each named shot, by passing the id of the tab as
 * the dialog's link. The pages within `kf_xunbao` can't be reached by that link alone, so they are
 * turned after the window has opened.
 */
import type { Act } from '../tools/shots';
import { Tab } from '../ui/Tab';

export default 'kf_dljj';

const tab =
  (id: string): Act =>
  ({ open }) =>
    open('ActivityDlg', id);

export const leiji = tab('kf_leiji');
export const xffl = tab('kf_xffl');
export const zzhl = tab('kf_zzhl');
export const boss = tab('yy_boss');
export const djjj = tab('kf_djjj');
export const kfth = tab('kf_kfth');
export const dlth = tab('kf_dlth');
export const cbth = tab('kf_cbth');
export const zbsb = tab('kf_zbsb');
export const tehui = tab('yy_tehui');
export const duihuan = tab('yy_duihuan');
export const mrcz = tab('mrcz');
export const cjzl = tab('cjzl');
export const fuka = tab('kf_fuka');
export const xunbao = tab('kf_xunbao');
const huntPage =
  (page: number): Act =>
  async ({ open, wait }) => {
    const dialog = await open('ActivityDlg', 'kf_xunbao');
    // Needs the opened dialog, hence the `await` above; the first Tab found below its node is
    // taken.
    dialog.node.findBelow(Tab)[0]!.selectIndex = page;
    await wait(2);
  };
export const xunbaoRecords = huntPage(1);
export const xunbaoStore = huntPage(2);
export const hunhuan = tab('kf_hunhuan');
export const zhuanpan = tab('yy_zhuanpan');
export const szlb = tab('kf_szlb');
export const shacheng = tab('kf_shacheng');
