/*
 * Mounts a `List` on a headless canvas and checks what a player would notice: labels, selection,
 * scroll offsets and which row nodes exist. `show` builds a page from `Entries` and sends the
 * selection callback to `log`, which `taken` reads and empties, so an expectation sees just the
 * calls since the last reading. `EntryRow` sets its own height from its record, which drives the
 * layout cases. Where a test calls `step`, scheduled work such as late heights or the rows left
 * over from a frame gets its turn.
 */
import { beforeEach, expect, test } from 'vitest';
import { clone, instantiate, Label, Layout, Mask, type Node, Prefab, ScrollView } from '../engine';
import { click, move, press, release, startHeadless, step } from '../engine/headless';
import type { JSX } from '../engine/jsx/jsx-runtime';
import { List } from './List';
import { ListItem } from './ListItem';

interface Entry {
  text: string;
  /**
   * In points. Without it a row takes 50, the height of the template, so drawing it moves nothing.
   */
  height?: number;
}

/** Takes its height from its record, at once or a frame later. */
class EntryRow extends ListItem<Entry> {
  late = false;
  readonly #ui = this.refs({ txt: Label });
  override updateByDataSource() {
    const { text, height = 50 } = this.dataSource!;
    this.#ui.txt.string = text;
    const resize = () => {
      this.node.height = height;
    };
    // When late, the list has already stacked the row at its old height, so the change must
    // trigger another layout.
    if (this.late) this.scheduleOnce(resize);
    else resize();
  }
}

let canvas: Node;
const log: string[] = [];
const taken = () => log.splice(0).join(' ');
beforeEach(() => {
  canvas = startHeadless({ width: 1000, height: 500 });
  log.length = 0;
});

/** A view of 200 x 200 points, with rows of 50 points. */
const Entries = ({
  late = false,
  horizontal = false,
  children,
}: {
  late?: boolean;
  horizontal?: boolean;
  children?: JSX.Element;
}) => (
  <node name="list" width={200} height={200}>
    <ScrollView vertical={!horizontal} horizontal={horizontal} />
    <List />
    <node name="view" width={200} height={200}>
      <Mask />
      <node name="content">
        {children}
        <node name="row" width={horizontal ? 50 : 180} height={50}>
          <EntryRow late={late} />
          <node name="selectedFlag" />
          <node name="txt">
            <Label />
          </node>
        </node>
      </node>
    </node>
  </node>
);

function show(content: () => JSX.Element = () => <Entries />): List {
  const node = instantiate(new Prefab('Page', content));
  node.parent = canvas;
  const list = node.getComponent(List)!;
  // Reads as previous>index:label=record, so `-1>1:1=1` is row 1 chosen after none. Label and
  // record text both appear, to show that the row was drawn from the record handed over.
  list.selectedCallBack = (row, i, before, data) => log.push(`${before}>${i}:${textOf(row)}=${data.text}`);
  return list;
}
const texts = (count: number, more: Partial<Entry> = {}) =>
  Array.from({ length: count }, (_, i) => ({ text: String(i), ...more }));
const textOf = (row: Node) => row.getChild('txt', Label)!.string;
test('rows are there at once, keep their nodes, and show what was set last', () => {
  const list = show();
  const rows = texts(5);
  list.setData(rows);
  const first = list.getItemByListId(0);
  expect([list.numItems, list.listContent.map(textOf).join()]).toEqual([5, '0,1,2,3,4']);
  expect(list.content.children).toEqual(list.listContent);
  rows[1]!.text = 'new';
  list.updateItemByFun((row) => row.text === 'new');
  // Four rows for three records. The null record and the missing one leave the labels alone, so
  // rows 2 and 3 still say 2 and 3 from the first data.
  list.setData([...rows.slice(1, 3), null], 4);
  expect([list.getItemByListId(0), list.listContent.map(textOf).join()]).toEqual([first, 'new,2,2,3']);
  // Drawing a row may bring other data.
  list.renderCallback = (_, i) => {
    // Cuts the list to one row while five are being drawn. The draws still to come find no row and
    // stop, and the next round of filling draws row 0 again.
    if (i === 2) list.setData(texts(1));
  };
  list.setData(texts(5));
  expect(list.listContent.map(textOf).join()).toBe('0');
  list.setData(null);
  expect([list.numItems, list.content.height, list.getItemByListId(0)]).toEqual([0, 0, null]);
});

