import { Button, Toast } from '#/components';
import { changeFollow } from '#/features/follows';
import { useIsLogin } from '#/store/logins';
import { useAppSelector } from '#/store/store';
import { toNavigate } from '#/navigation';
import { scaleStyle } from '#/theme';

const warn = (follow: boolean) => Toast.showWarn(follow ? '關註失敗' : '取消關註失敗');

/** Reads the follow from the store only, not from the anchor's record. */
export function FollowButton({ userId }: { userId: number }) {
  const isLogin = useIsLogin();
  const isFollowed = useAppSelector(({ microReducer }) => !!microReducer.userFollows[userId]);
  const handleAttention = () =>
    isLogin ? changeFollow(userId, !isFollowed, { Kind: 1, onFailed: warn }) : toNavigate('Login');
  return (
    <Button
      title={isFollowed ? '已關註' : '關註主播'}
      style={[styles.button, isFollowed && styles.followed]}
      onPress={handleAttention}
    />
  );
}

const styles = scaleStyle({
  button: { marginTop: 20, marginHorizontal: 30 },
  followed: { backgroundColor: '#cccccc' },
});
