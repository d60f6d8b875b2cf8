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
  // The first tap has been debounced for 100 ms, and is handled in the next frame, up to 16 ms later.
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

/** A button that is replaced by another one when it is pressed; `areBack` tells which of the two go back. */
function ReplacedButton({ onPress, areBack = [] }: { onPress: () => void; areBack?: boolean[] }) {
  const [place, setPlace] = useState(0);
  const press = () => {
    onPress();
    setPlace(1);
  };
  return <PressView key={place} isBack={areBack[place]} onPress={press} />;
}

test.each([
  { taps: 'two quick taps', pauses: [300], presses: 1 },
  { taps: 'three quick taps', pauses: [300, 300], presses: 1 },
  { taps: 'four quick taps', pauses: [300, 300, 300], presses: 2 },
  { taps: 'three quick taps, of which the second misses,', pauses: [300, 300], hits: [false, true], presses: 1 },
  { taps: 'two quick taps in different places', x: 60, pauses: [300], presses: 2 },
  { taps: 'two slow taps', pauses: [900], presses: 2 },
  { taps: 'two quick taps on a back button, then another one,', areBack: [true, false], pauses: [300], presses: 1 },
  { taps: 'two quick taps on a button, then a back button,', areBack: [false, true], pauses: [300], presses: 1 },
  { taps: 'two quick taps on two back buttons', areBack: [true, true], pauses: [300], presses: 2 },
])('where a press replaces its button, $taps count as $presses', ({ x = 10, pauses, hits = [], areBack, presses }) => {
  const press = jest.fn();
  act(() => createRoot().render(<ReplacedButton areBack={areBack} onPress={press} />));
  tapAt(10);
  pauses.forEach((pause, index) => {
    pass(pause);
    tapAt(x, hits[index]);
  });
  pass(200);
  expect(press).toHaveBeenCalledTimes(presses);
});

test.each([
  {
    outcome: 'does not turn off what the first one has turned on',
    answer: (isLiked: boolean) => isLiked,
    sent: [true, false],
  },
  { outcome: 'tries again what has failed', answer: () => false, sent: [true, true, true] },
])('the second tap of a double tap $outcome', ({ answer, sent }) => {
  const send = jest.fn(answer);
  function LikeButton() {
    const [isLiked, setLiked] = useState(false);
    const toggle = useToggle(isLiked, (isNowLiked) => setLiked(send(isNowLiked)));
    return <PressView onPress={toggle} />;
  }
  act(() => createRoot().render(<LikeButton />));
  // The first tap, the second one of a double tap, and a later one.
  for (const pause of [0, 300, 900]) {
    pass(pause);
    tapAt(10);
    pass(200);
  }
  expect(send.mock.calls.flat()).toEqual(sent);
});
