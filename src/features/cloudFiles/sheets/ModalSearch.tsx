import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon, PressView, TextInput } from '#/components';
import { scalePx, scaleStyle } from '#/theme';
import { CloudSheet, type SheetProps } from './CloudSheet';

export function ModalSearch({ onConfirm, ...sheet }: SheetProps & { onConfirm: (word: string) => void }) {
  const [word, setWord] = useState('');
  return (
    <CloudSheet {...sheet}>
      <View style={styles.bar}>
        <View style={styles.field}>
          <Icon name="search" size={scalePx(32)} color="#959AAB" />
          <TextInput
            autoFocus
            value={word}
            placeholder="輸入搜索關鍵詞"
            placeholderTextColor="#959AAB"
            returnKeyType="done"
            style={styles.input}
            onChangeText={setWord}
          />
          <PressView accessibilityLabel="清空" hitSlop={10} onPress={() => setWord('')}>
            <Icon name="close-circle" size={scalePx(32)} color="#959AAB" />
          </PressView>
        </View>
        <PressView hitSlop={10} onPress={() => (word ? onConfirm(word) : sheet.onClose())}>
          <Text style={styles.action}>{word ? '搜索' : '取消'}</Text>
        </PressView>
      </View>
    </CloudSheet>
  );
}

const styles = scaleStyle({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 24, padding: 24, backgroundColor: '#F7F8FA' },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 72,
    paddingHorizontal: 24,
    borderRadius: 36,
    backgroundColor: '#EBECEE',
  },
  input: { flex: 1, fontSize: 28 },
  action: { fontSize: 28, color: '#333' },
});
