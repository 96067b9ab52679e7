/** What others write, and what becomes of it. */
import { beforeEach, expect, test, vi } from 'vitest';
import { CHANNEL_TAG } from '../data/const/chat';
import { GlobalData } from '../data/player/GlobalData';
import { RichText, type SpriteFrame } from '../engine';
import { startHeadless } from '../engine/headless';
import { NetClient } from '../net/NetClient';
import { ChatManager } from './ChatManager';
import { placeTag, readBody } from './markup';

const { WORLD, PRIVATE, ALL } = CHANNEL_TAG;

beforeEach(() => {
  // Only sources under chat/ have a picture here, so an emoticon counts as one and any other image
  // would not.
  RichText.frameOf = (src) => (src.startsWith('chat/') ? ({ width: 40, height: 40 } as SpriteFrame) : null);
  GlobalData.playerData.id = '1';
  GlobalData.playerData.origanlName = 's1.我';
  // Comes after the character is set, since init compares him with the owner of the lines. For the
  // same id the lines stay, also from one test to the next.
  ChatManager.init();
});

/** What is read, with pictures as "*", and what can be pressed. */
function rendered(markup: string) {
  const text = startHeadless().addComponent(RichText);
  text.string = markup;
  // Reads the private layout of RichText, so a change there must be followed here.
  const { runs, pictures, links } = (text as any)._arranged;
  const read = runs.map((run: any) => run.text).join('');
  return {
    read,
    pictures: pictures.length,
    links: [...new Set<string>(links.map((area: any) => area.link.param))],
  };
}

/**
 * Coordinates and id are strings because readPlace returns them so, and the test compares the
 * whole object.
 */
const place = { type: 'pos', pos: ['12', '34'], name: '青丘原', id: '1001', tag: 'luaclient' } as const;

// Numbers outside the emoticon range stay text. In "/011" only two digits belong to the code, so a
// picture and a "1" remain. A line break becomes a space, and the sign that turns the direction
// vanishes.
test.each([
  ['<color=red>hi</color>', '<color=red>hi</color>', 0],
  ["<img src='common/close'>&lt;b&gt;", "<img src='common/close'>&lt;b&gt;", 0],
  ['60/90, /00 and /56', '60/90, /00 and /56', 0],
  ['a\nb\u202e', 'a b', 0],
  ['/011', '1', 1],
])('%j reads as written', (msg, read, pictures) => {
  expect(rendered(readBody(msg).markup)).toEqual({ read, pictures, links: [] });
});

test('a place can be pressed', () => {
  const { read, links } = rendered(readBody(placeTag(place)).markup);
  // The first words come from placeTag, the spaces around the place from placeLink.
  expect(read).toBe('我在 青丘原[12, 34] ');
  expect(links.map((link) => JSON.parse(link))).toEqual([place]);
});

// Each case fails another check: the type, a missing position, a coordinate that is no number, an
// id that is no string, and no object at all.
test.each([
  { type: 'tv', data: 'url,http://evil' },
  { type: 'pos', id: '1001', name: 'x' },
  { type: 'pos', pos: [1, 'a'], id: '1001', name: 'x' },
  { type: 'pos', pos: [1, 2], id: { toString: 1 }, name: 'x' },
  null,
])('no other link gets through: %j', (link) => {
  const body = readBody(`你好<goto>${JSON.stringify(link)}</goto>`);
  expect(rendered(body.markup)).toEqual({ read: '你好', pictures: 0, links: [] });
});

test("a name cannot leave its link, nor speak with the player's voice", () => {
  const evil = "s1.'>【我】<on click='x'>";
  const line = { type: WORLD, senderId: '2', senderName: evil, senderSvr: '1', msg: '/12' };
  const { links } = rendered(ChatManager.parseChatData(line));
  // The name holds a quote and tags, yet comes back whole from the one link.
  expect(links.map((link) => JSON.parse(link).name)).toEqual([evil]);
  // Same name as the player, but sender id '2' against his '1'.
  const namesake = { ...line, senderName: 's1.我', msg: 'x' };
  expect(ChatManager.isOwn(namesake)).toBe(false);
});

test('a heap of tags without an end takes no time', () => {
  const begun = performance.now();
  // Without a closing tag, cut gives up after two plain searches through 360,000 characters, and
  // only the first 120 are worked on further.
  for (const tag of ['<item>', '<goto>']) readBody(tag.repeat(60_000));
  expect(performance.now() - begun).toBeLessThan(1000);
});

test('each list keeps its newest lines; the next character on the page hears nothing of them', () => {
  // Odd numbers go to WORLD, even ones to PRIVATE, 150 each. ALL receives 300 and keeps 250, so
  // its first line is '50'.
  for (let i = 0; i < 300; i++) ChatManager.addChatMsg({ type: i % 2 ? WORLD : PRIVATE, msg: String(i) });
  const all = ChatManager.getChannelData(ALL);
  expect([all.length, all[0]?.msg, ChatManager.getChannelData(WORLD).length]).toEqual([250, '50', 150]);
  ChatManager.destroy();
  ChatManager.init();
  // A new init for the same character keeps the lines; only the new id below empties them.
  expect(all.length).toBe(250);
  GlobalData.playerData.id = '2';
  ChatManager.init();
  expect([ALL, WORLD, PRIVATE].map((channel) => ChatManager.getChannelData(channel).length)).toEqual([
    0, 0, 0,
  ]);
});

test('a double click on a thing shows it to the others once', () => {
  const send = vi.spyOn(NetClient, 'sendMsgCallBack').mockReturnValue();
  for (const msg of ['剑', '剑', '甲']) ChatManager.sendChat({ type: WORLD, msg }, () => {});
  // The second '剑' repeats the line just sent and is held back; '甲' differs and goes out.
  expect(send).toHaveBeenCalledTimes(2);
  send.mockRestore();
});
