/*
 * Opens a member window whose list keys map to tab titles.
 */
import { MemberWindow } from '../../../pieces/portals';

export default () => (
  <MemberWindow
    title="虎牙会员"
    picture="plat_huya_vipBg"
    lists={{ huyaMember: '会员礼包', huyaDaily: '每日礼包' }}
  />
);
