import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PictureSource } from '#/platform/views/Picture';
import { moderateScale, themeMap } from '#/theme';
import { Icon } from '../images/Icon';
import { Image } from '../images/Image';
import { KestroModal } from '../overlays/KestroModal';
import { PressView } from '../pressables/PressView';

export interface SelectOption<Value> {
  label: string;
  value: Value;
  icon?: PictureSource;
}

interface ModalSelectProps<Value> {
  isVisible: boolean;
  title?: string;
  options: readonly SelectOption<Value>[];
  /** The value in force, which is marked. */
  selectKey?: Value;
  onSelect: (option: SelectOption<Value>) => void;
  onClose: () => void;
  /** In points. */
  rowHeight?: number;
  contentStyle?: StyleProp<ViewStyle>;
}

/** A sheet with one row for each choice. `onClose` is called before `onSelect`. */
export function ModalSelect<Value extends string | number>({
  isVisible,
  title,
  options,
  selectKey,
  onSelect,
  onClose,
  rowHeight = moderateScale(50),
  contentStyle,
}: ModalSelectProps<Value>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KestroModal
      coverScreen
      isVisible={isVisible}
      accessibilityLabel={title}
      style={styles.place}
      onBackdropPress={onClose}
      onBackButtonPress={onClose}
    >
      <View role="radiogroup" style={[styles.sheet, { paddingBottom: bottom }, contentStyle]}>
        {title && (
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        )}
        {options.map((option, index) => (
          <PressView
            key={option.value}
            bounce={false}
            accessibilityRole="radio"
            aria-checked={option.value === selectKey}
            style={[styles.row, { height: rowHeight }, index > 0 && styles.line]}
            onPress={() => {
              onClose();
              onSelect(option);
            }}
          >
            {option.icon && <Image src={option.icon} resizeMode="contain" style={styles.icon} />}
            <Text style={styles.label}>{option.label}</Text>
            {option.value === selectKey && <Icon name="check" size={moderateScale(18)} color={themeMap.$Primary} />}
          </PressView>
        ))}
      </View>
    </KestroModal>
  );
}

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end', margin: 0 },
  sheet: { backgroundColor: themeMap.$White },
  title: {
    height: moderateScale(44),
    lineHeight: moderateScale(44),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
    fontSize: moderateScale(15),
    fontWeight: '600',
    textAlign: 'center',
    color: themeMap.$BlackS,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(8), marginHorizontal: moderateScale(10) },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: themeMap.$Divider },
  icon: { width: moderateScale(24), height: moderateScale(24) },
  label: { flex: 1, fontSize: moderateScale(14), color: themeMap.$BlackS },
});
