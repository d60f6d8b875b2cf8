import { Text } from 'react-native';
import { PageView } from '#/components';
import { CommentItem, CommentList, TvCommentContainer, usePageComments } from '#/features/comments';
import { useParams } from '#/navigation';
import { scaleStyle, themeMap } from '#/theme';
import { i18n } from '#/utils/i18n';

export default function ReplyScreen() {
  const { TargetType, id: TargetID, item } = useParams('Reply');
  const replies = usePageComments({ TargetType, TargetID, CommentID: item.ID });

  return (
    <PageView isWhite reachesEdge>
      <CommentList
        comments={replies}
        ListHeaderComponent={
          <>
            <CommentItem isLouZhu item={item} />
            <Text style={styles.count}>
              {i18n('reply')} {replies.list.total}
            </Text>
          </>
        }
      />
      <TvCommentContainer color={themeMap.$BlackM} onPublish={replies.publish} />
    </PageView>
  );
}

const styles = scaleStyle({
  count: {
    // The border covers the comment's own, which is shorter.
    marginTop: -1,
    paddingTop: 40,
    paddingLeft: 30,
    borderTopWidth: 1,
    borderTopColor: '#EDEDED',
    fontSize: 30,
    fontWeight: 'bold',
    color: '$BlackS',
  },
});
