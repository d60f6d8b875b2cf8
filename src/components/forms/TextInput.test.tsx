import { act } from 'react';
import { createRoot } from 'test-renderer';
import { TextInput } from './TextInput';

jest.useFakeTimers();

const key = 'Backspace';

/** "change" empties the field, a key's name presses that key, and a number lets so many ms pass. */
type Step = 'change' | 'Backspace' | 'Enter' | number;

test.each<[string, string, Step[], number]>([
  ['the key that has emptied the field, told after the change (Android)', 'x', ['change', key], 0],
  ['the same key, told before the change', 'x', [key, 'change'], 0],
  ['that key, still held', 'x', ['change', key, 450, key, 50, key, 300, key, 500, key], 0],
  ['a new press after it', 'x', ['change', key, 700, key], 1],
  ['presses in a field that was empty', '', [key, 200, key], 2],
  ['another key', '', ['Enter'], 0],
])('Backspace in an empty field: %s', async (_, defaultValue, steps, times) => {
  const onEmptyBackspace = jest.fn();
  const root = createRoot();
  await act(async () => root.render(<TextInput defaultValue={defaultValue} onEmptyBackspace={onEmptyBackspace} />));
  for (const step of steps) {
    const { props } = root.container.queryAll(({ type }) => type === 'TextInput')[0]!;
    act(() => {
      if (step === 'change') props.onChangeText('');
      else if (typeof step === 'number') jest.advanceTimersByTime(step);
      else props.onKeyPress({ nativeEvent: { key: step } });
    });
  }
  expect(onEmptyBackspace).toHaveBeenCalledTimes(times);
});

test.each<[string, string[], string, string]>([
  ['Pinyin beyond the limit', ['一二三n', '一二三ni', '一二三nih', '一二三你好'], '一二三你', '一二三你'],
  ['Zhuyin in the middle', ['一ㄋ二三四', '一ㄋㄧ二三四', '一ㄋㄧˇ二三四'], '一ㄋㄧˇ二三四', '一ㄋㄧˇ'],
  ['letters in the middle of a full text', ['一二三四', '一a二三四'], '一a二三四', '一二三四'],
  ['what has no room in the middle', ['一二三四', '一五二三四'], '一二三四', '一二三四'],
  ['an emoji with half its room', ['一二三😀'], '一二三', '一二三'],
])('an iPhone’s field for four characters: %s', async (_, typed, shown, kept) => {
  const onChangeText = jest.fn();
  const root = createRoot();
  await act(async () => root.render(<TextInput maxLength={4} onChangeText={onChangeText} />));
  const props = () => root.container.queryAll(({ type }) => type === 'TextInput')[0]!.props;
  for (const text of typed) act(() => props().onChangeText(text));
  expect(props().value).toBe(shown);
  expect(onChangeText).toHaveBeenLastCalledWith(kept);
  act(() => props().onEndEditing());
  expect(props().value).toBe(kept);
});

test('an iPhone’s field is empty once its text has been sent, also when that was too long', async () => {
  const root = createRoot();
  const show = (value: string) => act(async () => root.render(<TextInput value={value} maxLength={4} />));
  const props = () => root.container.queryAll(({ type }) => type === 'TextInput')[0]!.props;
  await show('');
  act(() => props().onChangeText('hello'));
  await show('hell');
  expect(props().value).toBe('hello');
  await show('');
  expect(props().value).toBe('');
});
