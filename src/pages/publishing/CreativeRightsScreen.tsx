/*
 * Shows two figures of the signed-in user side by side, then a card for each of the basic rights.
 * The figures come from the store and the cards from a fixed list in the rules module, so this
 * screen makes no request of its own. The credit score doubles as a button that leads to its
 * detail screen.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Icon, LinearGradient, PageView, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { useUserInfo } from '#/store/selectors';
import { scalePx, scaleStyle } from '#/theme';
import { basicRights } from './credit/rules';

/**
 * Has to stay a six-digit hex colour, because the constant below appends the alpha digits to it.
 */
const SAND = '#DDCAB8';
/**
 * Gives `#DDCAB800`: the same colour with alpha 0. Fading to this rather than to plain
 * `transparent`, which is a transparent black, keeps grey out of the gradient.
 */
const TRANSPARENT_SAND = `${SAND}00`;

/** The rights that every creator has, below the user's number of fans and credit score. */
export default function CreativeRightsScreen() {
  const navigation = useStackNavigation();
  // Either figure may still be missing. A missing number draws nothing, and `?? ''` keeps the word
  // "undefined" out of the spoken label.
  const { Fans, Credit } = useUserInfo();
  // The two lines beside the heading use the same colours in opposite order, so they mirror each
  // other around it. Each card is keyed by its title, so two rights must not share one.
  return (
    <PageView isWhite>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.figures}>
          <Figure label="粉絲數">
            <Text style={styles.number}>{Fans}</Text>
          </Figure>
          <View style={styles.divider} />
          <Figure label="信用分">
            <PressView
              accessibilityLabel={`信用分 ${Credit ?? ''}`}
              hitSlop={12}
              style={styles.credit}
              onPress={() => navigation.push('creditScore')}
            >
              <Text style={styles.number}>{Credit}</Text>
              <Icon name="right" size={scalePx(32)} color="#999" />
            </PressView>
          </Figure>
        </View>
        <View style={styles.section}>
          <LinearGradient colors={[TRANSPARENT_SAND, SAND]} style={styles.line} />
          <Text accessibilityRole="header" style={styles.heading}>
            基礎權益
          </Text>
          <LinearGradient colors={[SAND, TRANSPARENT_SAND]} style={styles.line} />
        </View>
        {basicRights.map(({ title, icon, text }) => (
          <LinearGradient key={title} colors={['#F6F0E9', SAND]} style={styles.card}>
            <View style={styles.cardHeader}>
              <Icon name={icon} size={scalePx(44)} color="#7A5C3E" />
              <Text style={styles.cardTitle}>{title}</Text>
            </View>
            <Text style={styles.cardText}>{text}</Text>
          </LinearGradient>
        ))}
      </ScrollView>
    </PageView>
  );
}

/**
 * The value is passed as children so that one column can hold plain text and the other a button.
 * As a `const` it does not exist until the module has run to this point, which is early enough
 * because the screen reads it only when rendering.
 */
const Figure = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.figure}>
    <Text style={styles.label}>{label}</Text>
    {children}
  </View>
);

/**
 * `content` centres its children, which suits the cards of fixed width; `figures` opts out with
 * `alignSelf: 'stretch'` so that its two columns share the full width.
 */
const styles = scaleStyle({
  content: { alignItems: 'center', paddingBottom: 60 },
  figures: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', paddingVertical: 48 },
  figure: { flex: 1, alignItems: 'center', gap: 12 },
  divider: { width: 1, height: 60, backgroundColor: '#DDD' },
  label: { fontSize: 26, color: '$BlackL' },
  number: { fontSize: 52, fontWeight: '700', color: '$BlackS' },
  credit: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  section: { flexDirection: 'row', alignItems: 'center', gap: 20, marginBottom: 32 },
  line: { width: 90, height: 2 },
  heading: { fontSize: 32, fontWeight: '600', color: '#7A5C3E' },
  card: { width: 686, marginBottom: 24, padding: 32, borderRadius: 20 },
  cardHeader: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  cardTitle: { fontSize: 32, fontWeight: '700', color: '#5B4228' },
  cardText: { marginTop: 16, fontSize: 26, lineHeight: 40, color: '#7A5C3E' },
});
