// The only part of React Native that the stack navigator uses from its `import *`.
export { default as InteractionManager } from 'react-native-web/dist/exports/InteractionManager';
