import { Text, View } from 'react-native';
import { Avatar, Image, PressView, Toast } from '#/components';
import { isOwnRoom } from '#/features/liveRoom';
import { FOLLOWED, NOT_FOLLOWED, useFollow } from '#/features/marks';
import { attempt } from '#/net/attempt';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { putLiveFollow } from '#/net/endpoints/live';
import { mark } from '#/store/slices/marksReducer';
import { store, useAppSelector } from '#/store/store';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import { FollowPill } from '../room/RoomHeader';

export function NoticeCover({ room }: { room: LivePlayerRoom }) {
  const { userId, userName, avatarUrl, imageUrl } = room;
  const navigation = useStackNavigation();
  const isOwn = useAppSelector((state) => isOwnRoom(state, room));
  const { isFollowed } = useFollow(userId, { attentionStatus: room.isFollow ? FOLLOWED : NOT_FOLLOWED });

  async function handleFollow() {
    const request = () => putLiveFollow({ body: { operation: 1, followId: userId }, showError: false });
    if (!(await attempt(request, '關註失敗，請稍後再試'))) return;
    Toast.showSuccess('關註成功');
    store.dispatch(mark({ userFollows: { [userId]: true } }));
  }

  return (
    <View>
      <Image src={imageUrl} style={styles.cover} />
      <View style={styles.pill}>
        <PressView bounce={false} style={styles.anchor} onPress={() => navigation.push('liveAnchorInfo', { userId })}>
          <Avatar hasRing src={avatarUrl} size={scalePx(56)} />
          <Text numberOfLines={1} style={styles.name}>
            {userName}
          </Text>
        </PressView>
        {!isOwn && !isFollowed && <FollowPill text="關註" onPress={handleFollow} />}
      </View>
    </View>
  );
}

const styles = scaleStyle({
  cover: { width: 750, height: 750 },
  pill: {
    position: 'absolute',
    top: 24,
    left: 24,
    flexDirection: 'row',
    padding: 8,
    borderRadius: 36,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  anchor: { flexDirection: 'row', alignItems: 'center' },
  name: { maxWidth: 360, marginHorizontal: 15, fontSize: 28, color: '$White' },
});
