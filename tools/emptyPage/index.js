// The smallest possible React Native page, as a reference for the app's start time.
import { createElement } from 'react';
import { AppRegistry, Text } from 'react-native';

const Page = () => createElement(Text, null, '首頁');
AppRegistry.registerComponent('main', () => Page);
AppRegistry.runApplication('main', { rootTag: document.getElementById('root') });
