/*
 * Compares the strings of the markup builders with fixed results, then sends awkward names the
 * whole way through a rich text: built as a link, laid out, clicked and parsed back from the
 * parameter.
 */
import { expect, test } from 'vitest';
import { escapeRich } from '../../engine';
import { click, startHeadless } from '../../engine/headless';
import { MyRichText } from '../MyRichText';
import { HtmlUtils } from './HtmlUtils';

// The blank in "< color" and the outline without a closing tag are part of the expected output, so
// tidying the builders fails here.
test.each([
  [HtmlUtils.getHtmlTxt('a'), 'a'],
  [HtmlUtils.getHtmlTxt('a', '#fff', 20, true), '<b><size=20><color=#fff>a</color></size></b>'],
  [HtmlUtils.setHtmlTextColor('a'), '<color=#d3bfa0>a</color>'],
  [HtmlUtils.setColorAndText('强化', '#00ff00'), '< color=#00ff00>强化</color>'],
  [
    HtmlUtils.setColorAndText('强化', '#00ff00', true),
    '<outline color=black width=1>< color=#00ff00>强化</color>',
  ],
  [
    HtmlUtils.addItemTipsHtml(1001, '名'),
    `<color=#fff><u><on click='_onRichClick' param='{"type":"itemTips","data":1001}'>名</on></u></color>`,
  ],
  [
    HtmlUtils.scaleHtmlText('<size=20>a</size>< size=40.5>b</size>', 2),
    '<size=40>a</size>< size=81>b</size>',
  ],
])('%s', (made, markup) => {
  expect(made).toBe(markup);
});

// Each name holds signs that could end the quoted parameter or its tag. The last one holds
// entities, which would turn into quotes if their "&" were not spelled out.
test.each(["it's", '"x"', '<on click=a>', "' param='", '&quot;,&quot;type&quot;:&quot;tv'])(
  'a link with the name %j prints it and hands it over, as written',
  (name) => {
    const canvas = startHeadless();
    const text = canvas.addComponent(MyRichText);
    const clicked: unknown[] = [];
    const owner = { _onRichClick: (_event: unknown, param: string) => clicked.push(JSON.parse(param)) };
    text.setClickCb(owner, ['_onRichClick']);
    text.setText(HtmlUtils.addClickHtml(name, escapeRich(name), '#00ff00', 'role'));
    expect(text.runs.map((run) => run.text).join('')).toBe(name);
    click(canvas);
    expect(clicked).toEqual([{ type: 'role', data: name }]);
  },
);
