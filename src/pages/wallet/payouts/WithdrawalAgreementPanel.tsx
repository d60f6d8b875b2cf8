import { useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView, SlidingUpPanel, type SlidingUpPanelHandle } from '#/components';
import { scalePx, scaleStyle, themeMap, windowHeight, windowWidth } from '#/utils/theme';
import { closing, opening, sections } from './agreement';

export function WithdrawalAgreementPanel({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { bottom } = useSafeAreaInsets();
  const panel = useRef<SlidingUpPanelHandle>(null);
  return (
    <SlidingUpPanel
      ref={panel}
      visible={visible}
      contentHeight={windowHeight - (windowWidth * 9) / 16 - bottom}
      showBorderRadius
      showCloseLine={false}
      backdropOpacity={0.35}
      accessibilityLabel="提現協議"
      onClose={onClose}
    >
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          《提現協議》
        </Text>
        <PressView accessibilityLabel="關閉" style={styles.close} onPress={() => panel.current?.handleSlideDown()}>
          <Icon name="close" size={scalePx(32)} color={themeMap.$Red} />
        </PressView>
      </View>
      <ScrollView contentContainerStyle={[styles.text, { paddingBottom: bottom + scalePx(40) }]}>
        <Text style={styles.paragraph}>{opening}</Text>
        {sections.map(([heading, ...clauses]) => (
          <View key={heading} style={styles.section}>
            <Text style={styles.heading}>{heading}</Text>
            {clauses.map((clause) => (
              <Text key={clause} style={[styles.paragraph, styles.clause]}>
                {clause}
              </Text>
            ))}
          </View>
        ))}
        <Text style={styles.heading}>總則</Text>
        {closing.map((paragraph) => (
          <Text key={paragraph} style={styles.paragraph}>
            {paragraph}
          </Text>
        ))}
      </ScrollView>
    </SlidingUpPanel>
  );
}

const styles = scaleStyle({
  header: { height: 100, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 32, fontWeight: '600', color: '$BlackS' },
  close: {
    position: 'absolute',
    right: 24,
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: '$PageBg',
  },
  text: { gap: 20, paddingHorizontal: 36 },
  section: { gap: 10 },
  heading: { fontSize: 28, fontWeight: '700', color: '$BlackS' },
  paragraph: { fontSize: 26, lineHeight: 42, color: '$BlackS' },
  clause: { paddingLeft: 24, color: '$BlackM' },
});
