import { Button } from '#/components';
import { tellFollowFailure, useFollow } from '#/features/follows';
import { scaleStyle } from '#/theme';

interface FollowAuthorProps {
  id: number;
  attentionStatus?: number;
  onDone: () => void;
}

export function FollowAuthor({ id, attentionStatus, onDone }: FollowAuthorProps) {
  const { isFollowed, toggleFollow } = useFollow(id, {
    attentionStatus,
    onDone,
    onFailed: tellFollowFailure,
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
