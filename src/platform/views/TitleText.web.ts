export { Text as TitleText } from 'react-native';
