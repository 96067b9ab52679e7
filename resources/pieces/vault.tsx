/** What can be won in the vault of heaven. */
import { PrizeRow } from '#src/bosses/towers/vault';
import { Badge, Box, Item, ItemGrid, type Place } from '#theme';

/** For what the server lists. */
export const Prizes = (place: Place & { name: string }) => (
  <ItemGrid {...place}>
    <Box width={64} height={64}>
      <PrizeRow />
      <Item name="cell" />
      <Badge name="won" text="已得" tone="jade" active={false} top={2} />
    </Box>
  </ItemGrid>
);
