import { Avatar, PressView } from '#/components';
import type { CommentRecord } from '#/net/contract/comments';
import { writerName } from './commentRules';

interface WriterPortraitProps {
  comment: CommentRecord;
  size: number;
  onPress?: (UserID: number) => void;
}

export function WriterPortrait({ comment, size, onPress }: WriterPortraitProps) {
  const { Portrait, UserID } = comment.User ?? {};
  const portrait = <Avatar src={Portrait} size={size} />;
  if (!onPress || !UserID) return portrait;
  return (
    <PressView accessibilityLabel={`${writerName(comment)}的主頁`} onPress={() => onPress(UserID)}>
      {portrait}
    </PressView>
  );
}
