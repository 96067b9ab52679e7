/*
 * Opens a member window with a membership list and a daily list.
 */
import { MemberWindow } from '../../../pieces/portals';

export default () => (
  <MemberWindow
    title="超玩会员"
    picture="plat_yy_supervipBg"
    lists={{ yySuper: '会员礼包', yyDaily: '每日礼包' }}
  />
);
