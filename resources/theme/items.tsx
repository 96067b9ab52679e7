/** Items of the game, ready to be filled by code. */
import { Prefab } from '#engine';
import { ItemCell, type RareParts } from '#src/ui/ItemCell';
import { List } from '#src/ui/List';
import { Box, type Place, whole } from './box';
import { Panel } from './frames';
import { Scroll } from './lists';
import { color } from './palette';
import { Pic } from './picture';
import { Txt } from './text';

/** Parts of an item that few of them show. */
const rare: RareParts = {
  iconRight: new Prefab('iconRight', () => <Pic right={3} top={3} />),
  txtRight: new Prefab('txtRight', () => <Txt as="count" color={color.notice} right={4} top={2} />),
  iconBetter: new Prefab('iconBetter', () => <Pic right={3} bottom={22} />),
  selectBg: new Prefab('selectBg', () => (
    <Pic frame="common/cell-selected" left={-6} right={-6} top={-6} bottom={-6} />
  )),
  redPoint: new Prefab('redPoint', () => <Pic frame="common/pub_red_point" right={-7} top={-7} />),
};

/**
 * An item: `cell.init(record)`, or `cell.init({ id, count })` for what the player does not own. Picture, quality, count,
 * corner, bound mark, red point and tooltip come by themselves.
 */
export function Item({ size = 64, children, ...place }: Place & { size?: number }) {
  return (
    <Box width={size} height={size} {...place}>
      <ItemCell rare={rare} />
      <Pic name="bg" frame="common/cell" {...whole} />
      <Pic name="icon" size={Math.round(size * 0.78)} active={false} />
      <Pic name="iconBinded" frame="common/bound" left={3} top={3} active={false} />
      <Txt name="txtNum" as="count" right={5} bottom={3} active={false} />
      {children}
    </Box>
  );
}

/** Cells that fill a panel; inside stands one of them, such as `<Item />`. */
export const ItemGrid = ({ name, empty, children, ...place }: Place & { name: string; empty?: string }) => (
  <Panel name={`${name}Panel`} {...place}>
    <Scroll
      name={name}
      left={14}
      right={9}
      top={10}
      bottom={10}
      flow="grid"
      gap={6}
      padding={[5, 0]}
      bar={4}
      empty={empty}
    >
      <List />
      {children}
    </Scroll>
  </Panel>
);
