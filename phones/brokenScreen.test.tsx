import { act, useEffect, useState } from 'react';
import { Text } from 'react-native';
import { createRoot } from 'test-renderer';
import { App } from '#/app/App';

function Film({ onLeave }: { onLeave: () => void }) {
  useEffect(
    () => () => {
      throw new Error('the player is gone');
    },
    [],
  );
  return <Text onPress={onLeave}>film</Text>;
}

function MockNavigator() {
  const [isOpen, setIsOpen] = useState(true);
  return isOpen ? <Film onLeave={() => setIsOpen(false)} /> : <Text>home</Text>;
}

jest.mock('#/store/persistor', () => ({ persistStore: async () => {} }));
jest.mock('#/app/RootNavigator', () => ({ RootNavigator: () => <MockNavigator /> }));

test('a screen that fails in its clean-up leaves a page with a way back into the app', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  const root = createRoot({ textComponentTypes: ['Text'] });
  const texts = () => root.container.queryAll(({ type }) => type === 'Text').map(({ children }) => children.join(''));
  await act(async () => root.render(<App />));
  expect(texts()).toEqual(['film']);

  const [film] = root.container.queryAll(({ type }) => type === 'Text');
  act(() => film?.props.onPress());
  expect(texts()).toContain('頁面加載失敗');
  expect(logged).toHaveBeenCalled();

  const [button] = root.container.queryAll(({ props }) => props.accessibilityRole === 'button');
  act(() => button?.props.onClick({ nativeEvent: {} }));
  // The navigator is mounted anew, and so begins with the film again. A press takes effect a frame later.
  while (!texts().includes('film')) await act(() => new Promise(requestAnimationFrame));
});
