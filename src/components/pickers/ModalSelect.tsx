import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { PictureSource } from '#/platform/views/Picture';
import { moderateScale, themeMap } from '#/theme';
import { Icon } from '../images/Icon';
import { Image } from '../images/Image';
import { Sheet } from '../overlays/Sheet';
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
  /** The selected value, which is highlighted. */
  selectKey?: Value;
  onSelect: (option: SelectOption<Value>) => void;
  onClose: () => void;
  /** Height of a row in points. */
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
  return (
    <Sheet
      coverScreen
      isVisible={isVisible}
      backdropOpacity={0.25}
      accessibilityLabel={title}
      style={contentStyle}
      onClose={onClose}
    >
      <View role="radiogroup">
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
    </Sheet>
  );
}

const styles = StyleSheet.create({
  title: {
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
