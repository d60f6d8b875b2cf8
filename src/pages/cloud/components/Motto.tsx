import { Text } from 'react-native';
import { scaleStyle } from '#/theme';

export const Motto = () => <Text style={styles.text}>Orlvane Network提供去中心化存儲</Text>;

const styles = scaleStyle({ text: { paddingVertical: 24, fontSize: 22, textAlign: 'center', color: '#999' } });
