import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { moderateScale } from '#/theme';

export interface VideoHeaderSearchProps {
  onGoBack: () => void;
  onGoSearch: () => void;
  onReload?: () => void;
}

export function VideoHeaderSearch({ onGoBack, onGoSearch, onReload }: VideoHeaderSearchProps) {
  return (
    <View style={styles.bar}>
      <PressView isBack accessibilityLabel="返回" style={styles.button} onPress={onGoBack}>
        <Icon name="back" size={moderateScale(22)} color="#fff" />
      </PressView>
      <PressView bounce={false} style={[styles.field, !onReload && styles.last]} onPress={onGoSearch}>
        <Icon name="search" size={moderateScale(15)} color={FAINT} />
        <Text style={styles.placeholder}>搜索更多短視頻</Text>
      </PressView>
      {onReload && (
        <PressView accessibilityLabel="刷新" style={styles.button} onPress={onReload}>
          <Icon name="refresh" size={moderateScale(20)} color="#fff" />
        </PressView>
      )}
    </View>
  );
}

const FAINT = 'rgba(255, 255, 255, 0.6)';

const styles = StyleSheet.create({
  bar: { height: moderateScale(40), flexDirection: 'row', alignItems: 'center' },
  button: { width: moderateScale(44), alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  field: {
    flex: 1,
    height: moderateScale(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(6),
    paddingHorizontal: moderateScale(12),
    borderRadius: moderateScale(15),
    backgroundColor: 'rgba(255, 255, 255, 0.18)',
  },
  last: { marginRight: moderateScale(15) },
  placeholder: { fontSize: moderateScale(13), color: FAINT },
});
