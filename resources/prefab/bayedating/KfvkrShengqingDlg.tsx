/*
 * Lists the applications to join a league, each with buttons to refuse or agree. Both answers are
 * handled by the row's own ApplicationRow, and the window has no footer.
 */
import { on } from '#engine';
import { ApplicationRow, KfvkrShengqingDlg } from '#src/sieges/KfvkrShengqingDlg';
import { Body, Box, color, MainButton, SecondButton, Table, Txt, Window } from '#theme';

/**
 * The status and the refuse button both start at left 0, so they take the same place. The width of
 * 200 equals that of the column.
 */
const Answer = (
  <Box width={200} height={54}>
    <Txt name="txtStatus" as="strong" color={color.done} left={0} />
    <SecondButton name="btnRefuse" text="拒绝" small left={0} click={on(ApplicationRow, 'onRefuse')} />
    <MainButton name="btnAgree" text="同意" small left={100} click={on(ApplicationRow, 'onAgree')} />
  </Box>
);

export default () => (
  <Window title="联盟申请" width={600} height={400} fits>
    <KfvkrShengqingDlg />
    <Body footer={false}>
      <Table
        name="list"
        left={0}
        top={0}
        bottom={0}
        rowHeight={54}
        empty="暂无申请"
        columns={[
          { title: '服务器', width: 110, name: 'txtServer' },
          { title: '帮会', width: 190, name: 'txtName' },
          { title: '操作', width: 200, cell: Answer },
        ]}
      >
        <ApplicationRow />
      </Table>
    </Body>
  </Window>
);
