import { useState } from 'react';
import { Button, Toast } from '#/components';
import { changeFollow } from '#/features/follows';
import type { PublicUser } from '#/net/contract/account';
import { useAppSelector } from '#/store/store';
import { scaleStyle } from '#/theme';

/** Shows "followed" until the anchor's profile or the answer to a press says otherwise. */
export function FollowPill({ userId, profile }: { userId: number; profile: PublicUser | undefined }) {
  const shared = useAppSelector(({ microReducer }) => microReducer.userFollows[userId]);
  const [hasChanged, setHasChanged] = useState(false);
  const isFollowed = profile || hasChanged ? shared !== false : true;

  function onDone(follow: boolean) {
    setHasChanged(true);
    Toast.showInfo(follow ? '已添加關註' : '已取消關註');
  }

  return (
    <Button
      title={isFollowed ? '已關註' : '+ 關註'}
      style={[styles.pill, isFollowed && styles.outlined]}
      textStyle={styles.label}
      onPress={() => changeFollow(userId, !isFollowed, { Kind: 1, onDone })}
    />
  );
}

const styles = scaleStyle({
  pill: { width: 180, height: 56, marginTop: 16, paddingHorizontal: 0, borderRadius: 28 },
  outlined: { borderWidth: 1, borderColor: '$White', backgroundColor: 'transparent' },
  label: { fontSize: 26 },
});
