/** The newest lines on a phone: scrolled by a finger, with links to press, and otherwise a door to the chat. */
import { beforeEach, expect, test, vi } from 'vitest';
import { Box } from '#theme';
import { ChatStrip } from '../../resources/pieces/chat';
import { CHANNEL_TAG } from '../data/const/chat';
import { GlobalData } from '../data/player/GlobalData';
import { instantiate, type Node, type Point, Prefab, RichText, ScrollView } from '../engine';
import { click, move, press, release, step } from '../engine/headless';
import { PlayerMenuManager } from '../social/PlayerMenuManager';
import { startWindows } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { ChatManager } from './ChatManager';

let strip: Node;
/**
 * Both doors report to this one mock. `showDlg` passes its own arguments on, so the first one is
 * the dialog's name, while the player menu reports as 'menu'.
 */
const opened = vi.fn();

beforeEach(() => {
  startWindows();
  GlobalData.startLogin();
  ChatManager.init();
  vi.spyOn(LayerManager.instance, 'showDlg').mockImplementation(opened);
  vi.spyOn(PlayerMenuManager, 'open').mockImplementation(() => opened('menu'));
  // `opened` outlives the single test, so the calls of the one before have to be dropped.
  opened.mockReset();
  strip = instantiate(
    new Prefab('strip', () => (
      <Box width={440} height={62}>
        <ChatStrip />
      </Box>
    )),
  );
  strip.parent = LayerManager.instance.node;
  for (const i of [1, 2, 3, 4, 5, 6]) {
    ChatManager.addChatMsg({
      type: CHANNEL_TAG.WORLD,
      senderId: '7',
      senderName: 's1.阿澈',
      msg: `第${i}句`,
    });
  }
  step();
  step();
});

/** The link in the last line, and the end of that line. */
function lastLine(): { link: Point; end: Point } {
  // Not each line has to hold a link, so the search goes from the end to the last text that has
  // one.
  const rich = strip.findBelow(RichText).findLast((text) => (text as any)._arranged.links.length)!;
  const { node } = rich;
  const { x, y, width, height } = (rich as any)._arranged.links[0];
  // The link's box counts from the upper left corner with y downwards, the node from its anchor
  // with y upwards. With anchorY 1, a link at y 0 and 20 high has its middle at 0 - 0 - 10 = -10.
  const local = {
    x: x + width / 2 - node.anchorX * node.width,
    y: (1 - node.anchorY) * node.height - y - height / 2,
  };
  // 240 points to the right at the same height is still the same line, but past the link.
  return { link: node.toWorld(local), end: node.toWorld({ x: local.x + 240, y: local.y }) };
}

test('a name opens its menu, a press beside it the chat, and a finger scrolls', () => {
  const { link, end } = lastLine();
  click(link);
  click(end);
  expect(opened.mock.calls.map(([name]) => name)).toEqual(['menu', 'ChatDlg']);

  const view = strip.findBelow(ScrollView)[0]!;
  const last = view.offset.y;
  // The finger goes 50 points down in five moves, with a step after each, so that the view can
  // follow as it would frame by frame.
  press(end);
  for (const by of [10, 20, 30, 40, 50]) {
    move({ x: end.x, y: end.y - by });
    step();
  }
  release();
  expect(view.offset.y).toBeLessThan(last - 20);
  // Still the two calls from the clicks above: letting go after a drag opens nothing.
  expect(opened).toHaveBeenCalledTimes(2);
  // Left alone, the view goes back to the offset it had before the drag, which is the newest line.
  step(8);
  step(1);
  expect(view.offset.y).toBe(last);
});

function say(msg: string): void {
  ChatManager.addChatMsg({ type: CHANNEL_TAG.WORLD, senderId: '7', senderName: 's1.阿澈', msg });
  step();
  step();
}
/** From the upper edge of the view to that of the row, and how high this is. */
function row(fromEnd: number): readonly [start: number, height: number] {
  // Rows count from the end, so 1 is the newest. World y grows upwards, so y + height is an upper
  // edge, and a start of 0 means that the row begins exactly where the view does.
  const { view, content } = strip.findBelow(ScrollView)[0]!;
  const seen = view.getBoundingBoxToWorld();
  const { y, height } = content.children.at(-fromEnd)!.getBoundingBoxToWorld();
  return [Math.round(seen.y + seen.height - y - height), height];
}

test('above the newest line stands no end of a longer one', () => {
  say('城门外的老槐树下有人摆摊，卖的都是稀奇古怪的玩意儿');
  // The height of the long line is kept to prove below that the next one is lower, as otherwise
  // the test would show nothing.
  const [start, height] = row(1);
  expect(start).toBe(0);
  say('走');
  expect(row(1)[0]).toBe(0);
  expect(row(1)[1]).toBeLessThan(height);
  say('好');
  // Two short lines fit together, so now the older of them stands at the upper edge.
  expect(row(2)[0]).toBe(0);
});

test('a line that is higher than the strip shows its beginning, and gives way to the next one', () => {
  say('下一位，白鹤仙翁。……不是？插队的，罚抄自己名字一百遍。'.repeat(3));
  expect(row(1)[0]).toBe(0);
  say('走');
  expect(row(1)[0]).toBe(0);
});
