import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView, Sheet } from '#/components';
import { scalePx, scaleStyle, themeMap, windowHeight } from '#/theme';
import { getReactRatio } from '#/utils/app/screen';

export interface AgreementPanelProps {
  visible: boolean;
  onClose: () => void;
}

interface Agreement {
  title: string;
  opening: string;
  /** The sections and clauses; their numbers are added automatically. */
  sections: readonly { heading: string; clauses: readonly string[] }[];
  general: { heading: string; paragraphs: readonly string[] };
}

const INDENT = '\u3000\u3000';

/** A panel with terms and conditions. Only its own button closes it. */
export function AgreementPanel({ agreement, visible, onClose }: AgreementPanelProps & { agreement: Agreement }) {
  const { title, opening, sections, general } = agreement;
  const { bottom } = useSafeAreaInsets();
  return (
    <Sheet
      coverScreen
      isVisible={visible}
      backdropOpacity={0.35}
      accessibilityLabel={title}
      // Above it, the page stays visible for the height of a 16:9 picture and the phone's own bar.
      style={[styles.sheet, { height: windowHeight - getReactRatio() - bottom }]}
    >
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <PressView accessibilityLabel="關閉" hitSlop={12} style={styles.close} onPress={onClose}>
          <Icon name="close" size={scalePx(30)} color={themeMap.$Primary} />
        </PressView>
      </View>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + scalePx(40) }]}>
        <Text style={styles.text}>{INDENT + opening}</Text>
        {sections.map(({ heading, clauses }, section) => (
          <View key={heading} style={styles.section}>
            <Text style={styles.heading}>{`${section + 1}.${heading}`}</Text>
            {clauses.map((clause, index) => (
              <Text key={clause} style={[styles.text, styles.clause]}>
                {`${section + 1}.${index + 1} ${clause}`}
              </Text>
            ))}
          </View>
        ))}
        <View style={styles.section}>
          <Text style={styles.heading}>{general.heading}</Text>
          {general.paragraphs.map((paragraph) => (
            <Text key={paragraph} style={styles.text}>
              {INDENT + paragraph}
            </Text>
          ))}
        </View>
      </ScrollView>
    </Sheet>
  );
}

const styles = scaleStyle({
  // The text has the padding instead, so that it scrolls behind the phone's own bar.
  sheet: { paddingBottom: 0 },
  header: { height: 108, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  close: {
    position: 'absolute',
    right: 28,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: '$PageBg',
  },
  content: { gap: 28, paddingHorizontal: 36 },
  section: { gap: 12 },
  heading: { fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
  text: { fontSize: 28, lineHeight: 44, color: '$BlackM' },
  clause: { paddingLeft: 28, color: '$BlackL' },
});
