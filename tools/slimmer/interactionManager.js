// The only export that the stack navigator uses where it imports all of React Native.
export { default as InteractionManager } from 'react-native-web/dist/exports/InteractionManager';
