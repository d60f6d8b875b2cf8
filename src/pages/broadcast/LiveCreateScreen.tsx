import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Alert, PageView, SubmitButton, Toast } from '#/components';
import { LIVE_KIND, liveScreens } from '#/features/liveRoom';
import { createNotice, useDraft, useLeavingEditor } from '#/features/publishing';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { LiveKind } from '#/net/contract/liveRooms';
import { createLive, getLiveCategories, getLivePlayerInfo, getLiveUrl } from '#/net/endpoints/live';
import { reportError } from '#/platform/reportError';
import { scaleStyle } from '#/theme';
import { checkConfigured } from '#/utils/app/checkConfigured';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { Choices } from './create/Choices';
import { faultOf, formOf, isWorthSaving, type LiveForm, sellsProducts, toDraft, toNewLive } from './create/liveForm';
import { TitleBlock } from './create/TitleBlock';

const ANY_UNFINISHED = '0';

/** Offers to resume a live that was never ended. If the service returns no kind for it, `likelyKind` is used. */
function useResumeOffer(likelyKind: LiveKind) {
  const navigation = useStackNavigation();
  const { value: unfinished } = useRequest(() => getLiveUrl({ params: { id: ANY_UNFINISHED } }));

  async function resume(id: number) {
    const live = await getLivePlayerInfo({ params: { id }, showError: false }).catch(reportError);
    if (!navigation.isFocused()) return;
    navigation.push(liveScreens(live?.kind ?? likelyKind).broadcast, { liveId: String(id), isContinue: true });
  }

  useUpdateEffect(() => {
    const { isContinue, id } = unfinished ?? {};
    if (isContinue !== 1 || !id || !navigation.isFocused()) return;
    Alert.alert('提示', '是否繼續上次的直播？', [
      { text: '取消', style: 'cancel' },
      { text: '繼續', onPress: () => Toast.showLoadingWhile(() => resume(id)) },
    ]);
  }, [unfinished]);
}

export default function LiveCreateScreen() {
  const navigation = useStackNavigation();
  const { isFromDraft, draftInfo, updateDraft, publishCallback } = useParams('liveCreate') ?? {};
  const draft = isFromDraft ? draftInfo : undefined;
  const [opened] = useState(() => formOf(draft));
  const [form, setForm] = useState(opened);
  const [isSending, setSending] = useState(false);
  // Both lists load at once, so that the other kind's categories are there when it is selected.
  const shopCategories = useRequest(() => getLiveCategories({ query: { kind: LIVE_KIND.shop } }));
  const entertainmentCategories = useRequest(() => getLiveCategories({ query: { kind: LIVE_KIND.entertainment } }));
  const { value: categories, reload } = sellsProducts(form) ? shopCategories : entertainmentCategories;
  const { ensureCreateTime } = useDraft(draft);
  const getDraft = () => toDraft(form, ensureCreateTime());
  const leave = useLeavingEditor({ hasInput: isWorthSaving(form, draft), getDraft, onSaved: draft && updateDraft });
  useResumeOffer(opened.kind);

  const change = (changed: Partial<LiveForm>) => setForm((former) => ({ ...former, ...changed }));

  async function create() {
    const body = toNewLive(form);
    if (form.isNotice) {
      await Toast.showLoadingWhile(() => createNotice(getDraft(), body));
      // Closes the question whether to save a draft, which may be open when the live has been created.
      Alert.hide();
      Toast.showSuccess('創建成功');
      publishCallback?.();
      navigation.goBack();
      return;
    }
    const { id } = await createLive({ body, showError: false });
    if (navigation.isFocused()) navigation.push(liveScreens(form.kind).broadcast, { liveId: String(id) });
  }

  async function submit() {
    const fault = faultOf(form, categories);
    if (fault) return void Toast.showWarn(fault);
    if (!checkConfigured('broadcasting')) return;
    setSending(true);
    await attempt(create, '網絡異常，請再試一次');
    setSending(false);
  }

  return (
    <PageView isWhite onBack={leave}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <TitleBlock form={form} onChange={change} />
        <Choices form={form} categories={categories} loadCategories={reload} onChange={change} />
      </ScrollView>
      <SubmitButton text={form.isNotice ? '創建預告' : '開始直播'} disable={isSending} onPress={submit} />
    </PageView>
  );
}

const styles = scaleStyle({ form: { gap: 24, padding: 30 } });
