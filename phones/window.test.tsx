import { Dimensions } from 'react-native';
import { windowHeight } from '#/theme';

test('the app reaches down to the lower edge of the screen', () => {
  expect(windowHeight).toBe(Dimensions.get('screen').height);
});