test('selection calls for another row, and for the same one only after new data', () => {
  const list = show();
  list.setData(texts(4));
  const flags = () => list.listContent.map((row) => (row.getChild('selectedFlag')!.active ? 1 : 0)).join('');
  click(list.getItemByListId(1)!);
  // The second tap on row 1 adds nothing to the log, since no data came between the two.
  click(list.getItemByListId(1)!);
  list.selectedId = 2;
  expect([taken(), flags()]).toEqual(['-1>1:1=1 1>2:2=2', '0010']);
  list.setData(texts(4));
  expect([taken(), list.selectedId, flags()]).toEqual(['', 2, '0010']);
  // Data was set since the last call, so the first assignment calls again with 2 as its own
  // predecessor. The second is silent, and the other entry comes from `notifySingleSelect`.
  list.selectedId = 2;
  list.selectedId = 2;
  list.notifySingleSelect();
  expect(taken()).toBe('2>2:2=2 2>2:2=2');
  list.selectedId = -1;
  expect([taken(), list.lastSelectedId, flags()]).toEqual(['', 2, '0000']);
  list.selectedId = 3;
  // Row 3 no longer exists among two rows, so the selection falls to -1 without a call. Index 9
  // has no row either and changes nothing.
  list.setData(texts(2));
  list.selectedId = 9;
  list.setData(texts(4), -1, true);
  expect([taken(), list.selectedId]).toEqual(['-1>3:3=3', -1]);
});

test('a row is tapped, not its button, and not while the list scrolls', () => {
  const list = show();
  list.setData(texts(20));
  press(list.getItemByListId(1)!);
  // Row 1 has its middle near y 275, so this drags 125 points up and the release does not count as
  // a tap.
  move({ x: 500, y: 400 });
  release({ x: 500, y: 400 });
  expect([taken(), list.selectedId]).toEqual(['', -1]);
});

test('a thousand rows: those in sight and those that are asked for exist', () => {
  const list = show();
  let drawn = 0;
  list.renderCallback = () => drawn++;
  list.setData(texts(1000));
  // The view of 200 points and the 200 after it hold 8 rows of 50, well under 12. The other
  // children are empty nodes that keep the height at 1000 x 50.
  expect([list.content.children.length, list.content.height, drawn < 12]).toEqual([1000, 50_000, true]);
  list.scrollTo(500);
  step();
  // The view ends at y 350 at the top and row 500 now starts there, so 340 is 10 points inside it.
  click({ x: 500, y: 340 });
  expect([taken(), drawn < 30]).toEqual(['-1>500:500=500', true]);
  expect(textOf(list.getItemByListId(900)!)).toBe('900');
  list.scrollTo(-1);
  expect(list.getComponent(ScrollView)!.offset.y).toBe(0);
  // The same node for the same row, and only what is in sight is drawn again.
  const row = list.getItemByListId(500);
  drawn = 0;
  list.setData(texts(1000));
  // The count must be read first: asking for row 500 draws it and would raise the count.
  expect([drawn < 12, list.getItemByListId(500) === row]).toEqual([true, true]);
});

test('rows that find their height a frame later are stacked anew, and the last one stays in sight', () => {
  const list = show(() => <Entries late />);
  list.setData(texts(12, { height: 80 }));
  list.scrollTo(11);
  step(0.1);
  const scroll = list.getComponent(ScrollView)!;
  // 12 rows of 80 make 960, less the view of 200 leaves 760. Row 11 would start at 880, so the
  // offset stops at the farthest point, and has to be set again once the rows have grown from 50.
  expect([list.content.height, scroll.offset.y, scroll.maxOffset.y]).toEqual([960, 760, 760]);
  const last = list.getItemByListId(11)!.getBoundingBoxToWorld();
  expect(last.y).toBe(150);
  list.scrollTo(11);
  // Row 11 was just pinned and is now gone. Two rows do not fill the view, so the offset must
  // return to 0.
  list.setData(texts(2));
  expect([list.numItems, scroll.offset.y]).toEqual([2, 0]);
});

