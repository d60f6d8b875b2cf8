import { Text, View } from 'react-native';
import { Icon, PressView, TextInput } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';

const BIJIA_SEARCH_PLACEHOLDER = '輸入商品信息';

interface SearchFieldProps {
  value: string;
  onChangeText: (text: string) => void;
  onSearch: () => void;
}

export const SearchField = ({ value, onChangeText, onSearch }: SearchFieldProps) => (
  <View style={styles.row}>
    <View style={styles.box}>
      <Icon name="search" size={scalePx(32)} color={themeMap.$BlackL} />
      <TextInput
        value={value}
        placeholder={BIJIA_SEARCH_PLACEHOLDER}
        placeholderTextColor={themeMap.$BlackL}
        autoCapitalize="none"
        returnKeyType="search"
        style={styles.field}
        onChangeText={onChangeText}
        onSubmitEditing={onSearch}
      />
      <PressView style={styles.button} onPress={onSearch}>
        <Text style={styles.label}>搜索</Text>
      </PressView>
    </View>
  </View>
);

const styles = scaleStyle({
  row: { paddingHorizontal: 24, paddingVertical: 16, backgroundColor: '$White' },
  box: {
    height: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 24,
    paddingRight: 8,
    borderRadius: 38,
    backgroundColor: '$PageBg',
  },
  field: { flex: 1, height: '100%', fontSize: 28 },
  button: {
    height: 60,
    justifyContent: 'center',
    paddingHorizontal: 30,
    borderRadius: 30,
    backgroundColor: '$Primary',
  },
  label: { fontSize: 26, color: '$White' },
});
