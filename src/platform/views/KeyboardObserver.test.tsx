import { act } from 'react';
import { Text } from 'react-native';
import { createRoot } from 'test-renderer';
import { KeyboardObserver } from './KeyboardObserver';
import { KeyboardStickyView } from './keyboardViews';

test('a view that follows the keyboard appears as soon as the provider is there, which comes after the first tab', () => {
  const root = createRoot();
  const draw = (isProvided: boolean) =>
    act(() =>
      root.render(
        <>
          <KeyboardStickyView>
            <Text>輸入</Text>
          </KeyboardStickyView>
          {isProvided && <KeyboardObserver />}
        </>,
      ),
    );
  const isShown = () => root.container.queryAll(({ type }) => type === 'Text').length > 0;

  draw(false);
  expect(isShown()).toBe(false);
  draw(true);
  expect(isShown()).toBe(true);
});
