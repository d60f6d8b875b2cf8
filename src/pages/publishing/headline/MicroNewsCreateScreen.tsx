import { useState } from 'react';
import { Button, PageView, statusOf, TextInput, Toast } from '#/components';
import { type CreateDraft, getCreateParams, PublishOptions, useDraft, useLeavingEditor } from '#/features/publishing';
import { ImageUpload } from '#/features/upload';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { postGetNewsByID } from '#/net/endpoints/items';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { updateMicroHeadlinePushStatus } from '#/store/slices/publisherReducer';
import { cellWidth, scalePx, scaleStyle } from '#/theme';
import { newsTabFlags } from '#/utils/app/newsTabFlags';
import { newsNft, publishItem, tellPublished } from '../editor/publishItem';
import { useOptions } from '../editor/useOptions';

const HEADLINE = 1;
const MOST_PICTURES = 15;
const LONGEST_TITLE = 80;
/** Half of a surrogate pair, left when a text is cut within an emoji. */
const HALF_EMOJI = /[\uD800-\uDBFF]$/;
const PADDING = 30;
/** The size of a picture, with three in a row. `ImageUpload` adds a margin of 6 on each side. */
const TILE = scalePx(cellWidth(3, 750 - 2 * PADDING) - 2 * 6);

/** The editor for headlines. It opens empty, with a draft, or with a published headline, to publish it anew. */
export default function MicroNewsCreateScreen() {
  const { newsId, isFromDraft, draftInfo } = useParams('microNewsCreate') ?? {};
  const news = useRequest(() => postGetNewsByID({ body: { ID: newsId! } }), { enabled: newsId !== undefined });
  const draft = isFromDraft && draftInfo?.category === HEADLINE ? draftInfo : undefined;
  if (newsId === undefined) return <Composer initial={draft ?? { Content: '', Resources: [] }} draft={draft} />;
  if (!news.value) return <PageView statusObj={statusOf(news)} />;
  const { Content = '', Resources = [] } = news.value.News ?? {};
  return <Composer initial={{ Content, Resources }} />;
}

type HeadlineDraft = Extract<CreateDraft, { category: typeof HEADLINE }>;

interface ComposerProps {
  initial: Pick<HeadlineDraft, 'Content' | 'Resources'>;
  draft?: HeadlineDraft;
}

function Composer({ initial, draft }: ComposerProps) {
  const navigation = useStackNavigation();
  const { publishCallback, callback } = useParams('microNewsCreate') ?? {};
  const [Content, setContent] = useState(initial.Content);
  const [Resources, setResources] = useState(initial.Resources);
  const [isPublished, setPublished] = useState(false);
  const settings = useOptions(draft);
  const { options, scope } = settings;
  const { toDraft } = useDraft(draft);
  const getDraft = () => toDraft({ category: HEADLINE, Content, Resources, options, scope });

  const handleClose = useLeavingEditor({
    hasInput: !isPublished && (Content !== initial.Content || Resources.join() !== initial.Resources.join()),
    getDraft,
  });

  async function publish() {
    const item = {
      CategoryID: 3,
      CategoryName: '微頭條',
      CategoryKind: 1,
      ItemType: 1 as const,
      Title: Content.slice(0, LONGEST_TITLE).replace(HALF_EMOJI, ''),
      Content,
      Resources,
      ...getCreateParams(options),
    };
    const nft = newsNft(Resources.map((img) => ({ img })));
    const done = await publishItem({ item, nft, updateStatus: updateMicroHeadlinePushStatus, draft: getDraft() });
    if (!done) return;
    setPublished(true);
    callback?.();
    publishCallback?.();
    newsTabFlags.CreateNewsImages = true;
    tellPublished({ ...done, message: '發布微頭條成功', goBack: navigation.goBack });
  }
  const hasPicture = Resources.length > 0;

  return (
    <PageView
      isWhite
      onBack={handleClose}
      headerObj={{
        rightComponent: (
          <Button
            title="發布"
            style={[styles.publish, !hasPicture && styles.grey]}
            textStyle={styles.publishText}
            onPress={() => (hasPicture ? publish() : Toast.showInfo('請添加至少一張展示圖'))}
          />
        ),
      }}
    >
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <TextInput
          autoFocus
          multiline
          value={Content}
          placeholder="分享妳此刻的想法"
          style={styles.text}
          onChangeText={setContent}
        />
        <ImageUpload
          multiple
          preview
          complex={false}
          count={MOST_PICTURES}
          value={initial.Resources}
          placeholderText="展示圖"
          style={{ width: TILE, height: TILE }}
          getUploadedSource={setResources}
        />
        <PublishOptions {...settings} />
      </KeyboardAwareScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  publish: { height: 56, paddingHorizontal: 26, borderRadius: 28, backgroundColor: '$Primary' },
  grey: { backgroundColor: '#CCC' },
  publishText: { fontSize: 26 },
  form: { gap: 24, padding: PADDING },
  text: { minHeight: 200, maxHeight: 500, fontSize: 30, lineHeight: 46, textAlignVertical: 'top' },
});
