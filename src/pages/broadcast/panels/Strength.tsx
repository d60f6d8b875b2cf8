import { Text, View } from 'react-native';
import { KestroSlider } from '#/components';
import { scaleStyle, themeMap } from '#/theme';

interface StrengthProps {
  value: number;
  maximumValue: number;
  step?: number;
  onRelease: (value: number) => void;
}

export function Strength({ onRelease, ...slider }: StrengthProps) {
  return (
    <View style={styles.box}>
      <KestroSlider
        {...slider}
        accessibilityLabel="強度"
        trackHeight={4}
        thumbSize={20}
        thumbTintColor={themeMap.$Primary}
        maximumTrackTintColor={themeMap.$Divider}
        onTouchSliderEnd={onRelease}
      />
      <Text style={styles.text}>強度: {Math.floor(slider.value)}</Text>
    </View>
  );
}

const styles = scaleStyle({
  box: { paddingHorizontal: 70, gap: 10 },
  text: { textAlign: 'center', fontSize: 26, color: '$BlackM' },
});
