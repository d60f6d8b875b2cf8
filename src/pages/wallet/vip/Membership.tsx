import { StyleSheet, Text, View } from 'react-native';
import badge from '#/assets/pictures/vip.svg';
import { Avatar, Image, ImageBackground } from '#/components';
import { describeMembership, useIsVip } from '#/features/account';
import { useUserInfo } from '#/store/selectors';
import { scalePx, scaleStyle } from '#/theme';
import card from './assets/card.svg';

export function Membership() {
  const userInfo = useUserInfo();
  const isVip = useIsVip();
  const { status, detail } = describeMembership(userInfo, isVip);
  return (
    <ImageBackground src={card} style={styles.card}>
      <Avatar src={userInfo.Portrait} size={scalePx(116)} style={styles.avatar} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {userInfo.NickName}
        </Text>
        <View style={styles.status}>
          {isVip && <Image src={badge} style={styles.badge} />}
          <Text style={styles.statusText}>{status}</Text>
        </View>
        {detail !== '' && <Text style={styles.detail}>{detail}</Text>}
      </View>
    </ImageBackground>
  );
}

const styles = scaleStyle({
  card: { height: 260, flexDirection: 'row', alignItems: 'center', gap: 28, padding: 36, borderRadius: 24 },
  avatar: { borderWidth: StyleSheet.hairlineWidth * 2, borderColor: '#FFE2A8' },
  words: { flex: 1, gap: 12 },
  name: { fontSize: 36, fontWeight: 'bold', color: '#FFE9C4' },
  status: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: { width: 66, height: 30 },
  statusText: { fontSize: 28, color: '#FFE2A8' },
  detail: { fontSize: 24, color: 'rgba(255, 226, 168, 0.75)' },
});
