import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView, TextInput } from '#/components';
import { moderateScale } from '#/theme';
import { toastShow } from '#/utils/toasts';

/** The search bar for fans. Searching clears the field. */
export function SearchBar({ onSearch }: { onSearch: (text: string) => void }) {
  const [text, setText] = useState('');
  function search() {
    setText('');
    if (text) onSearch(text);
    else toastShow({ message: '請輸入關鍵字', top: moderateScale(40) });
  }
  return (
    <View style={styles.bar}>
      <View style={styles.box}>
        <Icon name="search" size={moderateScale(16)} color="#999" />
        <TextInput
          value={text}
          placeholder="請輸入用戶名"
          returnKeyType="search"
          style={styles.input}
          onChangeText={setText}
          onSubmitEditing={search}
        />
      </View>
      <PressView style={styles.button} onPress={search}>
        <Text style={styles.buttonText}>搜索</Text>
      </PressView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: moderateScale(15),
    paddingVertical: moderateScale(8),
  },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(6),
    height: moderateScale(35),
    paddingHorizontal: moderateScale(12),
    borderRadius: moderateScale(18),
    backgroundColor: '#f2f3f5',
  },
  input: { flex: 1, fontSize: moderateScale(14) },
  button: { width: moderateScale(50), height: moderateScale(35), alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: moderateScale(14), color: '#333' },
});
