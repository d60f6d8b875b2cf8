import { act, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { createRoot } from 'test-renderer';
import type { TouchableProps } from '#/platform/views/Touchable';
import { noteTouch, useToggle } from './pressRules';
import { PressView } from './PressView';

const mockTouchable = jest.fn((_: TouchableProps) => null);
jest.mock('#/platform/views/Touchable', () => ({ Touchable: (props: TouchableProps) => mockTouchable(props) }));

function tapAt(pageX?: number, hitsButton = true) {
  const event = { nativeEvent: { pageX, pageY: 10, timestamp: performance.now() } } as GestureResponderEvent;
  noteTouch(event);
  if (hitsButton) mockTouchable.mock.lastCall![0].onPress?.(event);
}
const tap = () => tapAt();
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

jest.useFakeTimers();

test('a tap that waits its turn while an earlier one disables the button does nothing', () => {
  const send = jest.fn();
  function SendButton() {
    const [isSending, setSending] = useState(false);
    const press = () => {
      setSending(true);
      send();
    };
    return <PressView disable={isSending} onPress={press} />;
  }
  act(() => createRoot().render(<SendButton />));

  tap();
  pass(105);
  tap();
  pass(1000);
  expect(send).toHaveBeenCalledTimes(1);
});

test('taps during the work of an earlier one do nothing, not even once that work has ended', async () => {
  let end = () => {};
  const pay = jest.fn(() => new Promise<void>((resolve) => (end = resolve)));
  act(() => createRoot().render(<PressView onPress={pay} />));
  const tapAndWait = () => {
    tapAt(10);
    pass(200);
  };

  tapAndWait();
  tapAndWait();
  tapAt(10);
  await act(async () => end());
  pass(200);
  expect(pay).toHaveBeenCalledTimes(1);
  tapAndWait();
  expect(pay).toHaveBeenCalledTimes(2);
});

test.each([
  { tap: 'the second tap of a double tap', pauses: [300], verdict: 'ignored' },
  { tap: 'the third of three quick ones', pauses: [300, 300], verdict: 'ignored' },
  { tap: 'the fourth of four quick ones', pauses: [300, 300, 300], verdict: 'taken' },
  { tap: 'the third one, after a second that hit no button', pauses: [300, 300], missed: 0, verdict: 'ignored' },
  { tap: 'one elsewhere', x: 60, pauses: [300], verdict: 'taken' },
  { tap: 'one that comes later', pauses: [900], verdict: 'taken' },
  { tap: 'the second tap of a double tap on a back button', isBack: [true, false], pauses: [300], verdict: 'ignored' },
  { tap: 'one that goes back once more', isBack: [true, true], pauses: [300], verdict: 'taken' },
])(
  'on a button that has just taken the place of the last one, $tap is $verdict',
  ({ x = 10, pauses, isBack = [], missed, verdict }) => {
    const press = jest.fn();
    function Buttons() {
      const [isSaved, setSaved] = useState(false);
      const save = () => {
        press();
        setSaved(true);
      };
      return <PressView key={String(isSaved)} isBack={isBack[Number(isSaved)]} onPress={save} />;
    }
    pass(5000);
    act(() => createRoot().render(<Buttons />));
    tapAt(10);
    pauses.forEach((pause, index) => {
      pass(pause);
      tapAt(x, index !== missed);
    });
    pass(200);
    expect(press).toHaveBeenCalledTimes(verdict === 'taken' ? 2 : 1);
  },
);

test('the second tap of a double tap does not turn off what the first one has turned on', () => {
  const send = jest.fn();
  function LikeButton() {
    const [isLiked, setLiked] = useState(false);
    const toggle = useToggle(isLiked, (isNowLiked) => {
      send(isNowLiked);
      setLiked(isNowLiked);
    });
    return <PressView onPress={toggle} />;
  }
  pass(5000);
  act(() => createRoot().render(<LikeButton />));
  for (const pause of [0, 300, 900]) {
    pass(pause);
    tapAt(10);
    pass(200);
  }
  expect(send.mock.calls).toEqual([[true], [false]]);
});
