import { act, type ReactElement } from 'react';
import { createRoot } from 'test-renderer';
import { TextInput } from './TextInput';

jest.useFakeTimers();

let root: ReturnType<typeof createRoot>;
beforeEach(() => void (root = createRoot()));
const show = (element: ReactElement) => act(async () => root.render(element));
/** The current props of the native field. */
const field = () => root.container.queryAll(({ type }) => type === 'TextInput')[0]!.props;

const press = (key: string) => () => field().onKeyPress({ nativeEvent: { key } });
// A press that empties the field reports a key and a change. Further keys within 600 ms still belong to it.
const backKey = press('Backspace');
const emptied = () => field().onChangeText('');
const soon = () => jest.advanceTimersByTime(500);
const later = () => jest.advanceTimersByTime(700);

test.each<[title: string, defaultValue: string, steps: (() => void)[], calls: number]>([
  ['no call for the press that empties the field, if the change comes first (Android)', 'x', [emptied, backKey], 0],
  ['no call for the press that empties the field, if the key comes first', 'x', [backKey, emptied], 0],
  ['no call while the emptying key is held', 'x', [emptied, backKey, soon, backKey, soon, backKey], 0],
  ['a call for the next press', 'x', [emptied, backKey, later, backKey], 1],
  ['a call for each press in a field that was empty before', '', [backKey, soon, backKey], 2],
  ['no call for another key', '', [press('Enter')], 0],
])('onEmptyBackspace: %s', async (_, defaultValue, steps, calls) => {
  const onEmptyBackspace = jest.fn();
  await show(<TextInput defaultValue={defaultValue} onEmptyBackspace={onEmptyBackspace} />);
  for (const step of steps) act(step);
  expect(onEmptyBackspace).toHaveBeenCalledTimes(calls);
});

// An iPhone, the default of unit tests, shows composed letters beyond the limit, but only until the editing ends.
test.each<[title: string, typed: string[], shown: string, kept: string]>([
  ['finished Pinyin', ['一二三n', '一二三ni', '一二三nih', '一二三你好'], '一二三你', '一二三你'],
  ['unfinished Zhuyin', ['一ㄋ二三四', '一ㄋㄧ二三四', '一ㄋㄧˇ二三四'], '一ㄋㄧˇ二三四', '一ㄋㄧˇ'],
  ['unfinished Pinyin when it is full', ['一二三四', '一a二三四'], '一a二三四', '一二三四'],
  ['a character when it is full', ['一二三四', '一五二三四'], '一二三四', '一二三四'],
  ['an emoji, which counts as two, where one is left', ['一二三😀'], '一二三', '一二三'],
])('an iPhone’s field with room for four characters gets %s', async (_, typed, shown, kept) => {
  const onChangeText = jest.fn();
  await show(<TextInput maxLength={4} onChangeText={onChangeText} />);
  for (const text of typed) act(() => field().onChangeText(text));
  expect(field().value).toBe(shown);
  expect(onChangeText).toHaveBeenLastCalledWith(kept);
  act(() => field().onEndEditing());
  expect(field().value).toBe(kept);
});

test('an iPhone’s field is empty once its text has been sent, also when that was too long', async () => {
  await show(<TextInput value="" maxLength={4} />);
  act(() => field().onChangeText('hello'));
  await show(<TextInput value="hell" maxLength={4} />);
  expect(field().value).toBe('hello');
  await show(<TextInput value="" maxLength={4} />);
  expect(field().value).toBe('');
});
