import { Button, type Handler, Mask, ScrollView, Sprite, Toggle } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { PlatformManager } from '#src/platform/PlatformManager';
import { AttributeStep } from '#src/ui/AttributeStep';
import { GroupList } from '#src/ui/GroupList';
import { List } from '#src/ui/List';
import { Pager } from '#src/ui/Pager';
import { SortHead } from '#src/ui/SortHead';
import { Box, type BoxProps, type Flow, HBox, type Place, sort, VBox, whole } from './box';
import { NowNext } from './cells';
import { Row } from './frames';
import { Divider, RedDot } from './marks';
import { color } from './palette';
import { Pic } from './picture';
import { Txt } from './text';

interface ScrollProps extends BoxProps {
  /** Sideways in place of up and down. */
  sideways?: boolean;
  /** The bar stands this far outside of the right edge; null: there is none. */
  bar?: number | null;
  /** What a `List` without rows says. */
  empty?: string;
}

/**
 * What is too long for its place. Its children flow in "view/content"; components among them belong
 * to the scroll view itself, so that a list reads `<Scroll …><List /><TheRow /></Scroll>`. With `columns={1}` rows are
 * as wide as the view. Without a place it fills its parent.
 */
export function Scroll({
  sideways = false,
  bar = 14,
  columns,
  flow = columns ? 'grid' : sideways ? 'row' : 'column',
  gap,
  padding,
  along,
  across,
  empty,
  children,
  ...place
}: ScrollProps) {
  const [components, content] = sort(children);
  const inner: Flow = { flow, columns, gap, padding, along, across };
  return (
    <Box {...(edges.some((edge) => edge in place) ? place : { ...whole, ...place })}>
      <ScrollView vertical={!sideways} horizontal={sideways} />
      {components}
      <Box name="view" {...whole}>
        <Mask />
        <Box
          name="content"
          {...inner}
          {...(sideways ? { ...upright, anchorX: 0 } : { ...level, anchorY: 1 })}
        >
          {content}
        </Box>
      </Box>
      {empty && !sideways && <Empty name="empty" active={false} text={empty} />}
      {empty && sideways && <Txt name="empty" active={false} text={empty} color={color.muted} />}
      {bar !== null && !sideways && (
        <Pic name="bar" frame="common/scroll-track" right={-bar} top={0} bottom={0} width={8}>
          <Pic name="thumb" frame="common/scroll-thumb" width={8} height={24} />
        </Pic>
      )}
    </Box>
  );
}

const edges = ['left', 'right', 'top', 'bottom', 'width', 'height', 'x', 'y'];
// Only in the direction in which it does not scroll.
const level = { left: 0, right: 0 };
const upright = { top: 0, bottom: 0 };

/** "Nothing here yet", in the middle of an empty place. Lists show theirs by themselves: `<Scroll empty="…">`. */
export const Empty = ({ text = '', ...place }: Place & { text?: string }) => (
  <VBox gap={10} across="center" {...place}>
    <Pic frame="windows/empty" opacity={150} />
    <Txt name="txt" text={text} color={color.muted} />
  </VBox>
);

/** What a step brings, 38 points for each line: `refs({ attributes: List })`, then `setData([['攻击', '10', '12'], …])`. */
export const Steps = ({ width, ...place }: Place & { width: number }) => (
  <Scroll bar={null} {...place}>
    <List />
    <NowNext width={width} height={38}>
      <AttributeStep />
      <Divider left={0} right={0} bottom={0} />
    </NowNext>
  </Scroll>
);

export interface Column {
  title: string;
  width: number;
  /** A player's face of that name stands before the text: `showFace` fills it. */
  face?: string;
  /** A text of that name… */
  name?: string;
  /** …or whatever else stands in the column. */
  cell?: Child;
  /** Its header sorts. */
  sort?: Handler;
}

