/*
 * Lays out the window of guild invitations, with the inviter, guild and leader in columns and
 * InvitationRow handling the rows through the shared Answers piece.
 */
import { GuildInviteListDlg, InvitationRow } from '#src/guild/GuildInviteListDlg';
import { Body, Window } from '#theme';
import { Answers } from '../../pieces/answers';

/**
 * The widths come to 160 + 150 + 150 = 460 of the window's 750.
 */
const columns = [
  { title: '邀请人', width: 160, name: 'txtName' },
  { title: '帮会', width: 150, name: 'txtGuildName' },
  { title: '会长', width: 150, name: 'txtLeader' },
];

export default () => (
  <Window title="帮会邀请" width={750} height={520} fits>
    <GuildInviteListDlg />
    <Body footer={false}>
      <Answers name="listApply" row={InvitationRow} columns={columns} empty="没有新的邀请" />
    </Body>
  </Window>
);
