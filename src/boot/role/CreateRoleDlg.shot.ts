import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import type { Act } from '../../tools/shots';

export default null;

/** On a server that has been open for long. */
export const invitation: Act = async ({ open }) => {
  const before = SvrTimeUtils.svrOpenTime;
  SvrTimeUtils.svrOpenTime = SvrTimeUtils.svrCurTime - 30 * 86_400_000;
  await open('CreateRoleDlg');
  SvrTimeUtils.svrOpenTime = before;
};
