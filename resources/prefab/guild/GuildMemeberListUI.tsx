/*
 * Lays out the member page: two filters and an online count above a sortable table, with guild
 * actions in the footer. Page events go to GuildMemeberListView, and MemberRow sits in the table
 * for the rows.
 */
import { on } from '#engine';
import { GuildMemeberListView, MemberRow } from '#src/guild/GuildMemeberListView';
import { Box, Footer, HBox, MainButton, RedDot, SecondButton, Select, Table, Txt, whole } from '#theme';

/**
 * Both sortable columns share onSort and tell it which one was pressed through the extra argument.
 * That key need not match the node name: 总贡献 is shown in txtGx but sorts by allCount.
 */
const columns = [
  { title: '名字', width: 200, face: 'face', name: 'txtName' },
  { title: '等级', width: 100, name: 'txtLv', sort: on(GuildMemeberListView, 'onSort', 'lv') },
  { title: '职业', width: 100, name: 'txtJob' },
  { title: '职位', width: 120, name: 'txtPos' },
  { title: '总贡献', width: 140, name: 'txtGx', sort: on(GuildMemeberListView, 'onSort', 'allCount') },
  { title: '状态', width: 172, name: 'txtStatus' },
];

/**
 * All three footer buttons start inactive, so none is offered until it is switched on. The red
 * dots are children of their buttons and disappear with them. The table's insets of 48 and 62
 * leave room for the filters and the footer.
 */
export default () => (
  <Box {...whole}>
    <GuildMemeberListView />
    <HBox left={0} top={0} gap={10}>
      <Select name="toggleJob" width={140} />
      <Select name="togglePos" width={140} />
    </HBox>
    <Txt name="txtOnline" as="note" right={16} top={8} />
    <Table name="list" left={0} top={48} bottom={62} columns={columns} selectable>
      <MemberRow />
    </Table>
    <Footer left={0} right={0} bottom={0}>
      <SecondButton
        name="btnExit"
        text="退出帮会"
        active={false}
        click={on(GuildMemeberListView, 'onExit')}
      />
      <SecondButton
        name="btnMerges"
        text="合并申请"
        active={false}
        click={on(GuildMemeberListView, 'onMerges')}
      >
        <RedDot />
      </SecondButton>
      <MainButton
        name="btnApply"
        text="入会申请"
        active={false}
        click={on(GuildMemeberListView, 'onApplications')}
      >
        <RedDot />
      </MainButton>
    </Footer>
  </Box>
);
