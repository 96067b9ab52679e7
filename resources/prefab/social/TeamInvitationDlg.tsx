/*
 * Lists players who can be invited to the team, with side tabs for those nearby, friends and guild
 * members. TeamInvitationDlg sits on the window, and the button of each row calls the CandidateRow
 * beside it, so an invitation concerns just that row's player.
 */
import { on } from '#engine';
import { CandidateRow, TeamInvitationDlg } from '#src/social/TeamInvitationDlg';
import { Body, MainButton, Row, Scroll, SideTabs, Txt, Window } from '#theme';
import { List } from '#ui';

/**
 * The tabs end at 22 + 140 = 162, 14 before the body. The row's cells take 180 + 50 + 130 + 104 =
 * 464, or 496 with padding, of the 530 at most that the window leaves.
 */
export default () => (
  <Window title="邀请队友" width={720} height={600} fits={170}>
    <TeamInvitationDlg />
    <SideTabs
      name="leftGroup"
      left={22}
      top={80}
      tabWidth={140}
      tabs={[
        { text: '附近玩家', icon: 'menu-search' },
        { text: '好友', icon: 'menu-friends' },
        { text: '帮会成员', icon: 'menu-guild' },
      ]}
    />
    <Body left={176} footer={false}>
      <Scroll
        name="list"
        left={0}
        right={14}
        top={0}
        bottom={0}
        columns={1}
        gap={6}
        empty="这里没有可以邀请的人"
      >
        <List />
        <Row height={60} gap={0} padding={[0, 16]}>
          <CandidateRow />
          <Txt name="name" as="strong" width={180} />
          <Txt name="lv" width={50} />
          <Txt name="guild" as="note" width={130} />
          <MainButton
            name="btn1"
            text="邀请入队"
            caption="caption"
            small
            width={104}
            click={on(CandidateRow, 'onInvite')}
          />
        </Row>
      </Scroll>
    </Body>
  </Window>
);
