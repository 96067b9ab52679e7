/*
 * Shows friend requests as a table with answers, leaving the rows to FriendApplyRow and the window
 * to FriendApplyDlg.
 */
import { FriendApplyDlg, FriendApplyRow } from '#src/social/FriendApplyDlg';
import { Body, Window } from '#theme';
import { Answers } from '../../pieces/answers';

/**
 * Each entry sets a heading, its width and the name of the cell below it, so heading and cell
 * cannot drift apart.
 */
const columns = [
  { title: '名字', width: 170, name: 'name' },
  { title: '帮会', width: 130, name: 'guild' },
  { title: '等级', width: 60, name: 'lv' },
];

export default () => (
  <Window title="好友申请" width={650} height={560} fits>
    <FriendApplyDlg />
    <Body footer={false}>
      <Answers row={FriendApplyRow} columns={columns} empty="没有新的申请" />
    </Body>
  </Window>
);
