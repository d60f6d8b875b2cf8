import { Text, View } from 'react-native';
import { Avatar, Button, ImageBackground, LoadMoreView, PressView, Toast } from '#/components';
import { useShopUserId } from '#/features/account';
import { useFollow } from '#/features/marks';
import { handleCountFormat } from '#/features/sysConfig';
import { useRequest } from '#/loading';
import { toPush } from '#/navigation';
import { postGetHeadlineUserInfo } from '#/net/endpoints/account';
import { getLiveAnchor } from '#/net/endpoints/live';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import stage from '../assets/stage.svg';

function FollowPill({ userId, attentionStatus }: { userId: number; attentionStatus: number | undefined }) {
  const { isFollowed, mayFollow, toggleFollow } = useFollow(userId, {
    attentionStatus,
    Kind: 1,
    onDone: (follow) => Toast.showInfo(follow ? '已添加關註' : '已取消關註'),
  });
  if (!mayFollow) return null;
  return (
    <Button
      title={isFollowed ? '已關註' : '+ 關註'}
      style={[styles.pill, isFollowed && styles.outlined]}
      textStyle={styles.label}
      onPress={toggleFollow}
    />
  );
}

interface AnchorHeaderProps {
  userId: number | undefined;
  isOwn: boolean;
  onProductAdded: () => void;
}

export function AnchorHeader({ userId, isOwn, onProductAdded }: AnchorHeaderProps) {
  const ownId = useShopUserId();
  const id = userId ?? ownId;
  const shopRecord = useRequest(() => getLiveAnchor({ params: { id: String(id) } }), { key: id, enabled: !!id });
  // Needs no key: the screen renders a new header for another `userId`.
  const mainRecord = useRequest(
    async () => (await postGetHeadlineUserInfo({ body: { HeadlineUserID: userId } })).UserInfo,
  );
  const failed = [shopRecord, mainRecord].filter(({ hasFailed }) => hasFailed);
  const { value: anchor } = shopRecord;
  const { value: profile } = mainRecord;
  const isPlaying = !!anchor?.isPlaying;

  return (
    <ImageBackground src={stage} blur blurType="dark" blurAmount={3} style={styles.header}>
      <View style={[styles.ring, isPlaying && styles.playingRing]}>
        <Avatar src={profile?.Portrait || anchor?.avatarUrl} size={scalePx(132)} />
        {isPlaying && (
          <View style={styles.badge}>
            <Text style={styles.badgeText}>直播中</Text>
          </View>
        )}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {anchor?.name}
      </Text>
      {failed.length ? (
        <LoadMoreView fontColor={themeMap.$White} onRetry={() => failed.forEach(({ reload }) => void reload())} />
      ) : (
        <Text style={[styles.small, styles.fans]}>
          {profile && `粉絲 ${handleCountFormat({ count: Number(profile.Fans) || 0 })} 人`}
        </Text>
      )}
      {!isOwn && userId !== undefined && (
        <View style={styles.follow}>
          {!mainRecord.isLoading && <FollowPill userId={userId} attentionStatus={profile?.AttentionStatus} />}
        </View>
      )}
      {isOwn && (
        <PressView
          bounce={false}
          style={styles.market}
          onPress={() => toPush('liveGather', { isAdd: true, callBackRefresh: onProductAdded })}
        >
          <Text style={styles.small}>前往生活超市</Text>
        </PressView>
      )}
    </ImageBackground>
  );
}

const ORANGE = '#f9861d';

const styles = scaleStyle({
  header: { alignItems: 'center', paddingVertical: 40, paddingHorizontal: 30 },
  ring: { alignItems: 'center', borderWidth: 4, borderRadius: 72, borderColor: 'transparent' },
  playingRing: { borderColor: ORANGE },
  badge: { position: 'absolute', top: 116, paddingHorizontal: 14, borderRadius: 16, backgroundColor: ORANGE },
  badgeText: { fontSize: 20, lineHeight: 32, color: '$White' },
  name: { minHeight: 48, marginTop: 20, fontSize: 34, lineHeight: 48, fontWeight: 'bold', color: '$White' },
  small: { fontSize: 24, lineHeight: 40, color: '$White' },
  fans: { minHeight: 40 },
  follow: { minHeight: 56, marginTop: 16 },
  market: {
    position: 'absolute',
    top: 80,
    right: 0,
    paddingVertical: 10,
    paddingLeft: 28,
    paddingRight: 18,
    borderTopLeftRadius: 30,
    borderBottomLeftRadius: 30,
    backgroundColor: 'rgba(248, 89, 89, 0.75)',
  },
  pill: { width: 180, height: 56, paddingHorizontal: 0, borderRadius: 28 },
  outlined: { borderWidth: 1, borderColor: '$White', backgroundColor: 'transparent' },
  label: { fontSize: 26 },
});
