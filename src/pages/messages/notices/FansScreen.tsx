import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Content, FlatList, Icon, PressView, TextInput } from '#/components';
import { toastShow } from '#/utils/toasts';
import { moderateScale } from '#/theme';
import { FansItem } from './FansItem';
import { useNotices } from './useNotices';

/** The search bar for fans. Searching clears the field. */
function SearchBar({ onSearch }: { onSearch: (text: string) => void }) {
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

/** The notices about new fans. */
export default function FansScreen() {
  const [FansName, setFansName] = useState('');
  const fans = useNotices('fans', { pageSize: 20, FansName });
  const handleSearch = (name: string) => (name === FansName ? fans.refresh() : setFansName(name));
  // Pull-to-refresh during a search clears the search and shows all fans.
  const onRefresh = () => (FansName ? setFansName('') : fans.refresh());

  return (
    <Content>
      <SearchBar onSearch={handleSearch} />
      <FlatList
        {...fans.listProps}
        endsWhenEmpty
        onRefresh={onRefresh}
        renderItem={({ item }) => <FansItem notice={item} />}
      />
    </Content>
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
