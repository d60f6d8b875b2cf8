import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Header, MenuOption } from '#/components';
import { Transition } from '#/platform/views/Transition';
import { moderateScale, themeMap } from '#/theme';

const FADE_TIME = 50;

export const useHeaderHeight = () => useSafeAreaInsets().top + moderateScale(44);

interface HotBarProps {
  title: string;
  /** A solid bar is white and shows the title; otherwise the bar is transparent. */
  isSolid: boolean;
  onShare: () => void;
}

export function HotBar({ title, isSolid, onShare }: HotBarProps) {
  return (
    <View style={styles.bar}>
      <Transition isThere={isSolid} away={{ opacity: 0 }} duration={FADE_TIME} style={styles.ground} />
      <Header
        isBack
        tintColor={isSolid ? undefined : themeMap.$White}
        headerObj={{
          backgroundColor: 'transparent',
          barStyle: isSolid ? 'dark-content' : 'light-content',
          containerStyle: !isSolid && styles.borderless,
          centerComponent: isSolid ? { text: title } : null,
          centerContainerStyle: styles.title,
          rightComponent: <MenuOption color={isSolid ? themeMap.$BlackS : themeMap.$White} onPress={onShare} />,
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: themeMap.$White },
  borderless: { borderBottomColor: 'transparent' },
  title: { flex: 5 },
});
