import { act, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { createRoot } from 'test-renderer';
import type { TouchableProps } from '#/platform/views/Touchable';
import { noteTouch, useToggle } from './pressRules';
import { PressView } from './PressView';

const mockTouchable = jest.fn((_: TouchableProps) => null);
jest.mock('#/platform/views/Touchable', () => ({ Touchable: (props: TouchableProps) => mockTouchable(props) }));

function tapAt(pageX: number, hitsButton = true) {
  const event = { nativeEvent: { pageX, pageY: 10, timestamp: performance.now() } } as GestureResponderEvent;
  noteTouch(event);
  if (hitsButton) mockTouchable.mock.lastCall![0].onPress?.(event);
}
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

jest.useFakeTimers();
// Otherwise a test's first tap could be the second of a double tap.
beforeEach(() => void pass(5000));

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

  tapAt(10);
  // The first tap has been debounced, and is handled in the next frame.
  pass(105);
  tapAt(10);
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
  { tap: 'the third of three quick taps', pauses: [300, 300], verdict: 'ignored' },
  { tap: 'the fourth of four quick taps', pauses: [300, 300, 300], verdict: 'taken' },
  { tap: 'the third one, after a missed second one', pauses: [300, 300], hits: [false, true], verdict: 'ignored' },
  { tap: 'a tap elsewhere', x: 60, pauses: [300], verdict: 'taken' },
  { tap: 'a later tap', pauses: [900], verdict: 'taken' },
  { tap: 'the second tap of a double tap on a back button', isBack: true, pauses: [300], verdict: 'ignored' },
  { tap: 'the second tap, now on a back button', isNextBack: true, pauses: [300], verdict: 'ignored' },
  { tap: 'a tap that goes back once more', isBack: true, isNextBack: true, pauses: [300], verdict: 'taken' },
])(
  'on a button that has just replaced the pressed one, $tap is $verdict',
  ({ x = 10, pauses, hits = [], isBack, isNextBack, verdict }) => {
    const press = jest.fn();
    function Buttons() {
      const [isSaved, setSaved] = useState(false);
      const save = () => {
        press();
        setSaved(true);
      };
      return <PressView key={String(isSaved)} isBack={isSaved ? isNextBack : isBack} onPress={save} />;
    }
    act(() => createRoot().render(<Buttons />));
    tapAt(10);
    pauses.forEach((pause, index) => {
      pass(pause);
      tapAt(x, hits[index]);
    });
    pass(200);
    expect(press).toHaveBeenCalledTimes(verdict === 'taken' ? 2 : 1);
  },
);

test.each([
  {
    outcome: 'does not turn off what the first one has turned on',
    like: (isLiked: boolean) => isLiked,
    sent: [[true], [false]],
  },
  { outcome: 'tries again what has failed', like: () => false, sent: [[true], [true], [true]] },
])('the second tap of a double tap $outcome', ({ like, sent }) => {
  const send = jest.fn(like);
  function LikeButton() {
    const [isLiked, setLiked] = useState(false);
    const toggle = useToggle(isLiked, (isNowLiked) => setLiked(send(isNowLiked)));
    return <PressView onPress={toggle} />;
  }
  act(() => createRoot().render(<LikeButton />));
  for (const pause of [0, 300, 900]) {
    pass(pause);
    tapAt(10);
    pass(200);
  }
  expect(send.mock.calls).toEqual(sent);
});
