/*
 * Opens a member window with three lists and sets first to 2.
 */
import { MemberWindow } from '../../../pieces/portals';

export default () => (
  <MemberWindow
    title="迅雷会员"
    picture="plat_xunwan_bg"
    lists={{ xunwanMember: '会员礼包', xunwanDaily: '每日礼包', xunwanTitle: '会员称号' }}
    first={2}
  />
);
