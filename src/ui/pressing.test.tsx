/** A press does what its player meant, whatever has come under his pointer meanwhile. */
import { beforeEach, expect, test } from 'vitest';
import { Box, MainButton, Medal, Row, Scroll, Window } from '#theme';
import { TrackerButton } from '../../resources/pieces/trackerPanel';
import { Button, input, Label, Node, on, type Point, type PointerInput, screen } from '../engine';
import { click, finger, hover, step } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { BaseDialog } from './BaseDialog';
import { open, part, startWindows } from './headless';
import { LayerManager } from './LayerManager';
import { List } from './List';
import { ListItem } from './ListItem';

interface Offer {
  readonly id: string;
  readonly word: string;
}
const taken: string[] = [];

class OfferRow extends ListItem<Offer> {
  readonly #ui = this.refs({ 'btn/txt': Label });
  override updateByDataSource() {
    this.#ui['btn/txt'].string = this.dataSource!.word;
  }
  onTake() {
    taken.push(this.dataSource!.id);
  }
}
class Shop extends BaseDialog {
  /**
   * `target` must be the node that carries the `Button`, even when the press hit the word inside
   * it, or this throws. Resting the button is what keeps later presses from paying again.
   */
  onPay({ target }: PointerInput) {
    taken.push('c');
    target.getComponent(Button)!.resting = true;
  }
}
const Offers = () => (
  <Window title="礼包" width={600} height={500} fits>
    <Shop mapChange2Close />
    <Scroll name="list" left={24} right={24} top={100} bottom={24} columns={1}>
      <List />
      <Row height={60}>
        <OfferRow />
        <MainButton name="btn" text="" click={on(OfferRow, 'onTake')} />
      </Row>
    </Scroll>
    <Medal name="sign" text="首领" left={40} top={20} click={on(Shop, 'onPay')} />
    <Box left={130} top={10} width={70} height={78}>
      <TrackerButton name="deed" icon="flag" text="鼓舞" click={on(Shop, 'onPay')} />
    </Box>
  </Window>
);

let list: List;
/**
 * The first character is the id, the rest the button's text: 'a6元购买' becomes id 'a' with '6元购买',
 * and a lone 'b' has an empty text.
 */
const offer = (...offers: string[]) => {
  // New records, as after every answer.
  list.setData(offers.map((text): Offer => ({ id: text[0]!, word: text.slice(1) })));
  step();
};
const button = () => list.getItemByListId(0)!.getChild('btn')!;
beforeEach(async () => {
  startWindows({ 'vip/VipDlg': Offers });
  const dialog = await open('VipDlg');
  list = dialog.node.getChild('list', List)!;
  taken.length = 0;
  hover({ x: 1, y: 1 });
  offer('a6元购买', 'b6元购买');
  step(1);
  // `input` is shared by the tests, and the last one sets this to true.
  input.isHasty = false;
});

/**
 * Lets no time pass, so the case that uses it shows that leaving and coming back is enough by
 * itself.
 */
const leave = () => {
  hover({ x: 1, y: 1 });
  hover(button());
};
// Each case presses, swaps the offers, waits and presses again; `expected` joins the ids taken.
// With 'b6元购买' now in first place, a press after 0.6 seconds is dropped and the result stays 'a',
// while after 1.1 seconds it counts and gives 'ab'. New records of the same offer drop nothing.
test.each<[what: string, then: string[], wait: () => void, expected: string, how?: typeof finger]>([
  ['the same offer', ['a6元购买', 'b6元购买'], () => step(0.1), 'aa'],
  ['another offer', ['b6元购买'], () => step(0.6), 'a'],
  ['another offer under a finger', ['b6元购买'], () => step(0.6), 'a', finger],
  ['another offer that one has seen', ['b6元购买'], () => step(1.1), 'ab'],
  ['another offer to which the pointer has come back', ['b6元购买'], leave, 'ab'],
  ['one gift after the other', ['b领取', 'c领取'], () => step(0.1), 'ab'],
])('a second press at the same place: %s', (_, then, wait, expected, how) => {
  click(button(), how);
  offer(...then);
  wait();
  click(button(), how);
  expect(taken.join('')).toBe(expected);
});

test('a second press, when the list has gone on to the next rows', () => {
  offer(...'abcdefghijklmn');
  const { content } = list;
  const rowAt = (index: number) => content.children[index]!.getChild('btn')!;
  click(rowAt(2));
  // Brings row 5 to the place where row 2 was pressed, so the pointer rests on an offer that its
  // player has not chosen. A press there is dropped even after 0.6 seconds, but counts once the
  // pointer has been elsewhere.
  list.scrollTo(3);
  step(0.6);
  click(rowAt(5));
  expect(taken).toEqual(['c']);
  hover({ x: 1, y: 1 });
  click(rowAt(5));
  expect(taken).toEqual(['c', 'f']);
});

test('the way out of a window stays in its place while rows go', () => {
  const { btnClose } = LayerManager.instance.getDialogByName('VipDlg')!;
  const place = btnClose!.getBoundingBoxToWorld();
  for (const offers of [['a'], []]) {
    offer(...offers);
    expect(btnClose!.getBoundingBoxToWorld()).toEqual(place);
  }
});

/**
 * Tells the map entered, then the one left: '1002' differs from '1001' and closes the window,
 * equal ids leave it open.
 */
const arrive = (from: string) => EventCenter.instance.emit(EventType.MAP_ENTER, '1001', from);
const close = () => click(LayerManager.instance.getDialogByName('VipDlg')!.btnClose!);
/** As when the answer to a press closes the window. */
const answer = (place: Node | Point) => {
  click(place);
  step(0.2);
  LayerManager.instance.closeDlg('VipDlg');
};
test.each<[how: string, act: () => void, hits: readonly number[]]>([
  ['closes with its map', () => arrive('1002'), [0, 1]],
  ['stays, for the player is still on that map', () => arrive('1001'), [0, 0]],
  ['is closed by the player', close, [1, 2]],
  ['has done what it was pressed for', () => answer(list.node), [1, 2]],
  ['has done what it was pressed for at that very place', () => answer(button()), [0, 1]],
])('a press where a window was that %s', (_, act, expected) => {
  // Lies under the windows over the whole screen and counts the presses that get through.
  const world = new Node('world');
  world.setSize(screen.width, screen.height);
  world.parent = LayerManager.instance.BottomLayer;
  let hits = 0;
  world.on('touchstart', () => hits++);
  // Read before `act`, which may close the window and take the button with it.
  const { x, y, width, height } = button().getBoundingBoxToWorld();
  const place = { x: x + width / 2, y: y + height / 2 };
  act();
  // The presses fall 0.4 and 0.6 seconds after `act`. [0, 1] means that the first was still held
  // back and the second got through, [0, 0] that the window still covers the place.
  const seen = [0.4, 0.2].map((seconds) => {
    step(seconds);
    click(place);
    return hits;
  });
  expect(seen).toEqual(expected);
});

test.each(['sign', 'deed'])(
  'the word below a "%s" is the sign itself: who pays with one has paid',
  (name) => {
    const sign = part(list.node.parent!, name);
    const word = part(sign.parent!, 'txt');
    input.isHasty = true;
    for (const pressed of [word, word, sign]) click(pressed);
    expect(taken).toEqual(['c']);
  },
);
