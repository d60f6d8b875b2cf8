import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { moderateScale, scaleStyle } from '#/theme';
import { PressView } from '../pressables/PressView';

interface PickerPanelProps {
  title?: string;
  onCancel: () => void;
  onConfirm: () => void;
  headerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The panel of every picker: 取消, the title and 確定 above its wheels. */
export const PickerPanel = ({ title, onCancel, onConfirm, headerStyle, style, children }: PickerPanelProps) => (
  <View style={style}>
    <View style={[styles.header, headerStyle]}>
      <PressView style={styles.side} onPress={onCancel}>
        <Text style={[styles.text, styles.cancel]}>取消</Text>
      </PressView>
      <Text accessibilityRole="header" numberOfLines={1} style={[styles.text, styles.title]}>
        {title}
      </Text>
      <PressView style={styles.side} onPress={onConfirm}>
        <Text style={[styles.text, styles.confirm]}>確定</Text>
      </PressView>
    </View>
    {children}
  </View>
);

const styles = {
  ...scaleStyle({
    header: { height: 70, flexDirection: 'row', justifyContent: 'space-between' },
    side: { paddingHorizontal: 30, justifyContent: 'center' },
    title: { alignSelf: 'center', flexShrink: 1, fontWeight: '$Medium', color: '$BlackS' },
    cancel: { color: '$BlackL' },
    confirm: { color: '$Primary' },
  }),
  text: { fontSize: moderateScale(14) },
};
