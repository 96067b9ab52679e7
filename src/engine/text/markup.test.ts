/*
 * Checks parseMarkup and escapeRich in three ways: a table of markups with the pieces they must
 * give, random heaps of tags and signs, and a limit on time. The table compares pieces in a short
 * form that leaves out whatever equals plain text. The random tests draw from seeded dice, so a
 * failing round comes back in the next run, and they pass the generated input to expect as its
 * message.
 */
import { expect, test } from 'vitest';
import { escapeRich, type Look, type Piece, parseMarkup } from './markup';

const plain: Look = { color: null, size: null, bold: false, underline: false, outline: null, link: null };
/** Only what differs from plain text. */
const shown = ({ text, look, picture }: Piece) => {
  // Marked text becomes a pair such as ['b', { color: '#ff0000' }], unmarked text a bare string; a
  // picture is shown without its look.
  const marks = Object.entries(look).filter(([key, value]) => value !== plain[key as keyof Look]);
  return picture ? { picture } : marks.length ? [text, Object.fromEntries(marks)] : text;
};
const read = (markup: string) => parseMarkup(markup).map(shown);
const red = { color: '#ff0000' };

test.each<[string, unknown[]]>([
  [
    'a<color=#ff0000>b<color=#0f0>c</color>d</color>e',
    ['a', ['b', red], ['c', { color: '#0f0' }], ['d', red], 'e'],
  ],
  ['<color=red>a\nb', [['a\nb', red]]],
  [
    "<color=fff5e4>a</color><color='#FF0000'>b",
    [
      ['a', { color: '#fff5e4' }],
      ['b', { color: '#FF0000' }],
    ],
  ],
  [
    '<size=40>a</size><size=12.5>b</size>',
    [
      ['a', { size: 40 }],
      ['b', { size: 12.5 }],
    ],
  ],
  [
    '<b>a<u>b</b>c</u>',
    [
      ['a', { bold: true }],
      ['b', { bold: true, underline: true }],
      ['c', { underline: true }],
    ],
  ],
  ['a<br/>b<br>c\nd', ['a\nb\nc\nd']],
  ['<outline color=black width=1>a', [['a', { outline: { color: '#000000', width: 1 } }]]],
  [
    "a<img src='4' width=56 height=60 align=center/>",
    ['a', { picture: { src: '4', width: 56, height: 60, align: 'center', offset: [0, 0] } }],
  ],
  [
    '<img src=chat/1 align=top offset=5,10/>',
    [{ picture: { src: 'chat/1', width: null, height: null, align: 'top', offset: [5, 10] } }],
  ],
  [
    `<on click='_onRichClick' param='{"type":"role","data":"O'Neil &lt;&quot;&gt;"}'>a</on>b`,
    [['a', { link: { method: '_onRichClick', param: `{"type":"role","data":"O'Neil <">"}` } }], 'b'],
  ],
  ['&lt;b&gt; &amp;lt; &quot;&apos; & &nbsp;', ['<b> &lt; "\' & &nbsp;']],
  // What real texts hold.
  ['< color=#ff0000>a</color>b', [['a', red], 'b']],
  ["<color=#FF0000' >a</color>b", [['a', { color: '#FF0000' }], 'b']],
  ['<font color = #ooffoo>a</color>b', ['a', 'b']],
  ['<color#ff0000>a</color>b', ['a', 'b']],
  ["a</n><color='#ff0000'>b<color>", ['a', ['b', red]]],
  ["a<color='#ff0000>b</color>it's", ['a', ['b', red], "it's"]],
  ['<color=%s>a</color></color></size>b', ['a', 'b']],
  ['1 < 2, <3, a<b, <小明>, x > y <', ['1 < 2, <3, a<b, <小明>, x > y <']],
  ['a<color=#ff0000 b', ['a']],
  ['a</color><color', ['a']],
  ['a<color=#ff0000你好</color', ['a', '你好']],
  [
    '<constructor>a</constructor><img>',
    ['a', { picture: { src: '', width: null, height: null, align: 'bottom', offset: [0, 0] } }],
  ],
])('%s', (markup, pieces) => {
  expect(read(markup)).toEqual(pieces);
});

/** The same numbers in every run. */
function dice(seed: number) {
  let state = seed;
  return (sides: number) => {
    // Math.imul keeps the low 32 bits and >>> 0 makes them unsigned, so the quotient below stays
    // under 1 and a roll gives 0 to sides - 1. A state of 2 ** 31 with 12 sides gives 6.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return Math.floor((state / 2 ** 32) * sides);
  };
}

test('any heap of tags shows its text and nothing else', () => {
  const tags = (
    "<color=#ff0000>|< color=red>|<color=#F4DDBD' >|<font color = #ooffoo>|</color>|</n>|<u>|</u >|<b>|</b>|<size=4>|" +
    "</size>|<outline color=black width=1>|<on click='f' param='{\"a\":[1,\"x\"]}'>|</on>|<color='#0f0>|<color>|<x y=>"
  ).split('|');
  // None of these holds "<" or a whole entity such as "&lt;", so each must come out exactly as it
  // went in.
  const words = ['你好', '，', 'abc ', '1 & 2', ' > ', '&', '=', '\n', '%'];
  const roll = dice(7);
  for (let round = 0; round < 3000; round++) {
    let markup = '';
    let text = '';
    // A roll of 0 to 11, counted down through 0, makes 1 to 12 parts.
    for (let i = roll(12); i >= 0; i--) {
      if (roll(2)) markup += tags[roll(tags.length)];
      else {
        const word = words[roll(words.length)]!;
        markup += word;
        text += word;
      }
    }
    const got = parseMarkup(markup);
    // Tags split the text into several pieces, so only the joined text can be compared.
    expect(got.map((piece) => piece.text).join(''), markup).toBe(text);
  }
});

test('noise never throws, and escaped it prints as written', () => {
  const signs = [
    ...'<>/=\'"&;# \n',
    'color',
    'img',
    'on',
    'param',
    'b',
    '你',
    '&lt;',
    '&amp;',
    '</',
    '/>',
    '😀',
  ];
  const roll = dice(11);
  for (let round = 0; round < 3000; round++) {
    let noise = '';
    for (let i = roll(30); i >= 0; i--) noise += signs[roll(signs.length)];
    // Raw noise may parse into anything; this call only has to return.
    parseMarkup(noise);
    // Escaping must hold in a quoted value as well as in text: a bare ' could end param early. The
    // sign "&lt;" is written "&amp;lt;" and, as entities are replaced in a single pass, is read
    // back as "&lt;", not "<".
    const within = parseMarkup(`<on click='f' param='${escapeRich(noise)}'>${escapeRich(noise)}.</on>`);
    expect(within, noise).toEqual([
      { text: `${noise}.`, look: { ...plain, link: { method: 'f', param: noise } }, picture: null },
    ]);
  }
});

test('blanks behind a sign are read once', () => {
  const begun = performance.now();
  // No tag name follows, so "<" and the blanks are printed as one piece. A pattern that tried
  // every split of the blanks would need some 2 * 10 ** 10 steps here and miss the limit below.
  expect(parseMarkup(`<${' '.repeat(200_000)}`)).toHaveLength(1);
  expect(performance.now() - begun).toBeLessThan(1000);
});
