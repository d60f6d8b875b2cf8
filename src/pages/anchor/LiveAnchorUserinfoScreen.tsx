import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, Image, LinearGradient, LoadMoreView, StateLoad, StatusView, Toast } from '#/components';
import { useFollow } from '#/features/marks';
import { useParams } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { numberOf } from '#/utils/text/json';
import female from './assets/female.svg';
import male from './assets/male.svg';
import { ProfileCover } from './profile/ProfileCover';
import { useAnchorProfile } from './profile/useAnchorProfile';

const GREY = '#b3b3b3';

function AnchorId({ id }: { id: number | undefined }) {
  const handleCopyId = () => id && copyWithToast(String(id), '復制成功');
  return (
    <View style={styles.row}>
      <Text style={styles.id}>主播ID: {id}</Text>
      <Button
        type="Outline"
        title="復制"
        hitSlop={12}
        style={styles.copy}
        textStyle={styles.idLabel}
        onPress={handleCopyId}
      />
    </View>
  );
}

const FEMALE = { icon: female, label: '女', colors: ['#FF9AA7', '#F43A78'] } as const;
const MALE = { icon: male, label: '男', colors: ['#9ACCFF', '#3A6FF4'] } as const;

function GenderBadge({ sex, age }: { sex: number; age: number }) {
  const { icon, label, colors } = sex === 2 ? FEMALE : MALE;
  return (
    <LinearGradient colors={colors} style={styles.badge}>
      <Image src={icon} accessibilityLabel={label} style={styles.icon} />
      <Text style={styles.age}>{age}</Text>
    </LinearGradient>
  );
}

const warn = (follow: boolean) => Toast.showWarn(follow ? '關註失敗' : '取消關註失敗');

function FollowButton({ userId }: { userId: number }) {
  const { isFollowed, mayFollow, toggleFollow } = useFollow(userId, { Kind: 1, onFailed: warn });
  if (!mayFollow) return null;
  return (
    <Button
      title={isFollowed ? '已關註' : '關註主播'}
      style={[styles.button, isFollowed && styles.followed]}
      onPress={toggleFollow}
    />
  );
}

export default function LiveAnchorUserinfoScreen() {
  const params = useParams('liveAnchorUserinfo');
  // Web pages pass all params as strings.
  const userId = numberOf(params?.userId);
  const { bottom } = useSafeAreaInsets();
  const { hasArrived, isOwn, anchorId, name, age, user, retry } = useAnchorProfile(params?.id, userId);
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <ProfileCover name={name} user={user} />
      <ScrollView showsVerticalScrollIndicator={false} style={styles.body} contentContainerStyle={styles.content}>
        {hasArrived ? (
          <>
            {user && user.Sex > 0 && age !== undefined && <GenderBadge sex={user.Sex} age={age} />}
            <Text accessibilityRole="header" style={styles.title}>
              個人信息
            </Text>
            <AnchorId id={anchorId} />
            <Text style={styles.label}>個人簡介:</Text>
            {retry && <LoadMoreView onRetry={retry} />}
            {user && <Text style={styles.detail}>{user.Detail || '這個人很懶，什麼都沒有留下'}</Text>}
            {/* Users can be followed even if their profile failed to load. */}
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
  button: { marginTop: 20, marginHorizontal: 30 },
  followed: { backgroundColor: '#cccccc' },
  badge: {
    height: 40,
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 14,
    borderRadius: 20,
  },
  icon: { width: 30, height: 30 },
  age: { fontSize: 24, fontWeight: '$Medium', color: '$White' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  id: { fontSize: 28, color: '$BlackS' },
  copy: {
    width: 82,
    height: 40,
    paddingHorizontal: 0,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 18,
    borderColor: GREY,
  },
  idLabel: { fontSize: 20, color: GREY },
});
