import { useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView, SlidingUpPanel, type SlidingUpPanelHandle } from '#/components';
import { getReactRatio } from '#/utils/app/screen';
import { scalePx, scaleStyle, themeMap, windowHeight } from '#/utils/theme';
import { GENERAL, OPENING, SECTIONS, TITLE } from './agreement';

const INDENT = '\u3000\u3000';

interface PurchaseHoneyProps {
  visible: boolean;
  onClose: () => void;
}

/** The agreement on buying coins. Only its own button closes it. */
export function PurchaseHoney({ visible, onClose }: PurchaseHoneyProps) {
  const { bottom } = useSafeAreaInsets();
  const panel = useRef<SlidingUpPanelHandle>(null);
  return (
    <SlidingUpPanel
      ref={panel}
      visible={visible}
      contentHeight={windowHeight - getReactRatio() - bottom}
      backdropOpacity={0.35}
      showBorderRadius
      accessibilityLabel={TITLE}
      onClose={onClose}
    >
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {TITLE}
        </Text>
        <PressView
          accessibilityLabel="關閉"
          hitSlop={12}
          style={styles.close}
          onPress={() => panel.current?.handleSlideDown()}
        >
          <Icon name="close" size={scalePx(28)} color={themeMap.$White} />
        </PressView>
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.text}>{INDENT + OPENING}</Text>
        {SECTIONS.map(({ heading, clauses }, at) => (
          <View key={heading} style={styles.section}>
            <Text style={styles.heading}>
              {at + 1}. {heading}
            </Text>
            {clauses.map((clause, index) => (
              <Text key={clause} style={styles.clause}>
                {at + 1}.{index + 1} {clause}
              </Text>
            ))}
          </View>
        ))}
        <View style={styles.section}>
          <Text style={styles.heading}>{GENERAL.heading}</Text>
          {GENERAL.paragraphs.map((paragraph) => (
            <Text key={paragraph} style={styles.text}>
              {INDENT + paragraph}
            </Text>
          ))}
        </View>
      </ScrollView>
    </SlidingUpPanel>
  );
}

const styles = scaleStyle({
  header: { height: 108, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  close: {
    position: 'absolute',
    right: 28,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: '#F85959',
  },
  content: { gap: 28, paddingHorizontal: 36, paddingBottom: 60 },
  section: { gap: 12 },
  heading: { fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
  text: { fontSize: 28, lineHeight: 44, color: '$BlackM' },
  clause: { paddingLeft: 28, fontSize: 28, lineHeight: 44, color: '$BlackL' },
});
