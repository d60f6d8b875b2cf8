// The least that a React Native page can be; the start of the app is measured against it.
import { createElement } from 'react';
import { AppRegistry, Text } from 'react-native';

const Page = () => createElement(Text, null, '首頁');
AppRegistry.registerComponent('main', () => Page);
AppRegistry.runApplication('main', { rootTag: document.getElementById('root') });
