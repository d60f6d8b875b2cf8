import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Avatar, Icon, LOAD_FAILED, PressView } from '#/components';
import { explainFailure, UNKNOWN_USER } from '#/features/account';
import { shareLive, useWatchLiveTask } from '#/features/liveRoom';
import { useFollow } from '#/features/marks';
import { decipherAddress } from '#/features/player';
import { RoomPage } from '#/features/roomChat';
import { useRequest } from '#/loading';
import { toPush, useParams } from '#/navigation';
import type { ActivityLiveRoom } from '#/net/contract/live';
import * as older from '#/net/endpoints/older/live';
import { expectSuccess } from '#/net/returnCodes';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { i18n } from '#/utils/i18n';

const VERIFIED = 1;

/** The row's height is reserved while the room is loading. */
const AnchorRow = ({ room }: { room: ActivityLiveRoom | undefined }) => (
  <View style={styles.row}>
    <PressView
      bounce={false}
      disabled={!room?.UserID}
      style={styles.anchor}
      onPress={() => toPush('SelfMedia', { ID: room?.UserID })}
    >
      <View>
        <Avatar src={room?.Portrait} size={scalePx(76)} />
        {room?.userLevel === VERIFIED && (
          <View accessibilityLabel="已認證" style={styles.badge}>
            <Icon name="check" size={scalePx(18)} color={themeMap.$White} />
          </View>
        )}
      </View>
      {room && (
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {room.UserName}
          </Text>
          <Text style={styles.fans}>{`${room.Fanscount ?? 0}${i18n('fans')}`}</Text>
        </View>
      )}
    </PressView>
    {room && <FollowButton userId={room.UserID} />}
  </View>
);

function FollowButton({ userId }: { userId: number }) {
  const { isFollowed, mayFollow, toggleFollow } = useFollow(userId, {
    onFailed: (_, failure) => explainFailure(failure, '操作失敗', [UNKNOWN_USER]),
  });
  if (!mayFollow) return null;
  return (
    <PressView style={[styles.follow, isFollowed && styles.followed]} onPress={toggleFollow}>
      <Text style={[styles.label, isFollowed && styles.followedLabel]}>
        {i18n(isFollowed ? 'hasAttention' : 'attention')}
      </Text>
    </PressView>
  );
}

const ShareButton = ({ room }: { room: ActivityLiveRoom | undefined }) => (
  <PressView
    accessibilityLabel="分享"
    style={styles.round}
    onPress={() => room && shareLive(`/activeLive/${room.ID}`, room.Title, room.CoverURL)}
  >
    <Icon name="share" size={scalePx(40)} color={themeMap.$BlackM} />
  </PressView>
);

const getRoom = async (ID: number) => expectSuccess(await older.getLiveByID({ ID, Aes: 1 })).LiveRoom;

export default function LiveDetailScreen() {
  // Web links pass a text.
  const ID = parseInt(String(useParams('LiveDetail').ID), 10);
  const { value: room, isLoading, reason, reload } = useRequest(() => getRoom(ID), { key: ID });
  const [hasStarted, setStarted] = useState(false);
  useWatchLiveTask(hasStarted);

  return (
    <RoomPage
      player={{
        source: decipherAddress(room?.SourceURL),
        notice: isLoading || room ? undefined : { ...LOAD_FAILED, tips: reason || LOAD_FAILED.tips, onPress: reload },
        isLoading,
        onPlayStart: () => setStarted(true),
      }}
      heading={<AnchorRow room={room} />}
      chat={{ topic: `live_${ID}`, invitation: i18n('talkToAll'), button: <ShareButton room={room} /> }}
      secondTab="info"
    >
      <ScrollView>
        <Text style={styles.info}>{room?.Content || room?.Title}</Text>
      </ScrollView>
    </RoomPage>
  );
}

const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = scaleStyle({
  info: { padding: 30, fontSize: 28, lineHeight: 44, color: '$BlackS' },
  round: { ...CENTRED, width: 76, height: 76, marginLeft: 20, borderRadius: 38, backgroundColor: '$PageBg' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  anchor: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 18, height: 120, paddingHorizontal: 30 },
  badge: {
    ...CENTRED,
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 28,
    height: 28,
    borderWidth: 1,
    borderColor: '$White',
    borderRadius: 14,
    backgroundColor: '#FFB12B',
  },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 28, fontWeight: '$Medium', color: '$BlackS' },
  fans: { fontSize: 22, color: '$BlackL' },
  follow: { ...CENTRED, minWidth: 132, height: 56, marginRight: 30, borderRadius: 28, backgroundColor: '$Primary' },
  followed: { backgroundColor: '$PageBg' },
  label: { fontSize: 26, color: '$White' },
  followedLabel: { color: '$BlackL' },
});
