import { toArraySection } from '../lists';
import { formatHtml } from './formatHtml';
import { isValidJSON, parseArray, parseObj } from './json';
import {
  formatAttrText,
  idCardValid,
  isImage,
  isValidChinesePhoneNumber,
  isVideo,
  limitSpecialString,
  urlValid,
} from './validators';

describe('an article body', () => {
  const text = (value: string) => ({ type: 1, text: value });
  const image = (value: string) => ({ type: 2, text: value });
  const table = (...rows: string[][]) => ({ type: 3, rows });
  const item = (value: string, number?: number) => ({ ...text(value), look: 'listItem', number });
  const itemText = (value: string) => ({ ...text(value), look: 'itemText' });

  test.each([
    ['entities stay in their sentence', '<p>A&amp;B &ldquo;C&rdquo;</p>', [text('A&B “C”')]],
    [
      'pictures stand alone',
      '<p>A</p><img src="a.jpg"><p>&ldquo;B&rdquo;</p>',
      [text('A'), image('a.jpg'), text('“B”')],
    ],
    ['paragraphs stay apart', '<p>A\n B</p>\n<p>&ldquo;C</p>D', [text('A B'), text('“C'), text('D')]],
    ['no moving pictures, no scripts', '<img src="a.gif"><script>x()</script><p>A</p>', [text('A')]],
    [
      'only the first separator joins its neighbours',
      '<p><b>A</b></p><p>10:00</p><p><span>·</span></p><p>TV</p><p><span>·</span></p>',
      [text('A'), text('10:00·TV'), text('·')],
    ],
    [
      'a lone sign beside a picture leaves the picture',
      '<img src="a.jpg"><p>·</p><p>B</p>',
      [image('a.jpg'), text('·B')],
    ],
    [
      'two lone signs take nothing with them',
      '<p>·</p><p>·</p><p>A</p><p>B</p><p>C</p>',
      [text('··'), text('A'), text('B'), text('C')],
    ],
    [
      'controls of the page go once',
      '<p>A</p><span>Previous</span><span>Previous</span>',
      [text('A'), text('Previous')],
    ],
    ['white space is trimmed', '<p>\u00a0A\u3000</p><p> </p>', [text('A')]],
    ['bold paragraphs stay apart', '<p><b>A</b></p><p><b>B</b></p>', [text('A'), text('B')]],
    ['text goes on after styles and scripts', '<style>p{}</style><p>A<script>x("<p>")</script>B</p>', [text('AB')]],
    [
      'tags left open or closed twice',
      '<div><p>A<b>B<p>C</i></div></div>D<img src="a',
      [text('AB'), text('C'), text('D')],
    ],
    ['a text that breaks off inside a tag', '<p>A<b>B</b></p><a href="https://a', [text('AB')]],
    [
      'headings and list items stand alone',
      '<p>A</p><h2>B</h2>C<ul><li>D<li>E</ul>',
      [text('A'), { ...text('B'), look: 'heading' }, text('C'), item('D'), item('E')],
    ],
    [
      'an ordered list keeps its numbers, also around another list',
      '<ol start="3"><li>A<ul><li>B</ul><li>C</ol><ul><li>D</ul>',
      [item('A', 3), item('B'), item('C', 4), item('D')],
    ],
    [
      'an item of several paragraphs is numbered once',
      '<ol><li> <b>A</b><p>B</p><li>C<br>D</ol>',
      [item('A', 1), itemText('B'), item('C', 2), itemText('D')],
    ],
    ['a film that closes itself does not end the article', '<video src="a"/><iframe src="b" /><p>A</p>', [text('A')]],
    [
      'a link stays in its sentence, and only web addresses are links',
      '<p> A<a href="https://a.b/c">B</a><a href="javascript:x()">C</a></p>',
      [{ ...text('ABC'), runs: [{ text: 'A' }, { text: 'B', href: 'https://a.b/c' }, { text: 'C' }] }],
    ],
    [
      'a table keeps its cells, also empty and unclosed ones',
      '<p>A</p><table>\n<tr><th>B<th>C<tr><td></td><td><p>D</p><p>E</p></table>F',
      [text('A'), table(['B', 'C'], ['', 'D\nE']), text('F')],
    ],
    [
      'a table that only arranges the page is none',
      '<table><tr><td><img src="a.jpg"></td><td>A</td><td>B</td></tr></table>',
      [image('a.jpg'), text('A'), text('B')],
    ],
  ])('%s', (_, html, blocks) => {
    expect(formatHtml(html)).toEqual(blocks);
  });
});

// There is no time limit in the test itself: a slow parser exceeds the one of the test runner.
test.each(['<div><b>A', '<table><tr><td>A<td>B', '<ul><li>A'])('20,000 times %s do not hold up the app', (html) => {
  expect(formatHtml(html.repeat(20_000)).length).toBeGreaterThanOrEqual(20_000);
});

test('broken JSON reads as empty', () => {
  expect(parseObj('{"a":1}')).toEqual({ a: 1 });
  expect(['{a}', '[1]', undefined, 5 as unknown as string].map((text) => parseObj(text))).toEqual([{}, {}, {}, {}]);
  expect(['[1]', '{}', '[1'].map((text) => parseArray(text))).toEqual([[1], [], []]);
  expect([null, 'x', '{}'].map(isValidJSON)).toEqual([false, false, true]);
});

test('a single value is read from a JSON record, with a default if it is missing or 0', () => {
  expect([parseObj('{"a":0}', 'a|0'), parseObj('{"a":5}', 'a|0'), parseObj('{}', 'a')]).toEqual(['0', 5, undefined]);
});

test('lists are cut into chunks', () => {
  expect(toArraySection([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
  expect(toArraySection(Array.from({ length: 25 })).map((chunk) => chunk.length)).toEqual([10, 10, 5]);
  expect(toArraySection([])).toEqual([]);
});

test.each([
  [isValidChinesePhoneNumber, ['13800000000'], ['12800000000', '1380000000', '138000000000', ' 13800000000']],
  [
    idCardValid,
    ['11010519491231002X', '44030020000229123x'],
    ['110105194913310021', '110105194912320021', '1101051949123100', '010105194912310021'],
  ],
  [urlValid, ['見 https://a.com/x。', 'ftp://a_b.c'], ['http://localhost/', 'HTTP://a.com', 'a.com']],
  [isImage, ['a.PNG', 'http://a/b.jpeg'], ['a.gif', 'a.png?x=1', '.png']],
  [isVideo, ['a.m3u8', 'a.MP4'], ['mp4', 'a.mp4.txt']],
  [limitSpecialString, ['a©', '→', '好😀', '1️⃣', '★☀'], ['你好，「世界」！', 'abc 123 #*']],
])('%p', (check, trueFor, falseFor) => {
  expect(trueFor.filter((text) => !check(text))).toEqual([]);
  expect(falseFor.filter(check)).toEqual([]);
});

test('each attribute of a product loses its prefix or its default ending', () => {
  const texts = ['颜色_尺寸_红 色', '红-默认-默认', '红', '12_紅,13_大碼'];
  expect(texts.map(formatAttrText)).toEqual(['红 色', '红-', '红', '紅，大碼']);
});
