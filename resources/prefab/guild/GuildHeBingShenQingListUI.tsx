/*
 * Lays out the window of incoming merge requests, pairing the shared merging columns with the
 * Answers piece and GuestGuildRow.
 */
import { GuestGuildRow, GuildHeBingShenQingListUI } from '#src/guild/GuildHeBingShenQingListUI';
import { Body, Window } from '#theme';
import { Answers } from '../../pieces/answers';
import { mergingColumns } from '../../pieces/merging';

/**
 * The Body is told there is no footer, since nothing follows it in the window.
 */
export default () => (
  <Window title="合并申请" width={790} height={520} fits>
    <GuildHeBingShenQingListUI />
    <Body footer={false}>
      <Answers name="list_view" row={GuestGuildRow} columns={mergingColumns} empty="没有新的合并申请" />
    </Body>
  </Window>
);
