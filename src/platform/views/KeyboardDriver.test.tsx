import { act } from 'react';
import { Animated, Keyboard, Text } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';
import { createRoot } from 'test-renderer';
import { KeyboardDriver, type KeyboardDriverProps } from './KeyboardDriver';
import { KeyboardObserver } from './KeyboardObserver';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 30 }) }));

/** Records the panel's slides. Those without a delay end at once, the others never begin. */
function watchSlides() {
  const slides: { from: number; to: unknown; delay?: number }[] = [];
  jest.spyOn(Animated, 'timing').mockImplementation((value, { toValue, delay }) => {
    const height = value as Animated.Value & { __getValue(): number };
    return {
      start() {
        slides.push({ from: height.__getValue(), to: toValue, delay });
        if (!delay) height.setValue(toValue as number);
      },
      stop() {},
    } as unknown as Animated.CompositeAnimation;
  });
  return slides;
}

test('keyboard and panel follow each other without a gap', () => {
  let reportKeyboard = () => {};
  jest.spyOn(Keyboard, 'addListener').mockImplementation((_, listener) => {
    reportKeyboard = listener as () => void;
    return { remove() {} } as ReturnType<typeof Keyboard.addListener>;
  });
  const slides = watchSlides();
  const root = createRoot();
  const draw = (props: KeyboardDriverProps) =>
    act(() =>
      root.render(
        <>
          <KeyboardObserver />
          <KeyboardDriver {...props}>
            <Text>輸入</Text>
          </KeyboardDriver>
        </>,
      ),
    );
  const setKeyboard = (height: number) => {
    jest.spyOn(Keyboard, 'isVisible').mockReturnValue(height > 0);
    jest.mocked(KeyboardController.state).mockReturnValue({ height } as ReturnType<typeof KeyboardController.state>);
    act(() => reportKeyboard());
  };

  draw({});
  draw({ panelHeight: 300 });
  expect(slides.at(-1)).toEqual({ from: 0, to: 300, delay: 0 });

  // The panel stays open until the keyboard covers it.
  draw({ isTyping: true });
  expect(slides.at(-1)).toMatchObject({ from: 300, to: 0, delay: 1000 });
  setKeyboard(280);
  expect(slides.at(-1)).toEqual({ from: 300, to: 0, delay: 0 });

  // The panel starts at the keyboard's height, less the phone's bottom bar.
  draw({ panelHeight: 300 });
  expect(slides.at(-1)).toEqual({ from: 280 - 30, to: 300, delay: 0 });

  // A lower panel has its own height at once.
  draw({ isTyping: true });
  draw({ panelHeight: 200 });
  expect(slides.at(-1)).toEqual({ from: 200, to: 200, delay: 0 });
});
