/** Items of the game, ready to be filled by code. */
import { ItemCell } from '#src/ui/ItemCell';
import { List } from '#src/ui/List';
import { Box, type Place, whole } from './box';
import { Panel } from './frames';
import { Scroll } from './lists';
import { color } from './palette';
import { Pic } from './picture';
import { Txt } from './text';

/**
 * An item: `cell.init(record)`, or `cell.init({ id, count })` for what the player does not own. Picture, quality, count,
 * corner, bound mark, red point and tooltip come by themselves.
 */
export function Item({ size = 64, children, ...place }: Place & { size?: number }) {
  return (
    <Box width={size} height={size} {...place}>
      <ItemCell />
      <Pic name="bg" frame="common/cell" {...whole} />
      <Pic name="icon" size={Math.round(size * 0.78)} active={false} />
      <Pic name="iconBinded" frame="common/bound" left={3} bottom={3} active={false} />
      <Pic name="iconRight" active={false} right={3} top={3} />
      <Txt name="txtRight" as="count" color={color.notice} right={4} top={2} active={false} />
      <Txt name="txtNum" as="count" right={5} bottom={3} active={false} />
      <Pic name="iconBetter" frame="common/pub_isbetter" right={3} bottom={22} active={false} />
      <Pic
        name="selectBg"
        frame="common/cell-selected"
        left={-6}
        right={-6}
        top={-6}
        bottom={-6}
        active={false}
      />
      <Pic name="redPoint" frame="common/pub_red_point" right={-7} top={-7} active={false} />
      {children}
    </Box>
  );
}

/** Cells that fill a panel; inside stands one of them, such as `<Item />`. */
export const ItemGrid = ({ name, children, ...place }: Place & { name: string }) => (
  <Panel {...place}>
    <Scroll name={name} left={14} right={9} top={10} bottom={10} flow="grid" gap={6} padding={[5, 0]} bar={4}>
      <List />
      {children}
    </Scroll>
  </Panel>
);
