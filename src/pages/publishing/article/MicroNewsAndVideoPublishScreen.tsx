import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Icon, ModalPicker, PageView, PressView, Toast } from '#/components';
import { type CoverMode, getCreateParams, PublishOptions, saveCreateDraft } from '#/features/publishing';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { getCategory } from '#/net/endpoints/items';
import { reportError } from '#/platform/reportError';
import { useUserInfo } from '#/store/selectors';
import { updateNewsPublishStatus } from '#/store/slices/publisherReducer';
import { scalePx, scaleStyle } from '#/theme';
import { EditorFoot } from '../editor/EditorFoot';
import { newsNft, publishItem, tellPublished } from '../editor/publishItem';
import { useOptions } from '../editor/useOptions';
import { useUploader } from '../editor/useUploader';
import { ARTICLE, coverAddresses, coversOf, pickCover, toContent, toNftBlocks } from './articleModel';
import { CardPreview } from './CardPreview';

const modes: { imgMode: CoverMode; label: string }[] = [
  { imgMode: 0, label: '無圖' },
  { imgMode: 1, label: '單圖' },
  { imgMode: 3, label: '多圖' },
];

/** The second step of publishing an article: its covers, category and options. */
export default function MicroNewsAndVideoPublishScreen() {
  const navigation = useStackNavigation();
  const { mediaTitle, mediaList, createTime, initChoices, updateCurDraft, publishCallback } =
    useParams('MicroNewsAndVideoPublish');
  const { ID: userID = 0, NickName } = useUserInfo();
  const [chosen, setChosen] = useState(initChoices);
  const { categoryInfo } = chosen;
  const covers = coversOf(mediaList, chosen);
  const settings = useOptions(initChoices);
  const { sendPhoto } = useUploader();
  const categories = useRequest(async () => {
    const { List = [] } = await getCategory({ body: { Conditions: { SupportClient: 1 }, Offset: 1, Limit: 100 } });
    return List.map(({ ID, Name }) => ({ value: ID, label: Name }));
  });

  const { options, scope } = settings;
  // Passes every change to the editor at once, so that it is kept however the user leaves this screen.
  useEffect(() => {
    updateCurDraft?.({ ...chosen, options, scope });
  }, [updateCurDraft, chosen, options, scope]);

  async function openPicker(index: number) {
    const picture = await sendPhoto();
    if (picture) setChosen((former) => pickCover(mediaList, former, index, picture));
  }
  async function handleSelectCategory() {
    // Waits for the first answer, or asks again if that has failed or was empty.
    const load = () => Toast.showLoadingWhile(() => attempt(categories.load, '加載失敗，請稍後再試'));
    const offered = categories.value?.length ? categories.value : (await load())?.answer;
    if (!offered?.length) return;
    const picked = await ModalPicker.picker(offered, {
      title: '請選擇分類',
      defaultValue: categoryInfo.value,
    }).catch(reportError);
    const category = offered.find(({ value }) => value === picked);
    if (category) setChosen((former) => ({ ...former, categoryInfo: category }));
  }
  const draft = { createTime, category: ARTICLE, mediaTitle, mediaList, ...chosen, options, scope };
  const saveDraft = () => saveCreateDraft(userID, draft);

  async function publish() {
    const item = {
      CategoryKind: 5,
      CategoryID: categoryInfo.value,
      CategoryName: categoryInfo.label,
      ItemType: 1 as const,
      Title: mediaTitle,
      Content: toContent(mediaList),
      Resources: coverAddresses(covers.imgMode, covers.previewList),
      ...getCreateParams(options),
    };
    const nft = newsNft(toNftBlocks(mediaList));
    const done = await publishItem({ item, nft, updateStatus: updateNewsPublishStatus, draft });
    if (!done) return;
    publishCallback?.();
    // Closes this screen and the editor below it.
    tellPublished({ ...done, message: '發布資訊成功', goBack: () => navigation.pop(2) });
  }
  function handleSubmit() {
    const isMissing = covers.previewList.slice(0, covers.imgMode).some(({ isEmpty }) => isEmpty);
    return isMissing ? Toast.showInfo('請上傳預覽圖') : publish();
  }

  return (
    <PageView isWhite reachesEdge>
      <ScrollView contentContainerStyle={styles.form}>
        <CardPreview title={mediaTitle} author={NickName ?? ''} {...covers} onPick={openPicker} />
        <View role="radiogroup" style={styles.row}>
          <Text style={styles.label}>封面設置</Text>
          {modes.map(({ imgMode, label }) => (
            <PressView
              key={imgMode}
              accessibilityRole="radio"
              aria-checked={imgMode === covers.imgMode}
              style={[styles.mode, imgMode === covers.imgMode && styles.chosen]}
              onPress={() => setChosen({ ...chosen, imgMode })}
            >
              <Text style={[styles.modeText, imgMode === covers.imgMode && styles.chosenText]}>{label}</Text>
            </PressView>
          ))}
        </View>
        <PressView bounce={false} style={styles.row} onPress={handleSelectCategory}>
          <Text style={styles.label}>
            <Text style={styles.star}>*</Text>資訊分類
          </Text>
          <Text style={styles.value}>{categoryInfo.label}</Text>
          <Icon name="right" size={scalePx(30)} color="#999" />
        </PressView>
        <PublishOptions {...settings} />
      </ScrollView>
      <EditorFoot isReady onSave={saveDraft} onPublish={handleSubmit} />
    </PageView>
  );
}

const styles = scaleStyle({
  form: { gap: 12, padding: 30 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: 16,
    minHeight: 100,
    borderBottomWidth: 1,
    borderBottomColor: '$Divider',
  },
  label: { marginRight: 'auto', fontSize: 28, color: '$BlackS' },
  star: { color: '$Red' },
  value: { fontSize: 28, color: '$BlackM' },
  mode: { paddingHorizontal: 24, paddingVertical: 10, borderRadius: 28, backgroundColor: '#F2F3F5' },
  chosen: { backgroundColor: '#FEF1F1' },
  modeText: { fontSize: 26, color: '$BlackM' },
  chosenText: { color: '$Primary' },
});
