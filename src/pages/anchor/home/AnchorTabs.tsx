import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/utils/theme';

const TABS = [
  { value: 'shop', label: '店鋪精選' },
  { value: 'anchorStatus', label: '主播動態' },
] as const;

export type AnchorTab = (typeof TABS)[number]['value'];

export function AnchorTabs({ current, onChange }: { current: AnchorTab; onChange: (tab: AnchorTab) => void }) {
  return (
    <View role="tablist" style={styles.bar}>
      {TABS.map(({ value, label }) => (
        <PressView
          key={value}
          bounce={false}
          accessibilityRole="tab"
          aria-selected={value === current}
          style={styles.tab}
          onPress={() => onChange(value)}
        >
          <Text style={[styles.label, value === current && styles.current]}>{label}</Text>
          {value === current && <View style={styles.underline} />}
        </PressView>
      ))}
    </View>
  );
}

const styles = scaleStyle({
  bar: { flexDirection: 'row', backgroundColor: '$White' },
  tab: { flex: 1, height: 92, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 30, color: '$BlackM' },
  current: { fontWeight: 'bold', color: '$BlackS' },
  underline: { position: 'absolute', bottom: 8, width: 48, height: 6, borderRadius: 3, backgroundColor: '$Primary' },
});
