/** What the windows of teams share, and the team on the main interface. */
import { Button, on } from '#engine';
import { MainTeam, MainTeamRow } from '#src/social/MainTeam';
import { type TeamApplyDlg, TeamApplyRow } from '#src/social/TeamApplyDlg';
import {
  Bar,
  Body,
  Box,
  HBox,
  legible,
  MainButton,
  Pic,
  type Place,
  Row,
  Scroll,
  SecondButton,
  Txt,
  Window,
} from '#theme';
import { List } from '#ui';
import { Answers } from './answers';

/**
 * One array for every window that TeamAnswers makes, so changing it in place would change them
 * all. Order here is the order handed to Answers. The widths add up to 360 of the window's 650;
 * whatever else stands in a row has to fit into the remaining 290, less the margins, so widen a
 * column with that in mind. The rows are TeamApplyRow whichever dialog is passed, so a dialog
 * given to TeamAnswers must work with that row and with these three names. `dialog` is renamed to
 * `Dialog` there because JSX takes a tag in lower case for a built-in element, not a component.
 */
const columns = [
  { title: '名字', width: 170, name: 'name' },
  { title: '帮会', width: 130, name: 'guild' },
  { title: '等级', width: 60, name: 'lv' },
];

/** Who asks or invites, and what the player says to it. */
export const TeamAnswers = ({ title, dialog: Dialog }: { title: string; dialog: typeof TeamApplyDlg }) => (
  <Window title={title} width={650} height={560} fits>
    <Dialog />
    <Body footer={false}>
      <Answers row={TeamApplyRow} columns={columns} empty="现在没有人等候答复" />
    </Body>
  </Window>
);

/** Fills its place: rows of members above two buttons. */
export const TeamPanel = ({ hidesAlone = false, ...place }: Place & { hidesAlone?: boolean }) => (
  <Box name="MainTeam" {...place}>
    <MainTeam hidesAlone={hidesAlone} />
    <Scroll
      name="list"
      left={4}
      right={4}
      {...(hidesAlone ? { top: 46, bottom: 0 } : { top: 4, bottom: 54 })}
      columns={1}
      gap={3}
      bar={null}
      empty={hidesAlone ? undefined : '还没有队伍'}
    >
      <List />
      <Row height={46}>
        <MainTeamRow />
        <Box name="headf" left={6} width={36} height={36}>
          <Pic name="icon" frame="people/face-1" size={36} />
          <Txt name="offline" as="count" text="离线" active={false} />
        </Box>
        <Txt name="name" as="strong" size={legible(15)} left={48} top={2} />
        <Txt name="lv" as="note" size={14} right={8} top={2} />
        <Pic name="leader" frame="people/rank-1" size={22} left={0} top={0} active={false} />
        <Bar name="hpBar" tone="red" left={48} right={8} bottom={6} height={10} />
      </Row>
    </Scroll>
    <HBox {...(hidesAlone ? { top: 0 } : { bottom: 4 })} gap={6}>
      <SecondButton
        name="myTeamBtn"
        caption="Label"
        text="队伍人数"
        small
        width={144}
        click={on(MainTeam, 'onMyTeam')}
      />
      <MainButton name="inviteBtn" text="邀请" small width={84} click={on(MainTeam, 'onInvite')} />
      <SecondButton name="nearTeamBtn" text="附近队伍" width={118} click={on(MainTeam, 'onNearby')} />
      <MainButton name="createTeamBtn" text="创建队伍" width={118} click={on(MainTeam, 'onCreate')} />
      <Box name="btnFold" active={hidesAlone} width={36} height={36}>
        <Button click={on(MainTeam, 'onFold')} />
        <Pic frame="common/chevron" angle={-90} />
      </Box>
    </HBox>
  </Box>
);
