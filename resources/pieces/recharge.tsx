import { Button, type Handler, Sprite } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { Box, color, Pic, Scroll, Txt, whole } from '#theme';
import { List } from '#ui';

/** Things for real money, four in a row: each is bought by a press on it, and its price is its button. */
export const PriceList = ({ height, buy, children }: { height: number; buy: Handler; children: Child }) => (
  <Scroll name="list" {...whole} right={14} columns={4} gap={10} empty="暂无商品">
    <List />
    <Box height={height}>
      <Sprite />
      <Button normal="common/row" hover="common/row-on" click={buy} />
      {children}
    </Box>
  </Scroll>
);

/** Looks like a button; the whole card is one. */
export const Price = ({ name, box }: { name: string; box?: string }) => (
  <Box name={box} bottom={14} width={150} height={44}>
    <Pic frame="common/button-1" {...whole} />
    <Txt name={name} as="button" color={color.button} />
  </Box>
);
