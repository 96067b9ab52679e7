/*
 * Lays out the page for browsing and joining guilds: a table with a filter, and a separate view
 * for when there are no guilds yet. Joining is handled by the row, while creating, filtering,
 * sorting and merging go to GuildListView.
 */
import { on } from '#engine';
import { GuildListView, GuildRow } from '#src/guild/GuildListView';
import { Box, CheckBox, Empty, Footer, MainButton, SecondButton, Table, Txt, whole } from '#theme';

/**
 * The last column holds both txtFull and the join button in a single cell, so just one of them
 * should be visible in a row. Sorting is offered on 人数 alone, which is why onSort gets no key.
 */
const columns = [
  { title: '等级', width: 80, name: 'txtGuildLv' },
  { title: '帮会', width: 180, name: 'txtGuildName' },
  { title: '会长', width: 170, name: 'txtLeader' },
  { title: '人数', width: 110, name: 'txtCount', sort: on(GuildListView, 'onSort') },
  { title: '入会等级', width: 120, name: 'txtCdt' },
  {
    title: '',
    width: 150,
    cell: (
      <>
        <Txt name="txtFull" as="strong" />
        <MainButton name="btnJoin" caption="Label" text="加 入" small click={on(GuildRow, 'onPress')} />
      </>
    ),
  },
];

/**
 * Builds the create button under a given name, since it is placed twice: btnCreate1 in the footer
 * and btnCreate2 in the empty view. Both lead to onCreate.
 */
const Create = ({ name }: { name: string }) => (
  <MainButton name={name} text="创建帮会" click={on(GuildListView, 'onCreate')} />
);

/**
 * There are two kinds of empty. The table's own text says no guild can be joined, while boxEmpty,
 * inactive at first, says no guild exists at all. The merge button also starts inactive and has to
 * be switched on.
 */
export default () => (
  <Box {...whole}>
    <GuildListView />
    <Box name="boxList" left={0} right={0} top={0} bottom={62}>
      <Table
        name="list"
        left={0}
        top={0}
        bottom={0}
        columns={columns}
        rowHeight={54}
        empty="没有可以加入的帮会"
      >
        <GuildRow />
      </Table>
    </Box>
    <Box name="boxEmpty" {...whole} active={false}>
      <Empty text="还没有帮会，来创建第一个吧" y={40} />
      <Box y={-90}>
        <Create name="btnCreate2" />
      </Box>
    </Box>
    <Footer left={0} right={0} bottom={0}>
      <CheckBox name="checkbox" text="只看可加入" left={0} check={on(GuildListView, 'onCheck')} />
      <SecondButton
        name="btnHeBingBangHui"
        text="合并帮会"
        active={false}
        click={on(GuildListView, 'onMerge')}
      />
      <Create name="btnCreate1" />
    </Footer>
  </Box>
);
