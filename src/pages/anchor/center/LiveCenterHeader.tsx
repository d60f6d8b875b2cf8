import { Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar, ImageBackground, PressView } from '#/components';
import { useShopUserId } from '#/features/account';
import { useUserInfo } from '#/store/selectors';
import { toPush } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import background from '../assets/centerHeader.svg';
import { ClearHeader } from '../components/ClearHeader';

export function LiveCenterHeader() {
  const { top } = useSafeAreaInsets();
  const { ID, NickName, Portrait } = useUserInfo();
  const userId = useShopUserId() ?? ID;
  return (
    <ImageBackground src={background} style={{ height: top + scalePx(370) }}>
      <ClearHeader />
      <PressView bounce={false} style={styles.user} onPress={() => toPush('liveAnchorUserinfo', { userId })}>
        <Avatar src={Portrait} size={scalePx(120)} hasRing />
        <Text numberOfLines={1} style={styles.name}>
          {NickName}
        </Text>
      </PressView>
    </ImageBackground>
  );
}

const styles = scaleStyle({
  user: { flexDirection: 'row', alignItems: 'center', gap: 24, marginTop: 50, marginHorizontal: 40 },
  name: { maxWidth: 240, fontSize: 36, fontWeight: 'bold', color: '$White' },
});
