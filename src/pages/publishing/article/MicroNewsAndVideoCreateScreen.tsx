import { type ComponentRef, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Alert, Icon, PageView, PressView, TextInput, Toast } from '#/components';
import { useDraft, useLeavingEditor, VideoCompressStatus } from '#/features/publishing';
import { useParams, useStackNavigation } from '#/navigation';
import { KeyboardAwareScrollView, KeyboardStickyView } from '#/platform/views/keyboardViews';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { ARTICLE, needsUpload } from './articleModel';
import { MediaPanel } from './MediaPanel';
import { NewsTextInput } from './TextBlocks';
import { useArticle } from './useArticle';
import { useMediaUploads } from './useMediaUploads';

const BAR_HEIGHT = 88;

/** The article editor, with text, pictures and videos. Covers and category are chosen on the next screen. */
export default function MicroNewsAndVideoCreateScreen() {
  const navigation = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  const { isFromDraft, draftInfo, publishCallback } = useParams('MicroNewsAndVideoCreate') ?? {};
  const draft = isFromDraft && draftInfo?.category === ARTICLE ? draftInfo : undefined;
  const article = useArticle(draft);
  const page = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  const hasNewMedia = useRef(false);
  const media = useMediaUploads(article, () => (hasNewMedia.current = true));
  const { ensureCreateTime, toDraft } = useDraft(draft);
  const [isPublished, setPublished] = useState(false);

  const handleClose = useLeavingEditor({
    hasInput: article.mayBeChanged,
    isChanged: () => !isPublished && article.isChanged(),
    getDraft: () =>
      toDraft({ category: ARTICLE, mediaTitle: article.readTitle(), mediaList: article.read(), ...article.choices }),
    confirm: (leave) => {
      if (!article.blocks.some(needsUpload)) return leave();
      Alert.alert('提示', '正在上傳視頻中，確定退出?', [
        { text: '取消', style: 'cancel' },
        { text: '退出', onPress: leave },
      ]);
    },
  });

  /** Scrolls to a picture or video that was just added, once the content has grown by it. */
  function followAdded() {
    if (hasNewMedia.current) page.current?.scrollToEnd();
    hasNewMedia.current = false;
  }

  function goToPublish() {
    if (!article.hasTitle) return Toast.showInfo('請輸入標題');
    if (!media.checkUploaded()) return;
    navigation.push('MicroNewsAndVideoPublish', {
      createTime: ensureCreateTime(),
      mediaTitle: article.readTitle(),
      mediaList: article.read(),
      initChoices: article.choices,
      updateCurDraft: article.choose,
      publishCallback() {
        setPublished(true);
        publishCallback?.();
      },
    });
  }

  return (
    <PageView
      isWhite
      reachesEdge
      onBack={handleClose}
      headerObj={{
        rightComponent: {
          text: '下一步',
          style: { color: article.hasTitle ? themeMap.$Secondary : '#CACACA' },
          onPress: goToPublish,
        },
      }}
    >
      <VideoCompressStatus status={media.status} />
      <KeyboardAwareScrollView
        ref={page}
        bottomOffset={scalePx(BAR_HEIGHT + 32)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
        onContentSizeChange={followAdded}
      >
        <TextInput
          autoFocus
          multiline
          maxLength={30}
          defaultValue={article.readTitle()}
          placeholder="添加標題"
          style={styles.title}
          onChangeText={article.writeTitle}
        />
        {article.blocks.map((block, index) =>
          block.type === 'TEXT' ? (
            <NewsTextInput
              key={block.id}
              isFirst={index === 0}
              initValue={block.content}
              onUpdateNews={(text) => article.write(block.id, text)}
              onClearCallback={() => media.removeBlock(block)}
            />
          ) : (
            <MediaPanel
              key={block.id}
              block={block}
              isSending={media.sending === block.id}
              onUpdateDesc={(text) => article.write(block.id, text)}
              onRemove={() => media.removeBlock(block)}
              onNotReady={media.checkUploaded}
            />
          ),
        )}
      </KeyboardAwareScrollView>
      {/* Above an open keyboard, the bar needs no padding: the offset hides it behind the keyboard. */}
      <KeyboardStickyView offset={{ opened: bottom }} style={[styles.bar, { paddingBottom: bottom }]}>
        <PressView accessibilityLabel="添加圖片" hideKeyboard={false} style={styles.tool} onPress={media.addPhoto}>
          <Icon name="image" size={scalePx(48)} />
        </PressView>
        <PressView accessibilityLabel="添加視頻" hideKeyboard={false} style={styles.tool} onPress={media.addVideo}>
          <Icon name="short-video" size={scalePx(48)} />
        </PressView>
      </KeyboardStickyView>
    </PageView>
  );
}

const styles = scaleStyle({
  form: { paddingHorizontal: 30, paddingBottom: BAR_HEIGHT + 52 },
  title: {
    minHeight: 100,
    marginBottom: 20,
    paddingVertical: 24,
    borderBottomWidth: 1,
    borderBottomColor: '$Divider',
    fontSize: 38,
    lineHeight: 54,
    fontWeight: '600',
  },
  bar: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: '$Divider', backgroundColor: '$White' },
  tool: { width: 100, height: BAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
