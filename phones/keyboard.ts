// The fake of `react-native-keyboard-controller` that comes with it, and the context that it lacks.
import { createContext } from 'react';

module.exports = {
  ...jest.requireActual('react-native-keyboard-controller/jest'),
  KeyboardContext: createContext(undefined),
};
