/*
 * Shows the lots over the whole page, without groups or a sort handler.
 */
import { AuctionMyListView } from '#src/trade/AuctionMyListView';
import { Box, whole } from '#theme';
import { Lots } from '../../pieces/lots';

export default () => (
  <Box {...whole}>
    <AuctionMyListView />
    <Lots />
  </Box>
);
