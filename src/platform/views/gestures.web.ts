import './mouseDrags.web';

export { View as GestureRoot } from 'react-native';
