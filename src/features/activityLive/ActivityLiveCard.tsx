import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Avatar, Image, PressView } from '#/components';
import { isForVip } from '#/features/account';
import { useFollow } from '#/features/marks';
import { toPush } from '#/navigation';
import type { ActivityLiveRoom } from '#/net/contract/live';
import { scalePx, scaleStyle } from '#/theme';
import { i18n } from '#/utils/i18n';
import { openActivityRoom } from './openActivityRoom';

interface CardProps {
  item: ActivityLiveRoom;
}

/** A card for a live room in a two-column list, with the follow button at its right end. */
export const ActivityLiveCard = ({ item }: CardProps) => (
  <RoomCard item={item} rowStyle={styles.linedRow}>
    <FollowText userId={item.UserID} />
  </RoomCard>
);

/** A card with a border, and the follow button right after the name. */
export const ActivityLiveListCard = ({ item }: CardProps) => (
  <RoomCard item={item} style={styles.frame}>
    <FollowText userId={item.UserID} hasDivider />
  </RoomCard>
);

interface RoomCardProps extends CardProps {
  style?: ViewStyle;
  rowStyle?: ViewStyle;
  /** Content after the streamer's name. */
  children: ReactNode;
}

function RoomCard({ item, style, rowStyle, children }: RoomCardProps) {
  const { Title, CoverURL, UserID, UserName, Portrait } = item;
  return (
    // Not a `PressCard`, whose button is the shown title: this one shows none.
    <View role="group" aria-label={Title} style={[styles.card, style]}>
      <PressView
        bounce={false}
        accessibilityLabel={`${Title} ${isForVip(item) ? 'VIP ' : ''}${i18n('living')}`}
        style={styles.whole}
        onPress={() => openActivityRoom(item)}
      >
        <Image src={CoverURL} resizeMode="stretch" style={styles.cover} />
        <View style={styles.chip}>
          {isForVip(item) && <Text style={[styles.chipText, styles.vip]}>VIP</Text>}
          <Text style={styles.chipText}>{i18n('living')}</Text>
        </View>
      </PressView>
      {/* Lies on the button's lower part, so that a press beside the name opens the room as well. */}
      <View pointerEvents="box-none" style={[styles.row, rowStyle]}>
        <PressView bounce={false} style={styles.anchor} onPress={() => UserID && toPush('SelfMedia', { ID: UserID })}>
          <Avatar src={Portrait} size={scalePx(44)} />
          <Text numberOfLines={1} style={styles.name}>
            {UserName}
          </Text>
        </PressView>
        {children}
      </View>
    </View>
  );
}

/** A button that follows the user; it cannot unfollow. */
function FollowText({ userId, hasDivider = false }: { userId: number; hasDivider?: boolean }) {
  const { isFollowed, mayFollow, toggleFollow } = useFollow(userId);
  if (!mayFollow) return null;
  return (
    <>
      {hasDivider && <View style={styles.divider} />}
      <PressView disabled={isFollowed} hitSlop={10} onPress={toggleFollow}>
        <Text style={[styles.follow, isFollowed && styles.followed]}>{isFollowed ? i18n('hasAttention') : '關註'}</Text>
      </PressView>
    </>
  );
}

const ROW_HEIGHT = 76;

const styles = scaleStyle({
  card: { width: 354, marginLeft: 14, marginTop: 14, overflow: 'hidden', borderRadius: 8, backgroundColor: '$White' },
  frame: { borderWidth: StyleSheet.hairlineWidth, borderColor: '$Divider' },
  whole: { paddingBottom: ROW_HEIGHT },
  cover: { width: '100%', height: 210 },
  chip: { position: 'absolute', top: 12, left: 12, flexDirection: 'row', overflow: 'hidden', borderRadius: 6 },
  chipText: { paddingHorizontal: 10, fontSize: 20, lineHeight: 34, color: '$White', backgroundColor: '$Primary' },
  vip: { color: '#A64F15', backgroundColor: '#F4D298' },
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 14,
  },
  linedRow: { justifyContent: 'space-between', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '$Divider' },
  anchor: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flexShrink: 1, fontSize: 24, color: '$BlackS' },
  divider: { width: 1, height: 22, backgroundColor: '$BlackXL' },
  follow: { fontSize: 24, color: '$Primary' },
  followed: { color: '$BlackL' },
});
