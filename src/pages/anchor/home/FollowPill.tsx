import { Button, Toast } from '#/components';
import { useFollow } from '#/features/marks';
import { scaleStyle } from '#/theme';

interface FollowPillProps {
  userId: number;
  /** The follow status from the profile; undefined if that has failed to load. */
  attentionStatus: number | undefined;
}

export function FollowPill({ userId, attentionStatus }: FollowPillProps) {
  const { isFollowed, toggleFollow } = useFollow(userId, {
    attentionStatus,
    Kind: 1,
    onDone: (follow) => Toast.showInfo(follow ? '已添加關註' : '已取消關註'),
  });
  return (
    <Button
      title={isFollowed ? '已關註' : '+ 關註'}
      style={[styles.pill, isFollowed && styles.outlined]}
      textStyle={styles.label}
      onPress={toggleFollow}
    />
  );
}

const styles = scaleStyle({
  pill: { width: 180, height: 56, paddingHorizontal: 0, borderRadius: 28 },
  outlined: { borderWidth: 1, borderColor: '$White', backgroundColor: 'transparent' },
  label: { fontSize: 26 },
});