/** The header of a column; with a handler its arrows sort, and `showOrder` turns those with the handler's data. */
export const Head = ({ text, width, sort }: { text: string; width: number; sort?: Handler }) => (
  <HBox width={width} height={46} gap={4}>
    {sort && <Button click={sort} />}
    <Txt as="note" text={text} />
    {sort && (
      <Box width={14} height={28}>
        <SortHead by={sort.data ?? null} />
        <Pic name="up" frame="common/chevron" angle={90} color={color.gilt} size={13} y={6} />
        <Pic name="down" frame="common/chevron" angle={-90} color={color.gilt} size={13} y={-6} />
      </Box>
    )}
  </HBox>
);

const INDENT = 16;

/** The line of titles above a list. `Table` brings its own; this one is for rows of another make. */
export const HeadLine = ({ children, ...place }: BoxProps) => (
  <HBox left={0} right={0} top={0} height={34} gap={0} padding={[0, INDENT]} {...place}>
    <Pic frame="fades/ends" color="#5FA0A0" opacity={69} {...whole} />
    {children}
  </HBox>
);

/**
 * A list under a header: `<Table name="list" columns={[{ title: '玩家', width: 200, name: 'txtName' }, …]}>` with the
 * row's own component inside. The `List` is there already.
 */
export function Table({
  name,
  columns,
  rowHeight = 47,
  selectable,
  empty,
  children,
  ...place
}: Place & {
  columns: readonly Column[];
  rowHeight?: number;
  selectable?: boolean;
  empty?: string;
}) {
  const width = columns.reduce((sum, column) => sum + column.width, 2 * INDENT);
  return (
    <Box width={width} {...place}>
      <HeadLine>
        {columns.map((column) => (
          <Head text={column.title} width={column.width} sort={column.sort} />
        ))}
      </HeadLine>
      <Scroll name={name} left={0} right={0} top={40} bottom={0} gap={5} empty={empty}>
        <List />
        <Row width={width} height={rowHeight} gap={0} padding={[0, INDENT]} selectable={selectable}>
          {children}
          {columns.map((column) => (
            <HBox width={column.width} height={rowHeight} gap={6}>
              {column.face && <Pic name={column.face} frame="people/face-1" size={36} />}
              {column.name && <Txt name={column.name} />}
              {column.cell}
            </HBox>
          ))}
        </Row>
      </Scroll>
    </Box>
  );
}

const Turn = ({ name, angle }: { name: string; angle: number }) => (
  <Box name={name} width={56} height={44}>
    <Button
      normal="common/button-2"
      hover="common/button-2-hover"
      pressed="common/button-2-pressed"
      disabled="common/button-disabled"
    />
    <Pic name="Background" width={40} height={36} />
    <Pic frame="common/chevron" angle={angle} color={color.button} />
  </Box>
);

/** Turns pages: `this.refs({ pages: Pager })`, then `pages.pages = 5` and `pages.onTurn = …`. */
export const Pages = ({ children, ...place }: Place) => (
  <HBox gap={4} {...place}>
    <Pager />
    <Turn name="btnPrev" angle={180} />
    <Txt name="txtPage" as="strong" width={64} align="center" text="1/1" />
    <Turn name="btnNext" angle={0} />
    {children}
  </HBox>
);

/** Close neighbours: on a phone as high as a fingertip. */
const choice = (height: number) => (PlatformManager.isMobileGame ? 54 : height);

/** Groups that open and close: `this.refs({ groups: GroupList })`. Each row has "txt" and the children. */
export const Groups = ({ width = 200, children, ...place }: Place) => (
  <Scroll width={width} gap={6} bar={null} {...place}>
    <GroupList />
    <VBox gap={4}>
      <Box name="title" width={width} height={choice(46)}>
        <Sprite />
        <Toggle normal="common/row" hover="common/row-on" />
        <Pic frame="common/chevron" left={14} color={color.gilt} />
        <Pic name="Checkmark" frame="common/row-on" {...whole}>
          <Pic frame="common/chevron" left={14} angle={-90} color={color.gilt} />
        </Pic>
        <Txt name="txt" as="tab" left={38} />
        <RedDot right={8} top={6} />
      </Box>
      <VBox name="rows" gap={4}>
        <Row width={width} height={choice(42)} selectable>
          <Txt name="txt" left={38} />
          {children}
        </Row>
      </VBox>
    </VBox>
  </Scroll>
);
