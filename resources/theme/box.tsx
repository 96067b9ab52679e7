/** Where things stand: at the edges of their parent, in rows, columns and grids, or at x and y. */
import { Align, Component, Layout } from '#engine';
import type { Child, Element, NodeProps } from '#jsx/jsx-runtime';

/** What every block takes besides its own: names, places and further children or components. */
export interface Place extends NodeProps {
  /** Distances to the edges of the parent; opposite ones stretch. Such a block stands outside its parent's flow. */
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

export interface Flow {
  /** Puts the children one after the other; the block grows with them where it has no size of its own. */
  flow?: 'row' | 'column' | 'grid';
  /** Of a grid: so many columns of equal width. */
  columns?: number;
  /** Between the children, or [from line to line, side by side]. */
  gap?: number | readonly [number, number];
  /** All around, or [above and below, left and right]. */
  padding?: number | readonly [number, number];
  /** Where the children stand when there is more room than they need. */
  along?: 'start' | 'center' | 'end';
  /** Where they stand in the other direction. */
  across?: 'start' | 'center' | 'end';
}

export type BoxProps = Place & Flow;

/** A node at its place. */
export function Box(props: BoxProps) {
  const {
    left,
    right,
    top,
    bottom,
    flow,
    columns,
    gap = 0,
    padding = 0,
    along,
    across,
    children,
    ...node
  } = props;
  const grows = flow && {
    x: flow !== 'grid' && node.width === undefined && (left === undefined || right === undefined),
    y: node.height === undefined && (top === undefined || bottom === undefined),
  };
  const [gapY, gapX] = pair(gap);
  const [paddingY, paddingX] = pair(padding);
  const isPlaced = [left, right, top, bottom].some((margin) => margin !== undefined);
  return (
    <node {...(grows && anchors(props, grows.x, grows.y))} {...node}>
      {isPlaced && <Align left={left} right={right} top={top} bottom={bottom} />}
      {grows && (
        <Layout
          type={flow}
          spacingX={gapX}
          spacingY={gapY}
          paddingLeft={paddingX}
          paddingRight={paddingX}
          paddingTop={paddingY}
          paddingBottom={paddingY}
          fit={flow === 'row' ? grows.x : grows.y}
          fitAcross={flow === 'row' ? grows.y : grows.x}
          along={along}
          columns={columns}
          across={across ?? (flow === 'column' ? 'start' : 'center')}
        />
      )}
      {children}
    </node>
  );
}

const pair = (size: number | readonly [number, number]) => (typeof size === 'number' ? [size, size] : size);

/** What changes its size later keeps to the edge where it was put. */
export function anchors({ left, right, top, bottom }: Place, x = true, y = true): NodeProps {
  const side = (near?: number, far?: number) =>
    near !== undefined && far === undefined ? 0 : far !== undefined && near === undefined ? 1 : undefined;
  return { anchorX: x ? side(left, right) : undefined, anchorY: y ? side(bottom, top) : undefined };
}

type Flowing = Omit<BoxProps, 'flow'>;

/** Children side by side, in the middle of its height. */
export const HBox = (props: Flowing) => <Box flow="row" gap={8} {...props} />;
/** Children one below the other, at its left edge. */
export const VBox = (props: Flowing) => <Box flow="column" gap={8} {...props} />;
/** Children in lines that break at its width, or in `columns` of equal width. */
export const Grid = (props: Flowing) => <Box flow="grid" gap={6} {...props} />;

/** Fills its parent. */
export const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** Several blocks from one function. */
export const times = (count: number, make: (i: number) => Child): Child =>
  Array.from({ length: count }, (_, i) => make(i));

/** Components, and everything else: for blocks whose components belong to a node inside. */
export function sort(children: Child): [Element[], Element[]] {
  const all = [children].flat(9).filter((child): child is Element => !!child);
  const isComponent = ({ type }: Element) =>
    typeof type === 'function' && type.prototype instanceof Component;
  return [all.filter(isComponent), all.filter((child) => !isComponent(child))];
}
