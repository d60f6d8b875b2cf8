import { useEffect, useEffectEvent } from 'react';
import { Alert, Toast } from '#/components';
import { useStackNavigation } from '#/navigation';
import { onAppState } from '#/platform/lifecycle/appState';
import { beforeRestart } from '#/platform/lifecycle/restart';
import { useBeforeLoginEnds } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { type CreateDraft, forgetOpenEditor, isSavedDraft, keepOpenEditor, saveCreateDraft } from './createDrafts';

interface LeavingOptions<Draft> {
  hasInput: boolean;
  /** Whether the input differs from the saved draft; without this function any input counts as a change. */
  isChanged?: () => boolean;
  /** Returns the input as a draft. */
  getDraft: () => Draft;
  onSaved?: (draft: Draft) => void;
  /** Called when the editor closes without saving: the user discards the input, or there is nothing new to save. */
  onDrop?: () => void;
  /** Asks first whether to cancel running work, such as an upload. */
  confirm?: (leave: () => void) => void;
}

/** Closes an editor by the header's button or the back key, after offering to save the input as a draft. */
export function useLeavingEditor<Draft extends CreateDraft>({
  hasInput,
  isChanged = () => hasInput,
  getDraft,
  onSaved,
  onDrop,
  confirm = (leave) => leave(),
}: LeavingOptions<Draft>) {
  const navigation = useStackNavigation();
  const userID = useUserInfo().ID ?? 0;

  async function save() {
    const draft = getDraft();
    const isSaved = await saveCreateDraft(userID, draft);
    if (isSaved) onSaved?.(draft);
    return isSaved;
  }
  // The swipe-back gesture is disabled, as it would skip the question.
  useEffect(() => navigation.setOptions({ gestureEnabled: !hasInput }), [navigation, hasInput]);
  const saveChanges = async () => isChanged() && save();
  useBeforeLoginEnds(() => void saveChanges());
  const saveBeforeRestart = useEffectEvent(saveChanges);
  useEffect(() => beforeRestart(() => saveBeforeRestart()), []);

  const keep = useEffectEvent(() => (isChanged() ? keepOpenEditor(userID, getDraft()) : undefined));
  useEffect(() => {
    let keeping: Promise<void> | undefined;
    // Deletes only what this editor has stored, once that is done. The content of an earlier one, left when the system
    // ended the app, must stay until it is saved as a draft.
    const forget = () => void keeping?.then(() => forgetOpenEditor(userID));
    const stopListening = onAppState((state) => {
      if (state === 'background') keeping = keep();
      else forget();
    });
    return () => {
      stopListening();
      forget();
    };
  }, [userID]);

  function leaveUnsaved() {
    onDrop?.();
    navigation.goBack();
  }
  function ask() {
    // `isChanged` compares with the draft that was opened, `isSavedDraft` with what was saved since.
    if (!isChanged() || isSavedDraft(getDraft())) return leaveUnsaved();
    Alert.alert('提示', '是否保存草稿?', [
      { text: '取消', style: 'cancel', onPress: leaveUnsaved },
      {
        text: '保存',
        async onPress() {
          // Saving a draft copies its video, which may take long, so a loading cover is shown.
          if (await Toast.showLoadingWhile(save)) navigation.goBack();
        },
      },
    ]);
  }
  const leave = () => confirm(ask);
  useBackKey(() => {
    leave();
    return true;
  });
  return leave;
}
