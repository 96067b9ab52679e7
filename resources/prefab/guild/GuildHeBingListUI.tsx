/*
 * Lays out the window listing guilds that one's own guild can ask to merge with, one table row per
 * guild.
 */
import { on } from '#engine';
import { GuildHeBingListUI, HostGuildRow } from '#src/guild/GuildHeBingListUI';
import { Body, MainButton, Table, Window } from '#theme';
import { mergingColumns } from '../../pieces/merging';

/**
 * Bound to HostGuildRow and not to the window class, so a press is handled by the row component
 * that sits in the table.
 */
const button = <MainButton name="btnAgree" text="申请合并" small click={on(HostGuildRow, 'onAsk')} />;

/**
 * Spreading mergingColumns builds a new array, so the action column is added here without changing
 * the shared list.
 */
export default () => (
  <Window title="合并帮会" width={760} height={560} fits>
    <GuildHeBingListUI />
    <Body footer={false}>
      <Table
        name="list_view"
        left={0}
        top={0}
        bottom={0}
        columns={[...mergingColumns, { title: '操作', width: 150, cell: button }]}
        rowHeight={54}
        empty="没有可以合并的帮会"
      >
        <HostGuildRow />
      </Table>
    </Body>
  </Window>
);
