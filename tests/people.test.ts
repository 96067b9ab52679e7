/** Two players in two windows, one with a mouse and one with a finger. */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { MsgId } from '#src/net/proto/MsgId';
import { openGame } from './harness';
import { elsewhere, press, see, WINDOW } from './players';

const PHONE = { width: 844, height: 390 };

/**
 * Resolves only when the player is in the world. The list of errors is handed on and looked at
 * when the test ends.
 */
async function play(account: string, phone: boolean) {
  // Nobody looks at the pictures.
  const query = phone ? 'tools=unseen&mobile=1' : 'tools=unseen';
  const { page, errors } = await openGame(query, { viewport: phone ? PHONE : WINDOW });
  await fill(page, '任意名称', account);
  await press(page, '进入游戏');
  await page.evaluate(() => window.game.entered);
  return { page, errors };
}

/**
 * The press gives the field the keyboard; the typing goes to whatever has it.
 */
async function fill(page: Page, field: string, text: string): Promise<void> {
  await press(page, field);
  await page.keyboard.type(text);
}

test('two strangers talk, become friends and a team, and meet in a guild', async () => {
  const [wu, ling] = await Promise.all([play('lv81', false), play('lv82mage', true)]);
  const [mouse, finger] = [wu.page, ling.page];

  // The first Enter opens the line for typing, the second sends it. Each key is awaited, or they
  // could overtake one another.
  for (const key of ['Enter', '有人吗', 'Enter'])
    await (key === 'Enter' ? mouse.keyboard.press(key) : mouse.keyboard.type(key));
  // The strip of the latest lines opens the chat, where more of them stand.
  await press(finger, 'door');
  await see(finger, '发送');
  await press(finger, '【lv81】');
  await press(finger, '加为好友');
  await press(mouse, '友');
  // Somebody else may have asked, too.
  for (const row of ['lv82mage', '同意']) await see(mouse, row);
  // Accepts every request, whoever sent it, until no button is left. The pause gives an answered
  // row time to go before the next look.
  while (await mouse.evaluate(() => window.game.find('同意'))) {
    await press(mouse, '同意');
    await mouse.waitForTimeout(300);
  }

  // The same menu now offers to end the friendship, which proves that the consent has reached this
  // side.
  await press(finger, '【lv81】');
  await see(finger, '删除好友');
  await press(finger, '组队');
  await see(mouse, '队伍人数(2/5)');

  await mouse.keyboard.press('g');
  await press(mouse, '创建帮会');
  await press(mouse, '购买');
  await press(mouse, 'btnBuy');
  // The purchase has to have arrived before the guild is founded with it.
  await see(mouse, '建会令(1/1)');
  await fill(mouse, '最多7个字', '青丘会');
  await press(mouse, '创建');
  await see(mouse, '编辑公告');

  await press(finger, '帮会');
  await press(finger, '加入帮会');
  await see(finger, '青丘会');
  await press(finger, '加入');
  await see(finger, '帮会动态');
  // First the newcomer must see more than himself, then both windows must show the same number.
  // Polling is needed as the news reaches each window in its own time.
  await expect.poll(() => membersOn(finger)).toBeGreaterThan(1);
  await expect.poll(async () => (await membersOn(mouse)) - (await membersOn(finger))).toBe(0);
  expect([...wu.errors, ...ling.errors]).toEqual([]);
});

/** A stranger may have joined it, too. */
const membersOn = (page: Page) =>
  page.evaluate(async () => {
    // Looks for "3/25" before "2/25"; if neither is on the screen, the answer is 1, which the
    // polls take as not yet joined.
    for (const count of [3, 2]) if (await window.game.find(`${count}/25`)) return count;
    return 1;
  });

/** With a guild of his own. */
async function founder(account: string, guild: string) {
  // Works without a page, and the account must already have a role. Each request waits for its
  // reply, and a refusal rejects, so the test stops here and not later in the window. The
  // connection is closed before the page logs in with the same account.
  const { ask, close, role } = await elsewhere(account);
  await ask(MsgId.C2S_2, { strValue: role! });
  await ask(MsgId.C2S_12, { strValue: 'item;224001' });
  await ask(MsgId.C2S_551, { strValue: guild, intValue: 1, intValue2: 1 });
  close();
}

