/*
 * Shows the user's credit score in a dark header and the rules behind it further down the same
 * page. The header replaces the standard one, so it has its own back button and a link to the
 * score's history. Pressing its banner scrolls to the rules: their position is stored when they
 * are laid out and read on the press.
 */
import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, LinearGradient, PageView, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { useUserInfo } from '#/store/selectors';
import { scaleStyle, themeMap, windowWidth } from '#/theme';
import { CreditRules } from './credit/CreditRules';

const DARK = '#38384A';
const BANNER_TEXT = '信用分決定權益能否正常使用，微微行為將被扣分，點擊查看詳細規則 >';
/**
 * Worked out once, when the module loads, and used outside `scaleStyle`. A window 375 wide gives a
 * banner 311 wide and at least 311 * 112 / 688, about 50.6, high.
 */
const BANNER_WIDTH = windowWidth - 64;
/** The banner keeps the proportions of its design, but grows with a large font. */
const BANNER_SIZE = { width: BANNER_WIDTH, minHeight: (BANNER_WIDTH * 112) / 688 };

/**
 * The scroll view belongs to the screen, so the header only reports the press on the banner
 * through `onShowRules`.
 */
function CreditScoreHeader({ onShowRules }: { onShowRules: () => void }) {
  // With the standard header hidden, nothing else keeps the content clear of the status bar; a
  // strip of this height does.
  const { top } = useSafeAreaInsets();
  const navigation = useStackNavigation();
  const { Credit } = useUserInfo();
  // The strip has the gradient's first colour, so the two read as one surface. `useTitleFocus()`
  // is called inside the JSX but is still a hook: the title must not become conditional. The boxes
  // on both sides of the title have equal flex, which keeps it centred although their contents
  // differ.
  return (
    <View>
      <View style={{ height: top, backgroundColor: DARK }} />
      <LinearGradient colors={[DARK, '#5C5670']} end={{ x: 1, y: 1 }} style={styles.header}>
        <View style={styles.bar}>
          <PressView isBack accessibilityLabel="返回" style={styles.side} onPress={navigation.goBack}>
            <Icon name="back" size={24} color={themeMap.$White} />
          </PressView>
          <Text ref={useTitleFocus()} accessibilityRole="header" style={styles.title}>
            信用分
          </Text>
          <PressView style={[styles.side, styles.end]} onPress={() => navigation.push('creditRecord')}>
            <Text style={styles.records}>記錄</Text>
          </PressView>
        </View>
        <View style={styles.ring}>
          <Text style={styles.score}>{Credit}</Text>
        </View>
        <PressView accessibilityRole="link" bounce={false} onPress={onShowRules}>
          <LinearGradient colors={['#F6E3C5', '#E3BF8E']} style={[styles.banner, BANNER_SIZE]}>
            <Text numberOfLines={2} style={styles.bannerText}>
              {BANNER_TEXT}
            </Text>
          </LinearGradient>
        </PressView>
      </LinearGradient>
    </View>
  );
}

export default function CreditScoreScreen() {
  const page = useRef<ScrollView>(null);
  // Stays 0 until the first layout; a press before that would scroll to the top.
  const [rulesTop, setRulesTop] = useState(0);
  // `layout.y` is measured from the parent, so it equals the scroll offset only while the rules
  // are a direct child of the scroll content. Under a header 640 high it is 640. A wrapper around
  // the rules would make it 0. The light status bar text is needed on the dark header.
  return (
    <PageView isWhite headerHide headerObj={{ barStyle: 'light-content' }}>
      <ScrollView ref={page}>
        <CreditScoreHeader onShowRules={() => page.current?.scrollTo({ y: rulesTop, animated: true })} />
        <CreditRules onLayout={({ nativeEvent }) => setRulesTop(nativeEvent.layout.y)} />
      </ScrollView>
    </PageView>
  );
}

/**
 * The ring is a circle because its radius of 130 is half its side of 260.
 */
const styles = scaleStyle({
  header: { height: 600, alignItems: 'center', justifyContent: 'space-between', paddingBottom: 32 },
  bar: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', height: 88, paddingHorizontal: 24 },
  side: { flex: 1, height: 88, justifyContent: 'center' },
  end: { alignItems: 'flex-end' },
  title: { fontSize: 34, fontWeight: '700', color: '$White' },
  records: { fontSize: 28, color: '$White' },
  ring: {
    width: 260,
    height: 260,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 12,
    borderColor: '#E3BF8E',
    borderRadius: 130,
  },
  score: { fontSize: 96, fontWeight: '700', color: '$White' },
  banner: { justifyContent: 'center', paddingHorizontal: 28, borderRadius: 16 },
  bannerText: { fontSize: 24, lineHeight: 36, color: '#5B4228' },
});
