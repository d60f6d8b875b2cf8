import type { ComponentProps } from 'react';
import { Text, View } from 'react-native';
import sofa from '#/assets/pictures/sofa.svg';
import { FlatList, Image } from '#/components';
import { pushOrReturn, useStackNavigation } from '#/navigation';
import type { CommentRecord } from '#/net/contract/comments';
import { scaleStyle } from '#/theme';
import { i18n } from '#/utils/i18n';
import { CommentItem } from './CommentItem';
import type { PageComments } from './usePageComments';

interface CommentListProps extends Partial<ComponentProps<typeof FlatList<CommentRecord>>> {
  comments: PageComments;
}

/** A page that ends with a list of comments; everything above them is the list's header. */
export function CommentList({ comments: { list, thread }, ...rest }: CommentListProps) {
  const navigation = useStackNavigation();
  const { TargetType, TargetID: id, CommentID } = thread;
  const goToSelfMedia = (ID: number) => pushOrReturn('SelfMedia', { ID }, 'ID');
  const showReplies = (item: CommentRecord) => navigation.push('Reply', { TargetType, id, item });
  return (
    <FlatList
      {...list.listProps}
      keepsPlace
      onEndReachedThreshold={1}
      ListEmptyComponent={<NoComments />}
      renderItem={({ item }) =>
        // Replies have no replies of their own, nor links to their writers.
        CommentID ? (
          <CommentItem item={item} />
        ) : (
          <CommentItem item={item} goToSelfMedia={goToSelfMedia} showDetail={() => showReplies(item)} />
        )
      }
      {...rest}
    />
  );
}

interface CommentsHeadingProps {
  comments: PageComments;
  title?: string;
}

export const CommentsHeading = ({ comments, title = i18n('allComments') }: CommentsHeadingProps) =>
  comments.list.rows.length > 0 && (
    <Text accessibilityRole="header" style={styles.heading}>
      {title}
    </Text>
  );

const NoComments = () => (
  <View style={styles.empty}>
    <Image src={sofa} resizeMode="contain" style={styles.sofa} />
    <Text style={styles.invitation}>還沒有評論，快來搶沙發</Text>
  </View>
);

const styles = scaleStyle({
  heading: { paddingTop: 30, paddingHorizontal: 30, fontSize: 30, fontWeight: '$Medium', color: '$BlackS' },
  empty: { alignItems: 'center', gap: 20, paddingVertical: 200 },
  sofa: { width: 240, height: 188 },
  invitation: { fontSize: 26, color: '$BlackL' },
});
