/*
 * Puts the groups beside the lots, 12 points apart, and sends each sort key of the lots to
 * `onSort`.
 */
import { on } from '#engine';
import { AuctionListView } from '#src/trade/AuctionListView';
import { Box, Groups, whole } from '#theme';
import { Lots } from '../../pieces/lots';

export default () => (
  <Box {...whole}>
    <AuctionListView />
    <Groups name="groups" width={166} left={0} top={0} bottom={0} />
    <Lots left={178} sort={(key) => on(AuctionListView, 'onSort', key)} />
  </Box>
);
