import { View } from 'react-native';
import { cardStyles, GuideItem } from '#/components';
import { useAuthRouter } from '#/features/account';
import { useIsLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { scaleStyle } from '#/theme';

const none = { ID: undefined, HeadLineCount: '0', GetlikeCount: '0', Attentions: '0', Fans: '0' };

/** The user's numbers of works, likes, follows and fans. */
export function Counts() {
  const open = useAuthRouter();
  const isLogin = useIsLogin();
  const userInfo = useUserInfo();
  const { ID, HeadLineCount, GetlikeCount, Attentions, Fans } = isLogin ? userInfo : none;

  const tile = (content: string, count: number | string | undefined, onPress: () => void) => (
    <GuideItem content={content} count={count} style={[cardStyles.tile, styles.tile]} onPress={onPress} />
  );
  return (
    <View style={[cardStyles.card, cardStyles.tiles, isLogin && styles.belowVip]}>
      {tile('頭條', HeadLineCount, () => open('SelfMedia', { ID }))}
      {tile('獲贊', GetlikeCount, () => open('SelfMedia', { ID }))}
      {tile('關註', Attentions, () => open('MySubscription', { type: 1 }))}
      {tile('粉絲', Fans, () => open('liveAnchorFans', { type: 1 }))}
    </View>
  );
}

const styles = scaleStyle({
  // The height is fixed, so that the labels do not move when the counts have loaded.
  tile: { height: 136, justifyContent: 'flex-end', paddingBottom: 28 },
  belowVip: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
});
