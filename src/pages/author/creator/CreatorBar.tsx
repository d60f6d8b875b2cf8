import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView } from '#/components';
import { CAMERA, PHOTO_SOURCES } from '#/features/upload';
import { useStackNavigation } from '#/navigation';
import { Transition } from '#/platform/views/Transition';
import { moderateScale, themeMap } from '#/theme';
import { BackgroundUpload } from '../components/BackgroundUpload';
import type { CreatorAccount } from '../getAccount';
import { Backdrop } from './Backdrop';
import { getSelfMediaTitle } from './facts';
import { BAR_HEIGHT, OVERLAP, PROFILE_HEIGHT } from './sizes';

const SOURCES = PHOTO_SOURCES.map((source) => ({
  ...source,
  icon: { name: source.value === CAMERA ? 'camera' : 'image' } as const,
}));

interface CreatorBarProps {
  account: CreatorAccount;
  isMe: boolean;
  /** True once the name in the profile has scrolled out of sight. */
  showsName: boolean;
  onBackgroundChanged: (background: string) => void;
}

/** The title bar of a creator's page. It stays in place and shows the top of the profile's background picture. */
export function CreatorBar({ account, isMe, showsName, onBackgroundChanged }: CreatorBarProps) {
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();

  return (
    <View style={[styles.bar, { height: top + BAR_HEIGHT, paddingTop: top }]}>
      <Backdrop src={account.Background} wholeHeight={top + BAR_HEIGHT + PROFILE_HEIGHT} />
      <Transition isThere={showsName} away={{ opacity: 0 }} duration={150} style={[styles.name, { paddingTop: top }]}>
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {getSelfMediaTitle(account)}
        </Text>
      </Transition>
      <PressView isBack accessibilityLabel="返回" style={styles.back} onPress={navigation.goBack}>
        <Icon name="back" size={moderateScale(22)} color={themeMap.$White} />
      </PressView>
      {isMe && (
        // The upload button is hidden, not unmounted, so that a running upload continues.
        <View style={showsName && styles.away}>
          <BackgroundUpload pickList={SOURCES} onBackgroundChanged={onBackgroundChanged} />
        </View>
      )}
    </View>
  );
}

const BACK_SIZE = moderateScale(40);

const styles = StyleSheet.create({
  bar: {
    marginBottom: -OVERLAP,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: moderateScale(12),
  },
  name: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: moderateScale(60),
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  title: { fontSize: moderateScale(16), color: themeMap.$White },
  back: {
    width: BACK_SIZE,
    height: BACK_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BACK_SIZE / 2,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  away: { display: 'none' },
});
