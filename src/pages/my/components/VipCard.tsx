import { Text } from 'react-native';
import { ImageBackground, PressView } from '#/components';
import { describeMembership, hasHadVip, useAuthRouter, useIsVip } from '#/features/account';
import { useUserInfo } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import background from '../assets/vipBackground.svg';

export function VipCard() {
  const open = useAuthRouter();
  const userInfo = useUserInfo();
  const hasLoaded = !!userInfo.ID;
  const membership = describeMembership(userInfo, useIsVip());
  const [title, detail] = hasHadVip(userInfo) ? ['續費會員', membership.detail] : ['開通VIP', '觀看更多高清視頻'];

  return (
    <PressView bounce={false} accessibilityLabel={hasLoaded ? `${title} ${detail}` : 'VIP'} onPress={() => open('vip')}>
      <ImageBackground src={background} style={styles.card}>
        {hasLoaded && (
          <>
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.detail}>{detail}</Text>
          </>
        )}
      </ImageBackground>
    </PressView>
  );
}

const styles = scaleStyle({
  card: {
    // This colour keeps the light text readable until the picture has loaded.
    backgroundColor: '#3B302C',
    minHeight: 150,
    marginHorizontal: 24,
    paddingLeft: 36,
    paddingTop: 26,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  title: { fontSize: 32, fontWeight: 'bold', color: '#FFE2A8' },
  detail: { marginTop: 8, fontSize: 24, color: 'rgba(255, 226, 168, 0.75)' },
});
