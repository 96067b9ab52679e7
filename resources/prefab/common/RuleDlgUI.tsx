/*
 * A popup with scrolling rule text; its width of 564 is 640 less the margins 32 and 44.
 */
import { RuleDlg } from '#src/ui/pop/RuleDlg';
import { Popup, Rich, Scroll } from '#theme';

export default () => (
  <Popup title="提示" width={640} height={640} fits>
    <RuleDlg />
    <Scroll left={32} right={44} top={72} bottom={28}>
      <Rich name="txtContent" width={564} align="left" />
    </Scroll>
  </Popup>
);
