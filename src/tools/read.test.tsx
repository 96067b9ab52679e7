/** What the reader of pictures says about a window with one thing wrong, and that it is silent about sound ones. */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { Box, MainButton, Panel, Pic, Row, Scroll, Txt, Window } from '#theme';
import { assets } from '../engine';
import type { Child } from '../engine/jsx/jsx-runtime';
import { BaseDialog } from '../ui/BaseDialog';
import { open, startWindows } from '../ui/headless';
import { List } from '../ui/List';
import { read } from './read';

assets.sheets = new Set(['common', 'scenery']);
const files = (url: string) => readFileSync(`resources/made/${url}`);

/**
 * Puts the content into a window under the path `common/RuleDlgUI`, opens it and reads what then
 * stands in the centre layer. `phone` sets the screen's size and also makes `read` check sizes in
 * CSS pixels: 390 / 750 gives 0.52 for a point.
 */
async function flawsOf(content: Child, phone = false): Promise<string[]> {
  const size = phone ? { width: 1334, height: 750 } : {};
  const windows = startWindows(
    {
      'common/RuleDlgUI': () => (
        <Window title="规则" width={500} height={400} close={false}>
          <BaseDialog />
          {content}
        </Window>
      ),
    },
    { ...size, files },
  );
  await open('RuleDlg');
  return read(windows.CenterLayer.children, phone);
}

/**
 * Thirteen signs: `quoted` shortens only beyond 16, so the sentences below hold it whole.
 */
const long = '这一行文字比它的底板长得多';
/**
 * Each content has one fault, and its sentence must match `read` to the letter. Two texts are
 * named in the order in which they are walked. Both lists have to be empty, since rows are summed
 * per window.
 */
const wrong: Record<string, [Child, string]> = {
  'a text longer than its panel': [
    <Panel width={100} height={40}>
      <Txt text={long} left={10} />
    </Panel>,
    `runs out of its frame: “${long}”`,
  ],
  'a text wider than its list': [
    <Scroll width={120} height={90}>
      <Box width={120} height={40}>
        <Txt text={long} left={10} />
      </Box>
    </Scroll>,
    `cut off: “${long}”`,
  ],
  'two texts in one place': [
    <Box width={300} height={40}>
      <Txt text="等级不足" left={10} />
      <Txt text="元宝不足" left={40} />
    </Box>,
    'over one another: “等级不足” and “元宝不足”',
  ],
  'a button under the word of another one': [
    <Box width={300} height={60}>
      <MainButton text="领取" left={10} />
      <Txt text="明日再来" left={90} />
    </Box>,
    'in the way: “领取” and “明日再来”',
  ],
  'a window whose lists are all empty': [
    <>
      <Scroll name="friends" width={120} height={90}>
        <List />
        <Row />
      </Scroll>
      <Scroll name="others" width={120} height={90} y={100}>
        <List />
        <Row />
      </Scroll>
    </>,
    'nothing in the lists of “规则”',
  ],
  'a picture that nobody has drawn': [
    <Pic frame="common/nobody" />,
    'no picture "common/nobody" in RuleDlgUI',
  ],
};

test.each(Object.entries(wrong))('%s is named', async (_, [content, flaw]) => {
  // The whole array is compared, so a second flaw fails the case too.
  expect(await flawsOf(content)).toEqual([flaw]);
});

test('on a phone small texts and buttons are named, counts are not', async () => {
  const content = (
    <>
      <Txt text="每日零点重置" size={13} y={60} />
      <Txt text="7/10" size={13} />
      <MainButton name="btnGet" text="领取" height={30} y={-60} />
    </>
  );
  // `isProse` wants four Chinese signs: the first text has six, `7/10` none, and the button's
  // caption only two.
  const flaws = await flawsOf(content, true);
  expect(flaws).toEqual([
    expect.stringMatching(/^text under 10 pixels: “每日零点重置” \d\.\d$/),
    expect.stringMatching(/^to press under 28 pixels: “领取” \d+$/),
  ]);
  // On the desktop `pixels` is 0, which turns both size checks off.
  expect(await flawsOf(content)).toEqual([]);
});

test('what is cut off only until somebody scrolls, and a caption below its picture, are sound', async () => {
  // The list scrolls, so `behind` lets its texts go on past the lower edge. The caption's middle
  // is 48 below that of a panel 60 high, thus 18 outside, and `sticksOut` passes over such texts.
  const content = (
    <>
      <Scroll width={400} height={90} y={60}>
        <Row width={400} height={84} y={-60}>
          <Txt text="下一行" left={10} top={4} />
        </Row>
      </Scroll>
      <Panel width={60} height={60} y={-60}>
        <Txt text="青锋长剑" y={-48} />
      </Panel>
    </>
  );
  expect(await flawsOf(content)).toEqual([]);
});
