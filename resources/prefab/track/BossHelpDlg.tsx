/*
 * Lists help requests in a window, with a footer for a reminder setting and a text on the right.
 * The go button in a row calls onGo of that row's AssistRow, not of the dialog, so each click
 * already belongs to one request.
 */
import { on } from '#engine';
import { AssistRow, BossHelpDlg } from '#src/bosses/assists/BossHelpDlg';
import { UserConfigConst as keys } from '#src/settings/UserConfigConst';
import { Body, Box, color, Footer, MainButton, Rich, Row, Scroll, Txt, VBox, Window } from '#theme';
import { List } from '#ui';
import { SettingCheck } from '../../pieces/settings';

/**
 * The checkbox is tied to keys.assistNoCount, so code that reads this choice has to use the same
 * key. The footer box is 552 wide, the window's 600 less 48.
 */
export default () => (
  <Window title="协助请求" width={600} height={560} fits>
    <BossHelpDlg />
    <Body>
      <Scroll name="list" left={0} right={14} top={0} bottom={0} columns={1} gap={7} empty="暂无协助请求">
        <List />
        <Row height={84}>
          <AssistRow />
          <VBox left={16} gap={6}>
            <Txt name="txtName" as="strong" />
            <Rich name="txtMap" as="note" />
          </VBox>
          <Txt name="txtReward" as="strong" color={color.notice} right={160} />
          <MainButton name="btnGo" small text="前往" right={16} click={on(AssistRow, 'onGo')} />
        </Row>
      </Scroll>
    </Body>
    <Footer along="start">
      <Box width={552} height={50}>
        <SettingCheck text="协助用完不再提醒" setting={keys.assistNoCount} saves left={0} />
        <Txt name="txtLeft" as="strong" color={color.second} right={0} />
      </Box>
    </Footer>
  </Window>
);
