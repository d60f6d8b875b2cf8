import dayjs from 'dayjs';
import { useEffect } from 'react';
import { Alert } from '#/components';
import { saveCreateDraft } from '#/features/publishing';
import { useBeforeLoginEnds } from '#/store/logins';
import { useAppSelector } from '#/store/store';
import { useStackNavigation } from '#/utils/navigation';
import { useBackKey } from '#/utils/hooks/useBackKey';
import type { LiveDraft } from '../routes';
import { isWorthSaving, type LiveForm, toDraft } from './liveForm';

/** The way back, by the header or the back key, which offers to keep the input as a draft. */
export function useLeaving(form: LiveForm, draft: LiveDraft | undefined, updateDraft?: (draft: LiveDraft) => void) {
  const navigation = useStackNavigation();
  const userID = useAppSelector(({ omuReducer }) => omuReducer.userInfo.ID ?? 0);
  const goBack = () => navigation.goBack();
  const hasInput = isWorthSaving(form, draft);

  // A swipe back would pass by the question.
  useEffect(() => navigation.setOptions({ gestureEnabled: !hasInput }), [navigation, hasInput]);

  function save() {
    const saved = toDraft(form, draft?.createTime || dayjs().unix());
    void saveCreateDraft(userID, saved);
    if (draft) updateDraft?.(saved);
  }
  useBeforeLoginEnds(() => hasInput && save());

  function leave() {
    if (!hasInput) return goBack();
    Alert.alert('提示', '是否保存草稿?', [
      { text: '取消', style: 'cancel', onPress: goBack },
      {
        text: '保存',
        onPress() {
          save();
          goBack();
        },
      },
    ]);
  }

  useBackKey(() => {
    leave();
    return true;
  });
  return leave;
}
