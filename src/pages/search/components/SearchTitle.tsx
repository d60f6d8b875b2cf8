import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView, TextInput } from '#/components';
import { useStackNavigation } from '#/navigation';
import { moderateScale, scalePx, themeMap } from '#/theme';
import { i18n } from '#/utils/i18n';

interface SearchTitleProps {
  value: string;
  onChangeText: (text: string) => void;
  goSearch: () => void;
  /** Lets the keyboard's return key start the search; by default, it only hides the keyboard. */
  hasSearchKey?: boolean;
}

export function SearchTitle({ value, onChangeText, goSearch, hasSearchKey }: SearchTitleProps) {
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { marginTop: top }]}>
      <PressView isBack bounce={false} accessibilityLabel="返回" style={styles.back} onPress={navigation.goBack}>
        <Icon name="back" size={moderateScale(25)} color="#000" />
      </PressView>
      <View style={styles.box}>
        <Icon name="search" size={moderateScale(14)} color={themeMap.$BlackL} />
        <TextInput
          value={value}
          placeholder={i18n('searchHolder')}
          placeholderTextColor={themeMap.$BlackL}
          autoCapitalize="none"
          returnKeyType={hasSearchKey ? 'search' : 'done'}
          style={styles.field}
          onChangeText={onChangeText}
          onSubmitEditing={hasSearchKey ? goSearch : undefined}
        />
      </View>
      <PressView bounce={false} style={styles.button} onPress={goSearch}>
        <Text style={styles.label}>{i18n('search')}</Text>
      </PressView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: moderateScale(44),
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#ECECEC',
  },
  back: { justifyContent: 'center', paddingLeft: moderateScale(6), paddingRight: moderateScale(10) },
  box: {
    flex: 1,
    height: moderateScale(30),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scalePx(10),
    paddingHorizontal: scalePx(20),
    borderRadius: moderateScale(15),
    backgroundColor: '#FAFAFA',
  },
  field: { flex: 1, height: '100%', fontSize: moderateScale(12), color: '#000' },
  button: { justifyContent: 'center', paddingHorizontal: moderateScale(15) },
  label: { fontSize: moderateScale(14), color: themeMap.$Primary },
});
