export { default as registerRootComponent } from 'expo/src/launch/registerRootComponent';
