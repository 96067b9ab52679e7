import type { Act } from '../tools/shots';

const inHub: Act = async ({ open, rest }) => {
  const hub = await open('SettingsDlg');
  hub.showSubView('AutoHangUpView', hub.node.getChild('subNode')!, 1);
  await rest();
};
export default inHub;
