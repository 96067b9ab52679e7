/*
 * Lays out the settings page for automatic fighting: a list of options above, a description and
 * two buttons below. The link in a row calls HangupOptionRow, while the footer buttons call
 * AutoHangUpView, so a press in a row is handled by that row.
 */
import { Button, on } from '#engine';
import { AutoHangUpView, HangupOptionRow } from '#src/settings/AutoHangUpView';
import { Badge, Box, color, Footer, MainButton, Rich, Row, Scroll, SecondButton, Txt, whole } from '#theme';
import { List } from '#ui';

/**
 * The description is 440 wide and the footer starts at 440, so they meet without overlapping. The
 * dot and the badge on the main button start inactive.
 */
export default () => (
  <Box {...whole}>
    <AutoHangUpView />
    <Scroll name="list" left={0} right={14} top={0} bottom={70} columns={1} gap={7}>
      <List />
      <Row height={56}>
        <HangupOptionRow />
        <Txt name="txt_name" left={18} color={color.second} />
        <Txt name="txt_status" as="strong" />
        <Box name="dot" x={90} active={false}>
          <Badge text="!" />
        </Box>
        <Box name="txt_link" width={90} height={56} right={6}>
          <Button click={on(HangupOptionRow, 'openOtherDlg')} />
          <Txt as="strong" text="设置" color={color.good} />
        </Box>
      </Row>
    </Scroll>
    <Rich name="txt_desc" as="note" align="left" left={0} bottom={3} width={440} />
    <Footer left={440} right={0} bottom={0}>
      <SecondButton name="btnRule" text="规则" click={on(AutoHangUpView, 'onOpenRule')} />
      <MainButton name="btnGet" caption="btnTxt" text="领取挂机时长" click={on(AutoHangUpView, 'onClick')}>
        <Badge name="imgWord" text="送3000钻石" top={-14} right={-6} active={false} />
      </MainButton>
    </Footer>
  </Box>
);
