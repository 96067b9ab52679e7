/*
 * Opens a member window with a membership list and a daily list.
 */
import { MemberWindow } from '../../../pieces/portals';

export default () => (
  <MemberWindow
    title="豹会员"
    picture="plat_liebao_vipBg"
    lists={{ liebaoMember: '会员礼包', liebaoDaily: '每日礼包' }}
  />
);