test('while rows above come in with other heights, what the player reads stays in place', () => {
  const list = show();
  list.setData(texts(200, { height: 73 }));
  list.scrollTo(199);
  step();
  const scroll = list.getComponent(ScrollView)!;
  for (let i = 0; i < 30; i++) {
    const rows = list.content.children.map((row) => row.getBoundingBoxToWorld().y);
    scroll._wheel(0, -120);
    step(0.2);
    const now = list.content.children.map((row) => row.getBoundingBoxToWorld().y);
    // Picks a row that was in view before the wheel turned. Indexes can be compared across the
    // step because a drawn row takes the place of its empty node among the children.
    const top = rows.findIndex((y) => y < 330 && y > 150);
    // A row above grows from 50 to 73 when drawn. Were those 23 points not added to the offset,
    // the row would move by something other than the 120 of the wheel.
    expect(Math.round(rows[top]! - now[top]!)).toBe(120);
  }
});

test('rows stand side by side or in a grid when the content says so', () => {
  const places = (list: List) => list.listContent.slice(0, 5).map(({ x, y }) => [x, y]);
  const row = show(() => <Entries horizontal />);
  row.setData(texts(20));
  row.scrollTo(10);
  // The second row spans 50 to 100, so its middle is at 75; row 10 starts at 10 x 50.
  expect([places(row)[1], row.getComponent(ScrollView)!.offset.x]).toEqual([[75, 0], 500]);
  const grid = show(() => (
    <Entries horizontal={false}>
      <Layout type="grid" spacingX={5} spacingY={5} />
    </Entries>
  ));
  grid.setData(texts(4));
  // Two cells of 180 do not fit into a width of 200, so there are four lines: 4 x 50 and three
  // gaps of 5.
  expect(grid.content.height).toBe(215);
});

test('a list inside a row, and a copy of a list in use, have rows of their own', () => {
  const list = show();
  list.setData(texts(3));
  // The clone brings along the rows already made. Its own first `setData` clears them and copies
  // from the template node that came with it.
  const copy = clone(list.node);
  copy.parent = canvas;
  const second = copy.getComponent(List)!;
  second.setData(texts(2));
  expect([second.listContent.map(textOf).join(), list.listContent.length]).toEqual(['0,1', 3]);
});

test('the selection stays with the thing, wherever it stands now, and ends with it', () => {
  const list = show(() => <Entries />);
  const mails = ['a', 'b', 'c'].map((text) => ({ text }));
  list.keyOf = (mail: Entry) => mail.text;
  list.setData(mails);
  list.selectedId = 1;
  // The records are copies, so only the key can find b, now at index 2 behind the new one.
  list.setData([{ text: 'new' }, ...mails.map((mail) => ({ ...mail }))]);
  expect([list.selectedId, list.selectedData.text]).toEqual([2, 'b']);
  list.setData([{ text: 'a' }, { text: 'x' }, { text: 'c' }]);
  expect([list.selectedId, list.selectedData]).toEqual([-1, null]);
});

test('a log draws each line once, and stands still under the eyes while old lines leave it', () => {
  const list = show();
  list.isLog = true;
  const drawn: string[] = [];
  list.renderCallback = (_row, _i, { text }: Entry) => drawn.push(text);
  const lines = texts(130, { height: 40 });
  list.setData(lines.slice(0, 100));
  list.scrollTo(60);
  // Lets the 0.1 seconds pass for which `scrollTo` pins row 60. That number will stand for another
  // line once the first 30 have left.
  step(0.2);
  /** The first line in the view. */
  const top = () => {
    const { offset } = list.getComponent(ScrollView)!;
    const rows = list.content.children;
    // `height / 2 - y` is the distance from the start of the content to the row's far edge, so
    // this finds the first row not wholly scrolled past.
    return list.dataList[rows.findIndex(({ y, height }) => height / 2 - y > offset.y)].text;
  };
  const before = top();
  drawn.length = 0;
  list.setData(lines.slice(30));
  step(0.2);
  expect([top(), list.numItems, drawn.filter((text, i) => drawn.indexOf(text) !== i)]).toEqual([
    before,
    100,
    [],
  ]);
  drawn.length = 0;
  list.scrollTo(99);
  step(0.2);
  expect([textOf(list.getItemByListId(99)!), drawn.includes('95')]).toEqual(['129', false]);
});
