import { useState } from 'react';
import { Text } from 'react-native';
import { PageView } from '#/components';
import { CommentItem, CommentList, TvCommentContainer, useCommentChanges, usePageComments } from '#/features/comments';
import { useParams } from '#/navigation';
import { scaleStyle, themeMap } from '#/theme';
import { i18n } from '#/utils/i18n';

export default function ReplyScreen() {
  const { TargetType, id, item } = useParams('Reply');
  const [root, setRoot] = useState(item);
  const replies = usePageComments({ TargetType, TargetID: id, CommentID: root.ID });
  useCommentChanges((ID, change) => ID === root.ID && setRoot(change));

  return (
    <PageView isWhite reachesEdge>
      <CommentList
        comments={replies}
        ListHeaderComponent={
          <>
            <CommentItem isLouZhu item={root} />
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
