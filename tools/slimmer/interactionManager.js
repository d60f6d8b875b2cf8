// All that the stack navigator wants of React Native where it imports the whole of it.
export { default as InteractionManager } from 'react-native-web/dist/exports/InteractionManager';
