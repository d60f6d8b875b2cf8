import { Text, View } from 'react-native';
import { LinearGradient, PressView } from '#/components';
import { scaleStyle } from '#/theme';

const TABS = ['簡介', '評論'] as const;

export type VideoTab = (typeof TABS)[number];

export const VideoTabs = ({ chosen, onChoose }: { chosen: VideoTab; onChoose: (tab: VideoTab) => void }) => (
  <View role="tablist" style={styles.row}>
    {TABS.map((tab) => (
      <PressView
        key={tab}
        accessibilityRole="tab"
        aria-selected={tab === chosen}
        bounce={false}
        debounceTime={0}
        style={styles.tab}
        onPress={() => onChoose(tab)}
      >
        <View style={[styles.label, tab === chosen && styles.underlined]}>
          <Text style={[styles.text, tab === chosen && styles.chosen]}>{tab}</Text>
        </View>
      </PressView>
    ))}
    <LinearGradient
      pointerEvents="none"
      colors={['rgba(0, 0, 0, 0.05)', 'rgba(0, 0, 0, 0)']}
      end={{ x: 0, y: 1 }}
      style={styles.shadow}
    />
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', zIndex: 1 },
  tab: { paddingHorizontal: 30 },
  label: { justifyContent: 'center', height: 80, borderBottomWidth: 4, borderBottomColor: '$White' },
  underlined: { borderBottomColor: '$Primary' },
  text: { fontSize: 28, color: '$BlackL' },
  chosen: { fontWeight: '$Medium', color: '$Primary' },
  shadow: { position: 'absolute', top: '100%', left: 0, right: 0, height: 32 },
});
