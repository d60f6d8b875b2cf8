import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { scaleStyle, themeMap } from '#/theme';

/** A back button for pages without a title bar; it stays in place while the page scrolls. */
export function FloatingBack() {
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <PressView isBack accessibilityLabel="返回" hitSlop={10} style={[styles.back, { top }]} onPress={navigation.goBack}>
      <Icon name="back" size={22} color={themeMap.$White} />
    </PressView>
  );
}

const styles = scaleStyle({
  back: {
    position: 'absolute',
    left: 20,
    width: 72,
    height: 72,
    marginTop: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
});
