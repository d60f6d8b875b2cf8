import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle, themeMap } from '#/theme';

/** The header of a live room: the back button with the anchor beside it, and `below` them whatever the room adds. */
export function RoomHeader({ children, below }: { children: ReactNode; below?: ReactNode }) {
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.corner, { top }]}>
      <View pointerEvents="box-none" style={styles.row}>
        <PressView isBack accessibilityLabel="返回" style={styles.back} onPress={() => navigation.goBack()}>
          <Icon name="back" size={scalePx(40)} color={themeMap.$White} />
        </PressView>
        {children}
      </View>
      {below}
    </View>
  );
}

export function FollowPill({ text, isGrey, onPress }: { text: string; isGrey?: boolean; onPress: () => void }) {
  return (
    <PressView style={[styles.follow, isGrey && styles.grey]} onPress={onPress}>
      <Text style={styles.followText}>{text}</Text>
    </PressView>
  );
}

const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = scaleStyle({
  corner: { position: 'absolute', left: 0, right: 0, marginTop: 16, alignItems: 'flex-start' },
  row: { maxWidth: '100%', flexDirection: 'row', gap: 20, paddingLeft: 20, paddingRight: 10 },
  back: { ...CENTRED, width: 72, height: 72, borderRadius: 36, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  follow: { ...CENTRED, minWidth: 116, height: 56, borderRadius: 28, backgroundColor: '$Primary' },
  grey: { backgroundColor: '$BlackL' },
  followText: { fontSize: 22, color: '$White' },
});
