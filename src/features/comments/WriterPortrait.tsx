import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import { Image, PressView } from '#/components';
import type { CommentRecord } from '#/net/contract/comments';
import { writerName } from './commentRules';

interface WriterPortraitProps {
  comment: CommentRecord;
  size: number;
  onPress?: (UserID: number) => void;
}

export function WriterPortrait({ comment, size, onPress }: WriterPortraitProps) {
  const { Portrait, UserID } = comment.User ?? {};
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const portrait = <Image src={Portrait || defaultAvatar} style={circle} />;
  if (!onPress || !UserID) return portrait;
  return (
    <PressView accessibilityLabel={`${writerName(comment)}的主頁`} style={circle} onPress={() => onPress(UserID)}>
      {portrait}
    </PressView>
  );
}
