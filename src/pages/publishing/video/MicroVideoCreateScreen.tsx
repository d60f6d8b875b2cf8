import { useState } from 'react';
import { PageView, TextInput, Toast } from '#/components';
import {
  deleteVideoFiles,
  getCreateParams,
  PublishOptions,
  saveCreateDraft,
  useDraft,
  useLeavingEditor,
  VideoCompressStatus,
} from '#/features/publishing';
import { useParams, useStackNavigation } from '#/navigation';
import { useKeyboardShown } from '#/platform/device/keyboard';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { useUserInfo } from '#/store/selectors';
import { updateMicroVideoPublishStatus } from '#/store/slices/publisherReducer';
import { scalePx, scaleStyle } from '#/theme';
import { newsTabFlags } from '#/utils/app/newsTabFlags';
import { EditorFoot } from '../editor/EditorFoot';
import { publishItem, tellPublished } from '../editor/publishItem';
import { useOptions } from '../editor/useOptions';
import { CoverPanel } from './CoverPanel';
import { useVideoUploads } from './useVideoUploads';

const VIDEO = 3;
const SHORTEST_TITLE = 5;

/** The screen for publishing a short video, which is uploaded while the user types its title. */
export default function MicroVideoCreateScreen() {
  const navigation = useStackNavigation();
  const { videoInfo, isFromDraft, draftInfo, publishCallback, callback } = useParams('MicroVideoCreate') ?? {};
  const draft = isFromDraft && draftInfo?.category === VIDEO ? draftInfo : undefined;
  const userID = useUserInfo().ID ?? 0;
  const isTyping = useKeyboardShown();
  const [videoTitle, setTitle] = useState(draft?.videoTitle ?? '');
  const [videoDesc, setDesc] = useState(draft?.videoDesc ?? '');
  const settings = useOptions(draft);
  const { options, scope } = settings;
  const { toDraft } = useDraft(draft);
  const { status, video, previewVideoURL, cover, hasBegun, isUploaded, sendMissing, sendCover } = useVideoUploads(
    draft?.videoInfo ?? videoInfo,
    draft?.previewImgInfo,
  );

  const [isPublished, setPublished] = useState(false);
  const isChanged = draft
    ? JSON.stringify([videoTitle, videoDesc, video, cover]) !==
      JSON.stringify([draft.videoTitle, draft.videoDesc, draft.videoInfo, draft.previewImgInfo])
    : videoTitle !== '' || videoDesc !== '' || !!video;
  const isTitleLongEnough = videoTitle.length >= SHORTEST_TITLE;

  const getDraft = () =>
    toDraft({ category: VIDEO, videoInfo: video, previewImgInfo: cover, videoTitle, videoDesc, options, scope });
  const clearMedia = () => video && deleteVideoFiles(userID, [video]);
  const handleClose = useLeavingEditor({ hasInput: isChanged && !isPublished, getDraft, onDrop: clearMedia });

  async function publish() {
    const item = {
      CategoryID: 4,
      CategoryName: '微視頻',
      CategoryKind: 2,
      ItemType: 2 as const,
      Title: videoTitle,
      Content: video?.remoteVideoURL,
      CoverURL: cover?.remoteVideoPreviewURL,
      Description: videoDesc,
      ...getCreateParams(options),
    };
    const nft = { type: 'video' as const, data: (created: { Content?: string }) => created.Content };
    const done = await publishItem({ item, nft, updateStatus: updateMicroVideoPublishStatus, draft: getDraft() });
    if (!done) return;
    setPublished(true);
    callback?.();
    clearMedia();
    publishCallback?.();
    newsTabFlags.CreateNewsVideo = true;
    tellPublished({ ...done, message: '發布微視頻成功', goBack: navigation.goBack });
  }
  function handlePublish() {
    if (!isTitleLongEnough) return Toast.showInfo(`標題不足${SHORTEST_TITLE}個字`);
    if (isUploaded) return publish();
    // The app calls all that comes before the video's own upload compression.
    Toast.showInfo(hasBegun ? '請等待視頻上傳完成' : '請等待視頻壓縮完成');
    sendMissing();
  }

  return (
    <PageView isWhite reachesEdge onBack={handleClose}>
      <VideoCompressStatus status={status} style={styles.status} />
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        {cover && (
          <CoverPanel cover={cover} isFromDraft={!!draft} previewVideoURL={previewVideoURL} sendCover={sendCover} />
        )}
        <TextInput value={videoTitle} placeholder="添加標題" style={styles.title} onChangeText={setTitle} />
        <TextInput
          multiline
          value={videoDesc}
          placeholder="簡介(選填)"
          style={styles.description}
          onChangeText={setDesc}
        />
        <PublishOptions {...settings} />
      </KeyboardAwareScrollView>
      {!isTyping && (
        <EditorFoot
          isReady={isTitleLongEnough}
          onSave={() => saveCreateDraft(userID, getDraft())}
          onPublish={handlePublish}
        />
      )}
    </PageView>
  );
}

const styles = scaleStyle({
  // The negative margin equals the bar's height, so that it covers the form instead of pushing it down.
  status: { marginBottom: -scalePx(60), zIndex: 1 },
  form: { paddingHorizontal: 30, paddingBottom: 40 },
  title: { height: 100, borderBottomWidth: 1, borderBottomColor: '$Divider', fontSize: 34, fontWeight: '500' },
  description: { minHeight: 200, paddingTop: 24, fontSize: 28, lineHeight: 42, textAlignVertical: 'top' },
});
