import type { Dispatch, SetStateAction } from 'react';
import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';

interface SendPillProps {
  count: number;
  setCount: Dispatch<SetStateAction<number>>;
  onPressCount: () => void;
  onSend: () => void;
}

export const SendPill = ({ count, setCount, onPressCount, onSend }: SendPillProps) => (
  <View style={styles.pill}>
    <PressView
      accessibilityLabel="減少"
      debounceTime={0}
      style={styles.step}
      onPress={() => setCount((now) => (now > 1 ? now - 1 : now))}
    >
      <Icon name="minus" size={scalePx(28)} color={count > 1 ? themeMap.$White : themeMap.$BlackM} />
    </PressView>
    <PressView accessibilityLabel={`數量 ${count}`} style={styles.count} onPress={onPressCount}>
      <Text numberOfLines={1} style={styles.text}>
        {count}
      </Text>
    </PressView>
    <PressView
      accessibilityLabel="增加"
      debounceTime={0}
      style={styles.step}
      onPress={() => setCount((now) => now + 1)}
    >
      <Icon name="plus" size={scalePx(28)} color={themeMap.$White} />
    </PressView>
    <PressView noEarlyPress bounce={false} style={styles.send} onPress={onSend}>
      <Text style={styles.text}>贈送</Text>
    </PressView>
  </View>
);

const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = scaleStyle({
  pill: {
    minWidth: 270,
    height: 56,
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: '$Primary',
    borderRadius: 28,
  },
  step: { ...CENTRED, width: 54 },
  count: { ...CENTRED, flexGrow: 1, maxWidth: 160 },
  send: { ...CENTRED, width: 100, backgroundColor: '$Primary' },
  text: { fontSize: 26, color: '$White' },
});
