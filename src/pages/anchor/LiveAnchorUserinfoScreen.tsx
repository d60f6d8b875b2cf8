import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadMoreView, StateLoad, StatusView } from '#/components';
import { useParams } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import { AnchorId } from './profile/AnchorId';
import { FollowButton } from './profile/FollowButton';
import { GenderBadge } from './profile/GenderBadge';
import { ProfileCover } from './profile/ProfileCover';
import { useAnchorProfile } from './profile/useAnchorProfile';

export default function LiveAnchorUserinfoScreen() {
  const { id, userId } = useParams('liveAnchorUserinfo') ?? {};
  const { bottom } = useSafeAreaInsets();
  const { hasArrived, isOwn, anchorId, name, age, user, retry } = useAnchorProfile(id, userId);
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <ProfileCover name={name} user={user} />
      <ScrollView showsVerticalScrollIndicator={false} style={styles.body} contentContainerStyle={styles.content}>
        {hasArrived ? (
          <>
            {!!user?.Sex && user.Sex > 0 && age !== undefined && <GenderBadge sex={user.Sex} age={age} />}
            <Text accessibilityRole="header" style={styles.title}>
              個人信息
            </Text>
            <AnchorId id={anchorId} />
            <Text style={styles.label}>個人簡介:</Text>
            {retry && <LoadMoreView onRetry={retry} />}
            {user && <Text style={styles.detail}>{user.Detail || '這個人很懶，什麼都沒有留下'}</Text>}
            {(user || retry) && !isOwn && !!userId && <FollowButton userId={userId} />}
          </>
        ) : (
          <StatusView status={StateLoad} style={styles.loading} />
        )}
      </ScrollView>
    </View>
  );
}

const styles = scaleStyle({
  page: { flex: 1, backgroundColor: '$White' },
  body: { marginTop: -scalePx(20), borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: '$White' },
  content: { gap: 20, paddingHorizontal: 20, paddingVertical: 30 },
  loading: { minHeight: 500 },
  title: { fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
  label: { fontSize: 28, color: '$BlackS' },
  detail: {
    padding: 20,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#DFDFDF',
    fontSize: 26,
    lineHeight: 40,
    color: '$BlackL',
  },
});
