import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { moderateScale } from '#/theme';
import { PressView } from '../pressables/PressView';
import { DotIndicator } from './DotIndicator';

interface LoadMoreViewProps {
  isNotMore?: boolean;
  /** Repeats the request that has failed; set only after a failure. */
  onRetry?: () => void;
  text?: string;
  fontColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** The footer of a list: loading dots while more rows can come, then the end text. */
export function LoadMoreView({ isNotMore, onRetry, text, fontColor = '#9A9A9A', style }: LoadMoreViewProps) {
  if (onRetry) {
    return (
      <PressView style={[styles.row, style]} onPress={onRetry}>
        <Text style={[styles.text, { color: fontColor }]}>加載失敗，點擊重試</Text>
      </PressView>
    );
  }
  return (
    <View style={[styles.row, style]}>
      {isNotMore ? <Text style={[styles.text, { color: fontColor }]}>{text || '沒有更多了'}</Text> : <DotIndicator />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', paddingBottom: moderateScale(10) },
  text: { fontSize: moderateScale(12) },
});
