import { on } from '#engine';
import { FriendApplyDlg, FriendApplyRow } from '#src/social/FriendApplyDlg';
import { Body, HBox, MainButton, SecondButton, Table, Window } from '#theme';

const columns = [
  { title: '名字', width: 170, name: '0' },
  { title: '帮会', width: 130, name: '1' },
  { title: '等级', width: 60, name: '2' },
  {
    title: '操作',
    width: 200,
    cell: (
      <HBox gap={8}>
        <SecondButton name="rejectBtn" text="拒绝" small click={on(FriendApplyRow, 'onReject')} />
        <MainButton name="agreeBtn" text="同意" small click={on(FriendApplyRow, 'onAgree')} />
      </HBox>
    ),
  },
];

export default () => (
  <Window title="好友申请" width={650} height={560}>
    <FriendApplyDlg />
    <Body footer={false}>
      <Table name="list" left={0} top={0} bottom={0} columns={columns} rowHeight={54} empty="没有新的申请">
        <FriendApplyRow />
      </Table>
    </Body>
  </Window>
);
