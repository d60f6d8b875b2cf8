import { act, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { createRoot } from 'test-renderer';
import type { TouchableProps } from '#/platform/views/Touchable';
import { PressView } from './PressView';

const mockTouchable = jest.fn((_: TouchableProps) => null);
jest.mock('#/platform/views/Touchable', () => ({ Touchable: (props: TouchableProps) => mockTouchable(props) }));

const tap = () => mockTouchable.mock.lastCall![0].onPress?.({} as GestureResponderEvent);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a tap that waits its turn while an earlier one disables the button does nothing', () => {
  jest.useFakeTimers();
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
