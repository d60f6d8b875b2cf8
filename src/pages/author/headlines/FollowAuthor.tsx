import { Button } from '#/components';
import { useFollow } from '#/features/marks';
import { scaleStyle } from '#/theme';

interface FollowAuthorProps {
  id: number;
  attentionStatus?: number;
}

export function FollowAuthor({ id, attentionStatus }: FollowAuthorProps) {
  const { isFollowed, toggleFollow } = useFollow(id, {
    attentionStatus,
  });
  return (
    <Button
      title={isFollowed ? '已關註' : '+ 關註'}
      style={[styles.button, isFollowed && styles.followed]}
      onPress={toggleFollow}
    />
  );
}

const styles = scaleStyle({
  button: { height: 60, minWidth: 150, borderRadius: 30 },
  followed: { backgroundColor: '$BlackL' },
});