/** Presses what stands in the row of that name. */
async function pressBeside(page: Page, name: string, words: string): Promise<void> {
  await see(page, words);
  await page.evaluate(() => window.game.rest());
  // Both places are taken after the game has come to rest, for a list still moving would give an
  // old row. Since every row has the same button, x comes from the words and y from the name:
  // (700, 200) and (300, 260) give a click at (700, 260).
  const [{ x }, { y }] = [await see(page, words), await see(page, name)];
  await page.mouse.click(x, y);
}

/** Calls to its events, which run over the screen, hold their names, too. */
async function openHall(page: Page): Promise<void> {
  await press(page, '攻城');
  await see(page, '活动规则');
}

test('two guilds meet in the war for flags, from the call to the prize', async () => {
  // The guilds must stand before the windows open, so that both players enter as members.
  await Promise.all([founder('lv81flag', '朱雀旗'), founder('lv82flagmage', '玄武旗')]);
  const players = await Promise.all([play('lv81flag', false), play('lv82flagmage', true)]);
  const pages = players.map(({ page }) => page);
  const both = (act: (page: Page) => Promise<unknown>) => Promise.all(pages.map(act));

  // A third account starts and ends the event, so neither player has to leave his window.
  const { ask, close, role } = await elsewhere('lv61-herald');
  await ask(MsgId.C2S_2, { strValue: role! });
  await ask(MsgId.C2S_12, { strValue: 'event;hd_dqz,120' });
  await both(async (page) => {
    await openHall(page);
    for (const words of ['跨服夺旗战', '前往战场']) await press(page, words);
    // Both guilds score as soon as the way is free.
    for (const guild of ['朱雀旗', '玄武旗']) await see(page, guild);
  });
  // Sent only when both windows show both guilds; the ranking and the letter with the prize are
  // awaited after it.
  await ask(MsgId.C2S_12, { strValue: 'event;hd_dqz,0' });
  close();
  await both(async (page) => {
    await see(page, '名列第一');
    await press(page, '邮');
    await see(page, '夺旗战排名奖励');
  });
  expect(players.flatMap(({ errors }) => errors)).toEqual([]);
});

test('besiegers become one guild with those against whom they came', async () => {
  await Promise.all([founder('lv83host', '白虎堂'), founder('lv84guestmage', '青龙会')]);
  const players = await Promise.all([play('lv83host', false), play('lv84guestmage', true)]);
  const [mouse, finger] = players.map(({ page }) => page) as [Page, Page];
  const { ask, close, role } = await elsewhere('lv61-herald');
  await ask(MsgId.C2S_2, { strValue: role! });
  await ask(MsgId.C2S_12, { strValue: 'event;hd006,600' });
  // One after the other here: the second window enters when the first already stands on the
  // battlefield.
  for (const page of [mouse, finger]) {
    await openHall(page);
    await press(page, '青岳争霸');
    await see(page, '胜方奖励');
    await press(page, '前往战场');
    await see(page, '内城归属');
  }

  await press(finger, '菜单');
  for (const words of ['帮会', '列表', '合并帮会']) await press(finger, words);
  // The list may hold several guilds with the same button, so the row is chosen by the name of the
  // host.
  await pressBeside(finger, '白虎堂', '申请合并');
  await press(finger, '确定');

  await press(mouse, '会');
  // After a while others ask, too.
  await pressBeside(mouse, '青龙会', '同意');
  await press(mouse, '确定');
  // The guest's window has to show the merged guild with more than one member before the event is
  // ended.
  await see(finger, '青龙会');
  await expect.poll(() => membersOn(finger)).toBeGreaterThan(1);

  await ask(MsgId.C2S_12, { strValue: 'event;hd006,0' });
  close();
  expect(players.flatMap(({ errors }) => errors)).toEqual([]);
});
