/*
 * Opens a member window with level, daily and weekly gift lists.
 */
import { MemberWindow } from '../../../pieces/portals';

export default () => (
  <MemberWindow
    title="YY会员"
    picture="plat_yy_vipBg"
    lists={{ yyMember: '等级礼包', yyPacksOfTheDay: '每日礼包', yyPacksOfTheWeek: '每周礼包' }}
  />
);
