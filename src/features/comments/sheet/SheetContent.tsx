import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Empty, FlatList, type ListHandle } from '#/components';
import { handleCountFormat } from '#/features/sysConfig';
import type { InfinityList } from '#/loading';
import type { CommentRecord, NewComment } from '#/net/contract/comments';
import { moderateScale, themeMap, verticalScale } from '#/theme';
import type { CommentContainerHandle } from '../CommentContainer';
import { writerName } from '../commentRules';
import { TvCommentContainer } from '../TvCommentContainer';
import { CommentSecond } from './CommentSecond';
import { type CommentSheet, SheetRow } from './SheetRow';

interface SheetContentProps {
  sheet: CommentSheet;
  list: InfinityList<CommentRecord>;
  /** Number of comments in the header; without it the header is hidden. */
  total?: number;
  onPublish: (comment: NewComment) => Promise<boolean>;
  onWriting?: (isWriting: boolean) => void;
}

/** Number of rows rendered first, as the panel cannot start to open before they are ready. */
const ROWS_IN_SIGHT = 6;

/** The comment or reply that the user is answering. */
interface Answered {
  comment: CommentRecord;
  reply?: CommentRecord;
}

export function SheetContent({ sheet, list, total, onPublish, onWriting }: SheetContentProps) {
  const listView = useRef<ListHandle>(null);
  const input = useRef<CommentContainerHandle>(null);
  const [answered, setAnswered] = useState<Answered>();

  function answer(comment: CommentRecord, reply?: CommentRecord) {
    setAnswered({ comment, reply });
    input.current?.showContentInput();
  }

  async function publish(Content: string) {
    const answeredIDs = { CommentID: answered?.comment.ID, ReplyUserID: answered?.reply?.User?.UserID };
    const isPublished = await onPublish({ Content, ...sheet.target, ...answeredIDs });
    if (isPublished && !answered) listView.current?.scrollToOffset({ offset: 0 });
    return isPublished;
  }

  return (
    <View style={styles.sheet}>
      {total !== undefined && <Text style={styles.total}>{handleCountFormat({ count: total })}條評論</Text>}
      <FlatList
        {...list.listProps}
        ref={listView}
        initialNumToRender={ROWS_IN_SIGHT}
        onEndReachedThreshold={0.5}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<Empty imageStyle={styles.emptyPicture} />}
        renderItem={({ item }) => (
          <SheetRow comment={item} sheet={sheet} onReply={() => answer(item)}>
            {item.CommentCount > 0 && (
              <CommentSecond parent={item} sheet={sheet} onReply={(reply) => answer(item, reply)} />
            )}
          </SheetRow>
        )}
      />
      <TvCommentContainer
        ref={input}
        multiline
        placeholder={answered && `回复 ${writerName(answered.reply ?? answered.comment)}`}
        publishLabel="評論"
        emptyNotice="妳沒有發布評論"
        color="#9E9E9E"
        style={styles.writeBox}
        onPublish={publish}
        onWriting={(isWriting) => {
          if (!isWriting) setAnswered(undefined);
          onWriting?.(isWriting);
        }}
      />
    </View>
  );
}

const WRITE_BOX_HEIGHT = verticalScale(35);

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: themeMap.$White },
  total: {
    paddingTop: moderateScale(22),
    paddingBottom: moderateScale(10),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
    fontSize: moderateScale(13),
    fontWeight: '500',
    textAlign: 'center',
    color: themeMap.$BlackS,
  },
  writeBox: { height: WRITE_BOX_HEIGHT, borderRadius: WRITE_BOX_HEIGHT / 2, backgroundColor: '#F1F1F1' },
  emptyPicture: { width: moderateScale(60), height: moderateScale(60), marginTop: 0 },
});
