import { Button, Toast } from '#/components';
import { useFollow } from '#/features/marks';
import { scaleStyle } from '#/theme';

const warn = (follow: boolean) => Toast.showWarn(follow ? '關註失敗' : '取消關註失敗');

export function FollowButton({ userId }: { userId: number }) {
  const { isFollowed, toggleFollow } = useFollow(userId, { Kind: 1, onFailed: warn });
  return (
    <Button
      title={isFollowed ? '已關註' : '關註主播'}
      style={[styles.button, isFollowed && styles.followed]}
      onPress={toggleFollow}
    />
  );
}

const styles = scaleStyle({
  button: { marginTop: 20, marginHorizontal: 30 },
  followed: { backgroundColor: '#cccccc' },
});
