import { fuzzySearch, getFirstLetter, processData } from './pinyin';

const regions = [
  { title: '臺灣（中國）', code: '886' },
  { title: '7-11', code: '0' },
  { title: '泰國', code: '66' },
  { title: 'austria', code: '43' },
];

test('records are grouped by the letter that they are read with', () => {
  expect(processData(regions).map(({ title, data }) => [title, data.map(({ code }) => code)])).toEqual([
    ['7', ['0']],
    ['A', ['43']],
    ['T', ['886', '66']],
  ]);
});

test('曾 is read as a surname, but not the beginning of a nickname', () =>
  expect(['曾志偉', '乐乐'].map(getFirstLetter)).toEqual(['Z', 'L']));

test.each([
  ['taiw', ['886']],
  ['AUS', ['43']],
  ['6', ['886', '66']],
  ['+886', ['886']],
  ['國', ['886', '66']],
  ['台湾', ['886']],
  ['x', []],
  ['台湾 ', ['886']],
  ['  ', ['0', '43', '886', '66']],
])('a search for "%s" finds %j', (text, codes) => {
  const found = fuzzySearch(processData(regions), text);
  expect(found.flatMap(({ data }) => data.map(({ code }) => code))).toEqual(codes);
  expect(found.every(({ data }) => data.length)).toBe(true);
});
