import { on } from '#engine';
import { GuildInviteListDlg, InvitationRow } from '#src/guild/GuildInviteListDlg';
import { Body, HBox, MainButton, SecondButton, Table, Window } from '#theme';

const columns = [
  { title: '邀请人', width: 160, name: 'txtName' },
  { title: '帮会', width: 150, name: 'txtGuildName' },
  { title: '会长', width: 150, name: 'txtLeader' },
  {
    title: '',
    width: 200,
    cell: (
      <HBox gap={8}>
        <SecondButton name="btnRefuse" text="拒绝" small click={on(InvitationRow, 'onRefuse')} />
        <MainButton name="btnAgree" text="同意" small click={on(InvitationRow, 'onAgree')} />
      </HBox>
    ),
  },
];

export default () => (
  <Window title="帮会邀请" width={750} height={520}>
    <GuildInviteListDlg />
    <Body footer={false}>
      <Table
        name="listApply"
        left={0}
        top={0}
        bottom={0}
        columns={columns}
        rowHeight={54}
        empty="没有新的邀请"
      >
        <InvitationRow />
      </Table>
    </Body>
  </Window>
);
