// The library's own mock of `react-native-keyboard-controller`, with the context that is missing there.
import { createContext } from 'react';

module.exports = {
  ...jest.requireActual('react-native-keyboard-controller/jest'),
  KeyboardContext: createContext(undefined),
};
