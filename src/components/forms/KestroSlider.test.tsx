import { GestureHandlerRefContext } from '@react-navigation/stack';
import { act, type ComponentProps, type Ref } from 'react';
import { DeviceEventEmitter, StyleSheet } from 'react-native';
import { type PanGestureHandler, State } from 'react-native-gesture-handler';
import { createRoot } from 'test-renderer';
import { KestroSlider } from './KestroSlider';

/** The slider's gesture, as it was passed to the mocked native module. */
const mockGesture: { handlerTag: number; config: Record<string, unknown> } = { handlerTag: 0, config: {} };
jest.mock('react-native-gesture-handler/lib/commonjs/RNGestureHandlerModule', () => {
  const configure = (handlerTag: number, config: object) => void Object.assign(mockGesture, { handlerTag, config });
  return {
    __esModule: true,
    default: {
      attachGestureHandler() {},
      flushOperations() {},
      createGestureHandler: (_: string, handlerTag: number, config: object) => configure(handlerTag, config),
      updateGestureHandler: configure,
    },
  };
});

const SWIPE_BACK = 7;

/** Renders a slider 200 points wide, for the values from 0 to 100, on a screen with the swipe-back gesture. */
async function show(props: Partial<ComponentProps<typeof KestroSlider>> = {}) {
  const calls: string[] = [];
  const root = createRoot();
  await act(async () =>
    root.render(
      <GestureHandlerRefContext value={{ current: { handlerTag: SWIPE_BACK } } as unknown as Ref<PanGestureHandler>}>
        <KestroSlider
          maximumValue={100}
          onTouchSliderStart={(value) => calls.push(`start ${value}`)}
          onTouchSliderMove={(value) => calls.push(`move ${value}`)}
          onTouchSliderEnd={(value) => calls.push(`end ${value}`)}
          {...props}
        />
      </GestureHandlerRefContext>,
    ),
  );
  const [box] = root.container.queryAll(({ props }) => props.accessibilityRole === 'adjustable');
  await act(async () => {
    box!.props.onLayout({ nativeEvent: { layout: { width: 200 } } });
    // The gesture library connects related gestures asynchronously.
    await new Promise(setImmediate);
  });
  return { calls, box: box! };
}

let state: number = State.UNDETERMINED;

/** Sends the gesture's next event as phones do: a new state and a move within the same state have different names. */
function send(next: number, x = 0) {
  const event = { handlerTag: mockGesture.handlerTag, state: next, x, y: 0, translationX: 0, translationY: 0 };
  const isChange = next !== state;
  const oldState = next === State.BEGAN ? State.UNDETERMINED : state;
  act(() => {
    if (isChange) DeviceEventEmitter.emit('onGestureHandlerStateChange', { ...event, oldState });
    else DeviceEventEmitter.emit('onGestureHandlerEvent', event);
  });
  state = next;
}

test('a press seeks to where the finger went down, as the last event has no position', async () => {
  const { calls } = await show();
  send(State.BEGAN, 50);
  send(State.FAILED);
  expect(calls).toEqual(['start 25', 'end 25']);
});

test.each(['END', 'CANCELLED'] as const)('a drag beyond the right edge seeks to the maximum (%s)', async (end) => {
  const { calls } = await show();
  send(State.BEGAN, 50);
  send(State.ACTIVE, 50);
  send(State.ACTIVE, 250);
  send(State[end]);
  expect(calls).toEqual(['start 25', 'move 100', 'end 100']);
});

test('a slider for sideways drags only reports no other touch', async () => {
  const { calls } = await show({ isSideways: true });
  send(State.BEGAN, 50);
  send(State.ACTIVE, 60);
  send(State.END);

  send(State.BEGAN, 50);
  send(State.FAILED);
  expect(calls).toEqual(['start 30', 'end 30']);
});

test('a slider that hides at rest can still be touched, and comes before the swipe back', async () => {
  const { box } = await show({ hidesAtRest: true });
  // Phones deliver no touches to a fully transparent view.
  expect(StyleSheet.flatten(box.props.style).opacity).toBeUndefined();
  expect(box.children).toEqual([]);
  expect(mockGesture.config).toMatchObject({ enabled: true, blocksHandlers: [SWIPE_BACK] });
});
